namespace Talmoria.Engine;

/// <summary>Puts the children into cells of one size, row by row from the upper left corner.</summary>
public sealed class GridGroup : LayoutGroup
{
    private Vector2 cellSize = new(100, 100);
    private int columns;

    /// <summary>The size that every child gets.</summary>
    public Vector2 CellSize
    {
        get => cellSize;
        set => Set(ref cellSize, value);
    }

    /// <summary>Cells in a row; 0 takes as many as the width holds.</summary>
    public int Columns
    {
        get => columns;
        set => Set(ref columns, value);
    }

    private int ColumnsNow
    {
        get
        {
            if (columns > 0) return columns;
            var width = GameObject.Size.X - Padding.Left - Padding.Right;
            return Math.Max(1, (int)((width + Spacing.X + 0.01f) / Math.Max(1, cellSize.X + Spacing.X)));
        }
    }

    protected override Vector2 Measure()
    {
        if (Count == 0) return Vector2.Zero;
        var across = Math.Min(Count, ColumnsNow);
        var down = (Count + across - 1) / across;
        return new Vector2(across, down) * (cellSize + Spacing) - Spacing;
    }

    protected override void Arrange(Rect area)
    {
        var across = ColumnsNow;
        for (var i = 0; i < Count; i++)
        {
            Resize(i, cellSize);
            Place(i, area.X + i % across * (cellSize.X + Spacing.X), area.Top - i / across * (cellSize.Y + Spacing.Y));
        }
    }
}
