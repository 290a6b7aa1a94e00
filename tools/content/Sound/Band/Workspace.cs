namespace Talmoria.ContentTool.Sound;

/// <summary>Memory for the samples of one note, used again for the next one.</summary>
internal sealed class Workspace
{
    private float[] samples = [];

    /// <summary>Silence of this length; what was taken before is lost.</summary>
    public Span<float> Take(int length)
    {
        if (samples.Length < length) samples = new float[length * 2];
        var taken = samples.AsSpan(0, length);
        taken.Clear();
        return taken;
    }

    public Span<float> Take(double seconds) => Take(Units.Samples(seconds));
}
