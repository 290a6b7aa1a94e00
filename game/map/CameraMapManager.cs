namespace Talmoria;

/// <summary>The camera of the map.</summary>
public sealed partial class CameraMapManager : MonoSingleton<CameraMapManager>
{
    /// <summary>Moves the camera.</summary>
    public void MoveByTouch(Vector2 offset) { }

    /// <summary>Makes the picture larger, or smaller with a value below 0.</summary>
    public void ZoomByTouch(float increment) { }
}
