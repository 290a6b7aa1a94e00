namespace Talmoria.Engine;

/// <summary>A texture that glyphs are put into, side by side on shelves.</summary>
internal sealed class GlyphPage
{
    public const int Width = 2048;

    private const int Height = 2048;

    private readonly List<(int Y, int Height, int Used)> shelves = [];
    private int used;

    public TexturePage Texture { get; } = new(Width, Height);

    public void Clear()
    {
        shelves.Clear();
        used = 0;
    }

    /// <summary>Finds a free place on a shelf that is not much too high.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        for (var i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (height > shelf.Height || height < shelf.Height * 3 / 4 || shelf.Used + width > Width) continue;
            (x, y) = (shelf.Used, shelf.Y);
            shelves[i] = shelf with { Used = shelf.Used + width };
            return true;
        }
        (x, y) = (0, used);
        if (used + height > Height || width > Width) return false;
        shelves.Add((used, height, width));
        used += height;
        return true;
    }
}
