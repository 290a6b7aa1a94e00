namespace Talmoria;

/// <summary>Turns its object slowly, as light behind great things does.</summary>
public sealed class Turning : Component
{
    public float DegreesPerSecond { get; set; } = -14;

    protected override void OnFrame() => GameObject.LocalRotation = (GameObject.LocalRotation + DegreesPerSecond * Clock.UnscaledDelta) % 360;
}
