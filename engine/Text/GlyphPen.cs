using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talmoria.Engine;

/// <summary>Draws glyphs as white pixels.</summary>
internal static class GlyphPen
{
    // The loops over pixels run too seldom to be optimised by themselves, but then many times in one frame.
    private static readonly SKPaint Letter = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    private static readonly SKPaint Core = new() { IsAntialias = true, Color = SKColors.White };

    /// <summary>Fills the pixels of an area with a glyph; all lengths are pixels with y downwards.</summary>
    public static void Draw(SKPath outline, SKRectI area, float growth, float drop, bool isEdge, Span<uint> pixels)
    {
        using var letter = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        Letter.StrokeWidth = growth * 2;
        Letter.Style = growth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        Draw(outline, area, Letter, letter);
        var alphas = PixelsOf(letter);
        if (isEdge)
        {
            Lengthen(alphas, letter.RowBytes, drop);
            using var core = new SKBitmap(letter.Info);
            Draw(outline, area, Core, core);
            Hollow(alphas, PixelsOf(core), letter.RowBytes);
        }
        Whiten(alphas, letter.RowBytes, area.Width, pixels);
    }

    private static void Draw(SKPath outline, SKRectI area, SKPaint paint, SKBitmap bitmap)
    {
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-area.Left, -area.Top);
        canvas.DrawPath(outline, paint);
    }

    private static Span<byte> PixelsOf(SKBitmap bitmap) => MemoryMarshal.CreateSpan(ref MemoryMarshal.GetReference(bitmap.GetPixelSpan()), bitmap.ByteCount);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Whiten(ReadOnlySpan<byte> alphas, int row, int width, Span<uint> pixels)
    {
        for (var y = 0; y < alphas.Length / row; y++)
        {
            var from = alphas.Slice(y * row, width);
            var to = pixels.Slice(y * width, width);
            for (var x = 0; x < from.Length; x++) to[x] = from[x] * 0x01010101u;
        }
    }

    // Adds a copy of the letter that lies lower.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Lengthen(Span<byte> alphas, int row, float drop)
    {
        var whole = (int)drop * row;
        var part = (int)((drop - (int)drop) * 256);
        for (var i = alphas.Length - 1; i >= whole + row; i--)
        {
            var lower = (alphas[i - whole] * (256 - part) + alphas[i - whole - row] * part) >> 8;
            alphas[i] = (byte)Math.Max(alphas[i], lower);
        }
    }

    // Leaves the edge out where the letter itself will lie, but for its rim, so that nothing shines through while a text fades.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Hollow(Span<byte> alphas, ReadOnlySpan<byte> core, int row)
    {
        for (var i = row; i < alphas.Length - row; i++)
        {
            if (core[i] == 0) continue;
            var covered = Math.Min(Math.Min(core[i], core[i - 1]), Math.Min(core[i + 1], Math.Min(core[i - row], core[i + row])));
            alphas[i] = (byte)Math.Min(alphas[i], byte.MaxValue - covered);
        }
    }
}
