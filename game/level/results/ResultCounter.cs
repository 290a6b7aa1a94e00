namespace Talmoria;

/// <summary>A number of the finished round with its picture and its name.</summary>
public static class ResultCounter
{
    private const float UsualWidth = 227;

    public static IconCounter Create(GameObject parent, string icon, string term, float width = UsualWidth)
    {
        var row = parent.Counter(icon, 0, 0, width, "+0", height: 48);
        row.Root.Term(term, -18, 2, width - 127, 34, 21, "Plum", HorizontalAlign.Left);
        row.Text.Style = "Gold";
        row.Text.Align = HorizontalAlign.Right;
        row.Text.GameObject.AnchoredPosition = new Vector2(width / 2 - 50, 2);
        row.Text.GameObject.Size = new Vector2(76, 34);
        return row;
    }
}
