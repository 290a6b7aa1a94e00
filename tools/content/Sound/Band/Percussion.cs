namespace Talmoria.ContentTool.Sound;

/// <summary>The drums and small things that are shaken or clapped. A frequency below 1 asks for the lower drum of a pair.</summary>
internal static class Percussion
{
    private static readonly double[] Metal = [1, 1.342, 1.653, 1.98, 2.31, 2.74, 3.17, 3.62, 4.21];
    private static readonly double[] Steel = [1, 2.76, 3.31, 4.3, 5.4, 6.2];

    public static Span<float> Kick(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.42);
        var gain = Math.Pow(note.Velocity, 1.2);
        Thump(sound, gain * .9, time => 54 + 70 * Math.Exp(-time / .022), time => Math.Exp(-time / .075), 50);
        Strike.Burst(sound, .5 * gain, .0015, .03, FilterShape.LowPass(900, .7), note.Chance);

        // The felt of the beater: all that small speakers can show of a big drum.
        Strike.Ring(sound, 243, .5 * gain, .09);
        Strike.Burst(sound, .7 * gain, .0008, .02, FilterShape.BandPass(1300, .7), note.Chance);
        return sound;
    }

    /// <summary>Soft notes are a stir, loud ones a tap.</summary>
    public static Span<float> Brush(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.4);
        if (note.Velocity < .5)
        {
            Strike.Burst(sound, .5 * note.Velocity, .07, .16, FilterShape.BandPass(3600, .6), note.Chance);
            return sound;
        }
        Strike.Burst(sound, .9 * note.Velocity, .002, .19, FilterShape.BandPass(3100, .45), note.Chance);
        Strike.Burst(sound, .3 * note.Velocity, .03, .16, FilterShape.BandPass(5200, .7), note.Chance);
        Strike.Ring(sound, 196, .22 * note.Velocity, .13);
        Strike.Ring(sound, 331, .12 * note.Velocity, .09);
        return sound;
    }

    public static Span<float> HiHat(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.14);
        var decay = note.Velocity > .85 ? .1 : .05;
        Strike.Burst(sound, .5 * note.Velocity, .0008, decay, FilterShape.HighPass(7000, .8), note.Chance);
        foreach (var ratio in Metal) Strike.Ring(sound, 3300 * ratio, .035 * note.Velocity, decay * .9, note.Chance.Unit() * 6);
        return sound;
    }

    public static Span<float> Ride(Note note, Workspace workspace)
    {
        var sound = workspace.Take(1.1);
        foreach (var ratio in Metal)
        {
            Strike.Ring(sound, 1370 * ratio * note.Chance.Between(.998, 1.002), .05 * note.Velocity / Math.Sqrt(ratio), 1.0 / ratio, note.Chance.Unit() * 6);
            Strike.Ring(sound, 2950 * ratio, .03 * note.Velocity, .5, note.Chance.Unit() * 6);
        }
        Strike.Burst(sound, .25 * note.Velocity, .0008, .09, FilterShape.HighPass(6000, .8), note.Chance);
        Samples.FadeIn(sound, 20);
        return sound;
    }

    public static Span<float> Shaker(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.16);
        var attack = note.Velocity > .65 ? .014 : .024;
        Strike.Burst(sound, .8 * note.Velocity, attack, .055, FilterShape.BandPass(6100 + note.Chance.Between(-500, 500), 1.1), note.Chance);
        Strike.Burst(sound, .25 * note.Velocity, attack * .6, .07, FilterShape.HighPass(8200, .8), note.Chance, Units.Samples(attack * .5));
        return sound;
    }

    public static Span<float> Tambourine(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.4);
        for (var jingle = 0; jingle < 6; jingle++)
        {
            var start = Units.Samples(note.Chance.Between(0, .02));
            var frequency = note.Chance.Between(4700, 10500);
            for (var tone = 0; tone < 3; tone++)
            {
                Strike.Ring(sound, frequency * (1 + tone * .173), .06 * note.Velocity, note.Chance.Between(.08, .26), note.Chance.Unit() * 6, start);
            }
        }
        Strike.Burst(sound, .3 * note.Velocity, .002, .09, FilterShape.HighPass(6000, .8), note.Chance);
        return sound;
    }

    /// <summary>Three people who are never quite together.</summary>
    public static Span<float> Clap(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.3);
        for (var person = 0; person < 3; person++)
        {
            var start = Units.Samples(person == 0 ? 0 : note.Chance.Between(.003, .019));
            var frequency = 950 + 260 * person + note.Chance.Between(-90, 90);
            Strike.Burst(sound, .75 * note.Velocity, .0006, .022, FilterShape.BandPass(frequency, 1.3), note.Chance, start);
            Strike.Burst(sound, .4 * note.Velocity, .0006, .09, FilterShape.BandPass(frequency * 1.35, .9), note.Chance, start);
        }
        return sound;
    }

    public static Span<float> Snap(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.16);
        Strike.Burst(sound, .4 * note.Velocity, .0006, .009, FilterShape.BandPass(1500, 1.5), note.Chance);
        var shape = FilterShape.BandPass(2350 + note.Chance.Between(-120, 120), 2.6);
        Strike.Burst(sound, note.Velocity, .0005, .045, shape, note.Chance, Units.Samples(.011));
        return sound;
    }

    public static Span<float> WoodBlock(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.16);
        var frequency = (IsLow(note) ? 690 : 940) * note.Chance.Between(.99, 1.01);
        Strike.Ring(sound, frequency, .6 * note.Velocity, .085);
        Strike.Ring(sound, frequency * 2.42, .2 * note.Velocity, .04);
        Strike.Ring(sound, frequency * 4.3, .08 * note.Velocity, .02);
        Strike.Burst(sound, .2 * note.Velocity, .0004, .008, FilterShape.BandPass(2800, 1), note.Chance);
        return sound;
    }

    public static Span<float> Conga(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.5);
        double frequency = IsLow(note) ? 165 : 222;
        var slap = note.Velocity > .85;
        var decay = slap ? .12 : .26;
        Thump(sound, note.Velocity * .6, time => frequency * (1 + .11 * Math.Exp(-time / .018)), time => Math.Exp(-6.9 * time / decay), 25);
        Strike.Ring(sound, frequency * 1.62, .24 * note.Velocity, decay * .5);
        Strike.Ring(sound, frequency * 2.2, .16 * note.Velocity, decay * .35);
        var shape = FilterShape.BandPass(slap ? 1900 : 1100, .9);
        Strike.Burst(sound, (slap ? .8 : .25) * note.Velocity, .0006, slap ? .05 : .016, shape, note.Chance);
        return sound;
    }

    public static Span<float> Cajon(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.4);
        if (IsLow(note))
        {
            Thump(sound, note.Velocity * .8, time => 74 + 26 * Math.Exp(-time / .02), time => Math.Exp(-time / .055), 40);
            Strike.Ring(sound, 178, .2 * note.Velocity, .08);
            Strike.Burst(sound, .4 * note.Velocity, .001, .02, FilterShape.LowPass(1200, .7), note.Chance);
            return sound;
        }
        Strike.Ring(sound, 246, .3 * note.Velocity, .09);
        Strike.Ring(sound, 418, .2 * note.Velocity, .06);
        Strike.Burst(sound, .7 * note.Velocity, .0008, .075, FilterShape.BandPass(2500, .5), note.Chance);
        Strike.Burst(sound, .25 * note.Velocity, .006, .07, FilterShape.HighPass(5500, .7), note.Chance);
        return sound;
    }

    public static Span<float> Castanet(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.14);
        for (var half = 0; half < 2; half++)
        {
            var start = Units.Samples(half * note.Chance.Between(.012, .018));
            var frequency = 1950 * note.Chance.Between(.97, 1.03);
            var gain = note.Velocity * (half == 0 ? .35 : .8);
            Strike.Ring(sound, frequency, .5 * gain, .035, 0, start);
            Strike.Ring(sound, frequency * 1.74, .3 * gain, .022, 0, start);
            Strike.Burst(sound, .25 * gain, .0004, .006, FilterShape.BandPass(4200, 1), note.Chance, start);
        }
        return sound;
    }

    /// <summary>Soft notes are held in the hand.</summary>
    public static Span<float> Triangle(Note note, Workspace workspace)
    {
        var decay = note.Velocity > .6 ? 1.3 : .09;
        var sound = workspace.Take(decay + .1);
        for (var i = 0; i < Steel.Length; i++)
        {
            Strike.Ring(sound, 1650 * Steel[i], .12 * note.Velocity / (1 + i * .2), decay / (1 + i * .25), i);
        }
        Samples.FadeIn(sound, 20);
        return sound;
    }

    public static Span<float> Rim(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.12);
        Strike.Ring(sound, 472, .3 * note.Velocity, .035);
        Strike.Ring(sound, 1720, .45 * note.Velocity, .03);
        Strike.Ring(sound, 2900, .15 * note.Velocity, .015);
        Strike.Burst(sound, .3 * note.Velocity, .0004, .01, FilterShape.BandPass(3000, 1), note.Chance);
        return sound;
    }

    public static Span<float> Cowbell(Note note, Workspace workspace)
    {
        var sound = workspace.Take(.3);
        Strike.Ring(sound, 562, .4 * note.Velocity, .16);
        Strike.Ring(sound, 845, .35 * note.Velocity, .2);
        Strike.Ring(sound, 1890, .12 * note.Velocity, .08);
        Strike.Ring(sound, 2710, .1 * note.Velocity, .06);
        Strike.Burst(sound, .15 * note.Velocity, .0004, .008, FilterShape.BandPass(3000, 1), note.Chance);
        return sound;
    }

    private static bool IsLow(Note note) => note.Frequency < 1;

    // A skin that is tight at the blow and falls back to its own pitch.
    private static void Thump(Span<float> sound, double gain, Func<double, double> frequency, Func<double, double> fade, double attackLength)
    {
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (double)Units.SampleRate;
            phase += Units.FullCircle * frequency(time) / Units.SampleRate;
            sound[i] = (float)(gain * Math.Sin(phase) * fade(time) * Math.Min(1, i / attackLength));
        }
    }
}
