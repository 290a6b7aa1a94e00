namespace Talmoria;

/// <summary>The title picture with a bar: what the player sees while the game starts and on the way to another world.</summary>
public sealed record LoadingLook(ProgressBar Bar, Label Text, Label Tip)
{
    private const float BarWidth = 560;
    private const float BarHeight = 44;
    private const float Inset = 8;
    private const float AwningY = -266;

    private Button? wayOut;

    /// <summary>Offers beside the bar to go on without what is being fetched; null takes the offer back.</summary>
    public void OfferWayOut(Action? leave)
    {
        wayOut?.GameObject.Destroy();
        wayOut = leave == null ? null : Bar.GameObject.CloseButton(BarWidth / 2 + BarHeight, 0, leave);
    }

    /// <summary>Covers an object's whole area.</summary>
    public static LoadingLook Build(GameObject parent)
    {
        var title = parent.Picture("feature/title/loading", 0, 0);
        title.TakesTaps = true;
        // It grows around its awning, on which the tip stands.
        (title.GameObject.Pivot, title.GameObject.AnchoredPosition) = (new Vector2(0.5f, 0.5f + AwningY / Screen.Height), new Vector2(0, AwningY));
        title.GameObject.Add<FillsScreen>();
        parent.Picture("feature/title/logo", 6, 268, 600);
        var frame = parent.Fill("feature/title/bar", 0, -318, BarWidth, BarHeight).GameObject;
        var fill = frame.Fill("feature/title/bar_fill", 0, 0, BarWidth - 2 * Inset, BarHeight - 2 * Inset);
        fill.Fill = FillKind.Horizontal;
        return new LoadingLook(frame.Add<ProgressBar>(bar => bar.Bar = fill), frame.Text("", 0, 1, BarWidth - 60, 34, 25, "Plum"), parent.Text("", 0, AwningY, 860, 40, 27, "Plum"));
    }
}
