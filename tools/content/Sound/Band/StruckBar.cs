namespace Talmoria.ContentTool.Sound;

/// <summary>A bar or plate under a mallet: a handful of tones that fade at different speeds.</summary>
internal sealed class StruckBar
{
    /// <summary>Frequency ratio, strength and seconds at 262 Hz of each tone.</summary>
    public required (double Ratio, double Gain, double Decay)[] Tones { get; init; }

    /// <summary>How much longer low bars ring than high ones.</summary>
    public required double LowRing { get; init; }

    /// <summary>The noise of the mallet.</summary>
    public required double Thud { get; init; }

    /// <summary>Frequency above which the mallet is too soft to wake a tone.</summary>
    public required double MalletHardness { get; init; }

    /// <summary>Turns of the tremolo in a second; 0 for none.</summary>
    public double Tremolo { get; init; }

    public double LongestRing { get; init; } = 3;

    public Span<float> Play(Note note, Workspace workspace)
    {
        var scale = Math.Pow(262 / note.Frequency, LowRing);
        var sound = workspace.Take(Units.Samples(Math.Min(Tones[0].Decay * scale, LongestRing) * 1.15) + 256);
        var gain = Math.Pow(note.Velocity, 1.3) * .5;
        for (var i = 0; i < Tones.Length; i++)
        {
            var tone = Tones[i];
            var frequency = note.Frequency * tone.Ratio * (i == 0 ? 1 : 1 + note.Chance.Between(-.003, .003));
            var hardness = frequency / (MalletHardness * (.5 + note.Velocity));
            var softened = i == 0 ? 1 : 1 / (1 + hardness * hardness) * note.Chance.Between(.8, 1.15);
            Strike.Ring(sound, frequency, gain * tone.Gain * softened, tone.Decay * scale);
        }
        if (Thud > 0) Strike.Burst(sound, Thud * gain, .0008, .018, FilterShape.BandPass(500 + note.Frequency * .6, .7), note.Chance);
        if (Tremolo > 0) AddTremolo(sound, note);
        Samples.FadeIn(sound, 16);
        return sound;
    }

    private void AddTremolo(Span<float> sound, Note note)
    {
        var phase = note.Chance.Unit() * 6.28;
        for (var i = 0; i < sound.Length; i++)
        {
            sound[i] *= (float)(1 - .16 * (1 + Math.Sin(phase + i * 2 * Math.PI * Tremolo / Units.SampleRate)));
        }
        var level = 1.0;
        var fade = Units.Decay(.5);
        for (var i = Units.Samples(note.Duration + .12); i < sound.Length; i++) sound[i] *= (float)(level *= fade);
    }
}
