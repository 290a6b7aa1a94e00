namespace Talmoria;

/// <summary>A number of the finished round with its picture and its name.</summary>
public static class ResultCounter
{
    private const float UsualWidth = 227;
    private const float NumberWidth = 68;
    private const float IconRoom = 37;
    private const float Edge = 16;

    public static IconCounter Create(GameObject parent, string icon, string term, float width = UsualWidth)
    {
        var row = parent.Counter(icon, 0, 0, width, "+0", height: 48);
        row.Root.Term(term, (IconRoom - NumberWidth - Edge) / 2, 2, width - IconRoom - NumberWidth - Edge - 2, 34, 21, "Plum", HorizontalAlign.Left);
        row.Text.Style = "Gold";
        row.Text.Align = HorizontalAlign.Right;
        row.Text.GameObject.AnchoredPosition = new Vector2((width - NumberWidth) / 2 - Edge, 2);
        row.Text.GameObject.Size = new Vector2(NumberWidth, 34);
        return row;
    }
}
