namespace Talmoria;

/// <summary>The free surface of the map: drags on it move the camera, the wheel brings it nearer.</summary>
public sealed class Toucher : Graphic, IDragTarget, IWheelTarget
{
    private const float WheelStep = 0.5f;

    /// <summary>Whether the surface is what a tap at this point would meet.</summary>
    public bool IsHitMe(Vector2 screenPoint) => HitTest.At(screenPoint) == this;

    void IDragTarget.DragMayBegin() { }

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement) => true;

    void IDragTarget.Drag(Vector2 point, Vector2 movement) => CameraMapManager.Instance.MoveByTouch(-movement);

    void IDragTarget.EndDrag(Vector2 point) { }

    bool IWheelTarget.Scroll(float notches)
    {
        CameraMapManager.Instance.ZoomByTouch(notches * WheelStep);
        return true;
    }

    protected override void Draw(Painter painter) { }
}
