using System.Numerics;
using System.Runtime.InteropServices;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>Gaussian blur: three box blurs in a row.</summary>
internal static class Blur
{
    /// <summary>Blurs an image in place; the spare array is as large as the image.</summary>
    public static void Apply(float[] image, float[] spare, int width, int height, int channels, float deviation)
    {
        if (deviation < .01f) return;
        Down(image, spare, width * channels, height, deviation);
        Transpose(image, spare, width, height, channels);
        Down(spare, image, height * channels, width, deviation);
        Transpose(spare, image, height, width, channels);
    }

    // Blurs along the columns, with whole rows as vectors.
    private static void Down(float[] image, float[] spare, int rowLength, int rows, float deviation)
    {
        var window = Math.Max(1, (int)((deviation * 3 * MathF.Sqrt(2 * MathF.PI) / 4) + .5f));
        var half = window / 2;
        var isOdd = window % 2 == 1;
        Box(image, spare, rowLength, rows, half, isOdd ? half : half - 1);
        Box(spare, image, rowLength, rows, isOdd ? half : half - 1, half);
        Box(image, spare, rowLength, rows, half, half);
        spare.AsSpan(0, rowLength * rows).CopyTo(image);
    }

    // Each pixel becomes the mean of those from "above" rows above it to "below" rows below it.
    private static void Box(float[] from, float[] to, int rowLength, int rows, int above, int below)
    {
        var sums = new float[rowLength];
        var nothing = new float[rowLength];
        var share = 1f / (above + below + 1);
        ReadOnlySpan<float> RowAt(int row) => row >= 0 && row < rows ? from.AsSpan(row * rowLength, rowLength) : nothing;
        for (var row = 0; row < below; row++) Slide(sums, RowAt(row), nothing, nothing, 0);
        for (var row = 0; row < rows; row++) Slide(sums, RowAt(row + below), RowAt(row - above), to.AsSpan(row * rowLength, rowLength), share);
    }

    // Adds the row that comes into the window, writes the mean, takes off the row that leaves.
    private static void Slide(Span<float> sums, ReadOnlySpan<float> coming, ReadOnlySpan<float> leaving, Span<float> means, float share)
    {
        var i = 0;
        ref var sum = ref MemoryMarshal.GetReference(sums);
        ref var first = ref MemoryMarshal.GetReference(coming);
        ref var last = ref MemoryMarshal.GetReference(leaving);
        ref var mean = ref MemoryMarshal.GetReference(means);
        for (; i <= sums.Length - Vector<float>.Count; i += Vector<float>.Count)
        {
            var all = Vector.LoadUnsafe(ref sum, (nuint)i) + Vector.LoadUnsafe(ref first, (nuint)i);
            (all * share).StoreUnsafe(ref mean, (nuint)i);
            (all - Vector.LoadUnsafe(ref last, (nuint)i)).StoreUnsafe(ref sum, (nuint)i);
        }
        for (; i < sums.Length; i++)
        {
            var all = sums[i] + coming[i];
            means[i] = all * share;
            sums[i] = all - leaving[i];
        }
    }

    private static void Transpose(float[] from, float[] to, int width, int height, int channels)
    {
        if (channels == 4) Transpose<Vector4>(MemoryMarshal.Cast<float, Vector4>(from.AsSpan()), MemoryMarshal.Cast<float, Vector4>(to.AsSpan()), width, height);
        else Transpose<float>(from, to, width, height);
    }

    // In squares, so that both sides stay in the processor's cache.
    private static void Transpose<T>(ReadOnlySpan<T> from, Span<T> to, int width, int height)
    {
        const int Side = 16;
        for (var top = 0; top < height; top += Side)
        {
            for (var left = 0; left < width; left += Side)
            {
                var (right, bottom) = (Math.Min(width, left + Side), Math.Min(height, top + Side));
                for (var y = top; y < bottom; y++)
                {
                    for (var x = left; x < right; x++) to[(x * height) + y] = from[(y * width) + x];
                }
            }
        }
    }
}
