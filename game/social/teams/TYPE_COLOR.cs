namespace Talmoria;

/// <summary>The part of a badge that takes the next colour.</summary>
public enum TYPE_COLOR
{
    None,
    Border_color,
    Core_color,
    Icon_color,
}
