namespace Talmoria.Engine;

/// <summary>Where a text stands in the height of its rectangle.</summary>
public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}
