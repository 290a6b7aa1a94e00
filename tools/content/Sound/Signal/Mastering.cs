namespace Talmoria.ContentTool.Sound;

/// <summary>The last steps of every sound: tone, loudness, and no peak above the ceiling.</summary>
internal static class Mastering
{
    private const double Ceiling = -1.5;
    private const double Drive = 1.1;

    // What a friendly acoustic band measures in octaves from 62.5 Hz on.
    private static readonly double[] FriendlyTone = [-6, -2, -2, 0, -2, -6, -10, -15, -22];

    public static void FinishSong(StereoSound sound, double loudness)
    {
        Balance(sound, .6);
        Balance(sound, .4);
        StereoFilter.Run(sound, FilterShape.HighPass(32), true);
        Level(sound, Loudness.Whole, loudness, true);
    }

    public static void FinishEffect(StereoSound sound, double loudness, bool loop)
    {
        StereoFilter.Run(sound, FilterShape.HighPass(45), loop);
        Level(sound, loop ? Loudness.Whole : Loudness.Loudest, loudness, loop);
        if (loop) return;
        FadeEnds(sound.Left);
        FadeEnds(sound.Right);
    }

    private static void FadeEnds(Span<float> samples)
    {
        Samples.FadeIn(samples, 24);
        Samples.FadeOut(samples, Math.Min(samples.Length / 4, 900));
    }

    // Leads the sound a part of the way to the friendly tone, with broad and careful filters.
    private static void Balance(StereoSound sound, double part)
    {
        var octaves = Spectrum.Octaves(sound);
        var offset = 0.0;
        for (var octave = 1; octave < 5; octave++) offset += (octaves[octave] - FriendlyTone[octave]) / 4;
        for (var octave = 0; octave < 8; octave++)
        {
            var decibels = Math.Clamp((FriendlyTone[octave] - octaves[octave] + offset) * part, -3, 4);
            if (Math.Abs(decibels) < .5) continue;
            var shape = octave == 7
                ? FilterShape.HighShelf(7000, decibels, .8)
                : FilterShape.Peak(Spectrum.LowestOctave * Math.Pow(2, octave), .8, decibels);
            StereoFilter.Run(sound, shape, true);
        }
    }

    // Three rounds, as rounding off and limiting take a little loudness away again.
    private static void Level(StereoSound sound, Func<StereoSound, double> measure, double loudness, bool loop)
    {
        for (var round = 0; round < 3; round++)
        {
            var now = measure(sound);
            if (now < -90) return;
            sound.Multiply((float)Units.FromDecibels(loudness - now));
            if (round == 0)
            {
                RoundOff(sound.Left);
                RoundOff(sound.Right);
            }
            Limiter.Run(sound, Units.FromDecibels(Ceiling), loop);
        }
    }

    private static void RoundOff(Span<float> samples)
    {
        foreach (ref var sample in samples) sample = (float)(Math.Tanh(sample * Drive) / Drive);
    }
}
