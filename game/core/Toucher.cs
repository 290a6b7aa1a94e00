namespace Talmoria;

/// <summary>The free surface of the map: drags on it move the camera, the wheel brings it nearer. Drags that begin on what stands on the map count too.</summary>
public sealed class Toucher : Graphic, IDragTarget, IWheelTarget
{
    private const float WheelStep = 1.6f;

    /// <summary>Whether the surface is what a tap at this point would meet.</summary>
    public bool IsHitMe(Vector2 screenPoint) => HitTest.At(screenPoint) == this;

    void IDragTarget.DragMayBegin() => CameraMapManager.Instance.Hold();

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement) => true;

    void IDragTarget.Drag(Vector2 point, Vector2 movement) => CameraMapManager.Instance.MoveByTouch(-movement);

    void IDragTarget.EndDrag(Vector2 point) => CameraMapManager.Instance.LetGo();

    bool IWheelTarget.Scroll(float notches)
    {
        CameraMapManager.Instance.ZoomByTouch(notches * WheelStep, Pointer.Position);
        return true;
    }

    protected override void Draw(Painter painter) { }
}
