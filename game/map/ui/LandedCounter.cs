namespace Talmoria;

/// <summary>A counter into which something won has just flown: for a moment it stays in view above whatever opens over the map, in the corner beside its title.</summary>
public sealed class LandedCounter : Component
{
    private const float ShownTime = 0.8f;
    private const float FadeTime = 0.25f;
    private const float Swell = 1.14f;
    private const float AsideTime = 0.15f;
    private const float RowHeight = 56;
    private const float Edge = 24;

    private Vector2 corner;
    private bool isAside;

    /// <summary>Whether one is still in view.</summary>
    public static bool IsShown => GameLoop.Find<LandedCounter>() != null;

    /// <summary>Keeps a counter in view with what it shows, or with what has just come; the row is its place in the corner, from above.</summary>
    public static void Show(IconCounter landed, int row, string? gain = null)
    {
        if (UIController.Instance?._parent is not { } popups) return;
        var copy = popups.Counter(landed.Icon.PictureName, 0, 0, landed.Root.Size.X, gain ?? landed.Text.Text);
        (copy.Root.Position, copy.Root.LocalScale) = (landed.Root.Position, landed.Root.LocalScale);
        var left = Edge + landed.Root.Size.X * landed.Root.LocalScale.X / 2 - Screen.Size.X / 2;
        copy.Root.Add<LandedCounter>(counter => counter.corner = new Vector2(left, landed.Root.Position.Y - row * RowHeight));
        copy.Icon.Bounce(Swell);
        copy.Root.Add<CanvasGroup>().TweenAlpha(0, FadeTime).Delay(ShownTime).RealTime().OnDone(copy.Root.Destroy);
    }

    // The strip of a popup has the same place.
    protected override void OnFrame()
    {
        if (!isAside && TopBarMap.Instance is { Showing: false })
        {
            isAside = true;
            GameObject.TweenPosition(corner, AsideTime).RealTime();
        }
        if (MiniTopbar.Instance is { show: true }) GameObject.Destroy();
        else if (GameObject.Parent is { } popups && popups.Children[^1] != GameObject) GameObject.Index = popups.Children.Count;
    }
}
