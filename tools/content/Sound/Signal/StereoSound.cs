/*
 * Puts two pooled buffers behind one common Length and hands out spans over them, so callers
 * change the samples in place.
 */
namespace Talmoria.ContentTool.Sound;

/// <summary>Samples for the left and the right ear, silent at first.</summary>
internal sealed class StereoSound(int length) : IDisposable
{
    private readonly SampleMemory left = new(length);
    private readonly SampleMemory right = new(length);

    /// <summary>Samples of each channel.</summary>
    public int Length { get; private set; } = length;

    public Span<float> Left => left.Span[..Length];

    public Span<float> Right => right.Span[..Length];

    /// <summary>
    /// Only Length shrinks; the buffers keep their size.
    /// </summary>
    public void Cut(int newLength) => Length = Math.Min(Length, newLength);

    public void Multiply(float gain)
    {
        Samples.Multiply(Left, gain);
        Samples.Multiply(Right, gain);
    }

    public void Add(StereoSound other, float gain = 1)
    {
        Samples.Add(Left, other.Left, gain);
        Samples.Add(Right, other.Right, gain);
    }

    /// <summary>
    /// The arrays go back to the pool and may serve another owner, so spans taken earlier must no
    /// longer be used.
    /// </summary>
    public void Dispose()
    {
        left.Dispose();
        right.Dispose();
    }
}
