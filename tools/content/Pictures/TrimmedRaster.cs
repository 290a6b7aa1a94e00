using Talmoria.ContentTool.Pictures.Drawing;

namespace Talmoria.ContentTool.Pictures;

/// <summary>A picture without its transparent edges, but for one pixel on each side that keeps turned and enlarged pictures smooth.</summary>
internal sealed record TrimmedRaster(int FullWidth, int FullHeight, int OffsetX, int OffsetY, Raster Solid)
{
    public static TrimmedRaster Whole(Raster picture) => new(picture.Width, picture.Height, 0, 0, picture);

    public static TrimmedRaster Trim(Raster picture)
    {
        var (left, top, right, bottom) = (picture.Width, picture.Height, -1, -1);
        for (var y = 0; y < picture.Height; y++)
        {
            var row = picture.Pixels.AsSpan(y * picture.Width, picture.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u));
            top = Math.Min(top, y);
            bottom = y;
        }
        if (right < 0) return new TrimmedRaster(picture.Width, picture.Height, 0, 0, new Raster(1, 1, [0]));
        (left, top) = (Math.Max(0, left - 1), Math.Max(0, top - 1));
        (right, bottom) = (Math.Min(picture.Width - 1, right + 1), Math.Min(picture.Height - 1, bottom + 1));
        var (width, height) = (right - left + 1, bottom - top + 1);
        var pixels = new uint[width * height];
        for (var y = 0; y < height; y++) picture.Pixels.AsSpan(((top + y) * picture.Width) + left, width).CopyTo(pixels.AsSpan(y * width));
        return new TrimmedRaster(picture.Width, picture.Height, left, top, new Raster(width, height, pixels));
    }
}
