namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>A straight line that stands for a table of 256 levels, cut off at both ends.</summary>
internal readonly record struct LinearTable(float Slope, float Start)
{
    /// <summary>The line through a table, or null when it isn't straight.</summary>
    public static LinearTable? Of(byte[]? table)
    {
        if (table == null) return new LinearTable(1, 0);
        var first = Array.FindIndex(table, level => level > 0);
        var last = Array.FindLastIndex(table, level => level < 255);
        if (first < 0) return new LinearTable(0, 0);
        if (last <= first) return null;
        var slope = (table[last] - table[first]) / (float)(last - first);
        var line = new LinearTable(slope, (table[first] - (slope * first)) / 255);
        for (var i = 0; i < table.Length; i++)
        {
            if (Math.Abs(Math.Clamp((slope * i) + (line.Start * 255), 0, 255) - table[i]) > 1.5f) return null;
        }
        return line;
    }
}
