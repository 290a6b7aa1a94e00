namespace Talmoria.Engine;

/// <summary>The side at which a fill begins.</summary>
public enum FillOrigin
{
    Left,
    Bottom,
    Right,
    Top,
}
