namespace Talmoria;

/// <summary>A counter into which something won has just flown: for a moment it stays in view above whatever opens over the map.</summary>
internal sealed class LandedCounter : Component
{
    private const float ShownTime = 0.8f;
    private const float FadeTime = 0.25f;
    private const float Swell = 1.14f;

    public static void Show(IconCounter landed)
    {
        if (UIController.Instance?._parent is not { } popups) return;
        var copy = popups.Counter(landed.Icon.PictureName, 0, 0, landed.Root.Size.X, landed.Text.Text);
        (copy.Root.Position, copy.Root.LocalScale) = (landed.Root.Position, landed.Root.LocalScale);
        copy.Root.Add<LandedCounter>();
        copy.Icon.Bounce(Swell);
        copy.Root.Add<CanvasGroup>().TweenAlpha(0, FadeTime).Delay(ShownTime).RealTime().OnDone(copy.Root.Destroy);
    }

    // The strip of a popup has the same place.
    protected override void OnFrame()
    {
        if (MiniTopbar.Instance is { show: true }) GameObject.Destroy();
        else if (GameObject.Parent is { } popups && popups.Children[^1] != GameObject) GameObject.Index = popups.Children.Count;
    }
}
