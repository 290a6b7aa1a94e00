namespace Talmoria.Engine;

/// <summary>A glyph in an atlas page. Lengths are pixels, measured from the pen with y upwards.</summary>
internal sealed record GlyphImage(TexturePage Page, Rect Box, Rect Uv)
{
    /// <summary>Whether it has colours of its own; all others are white.</summary>
    public bool IsColored { get; init; }

    /// <summary>Stands for glyphs that show nothing.</summary>
    public static readonly GlyphImage Empty = new(new TexturePage(1, 1), default, default);
}
