namespace Talmoria.ContentTool.Sound;

/// <summary>One sounding of a layer: where and how loud, and the chance that makes it differ from the others.</summary>
internal sealed class LayerPlay(Layer layer, RandomStream chance, EffectCanvas canvas)
{
    public Layer Layer { get; } = layer;

    public RandomStream Chance { get; } = chance;

    public EffectCanvas Canvas { get; } = canvas;

    /// <summary>Seconds from the beginning of the effect.</summary>
    public double Start { get; init; }

    public double Gain { get; init; }

    public double Pan { get; init; }

    /// <summary>What written frequencies are multiplied by.</summary>
    public double Transposition { get; init; }

    /// <summary>A small change of pitch in further takes.</summary>
    public double Detune { get; init; }

    /// <summary>Counts the soundings of the layer.</summary>
    public int Repetition { get; init; }

    public double Number(string setting, double otherwise) => Layer.Number(setting, otherwise, Chance);

    public (double From, double To) Sweep(string setting, double otherwise) => Layer.Sweep(setting, otherwise, Chance);

    public void Add(ReadOnlySpan<float> sound, double delay = 0) => Canvas.Add(sound, Start + delay, Gain, Pan);
}
