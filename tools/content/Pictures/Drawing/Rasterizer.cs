using System.Runtime.InteropServices;
using SkiaSharp;
using Svg.Skia;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>Draws completed SVG texts.</summary>
internal static class Rasterizer
{
    public static Raster Draw(string file, string svgText, float scale)
    {
        using var svg = new SKSvg();
        try
        {
            svg.FromSvg(svgText);
        }
        catch (Exception exception)
        {
            throw new ContentException(file, exception.Message);
        }
        var picture = svg.Picture ?? throw new ContentException(file, "holds no drawing");
        var frame = picture.CullRect;
        var (width, height) = (PixelsFor(frame.Width * scale), PixelsFor(frame.Height * scale));
        var detail = DetailFor(Math.Max(width, height));
        var bitmap = new SKBitmap(width * detail, height * detail, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(scale * detail);
            canvas.Translate(-frame.Left, -frame.Top);
            PicturePlayer.Draw(svg, canvas);
        }
        for (; detail > 1; detail /= 2) bitmap = Halve(bitmap);
        using (bitmap) return new Raster(width, height, MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).ToArray());
    }

    private static int PixelsFor(float length) => Math.Max(1, (int)MathF.Ceiling(length - .01f));

    // Small pictures are drawn larger and averaged down: the outline filter has a hard edge and would look jagged.
    private static int DetailFor(int length) => length <= 160 ? 4 : length <= 1000 ? 2 : 1;

    private static SKBitmap Halve(SKBitmap bitmap)
    {
        using (bitmap) return bitmap.Resize(
            new SKImageInfo(bitmap.Width / 2, bitmap.Height / 2, SKColorType.Rgba8888, SKAlphaType.Premul), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
