namespace Talmoria;

/// <summary>Shows what the next helping of a pack holds. It changes while the celebration of the taken one fades, and with the next day.</summary>
public sealed class HelpingView : Component
{
    private const float PopTime = 0.4f;
    private const float TimeBetweenLooks = 0.25f;

    private string pack = "";
    private GameObject full = null!;
    private GameObject further = null!;
    private Label take = null!;
    private bool isFull;
    private double nextLook;

    /// <summary>Lets a card change between everything that is in its pack and a further helping.</summary>
    public static void Add(GameObject card, string pack, GameObject full, GameObject further, Button take) =>
        card.Add<HelpingView>(view => (view.pack, view.full, view.further, view.take) = (pack, full, further, take.LabelOf()));

    protected override void OnEnable() => Show(Helping.IsFull(pack));

    protected override void OnFrame()
    {
        if (RewardIAP2020.Instance is { IsClosing: false } || Clock.UnscaledTime < nextLook) return;
        nextLook = Clock.UnscaledTime + TimeBetweenLooks;
        if (Helping.IsFull(pack) == isFull) return;
        Show(!isFull);
        var shown = isFull ? full : further;
        shown.LocalScale = Vector2.Zero;
        shown.TweenScale(1, PopTime).Ease(Ease.OutBack).RealTime();
    }

    private void Show(bool isWhole)
    {
        isFull = isWhole;
        full.SetActive(isWhole);
        further.SetActive(!isWhole);
        take.Bind(isWhole ? "Buy" : "StarterKit/Again");
    }
}
