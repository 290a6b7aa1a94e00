using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talmoria.Engine;

public static partial class Pictures
{
    private static readonly List<GlyphPage> SharedPages = [];

    /// <summary>
    /// Makes a small picture from the content of a file without holding the game up; all of them share pages. A round one is cut out of the middle.
    /// Reports null for a damaged file.
    /// </summary>
    public static void Decode(string name, byte[] file, int longestSide, Action<Picture?> done, bool isRound = false) =>
        GameLoop.Work(() => Shrink(file, longestSide, isRound), small => done(small is { } made ? Share(name, made.Width, made.Height, made.Pixels) : null));

    /// <summary>Frees all pictures that share pages.</summary>
    internal static void FreeShared()
    {
        foreach (var page in SharedPages) page.Texture.Free();
        SharedPages.Clear();
    }

    private static (int Width, int Height, uint[] Pixels)? Shrink(byte[] file, int longestSide, bool isRound)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LongestSide) return null;
        var part = Math.Min(1, (float)longestSide / Math.Max(codec.Info.Width, codec.Info.Height));
        var near = codec.GetScaledDimensions(part);
        using var bitmap = new SKBitmap(new SKImageInfo(near.Width, near.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        var wanted = new SKImageInfo(Math.Max(1, (int)(codec.Info.Width * part)), Math.Max(1, (int)(codec.Info.Height * part)), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var small = bitmap.Resize(wanted, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var shown = isRound ? CutOut(small) : small;
        return (shown.Width, shown.Height, MemoryMarshal.Cast<byte, uint>(shown.GetPixelSpan()).ToArray());
    }

    private static SKBitmap CutOut(SKBitmap picture)
    {
        var size = Math.Min(picture.Width, picture.Height);
        var disc = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        disc.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(disc);
        var middle = SKMatrix.CreateTranslation((size - picture.Width) / 2f, (size - picture.Height) / 2f);
        using var shader = SKShader.CreateBitmap(picture, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, middle);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawCircle(size / 2f, size / 2f, size / 2f, paint);
        return disc;
    }

    private static Picture? Share(string name, int width, int height, uint[] pixels)
    {
        foreach (var known in SharedPages)
        {
            if (known.TryPlace(width + 2, height + 2, out var x, out var y)) return Put(known, x + 1, y + 1);
        }
        var page = new GlyphPage();
        SharedPages.Add(page);
        return page.TryPlace(width + 2, height + 2, out var left, out var top) ? Put(page, left + 1, top + 1) : null;

        Picture Put(GlyphPage target, int x, int y)
        {
            target.Texture.Write(x, y, width, height, pixels);
            return new Picture
            {
                Name = name,
                Page = target.Texture,
                Size = new Vector2(width, height) / Picture.PixelsPerUnit,
                Solid = new Rect(0, 0, 1, 1),
                Uv = new Rect((float)x / GlyphPage.Width, (float)y / GlyphPage.Width, (float)width / GlyphPage.Width, (float)height / GlyphPage.Width),
            };
        }
    }
}
