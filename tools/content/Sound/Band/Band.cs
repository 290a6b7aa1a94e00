namespace Talmoria.ContentTool.Sound;

/// <summary>All instruments of the band by the names that scores use.</summary>
internal static class Band
{
    private const double DrumLowest = 180;
    private const double BigDrumLowest = 40;

    private static readonly Dictionary<string, Instrument> All = new Instrument[]
    {
        Plucked("nylon", new() { Ring = 2.4, HighRing = .36, High = 2400, PluckPlace = .16, Brightness = 3900, Noise = .06, PairDetune = 1.2 },
            Peak(105, 2.2, 3), Peak(215, 2.2, 3.5), Peak(410, 2, 1.5), Peak(2600, .9, 2.5)),
        Plucked("ukulele", new() { Ring = 1.1, HighRing = .24, High = 2800, PluckPlace = .18, Brightness = 5200, Release = .09, LowRing = .35 },
            HighPass(170), Peak(330, 2, 4), Peak(620, 1.8, 3), Peak(2800, .9, 3)),
        Plucked("steel", new() { Ring = 3, HighRing = .75, High = 3200, PluckPlace = .12, Brightness = 4300, PairDetune = 1.6 },
            HighPass(110), Peak(1900, .9, 2.5), HighShelf(5500, -5)),
        Plucked("mandolin", new() { Ring = 1.6, HighRing = .42, High = 3600, PluckPlace = .13, Brightness = 4600, Release = .1, PairDetune = 6 },
            HighPass(180), Peak(420, 1.8, 3), Peak(950, 1.5, 2), HighShelf(5500, -5)),
        Plucked("banjo", new() { Ring = .8, HighRing = .3, High = 3500, PluckPlace = .1, Brightness = 4200, Noise = .08, Release = .1, LowRing = .4 },
            HighPass(170), Peak(700, 1.5, 4), HighShelf(6000, -5)),
        Plucked("harp", new() { Ring = 2.6, HighRing = .4, High = 2400, PluckPlace = .3, Brightness = 2100, Noise = .03, Release = .4, PairDetune = .8 },
            Peak(240, 1.5, 2)) with { Spread = .012, Room = .25 },
        Plucked("pizz", new() { Ring = .42, HighRing = .12, High = 1800, PluckPlace = .2, Brightness = 2600, Noise = .08, LowRing = .3 },
            Peak(280, 1.6, 4), Peak(700, 1.5, 2), HighShelf(4000, -4)) with { Spread = .01, Room = .26 },
        Plucked("upright", new() { Ring = 2.1, HighRing = .2, High = 1000, PluckPlace = .16, Brightness = 1900, Noise = .05, Release = .09, LowRing = .45, Click = .08 },
            Peak(98, 1.4, 1), Peak(230, 1.2, 4), Peak(700, .9, 5), HighShelf(3000, -5)) with { Kind = InstrumentKind.Bass, Room = .05 },

        Struck("marimba", new() { Tones = [(1, 1, 1.25), (3.98, .3, .36), (10.1, .13, .11)], LowRing = .75, Thud = .6, MalletHardness = 3600 }) with { Spread = .012 },
        Struck("xylophone", new() { Tones = [(1, 1, .5), (3, .4, .2), (6.1, .2, .1), (10.2, .08, .05)], LowRing = .6, Thud = .5, MalletHardness = 5200 }),
        Struck("glock", new() { Tones = [(1, 1, 2.6), (2.756, .28, 1), (5.404, .13, .45), (8.93, .05, .2)], LowRing = .32, Thud = .05, MalletHardness = 9000, LongestRing = 2.2 },
            HighShelf(7000, -5)) with { Room = .22 },
        Struck("vibes", new() { Tones = [(1, 1, 3.6), (3.99, .17, .9), (9.9, .05, .2)], LowRing = .5, Thud = .2, MalletHardness = 2600, Tremolo = 4.4, LongestRing = 3.4 }) with { Spread = .012, Room = .2 },
        Struck("kalimba", new() { Tones = [(1, 1, 1.5), (2, .08, .8), (5.6, .26, .2), (8.7, .12, .09)], LowRing = .5, Thud = .4, MalletHardness = 6500 }) with { Spread = .012 },
        Struck(
            "celesta",
            new() { Tones = [(1, 1, 1.6), (2, .18, .8), (4.1, .13, .4), (6.3, .05, .2)], LowRing = .45, Thud = .18, MalletHardness = 5000, LongestRing = 2 }) with { Room = .22 },
        Struck("pan", new() { Tones = [(1, 1, 1.5), (2.003, .55, 1.1), (3.01, .22, .55), (4.02, .13, .32)], LowRing = .45, Thud = .3, MalletHardness = 2600 }) with { Room = .2 },
        new("epiano", ElectricPiano.Play) { Spread = .01, Body = [FilterShape.LowShelf(160, -3), HighShelf(4500, -3)] },

        Blown("reed", new() { Partials = Reed, Cutoff = 1900, Brightness = 1.9, Attack = .035, Release = .07, VibratoCents = 0, VibratoSpeed = 5, Breath = .012, Players = 3, Detune = 7, Scoop = 4, Sustain = .92 },
            HighPass(140), Peak(1100, 1, 2), HighShelf(4500, -4)) with { CanSlur = true },
        Blown("strings", new() { Partials = Bowed, Cutoff = 1500, Brightness = 2, Attack = .11, Release = .26, VibratoCents = 9, VibratoSpeed = 5.4, Breath = .02, Players = 4, Detune = 9, Scoop = 10, Sustain = .95 },
            HighPass(130), Peak(420, 1.2, 1.5), HighShelf(4200, -4)) with { CanSlur = true, Room = .3 },
        Blown("clarinet", new() { Partials = Clarinet, Cutoff = 1500, Brightness = 2.1, Attack = .04, Release = .07, VibratoCents = 7, VibratoSpeed = 5, Breath = .035, Scoop = 18, Sustain = .88 }) with { CanSlur = true, Room = .2 },
        Blown("flute", new() { Partials = Flute, Cutoff = 1100, Brightness = 3.4, Attack = .05, Release = .08, VibratoCents = 13, VibratoSpeed = 5.1, Breath = .14, Scoop = 22, Sustain = .9 }) with { CanSlur = true, Room = .24 },
        Blown("whistle", new() { Partials = Whistle, Cutoff = 1300, Brightness = 3, Attack = .045, Release = .07, VibratoCents = 20, VibratoSpeed = 5.8, Breath = .1, Scoop = 45, Sustain = .92, Glide = .045 }) with { CanSlur = true, Room = .24 },
        Blown("horn", new() { Partials = Horn, Cutoff = 800, Brightness = 2.6, Attack = .045, Release = .09, VibratoCents = 8, VibratoSpeed = 5, Breath = .02, Scoop = 20 }) with { CanSlur = true, Room = .22 },
        Blown("organ", new() { Partials = Organ, Cutoff = 3500, Brightness = 1.2, Attack = .012, Release = .06, VibratoCents = 6, VibratoSpeed = 6.2, Breath = .01, Players = 2, Detune = 3, Scoop = 0, Sustain = .97 },
            HighShelf(4000, -3)) with { Room = .14 },
        Blown("tuba", new() { Partials = Tuba, Cutoff = 560, Brightness = 2.2, Attack = .03, Release = .09, VibratoCents = 3, VibratoSpeed = 4.6, Breath = .03, Sustain = .72 },
            Peak(230, 1, 2)) with { Kind = InstrumentKind.Bass, Room = .1 },

        Drum("kick", Percussion.Kick, BigDrumLowest),
        Drum("cajon", Percussion.Cajon, BigDrumLowest),
        Drum("conga", Percussion.Conga, BigDrumLowest),
        Drum("brush", Percussion.Brush),
        Drum("hat", Percussion.HiHat),
        Drum("ride", Percussion.Ride),
        Drum("shaker", Percussion.Shaker),
        Drum("tamb", Percussion.Tambourine),
        Drum("clap", Percussion.Clap),
        Drum("snap", Percussion.Snap),
        Drum("wood", Percussion.WoodBlock),
        Drum("castanet", Percussion.Castanet),
        Drum("triangle", Percussion.Triangle),
        Drum("rim", Percussion.Rim),
        Drum("cowbell", Percussion.Cowbell),
    }.ToDictionary(instrument => instrument.Name);

    public static Instrument Find(string name) =>
        All.TryGetValue(name, out var instrument) ? instrument : throw new FormatException($"there is no instrument \"{name}\"");

    private static Instrument Plucked(string name, PluckedString sound, params FilterShape[] body) => new(name, sound.Play) { Body = body };

    private static Instrument Struck(string name, StruckBar sound, params FilterShape[] body) => new(name, sound.Play) { Body = body, Spread = .01 };

    private static Instrument Blown(string name, WindInstrument sound, params FilterShape[] body) => new(name, sound.Play) { Body = body };

    private static Instrument Drum(string name, Voice sound, double lowestFrequency = DrumLowest) =>
        new(name, sound) { Kind = InstrumentKind.Drum, Room = .12, LowestFrequency = lowestFrequency };

    private static FilterShape HighPass(double frequency) => FilterShape.HighPass(frequency, .7);

    private static FilterShape Peak(double frequency, double q, double decibels) => FilterShape.Peak(frequency, q, decibels);

    private static FilterShape HighShelf(double frequency, double decibels) => FilterShape.HighShelf(frequency, decibels);

    private static double Bowed(int partial) => 1.0 / partial;

    private static double Reed(int partial) => Math.Pow(partial, -.75) * (partial % 2 == 0 ? .8 : 1);

    private static double Clarinet(int partial) => partial % 2 == 1 ? 1.0 / partial : .22 / Math.Sqrt(partial) * Math.Min(1, partial / 6.0);

    private static double Flute(int partial) => partial switch { 1 => 1, 2 => .62, 3 => .3, 4 => .12, _ => .25 / partial / partial };

    private static double Whistle(int partial) => partial switch { 1 => 1, 2 => .12, 3 => .04, _ => 0 };

    private static double Horn(int partial) => Math.Pow(partial, -.9);

    private static double Tuba(int partial) => Math.Pow(partial, -1.0);

    private static double Organ(int partial) => partial switch { 1 => 1, 2 => .8, 3 => .55, 4 => .3, 6 => .18, 8 => .16, _ => 0 };
}
