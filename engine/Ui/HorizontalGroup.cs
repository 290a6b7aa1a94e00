namespace Talmoria.Engine;

/// <summary>Puts the children beside each other, from left to right.</summary>
public sealed class HorizontalGroup : LayoutGroup
{
    private bool fillsHeight;

    /// <summary>Whether the children get the height of the group.</summary>
    public bool FillsHeight
    {
        get => fillsHeight;
        set => Set(ref fillsHeight, value);
    }

    protected override Vector2 Measure()
    {
        var size = new Vector2(Math.Max(0, Count - 1) * Spacing.X, 0);
        for (var i = 0; i < Count; i++) size = new Vector2(size.X + SizeAt(i).X, Math.Max(size.Y, SizeAt(i).Y));
        return size;
    }

    protected override void Arrange(Rect area)
    {
        var height = GameObject.Size.Y - Padding.Top - Padding.Bottom;
        var left = area.X;
        for (var i = 0; i < Count; i++)
        {
            if (fillsHeight) Resize(i, new Vector2(SizeAt(i).X, height));
            var size = SizeAt(i);
            Place(i, left, fillsHeight ? GameObject.Rect.Top - Padding.Top : area.Top - (area.Height - size.Y) * (1 - Alignment.Y));
            left += size.X + Spacing.X;
        }
    }
}
