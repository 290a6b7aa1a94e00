namespace Talmoria;

/// <summary>An element of a popup that arrives in its own way; times in seconds.</summary>
public abstract class ElementEF
{
    public float duration { get; set; }

    /// <summary>Stands in for the duration while all elements arrive again.</summary>
    public float durationShowFull { get; set; }

    public MoveType MoveType { get; set; }

    internal abstract GameObject? Element { get; }

    /// <summary>Where the element belongs, taken once, before it moves for the first time.</summary>
    internal (Vector2 Place, Vector2 Scale, float Rotation)? Rest { get; set; }
}
