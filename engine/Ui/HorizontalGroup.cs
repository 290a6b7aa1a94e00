namespace Talmoria.Engine;

/// <summary>Puts the children beside each other, from left to right.</summary>
public sealed class HorizontalGroup : LayoutGroup
{
    protected override Vector2 Measure()
    {
        var size = new Vector2(Math.Max(0, Count - 1) * Spacing.X, 0);
        for (var i = 0; i < Count; i++) size = new Vector2(size.X + SizeAt(i).X, Math.Max(size.Y, SizeAt(i).Y));
        return size;
    }

    protected override void Arrange(Rect area)
    {
        var left = area.X;
        for (var i = 0; i < Count; i++)
        {
            var size = SizeAt(i);
            Place(i, left, area.Top - (area.Height - size.Y) * (1 - Alignment.Y));
            left += size.X + Spacing.X;
        }
    }
}
