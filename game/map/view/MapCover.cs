namespace Talmoria;

/// <summary>Spares the drawing of the map while a screen covers all of it.</summary>
public sealed class MapCover : Component
{
    protected override void OnEnable() => Show(0);

    protected override void OnDisable() => Show(1);

    private static void Show(float alpha)
    {
        if (UIMapHandle.Instance != null) CameraMapManager.Instance.GameObject.GetOrAdd<CanvasGroup>().Alpha = alpha;
    }
}
