namespace Talmoria;

/// <summary>The way on which a tip drifts.</summary>
public enum TipDirection
{
    Up,
    Down,
    Left,
    Right,
}
