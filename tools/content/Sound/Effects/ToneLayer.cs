namespace Talmoria.ContentTool.Sound;

/// <summary>
/// A tone that may sweep: "tone f=300>900 a=.01 h=.1 d=.2 wave=soft". a, h and d are the seconds of rise, hold and decay, s those of the sweep;
/// lp dulls it, vib is a vibrato in cents, am a tremolo in turns a second and amd its depth.
/// </summary>
internal static class ToneLayer
{
    private const double VibratoSpeed = 6;
    private const double Circle = 6.283;

    public static void Play(LayerPlay play)
    {
        var (from, to) = play.Sweep("f", 440);
        var attack = play.Number("a", .004);
        var hold = play.Number("h", 0);
        var decay = play.Number("d", .15);
        var sweep = play.Number("s", hold + decay * .5);
        var tremolo = play.Number("am", 0);
        var tremoloDepth = play.Number("amd", .5);
        var vibrato = play.Number("vib", 0);
        var curve = play.Number("curve", 1);
        var wave = Wave(play.Layer.Text("wave", "sine"));
        var sound = play.Canvas.Workspace.Take(attack + hold + decay);
        var filter = new Filter(FilterShape.LowPass(play.Number("lp", 12000)));
        var fade = Units.Decay(decay);
        var (phase, level) = (0.0, 1.0);
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (double)Units.SampleRate;
            var swept = Math.Pow(Math.Clamp(time / sweep, 0, 1), curve);
            var frequency = from * Math.Pow(to / from, swept) * play.Transposition * play.Detune;
            if (vibrato > 0) frequency *= Units.Cents(vibrato * Math.Sin(time * VibratoSpeed * Circle));
            phase += Units.FullCircle * frequency / Units.SampleRate;
            if (time > attack + hold) level *= fade;
            var gain = time < attack ? time / attack : 1;
            if (tremolo > 0) gain *= 1 - tremoloDepth * (.5 + .5 * Math.Sin(time * tremolo * Circle));
            sound[i] = filter.Next(wave(phase) * gain * level * .4);
        }
        Samples.FadeOut(sound, 200);
        play.Add(sound);
    }

    private static Func<double, double> Wave(string name) => name switch
    {
        "sine" => Math.Sin,
        "soft" => phase => Math.Sin(phase) + .3 * Math.Sin(2 * phase) + .1 * Math.Sin(3 * phase),
        "tri" => phase => Math.Sin(phase) - Math.Sin(3 * phase) / 9 + Math.Sin(5 * phase) / 25,
        "buzz" => phase => Math.Sin(phase) + .6 * Math.Sin(2 * phase) + .45 * Math.Sin(3 * phase) + .3 * Math.Sin(4 * phase)
            + .22 * Math.Sin(5 * phase) + .15 * Math.Sin(7 * phase),
        _ => throw new FormatException($"there is no wave \"{name}\""),
    };
}
