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

    private static readonly Dictionary<Key, GlyphImage> Images = [];
    private static readonly List<GlyphPage> Pages = [];
    private static readonly SKPaint Paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };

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
        using var outline = face.Outline(glyph, size);
        if (outline == null || outline.IsEmpty) return GlyphImage.Empty;
        var growth = Math.Max(0, shape.Growth - face.Thinning) * size;
        var drop = shape.Drop * size;
        var bounds = outline.Bounds;
        var left = (int)MathF.Floor(bounds.Left - growth) - Margin;
        var top = (int)MathF.Floor(bounds.Top - growth) - Margin;
        var width = (int)MathF.Ceiling(bounds.Right + growth) + Margin - left;
        var height = (int)MathF.Ceiling(bounds.Bottom + growth + drop) + Margin - top;
        if (!TryPlace(width, height, out var page, out var x, out var y)) return GlyphImage.Empty;

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(-left, -top);
            Draw(canvas, outline, growth, drop, shape.IsEdge);
        }
        var pixels = ArrayPool<uint>.Shared.Rent(width * height);
        Whiten(bitmap.GetPixelSpan(), bitmap.RowBytes, width, pixels.AsSpan(0, width * height));
        page.Texture.Write(x, y, width, height, pixels);
        ArrayPool<uint>.Shared.Return(pixels);
        return new GlyphImage(
            page.Texture,
            new Rect(left, -top - height, width, height),
            new Rect((float)x / page.Texture.Width, (float)y / page.Texture.Height, (float)width / page.Texture.Width, (float)height / page.Texture.Height));
    }

    private static void Draw(SKCanvas canvas, SKPath outline, float growth, float drop, bool isEdge)
    {
        Paint.StrokeWidth = growth * 2;
        Paint.Style = growth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        if (drop > 0)
        {
            canvas.Translate(0, drop);
            canvas.DrawPath(outline, Paint);
            canvas.Translate(0, -drop);
        }
        canvas.DrawPath(outline, Paint);
        if (!isEdge) return;

        // Below the face the edge is left out, so that it doesn't shine through while the text fades.
        Paint.Style = SKPaintStyle.Fill;
        Paint.BlendMode = SKBlendMode.DstOut;
        canvas.DrawPath(outline, Paint);
        Paint.BlendMode = SKBlendMode.SrcOver;
        Paint.Style = SKPaintStyle.Stroke;
        Paint.StrokeWidth = 2;
        canvas.DrawPath(outline, Paint);
    }

    private static void Whiten(ReadOnlySpan<byte> alphas, int rowBytes, int width, Span<uint> pixels)
    {
        for (var i = 0; i < pixels.Length; i++) pixels[i] = alphas[i / width * rowBytes + i % width] * 0x01010101u;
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
