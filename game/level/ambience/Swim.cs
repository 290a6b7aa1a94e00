namespace Talmoria;

/// <summary>One way of a fish from one side of its tank to the other.</summary>
public sealed record Swim(Vector2 Start, Vector2[] Points, float Seconds, Ease Ease, float Delay);
