using Talmoria.ContentTool.Pictures.Drawing;

namespace Talmoria.ContentTool.Pictures;

/// <summary>A picture without its transparent edges, but for one pixel on each side that keeps turned and enlarged pictures smooth.</summary>
internal sealed record TrimmedRaster(int FullWidth, int FullHeight, int OffsetX, int OffsetY, Raster Solid)
{
    private const int TapCells = 32;
    private const uint Visible = 128;

    private readonly Lazy<uint[]> tapRows = new(() => FindTapRows(Solid));

    /// <summary>Where the picture can be touched: a grid over its solid part from the top, with a bit for each cell in which something is seen.</summary>
    public uint[] TapRows => tapRows.Value;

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

    private static uint[] FindTapRows(Raster solid)
    {
        var rows = new uint[TapCells];
        for (var row = 0; row < TapCells; row++)
        {
            for (var column = 0; column < TapCells; column++)
            {
                if (IsSeen(solid, PixelsOf(column, solid.Width), PixelsOf(row, solid.Height))) rows[row] |= 1u << column;
            }
        }
        return rows;
    }

    // Small pictures have several cells to a pixel.
    private static (int From, int To) PixelsOf(int cell, int length) => (cell * length / TapCells, Math.Max(cell * length / TapCells + 1, (cell + 1) * length / TapCells));

    private static bool IsSeen(Raster solid, (int From, int To) x, (int From, int To) y)
    {
        for (var at = y.From; at < y.To; at++)
        {
            if (solid.Pixels.AsSpan((at * solid.Width) + x.From, x.To - x.From).ContainsAnyInRange(Visible << 24, uint.MaxValue)) return true;
        }
        return false;
    }
}
