using System.Runtime.InteropServices;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using HarfBuzz = HarfBuzzSharp;

namespace Talmoria.Engine;

/// <summary>One cut of a font: tells which letters it has, arranges them, and gives their outlines.</summary>
internal sealed class FontFace
{
    private const int UnitsPerEm = 1 << 14;
    private const int DenseLetter = '漢';
    private const float ThinningOfDenseLetters = 0.018f;

    private static readonly HarfBuzz.Feature[] NoFeatures = [];

    // The tables CBDT, sbix and COLR hold coloured pictures of letters.
    private static readonly uint[] ColorTables = [0x43424454, 0x73626978, 0x434F4C52];

    private static readonly SKPaint Plain = new();

    private readonly HarfBuzz.Font shaper;
    private readonly SKFont outlines;

    public FontFace(SKTypeface typeface)
    {
        Name = typeface.FamilyName;
        outlines = new SKFont(typeface) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, EmbeddedBitmaps = true };
        using var data = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        shaper = new HarfBuzz.Font(new HarfBuzz.Face(data, index));
        shaper.SetScale(UnitsPerEm, UnitsPerEm);
        shaper.SetFunctionsOpenType();
        IsColored = Array.Exists(ColorTables, table => typeface.GetTableSize(table) > 0);
        if (Has(DenseLetter)) Thinning = ThinningOfDenseLetters;
    }

    public string Name { get; }

    /// <summary>Whether the letters are pictures with colours of their own, as emojis are.</summary>
    public bool IsColored { get; }

    /// <summary>How much less the letters may grow than others before their strokes run together, as a fraction of their size.</summary>
    public float Thinning { get; }

    public bool Has(int letter) => shaper.TryGetNominalGlyph(letter, out var glyph) && glyph != 0;

    /// <summary>Whether the letter has an outline; those of picture fonts have none.</summary>
    public bool HasOutline(int letter)
    {
        if (!shaper.TryGetNominalGlyph(letter, out var glyph) || glyph == 0) return false;
        using var path = Outline((ushort)glyph, 16);
        return path is { IsEmpty: false };
    }

    /// <summary>Turns the letters of the buffer into glyphs, placed in fractions of the letter size by <see cref="ToEm"/>.</summary>
    public void Shape(HarfBuzz.Buffer buffer) => shaper.Shape(buffer, NoFeatures);

    public static float ToEm(int units) => units / (float)UnitsPerEm;

    /// <summary>The outline of a glyph with y downwards and its pen at the origin; null when it has none. A letter that no font has is a dot.</summary>
    public SKPath? Outline(ushort glyph, float size)
    {
        outlines.Size = size;
        if (glyph != 0) return outlines.GetGlyphPath(glyph);
        using var dot = new SKPathBuilder();
        dot.AddCircle(0.29f * size, -0.3f * size, 0.09f * size);
        return dot.Detach();
    }

    /// <summary>What the coloured picture of a glyph covers, with y downwards and its pen at the origin.</summary>
    public SKRect BoundsOf(ushort glyph, float size)
    {
        outlines.Size = size;
        outlines.MeasureText([glyph], out var bounds);
        return bounds;
    }

    /// <summary>Fills the pixels of an area with the coloured picture of a glyph.</summary>
    public void Draw(ushort glyph, float size, SKRectI area, Span<uint> pixels)
    {
        outlines.Size = size;
        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        using var text = SKTextBlob.Create(MemoryMarshal.AsBytes([glyph]), SKTextEncoding.GlyphId, outlines);
        if (text != null) canvas.DrawText(text, -area.Left, -area.Top, Plain);
        MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).CopyTo(pixels);
    }
}
