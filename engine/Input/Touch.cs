namespace Talmoria.Engine;

/// <summary>A finger on the screen; the left mouse button counts as one.</summary>
public readonly record struct Touch(TouchPhase Phase, Vector2 Position, Vector2 Movement);
