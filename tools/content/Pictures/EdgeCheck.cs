using Talmoria.ContentTool.Pictures.Drawing;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Finds drawings that reach beyond their picture. Backgrounds and the fills of bars are meant to.</summary>
internal static class EdgeCheck
{
    private const int VisibleAlpha = 40;

    public static string? FindCut(string file, Raster picture, float scale)
    {
        var name = Path.GetFileName(file);
        if (picture.Width >= 1900 * scale || name.Contains("_fill") || name.StartsWith("patience_", StringComparison.Ordinal)) return null;
        var (right, bottom) = (picture.Width - 1, picture.Height - 1);
        var columns = Enumerable.Range(0, picture.Width);
        var rows = Enumerable.Range(0, picture.Height);
        var cut = new List<string>();
        if (columns.Any(x => picture.AlphaAt(x, 0) > VisibleAlpha)) cut.Add("top");
        if (columns.Any(x => picture.AlphaAt(x, bottom) > VisibleAlpha)) cut.Add("bottom");
        if (rows.Any(y => picture.AlphaAt(0, y) > VisibleAlpha)) cut.Add("left");
        if (rows.Any(y => picture.AlphaAt(right, y) > VisibleAlpha)) cut.Add("right");
        return cut.Count == 0 ? null : "the drawing is cut off at the " + string.Join(", ", cut);
    }
}
