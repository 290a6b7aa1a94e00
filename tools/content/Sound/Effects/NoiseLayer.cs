namespace Talmoria.ContentTool.Sound;

/// <summary>Air and rubbing: "noise bp f=900>2500 q=.8 a=.02 h=.1 d=.2", filtered as low-pass, high-pass or band-pass, with the same times as a tone.</summary>
internal static class NoiseLayer
{
    private const double Circle = 6.283;
    private const int SweepStep = 32;

    public static FilterShape Shape(string name, double frequency, double q) => name switch
    {
        "lp" => FilterShape.LowPass(frequency, q),
        "hp" => FilterShape.HighPass(frequency, q),
        "bp" => FilterShape.BandPass(frequency, q),
        _ => throw new FormatException($"there is no filter \"{name}\""),
    };

    public static void Play(LayerPlay play)
    {
        var (from, to) = play.Sweep("f", 2000);
        var attack = play.Number("a", .003);
        var hold = play.Number("h", 0);
        var decay = play.Number("d", .1);
        var width = play.Number("q", .8);
        var sweep = play.Number("s", attack + hold + decay * .6);
        var tremolo = play.Number("am", 0);
        var tremoloDepth = play.Number("amd", .7);
        var kind = play.Layer.Type;
        var sound = play.Canvas.Workspace.Take(attack + hold + decay);
        var filter = new Filter(Shape(kind, from, width));
        var loudness = kind == "bp" ? 1.6 * Math.Sqrt(width) : .6;
        var fade = Units.Decay(decay);
        var level = 1.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (double)Units.SampleRate;
            if (i % SweepStep == 0 && to != from)
            {
                filter.Shape = Shape(kind, from * Math.Pow(to / from, Math.Clamp(time / sweep, 0, 1)) * play.Transposition, width);
            }
            if (time > attack + hold) level *= fade;
            var gain = time < attack ? Math.Pow(time / attack, 1.6) : 1;
            if (tremolo > 0) gain *= 1 - tremoloDepth * (.5 + .5 * Math.Sin(time * tremolo * Circle + 4.7));
            sound[i] = (float)(filter.Next(play.Chance.Noise()) * gain * level * loudness);
        }
        Samples.FadeOut(sound, 200);
        play.Add(sound);
    }
}
