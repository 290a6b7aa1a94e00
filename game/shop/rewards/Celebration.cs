namespace Talmoria;

/// <summary>The dark stage, lit from both sides, on which rewards are celebrated.</summary>
internal sealed class Celebration
{
    private const float DarkStrength = 0.45f;
    private const float DarkOverPopups = 0.9f;
    private const float TitleHeight = 214;
    private const float SpotlightWidth = 620;
    private const float SpotlightX = 250;
    private const float SpotlightY = 30;

    private readonly GameObject root;
    private readonly Image backdrop;
    private readonly Image night;
    private readonly CanvasGroup lights;
    private readonly RewardBag bag;

    public Celebration(GameObject root)
    {
        this.root = root;
        backdrop = root.Backdrop();
        lights = root.Area("Stage", 0, 0, 0, 0).Add<CanvasGroup>();
        var stage = lights.GameObject;
        stage.Stretch(-10);
        night = Sheet(stage, "ui/panel/vignette");
        Spotlight(stage, 0, 1);
        Spotlight(stage, 1, -1);
        var rays = stage.Picture("ui/panel/light_burst", 0, 10, 900);
        rays.Alpha = 0.4f;
        rays.GameObject.Add<Turning>();
        Sky = root.Area("Sky", 0, 0, 1, 1);
        bag = new RewardBag(root);
    }

    /// <summary>Holds fireworks and confetti, behind the rewards.</summary>
    public GameObject Sky { get; }

    /// <summary>A ribbon with the title of the moment.</summary>
    public static CanvasGroup Title(GameObject root, string term, Tone tone, out Label text)
    {
        var title = root.Area("Title", 0, TitleHeight, 640, 112);
        title.Fill("ui/panel/ribbon_" + Theme.NameOf(tone), 0, 0, 640, 112, 1.35f);
        text = title.Term(term, 0, 10, 440, 74, 52, Theme.TextOn(tone));
        return title.Add<CanvasGroup>();
    }

    /// <summary>Darkens what lies below; on the map its counters and buttons make room.</summary>
    public void Appear()
    {
        GameSetting.setAlphaBlack(backdrop.GameObject, 0);
        if (IsOverPopup) night.Color = Theme.Dark.WithAlpha(DarkOverPopups);
        lights.Alpha = 0;
        lights.TweenAlpha(1, 0.5f);
    }

    /// <summary>A few coins need no stage.</summary>
    public void StayAway() => backdrop.Alpha = lights.Alpha = 0;

    /// <summary>Shows coins and gems as they were before the rewards, which count them up when they land.</summary>
    public static void HoldBack(IReadOnlyList<ItemRewardIAP2020> cards)
    {
        int Before(int owned, REWARD_TYPE type) => Math.Max(0, owned - cards.Where(card => card.Type == type).Sum(static card => card.Quantity));
        MiniTopbar.Instance?.SetCurrentCoinGemBoost(Before(GameConstan.GetCoin(), REWARD_TYPE.Coins), Before(GameConstan.GetGem(), REWARD_TYPE.Gems), 0, GameConstan.GetHeart());
    }

    /// <summary>Lets all rewards fly to their counters, and those without one into a bag.</summary>
    public void Gather(IEnumerable<ItemRewardIAP2020> cards, Action arrived)
    {
        foreach (var card in cards) bag.Collect(card, arrived);
    }

    /// <summary>Lets the stage go. Once more of what lies below is seen than of it, taps are for that.</summary>
    public void Fade(float seconds)
    {
        var taps = root.GetOrAdd<CanvasGroup>();
        root.TweenWait(seconds / 2).OnDone(() => taps.TakesTaps = false);
        backdrop.TweenAlpha(0, seconds).Ease(Ease.InOutQuad);
        lights.TweenAlpha(0, seconds).Ease(Ease.InOutQuad);
        bag.FadeAtEnd(seconds);
    }

    // It hangs in an upper corner and lights up the floor in front of it.
    private static void Spotlight(GameObject stage, float side, float direction)
    {
        var corner = stage.Area("Spotlight", 0, 0, 0, 0);
        corner.Anchor = new Vector2(side, 0.5f);
        corner.LocalScale = new Vector2(direction, 1);
        corner.Picture("stage/spotlight_side", SpotlightX, SpotlightY, SpotlightWidth);
    }

    // The map may shine through, but not the bright panel of the pack that was taken.
    private bool IsOverPopup => root.Parent is { } layer && layer.Children.Any(other => other != root && other.ActiveSelf && other.Get<PopupBase>() is not (null or MiniTopbar));

    private static Image Sheet(GameObject stage, string picture)
    {
        var dark = new GameObject("Night", stage);
        dark.Stretch();
        stage.Fill(picture, 0, 0, 0, 0).GameObject.Stretch();
        return dark.Add<Image>(image => (image.Color, image.TakesTaps) = (Theme.Dark.WithAlpha(DarkStrength), false));
    }
}
