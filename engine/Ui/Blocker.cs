namespace Talmoria.Engine;

/// <summary>Catches all taps on the whole screen that nothing above it takes, wherever its object stands.</summary>
public sealed class Blocker : PressArea
{
    public override bool Contains(Vector2 localPoint) => true;
}
