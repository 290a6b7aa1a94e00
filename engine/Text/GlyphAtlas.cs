using System.Buffers;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talmoria.Engine;

/// <summary>Draws glyphs when they are first needed and keeps them as white pictures, which take their colours when they are shown.</summary>
internal static class GlyphAtlas
{
    private readonly record struct Key(FontFace Face, ushort Glyph, int Size, GlyphShape Shape);

    private const int MostPages = 4;
    private const int SizeSteps = 4;
    private const int LargestSize = 400;
    private const int Margin = 1;

    // Glyphs are shown up to the middle of their margin: beyond it, smoothing would mix in what lies beside them, or lay there before.
    private const float Trim = Margin / 2f;

    private static readonly Dictionary<Key, GlyphImage> Images = [];
    private static readonly List<GlyphPage> Pages = [];

    private static bool isFull;
    private static float screenScale;

    /// <summary>Grows whenever all images of before are void.</summary>
    public static int Version { get; private set; }

    /// <summary>How many images there are.</summary>
    public static int ImageCount => Images.Count;

    /// <summary>Starts anew when the last frame had no room left or the window has another size; to be called before anything is drawn.</summary>
    public static void BeginFrame()
    {
        if (isFull || Screen.Scale != screenScale) Clear();
    }

    /// <summary>The nearest size in pixels that glyphs are drawn in.</summary>
    public static float Step(float size) => MathF.Round(Math.Clamp(size, 1, LargestSize) * SizeSteps) / SizeSteps;

    /// <summary>The image of a glyph in a size that <see cref="Step"/> has given.</summary>
    public static GlyphImage Get(FontFace face, ushort glyph, float size, GlyphShape shape)
    {
        var key = new Key(face, glyph, (int)(size * SizeSteps), shape);
        ref var image = ref CollectionsMarshal.GetValueRefOrAddDefault(Images, key, out _);
        return image ??= Render(face, glyph, size, shape);
    }

    /// <summary>One image of all letters as they stand beside the first one; null when they can't be drawn together.</summary>
    public static GlyphImage? Join(TextLayout layout, float letterSize, float size, GlyphShape shape)
    {
        var glyphs = layout.Glyphs;
        using var outlines = new SKPathBuilder();
        foreach (ref readonly var glyph in glyphs)
        {
            if (glyph.Face != glyphs[0].Face || glyph.Face.IsColored || glyph.Look != 0) return null;
            if (LineBreaks.IsSpace(layout.Characters[glyph.Character])) continue;
            using var outline = glyph.Face.Outline(glyph.Id, size);
            var pen = (glyph.Place - glyphs[0].Place) * (size / letterSize);
            var offset = (glyph.Offset - glyphs[0].Offset) * size;
            if (outline != null) outlines.AddPath(outline, MathF.Round(pen.X) + offset.X, -MathF.Round(pen.Y) - offset.Y);
        }
        using var whole = outlines.Detach();
        return whole.Bounds.Width < GlyphPage.Width / 2 ? Render(glyphs[0].Face, 0, whole, size, shape) : null;
    }

    [OnGameStart]
    private static void Reset()
    {
        foreach (var page in Pages) page.Texture.Free();
        Pages.Clear();
        Clear();
    }

    private static void Clear()
    {
        isFull = false;
        screenScale = Screen.Scale;
        Version++;
        Images.Clear();
        foreach (var page in Pages) page.Clear();
    }

    private static GlyphImage Render(FontFace face, ushort glyph, float size, GlyphShape shape)
    {
        using var outline = face.IsColored ? null : face.Outline(glyph, size);
        return Render(face, glyph, outline, size, shape);
    }

    private static GlyphImage Render(FontFace face, ushort glyph, SKPath? outline, float size, GlyphShape shape)
    {
        var bounds = face.IsColored ? face.BoundsOf(glyph, size) : outline?.Bounds ?? default;
        if (bounds.IsEmpty || face.IsColored && shape.IsEdge) return GlyphImage.Empty;
        var growth = face.IsColored ? 0 : Math.Max(0, shape.Growth - face.Thinning) * size;
        var drop = shape.Drop * size;
        var area = new SKRectI(
            (int)MathF.Floor(bounds.Left - growth) - Margin,
            (int)MathF.Floor(bounds.Top - growth) - Margin,
            (int)MathF.Ceiling(bounds.Right + growth) + Margin,
            (int)MathF.Ceiling(bounds.Bottom + growth) + (int)MathF.Ceiling(drop) + Margin);
        var (width, height) = (area.Width, area.Height);
        if (!TryPlace(width, height, out var page, out var x, out var y)) return GlyphImage.Empty;

        var pixels = ArrayPool<uint>.Shared.Rent(width * height);
        if (outline == null) face.Draw(glyph, size, area, pixels);
        else GlyphPen.Draw(outline, area, growth, drop, shape.IsEdge, pixels);
        page.Texture.Write(x, y, width, height, pixels);
        ArrayPool<uint>.Shared.Return(pixels);
        return new GlyphImage(
            page.Texture,
            new Rect(area.Left + Trim, -area.Bottom + Trim, width - 2 * Trim, height - 2 * Trim),
            new Rect((x + Trim) / page.Texture.Width, (y + Trim) / page.Texture.Height, (width - 2 * Trim) / page.Texture.Width, (height - 2 * Trim) / page.Texture.Height))
        {
            IsColored = face.IsColored,
        };
    }

    private static bool TryPlace(int width, int height, [NotNullWhen(true)] out GlyphPage? page, out int x, out int y)
    {
        foreach (var known in Pages)
        {
            page = known;
            if (page.TryPlace(width, height, out x, out y)) return true;
        }
        if (Pages.Count >= MostPages)
        {
            isFull = true;
            (page, x, y) = (null, 0, 0);
            return false;
        }
        page = new GlyphPage();
        Pages.Add(page);
        return page.TryPlace(width, height, out x, out y);
    }
}
