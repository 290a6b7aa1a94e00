using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talmoria.Engine;

public static partial class Pictures
{
    private const int LongestSide = 4096;

    /// <summary>Makes a picture from the content of a file of any usual kind; null when it is damaged or far too large. Whoever asks frees its page.</summary>
    public static Picture? Decode(string name, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LongestSide) return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success) return null;
        var page = new TexturePage(width, height);
        page.Write(0, 0, width, height, MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).ToArray());
        var whole = new Rect(0, 0, 1, 1);
        return new Picture { Name = name, Page = page, Size = new Vector2(width, height) / Picture.PixelsPerUnit, Solid = whole, Uv = whole };
    }
}
