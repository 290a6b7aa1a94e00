namespace Talmoria.Engine;

/// <summary>Pictures that stand in texts in place of a letter.</summary>
public static class TextSigns
{
    /// <summary>So much of a letter's width it takes, and leaves the spaces around it free.</summary>
    private const float MostWidth = 1.15f;

    private static readonly Dictionary<char, string> Names = [];

    /// <summary>Lets all texts show a picture for a letter.</summary>
    public static void Add(char letter, string picture) => Names[letter] = picture;

    /// <summary>The picture for a letter whose size and place for the pen are given in pixels; null when it is a usual one.</summary>
    internal static GlyphImage? Find(char letter, float size, float advance)
    {
        if (!Names.TryGetValue(letter, out var name) || Pictures.Find(name) is not { } picture) return null;
        var whole = new Vector2(picture.Size.X / picture.Size.Y, 1) * size;
        whole *= Math.Min(1, MostWidth * advance / (picture.Solid.Width * whole.X));
        var corner = new Vector2(advance - whole.X, Fonts.CapHeight * size - whole.Y) / 2;
        var solid = picture.Solid;
        var place = new Rect(corner.X + solid.X * whole.X, corner.Y + solid.Y * whole.Y, solid.Width * whole.X, solid.Height * whole.Y);
        return new GlyphImage(picture.Page, place, picture.Uv) { IsColored = true };
    }

    [OnGameStart]
    private static void Reset() => Names.Clear();
}
