namespace Talmoria.ContentTool.Sound;

/// <summary>Plays the layers of an effect over each other and finishes the sound.</summary>
internal static class EffectRenderer
{
    // What lies so far below the peak can't be heard any more.
    private const double Inaudible = -52;
    private const int ShortestSound = 400;

    private const double RingingVariation = 7;
    private const double Variation = 55;

    public static StereoSound Render(Effect effect, int take)
    {
        var canvas = new EffectCanvas(effect, take);
        for (var i = 0; i < effect.Layers.Count; i++)
        {
            var layer = effect.Layers[i];
            var chance = new RandomStream(RandomStream.Seed(effect.Name) + (ulong)(take * 1000 + i));
            effect.File.At(layer.Line, () => Play(layer, chance, canvas));
        }
        Finish(effect, canvas.Sound);
        return canvas.Sound;
    }

    private static void Play(Layer layer, RandomStream chance, EffectCanvas canvas)
    {
        double Number(string setting, double otherwise) => layer.Number(setting, otherwise, chance);

        var play = Voice(layer.Kind);
        var repetitions = (int)Number("x", 1);
        var time = Number("at", 0);
        var decibels = Number("db", 0);
        var middle = Number("pan", 0);
        var semitones = Number("df", 0);
        var louder = Number("ddb", 0);
        var unsteadiness = Number("jit", 0);
        var slower = Number("slow", 1);
        for (var i = 0; i < repetitions; i++)
        {
            var isRepeated = repetitions > 1;
            var transposition = layer.Has("up") ? HouseScale.Up(Number("f", 784), (int)Math.Round(i * Number("up", 1))) : Units.Cents(semitones * 100 * i);
            var gain = Units.FromDecibels(decibels + louder * i + (isRepeated ? chance.Normal() * unsteadiness * 6 : 0));
            var start = time + (i == 0 ? 0 : chance.Normal() * unsteadiness * Number("every", .1));
            var pan = middle + (isRepeated ? chance.Normal() * Number("wide", 0) : 0);
            var detune = canvas.Take == 0 ? 1 : Units.Cents((Rings(layer) ? RingingVariation : Variation) * chance.Between(-1, 1));
            play(new LayerPlay(layer, chance, canvas)
            {
                Start = start,
                Gain = gain,
                Pan = Math.Clamp(pan, -1, 1),
                Transposition = transposition,
                Detune = detune,
                Repetition = i,
            });
            time += Number("every", .1) * Math.Pow(slower, i);
        }
    }

    private static Action<LayerPlay> Voice(string kind) => kind switch
    {
        "hit" => HitLayer.Play,
        "tone" => ToneLayer.Play,
        "noise" => NoiseLayer.Play,
        "grain" => GrainLayer.Play,
        "bed" => BedLayer.Play,
        "hum" => HumLayer.Play,
        "play" => BandLayer.Play,
        _ => throw new FormatException($"an effect has no \"{kind}\""),
    };

    // What rings stays in tune in all takes.
    private static bool Rings(Layer layer) => layer.Kind == "hit" && layer.Type is "bell" or "gem" or "coin" or "glass" or "china";

    private static void Finish(Effect effect, StereoSound sound)
    {
        if (effect.Top > 0) StereoFilter.Run(sound, FilterShape.LowPass(effect.Top, .6), effect.IsLoop);
        if (effect.Room > 0)
        {
            using var intoRoom = new StereoSound(sound.Length);
            intoRoom.Add(sound, (float)effect.Room);
            using var room = Reverb.Answer(intoRoom, effect.RoomSeconds, effect.IsLoop);
            sound.Add(room);
        }
        if (!effect.IsLoop) sound.Cut(effect.Length > 0 ? Units.Samples(effect.Length) : AudibleLength(sound));
        Mastering.FinishEffect(sound, effect.Level, effect.IsLoop);
    }

    private static int AudibleLength(StereoSound sound)
    {
        var peak = 0f;
        for (var i = 0; i < sound.Length; i++) peak = Math.Max(peak, Loudest(sound, i));
        var threshold = peak * Units.FromDecibels(Inaudible);
        var end = sound.Length - 1;
        while (end > ShortestSound && Loudest(sound, end) < threshold) end--;
        return Math.Min(sound.Length, end + ShortestSound);
    }

    private static float Loudest(StereoSound sound, int place) => Math.Max(Math.Abs(sound.Left[place]), Math.Abs(sound.Right[place]));
}
