namespace Talmoria.Engine;

/// <summary>Puts the children below each other, from top to bottom.</summary>
public sealed class VerticalGroup : LayoutGroup
{
    private bool fillsWidth;

    /// <summary>Whether the children get the width of the group.</summary>
    public bool FillsWidth
    {
        get => fillsWidth;
        set => Set(ref fillsWidth, value);
    }

    protected override Vector2 Measure()
    {
        var size = new Vector2(0, Math.Max(0, Count - 1) * Spacing.Y);
        for (var i = 0; i < Count; i++) size = new Vector2(Math.Max(size.X, SizeAt(i).X), size.Y + SizeAt(i).Y);
        return size;
    }

    protected override void Arrange(Rect area)
    {
        var width = GameObject.Size.X - Padding.Left - Padding.Right;
        var top = area.Top;
        for (var i = 0; i < Count; i++)
        {
            if (fillsWidth) Resize(i, new Vector2(width, SizeAt(i).Y));
            var size = SizeAt(i);
            Place(i, fillsWidth ? GameObject.Rect.X + Padding.Left : area.X + (area.Width - size.X) * Alignment.X, top);
            top -= size.Y + Spacing.Y;
        }
    }
}
