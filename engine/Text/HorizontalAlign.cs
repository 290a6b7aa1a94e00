namespace Talmoria.Engine;

/// <summary>Where the lines of a text begin.</summary>
public enum HorizontalAlign
{
    Left,
    Center,
    Right,
}
