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

    private readonly HarfBuzz.Font shaper;
    private readonly SKFont outlines;

    public FontFace(SKTypeface typeface)
    {
        Name = typeface.FamilyName;
        outlines = new SKFont(typeface) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        using var data = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        shaper = new HarfBuzz.Font(new HarfBuzz.Face(data, index));
        shaper.SetScale(UnitsPerEm, UnitsPerEm);
        shaper.SetFunctionsOpenType();
        if (Has(DenseLetter)) Thinning = ThinningOfDenseLetters;
    }

    public string Name { get; }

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

    /// <summary>The outline of a glyph with y downwards and its pen at the origin; null when it has none.</summary>
    public SKPath? Outline(ushort glyph, float size)
    {
        outlines.Size = size;
        if (glyph != 0) return outlines.GetGlyphPath(glyph);
        using var box = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        box.AddRect(new SKRect(0.08f * size, -0.7f * size, 0.5f * size, 0));
        box.AddRect(new SKRect(0.15f * size, -0.63f * size, 0.43f * size, -0.07f * size));
        return box.Detach();
    }
}
