using System.Runtime.InteropServices;

namespace Talmoria.Engine;

/// <summary>
/// Some rows of an atlas page on their way to the GPU, with their halved copies. They lie outside of the managed heap, which would keep so much memory
/// long after its last use.
/// </summary>
internal sealed unsafe class PageBand(PageUpload upload, int number)
{
    private uint* pixels;

    public PageUpload Upload { get; } = upload;

    /// <summary>The level and the row that are written next.</summary>
    public int Level { get; set; }

    public int Row { get; set; }

    public int Top => number * AtlasFile.BandHeight;

    public int Height => Math.Min(AtlasFile.BandHeight, Upload.Page.Height - Top);

    /// <summary>The pixels of a level.</summary>
    public Span<uint> this[int level]
    {
        get
        {
            var start = 0;
            for (var i = 0; i < level; i++) start += SizeOf(i);
            return new Span<uint>(pixels + start, SizeOf(level));
        }
    }

    public void Reserve()
    {
        var size = 0;
        for (var i = 0; i <= BatchDrawer.AtlasLevels; i++) size += SizeOf(i);
        pixels = (uint*)NativeMemory.Alloc((nuint)size, sizeof(uint));
    }

    public void Free()
    {
        NativeMemory.Free(pixels);
        pixels = null;
    }

    /// <summary>Fills all levels, on any thread.</summary>
    public void Read(ref byte[] packed)
    {
        Upload.File.ReadBand(Upload.Place, number, this[0], ref packed);
        for (var i = 1; i <= BatchDrawer.AtlasLevels; i++) Halve(this[i - 1], Upload.Page.Width >> i - 1, Height >> i - 1, this[i]);
    }

    private int SizeOf(int level) => (Upload.Page.Width >> level) * (Height >> level);

    private static void Halve(ReadOnlySpan<uint> pixels, int width, int height, Span<uint> half)
    {
        var at = 0;
        for (var y = 0; y + 1 < height; y += 2)
        {
            var upper = pixels.Slice(y * width, width);
            var lower = pixels.Slice((y + 1) * width, width);
            for (var x = 0; x + 1 < width; x += 2) half[at++] = Middle(upper[x], upper[x + 1], lower[x], lower[x + 1]);
        }
    }

    // Two of the four colour parts at a time, in the even bytes of a number.
    private static uint Middle(uint a, uint b, uint c, uint d)
    {
        const uint Even = 0x00ff00ff;
        const uint Rounding = 0x00020002;
        var low = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Rounding;
        var high = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Rounding;
        return (low >> 2 & Even) | (high >> 2 & Even) << 8;
    }
}
