namespace Talmoria.ContentTool.Pictures;

/// <summary>Finds places for rectangles in a page, from the top down: each goes where its lower edge stays highest.</summary>
internal sealed class PageLayout(int pageWidth, int pageHeight)
{
    private readonly record struct Step(int X, int Y, int Width);

    // The lower edge of what is placed, from left to right.
    private readonly List<Step> skyline = [new(0, 0, pageWidth)];

    public int UsedWidth { get; private set; }

    public int UsedHeight { get; private set; }

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        var best = (Index: -1, Bottom: int.MaxValue);
        for (var i = 0; i < skyline.Count; i++)
        {
            if (TopAt(i, width) is not { } top || top + height > pageHeight || top + height >= best.Bottom) continue;
            best = (i, top + height);
            (x, y) = (skyline[i].X, top);
        }
        if (best.Index < 0) return false;
        Cover(best.Index, new Step(x, best.Bottom, width));
        UsedWidth = Math.Max(UsedWidth, x + width);
        UsedHeight = Math.Max(UsedHeight, best.Bottom);
        return true;
    }

    private int? TopAt(int index, int wanted)
    {
        if (skyline[index].X + wanted > pageWidth) return null;
        var top = 0;
        for (var left = wanted; left > 0; index++)
        {
            top = Math.Max(top, skyline[index].Y);
            left -= skyline[index].Width;
        }
        return top;
    }

    private void Cover(int index, Step step)
    {
        skyline.Insert(index++, step);
        var end = step.X + step.Width;
        while (index < skyline.Count && skyline[index].X < end)
        {
            var next = skyline[index];
            var rest = next.X + next.Width - end;
            skyline.RemoveAt(index);
            if (rest > 0) skyline.Insert(index, new Step(end, next.Y, rest));
        }
    }
}
