namespace Talmoria;

/// <summary>Lets the mouse look at its object as long as the pointer is within the parent: the middle button moves it, the wheel brings it nearer, and a drag turns it round, the faster the longer the drag.</summary>
public sealed class ControCam : Component
{
    private const float WheelStep = 0.1f;

    /// <summary>Degrees in a second for each unit of the drag.</summary>
    private const float TurnSpeed = 0.3f;

    private Vector2? _mouseReference;
    private float size;
    private float turned;

    /// <summary>The smallest and the largest scale.</summary>
    public float zoomOutMin { get; set; } = 0.25f;

    public float zoomOutMax { get; set; } = 4;

    public void zoom(float increment) => Show(Math.Clamp(size * (1 + increment), zoomOutMin, zoomOutMax), turned);

    protected override void OnStart() => size = GameObject.LocalScale.Y;

    protected override void OnFrame()
    {
        var isOver = GameObject.Parent is not { } room || room.Rect.Contains(room.ToLocal(Pointer.Position));
        if (Pointer.IsPressed && isOver) _mouseReference = Pointer.Position;
        if (!Pointer.IsHeld) _mouseReference = null;
        if (_mouseReference is { } start) Show(size, turned + (Pointer.Position.X - start.X) * TurnSpeed * Clock.UnscaledDelta);
        if (!isOver) return;
        if (Pointer.IsMiddleHeld) GameObject.Position += Pointer.Movement;
        if (Pointer.Wheel != 0) zoom(Pointer.Wheel * WheelStep);
    }

    // A flat thing that turns about its own height becomes narrow, and then shows itself from behind.
    private void Show(float scale, float degrees)
    {
        (size, turned) = (scale, degrees);
        GameObject.LocalScale = new Vector2(scale * MathF.Cos(degrees * MathF.PI / 180), scale);
    }
}
