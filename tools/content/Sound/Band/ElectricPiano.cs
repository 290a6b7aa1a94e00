namespace Talmoria.ContentTool.Sound;

/// <summary>A soft electric piano: a tone that bends its own phase, and a short bright tine.</summary>
internal static class ElectricPiano
{
    private const double Release = .16;

    public static Span<float> Play(Note note, Workspace workspace)
    {
        var decay = 3.2 * Math.Pow(262 / note.Frequency, .55);
        var sound = workspace.Take(Units.Samples(Math.Min(note.Duration, decay) + Release) + 64);
        var releaseAt = Units.Samples(note.Duration);
        var step = Units.FullCircle * note.Frequency / Units.SampleRate;
        var detune = step * .0007;
        var (ringing, released) = (Units.Decay(decay), Units.Decay(Release));
        var bend = (.5 + 1.1 * note.Velocity) * Math.Clamp(420 / note.Frequency, .35, 1.25);
        var bendFade = Units.Decay(.9);
        var tine = .2 * note.Velocity * note.Velocity;
        var tineFade = Units.Decay(.28);
        var gain = Math.Pow(note.Velocity, 1.2) * .42;
        var tremolo = note.Chance.Unit() * 6.28;
        var (level, phase) = (1.0, 0.0);
        for (var i = 0; i < sound.Length; i++)
        {
            var tone = Math.Sin(phase + bend * Math.Sin(phase)) + .35 * Math.Sin(phase + i * detune);
            if (tine > 1e-4) tone += tine * Math.Sin(phase * 7 + 1.2 * tine * Math.Sin(phase * 14));
            sound[i] = (float)(tone * level * gain * (i < 60 ? i / 60.0 : 1) * (1 - .07 * Math.Sin(tremolo + i * 4.6 * 2 * Math.PI / Units.SampleRate)));
            phase += step;
            level *= i < releaseAt ? ringing : released;
            bend = Math.Max(bend * bendFade, .08);
            tine *= tineFade;
        }
        return sound;
    }
}
