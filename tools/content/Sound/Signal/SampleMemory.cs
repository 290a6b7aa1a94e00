using System.Buffers;

namespace Talmoria.ContentTool.Sound;

/// <summary>Room for the samples of one channel, silent at first. Songs need a lot of it, so it is used again and again.</summary>
internal sealed class SampleMemory : IDisposable
{
    private readonly float[] samples;
    private readonly int length;

    public SampleMemory(int length)
    {
        this.length = length;
        samples = ArrayPool<float>.Shared.Rent(length);
        Span.Clear();
    }

    public Span<float> Span => samples.AsSpan(0, length);

    public void Dispose() => ArrayPool<float>.Shared.Return(samples);
}
