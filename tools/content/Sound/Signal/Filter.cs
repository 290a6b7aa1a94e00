namespace Talmoria.ContentTool.Sound;

/// <summary>A filter at work on one channel.</summary>
internal sealed class Filter(FilterShape shape)
{
    private double memory1;
    private double memory2;

    /// <summary>May change while the filter works, for sweeps.</summary>
    public FilterShape Shape { get; set; } = shape;

    public float Next(double sample)
    {
        var shape = Shape;
        var result = shape.In0 * sample + memory1;
        memory1 = shape.In1 * sample - shape.Out1 * result + memory2;
        memory2 = shape.In2 * sample - shape.Out2 * result;
        return (float)result;
    }

    public void Run(Span<float> samples)
    {
        foreach (ref var sample in samples) sample = Next(sample);
    }
}
