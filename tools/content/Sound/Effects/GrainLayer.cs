namespace Talmoria.ContentTool.Sound;

/// <summary>
/// A cloud of tiny sounds: "grain crackle rate=75>10 len=.8 f=2600~7500 d=.01~.03 fade=1.3". rate counts them in a second, f and d are the ranges
/// of their frequencies and lengths, fade lets them grow softer, wide spreads them.
/// </summary>
internal static class GrainLayer
{
    public static void Play(LayerPlay play)
    {
        var (chance, effect) = (play.Chance, play.Canvas.Effect);
        var length = play.Number("len", effect.IsLoop ? effect.LoopSeconds : 1);
        var fade = play.Number("fade", 0);
        var (firstRate, lastRate) = play.Sweep("rate", 40);
        var (lowest, highest) = play.Layer.Range("f", "1000~3000");
        var (shortest, longest) = play.Layer.Range("d", ".01~.04");
        var wide = play.Number("wide", .5);
        var time = 0.0;
        while (true)
        {
            var rate = firstRate + (lastRate - firstRate) * (time / length);
            time += -Math.Log(1 - chance.Unit() * .999) / rate;
            if (time >= length) return;
            var frequency = lowest * Math.Pow(highest / lowest, chance.Unit()) * play.Transposition;
            var decay = chance.Between(shortest, longest);
            var gain = Math.Pow(chance.Unit(), 2.2) * (fade > 0 ? Math.Pow(1 - time / length, fade) : 1);
            var sound = play.Canvas.Workspace.Take(Units.Samples(decay * 1.2) + 64);
            Grain(play.Layer.Type, sound, frequency, decay, gain, chance);
            play.Canvas.Add(sound, play.Start + time, play.Gain, Math.Clamp(play.Pan + chance.Between(-wide, wide), -1, 1));
        }
    }

    private static void Grain(string type, Span<float> sound, double frequency, double decay, double gain, RandomStream chance)
    {
        switch (type)
        {
            case "spit":
                Strike.Burst(sound, gain, .0006, decay, FilterShape.BandPass(frequency, 1.4), chance);
                break;
            case "crackle":
                Strike.Burst(sound, gain, .0002, decay * .5, FilterShape.BandPass(frequency, 2.5), chance);
                Strike.Ring(sound, frequency * .5, gain * .3, decay * .4);
                break;
            case "bubble":
                Rise(sound, frequency, decay, gain, time => .9 * time * time, 12, 5);
                break;
            case "drop":
                Rise(sound, frequency, decay, gain, time => 1.6 * (1 - Math.Exp(-4 * time)), 20, 6);
                break;
            case "sparkle":
                var note = HouseScale.Near(frequency, chance);
                Strike.Ring(sound, note, gain * .5, decay);
                Strike.Ring(sound, note * 2.756, gain * .12, decay * .5);
                break;
            default:
                throw new FormatException($"there is no grain \"{type}\"");
        }
    }

    // A bubble or drop sings higher as it closes.
    private static void Rise(Span<float> sound, double frequency, double decay, double gain, Func<double, double> rise, double attack, double fade)
    {
        var phase = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (decay * Units.SampleRate);
            phase += Units.FullCircle * frequency * (1 + rise(time)) / Units.SampleRate;
            sound[i] = (float)(gain * Math.Sin(phase) * Math.Min(1, time * attack) * Math.Exp(-fade * time));
        }
    }
}
