namespace Talmoria;

/// <summary>Lets the middle button of the mouse move its object, and the wheel bring it nearer, as long as the pointer is within the parent.</summary>
public sealed class ControCam : Component
{
    private const float WheelStep = 0.1f;

    /// <summary>The smallest and the largest scale.</summary>
    public float zoomOutMin { get; set; } = 0.25f;

    public float zoomOutMax { get; set; } = 4;

    public void zoom(float increment) => GameObject.LocalScale = new Vector2(Math.Clamp(GameObject.LocalScale.X * (1 + increment), zoomOutMin, zoomOutMax));

    protected override void OnFrame()
    {
        if (GameObject.Parent is { } room && !room.Rect.Contains(room.ToLocal(Pointer.Position))) return;
        if (Pointer.IsMiddleHeld) GameObject.Position += Pointer.Movement;
        if (Pointer.Wheel != 0) zoom(Pointer.Wheel * WheelStep);
    }
}
