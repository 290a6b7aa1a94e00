/*
 * Builds the five counters, spreads them over the width of the screen and moves them in and out of
 * view. Build fills the counter fields that the rest relies on, OnWake ties the bar to the game's
 * events, and OnEnable makes it the current instance with fresh numbers. Hiding moves the whole
 * bar, while showing puts the bar back at once and drops the counters one by one. Fit changes only
 * their X and scale and AnimShow only their Y, so a resize doesn't disturb a drop.
 */
namespace Talmoria;

/// <summary>The bar above the map with the player's coins, gems, hearts, keys and cards.</summary>
public sealed partial class TopBarMap : Component
{
    private const float CounterWidth = 148;
    /// <summary>
    /// From one counter to the next before scaling; with a width of 148 this leaves 27 between
    /// them.
    /// </summary>
    private const float CounterDistance = 175;
    private const float FirstCounter = 105;
    private const float LengthOfCounters = 885;

    /// <summary>What the buttons in the corner need.</summary>
    private const float CornerLength = 245;

    private const float RestingHeight = -34;
    private const float HiddenHeight = 110;
    private const float DropHeight = 105;
    private const float LeaveTime = 0.5f;
    private const float FallTime = 0.18f;
    private const float SettleTime = 0.15f;
    private const float StepTime = 0.04f;
    private const float Overshoot = 12;

    private static Instance<TopBarMap> instance;

    private IconCounter coins = null!;
    private IconCounter gems = null!;
    private IconCounter keys = null!;
    private IconCounter cards = null!;
    private HeartCounter hearts = null!;
    private Tween tween1;
    private EventAnswers answers = null!;
    private CanvasGroup fade = null!;

    public static TopBarMap? Instance => instance.Value;

    /// <summary>Whether the bar is in view, for things that want to fly to it.</summary>
    public bool Showing { get; private set; }

    public Image imgCoins => coins.Icon;

    public Image imgGems => gems.Icon;

    public Image imgHeart => hearts.Icon;

    /// <summary>The hearts with their number and time.</summary>
    public GameObject Hearts => hearts.Root;

    public Image imgKey => keys.Icon;

    public Image imgCard => cards.Icon;

    /// <summary>Slides the bar out of view while a popup is open.</summary>
    public void HideTopBar()
    {
        // Cleared before the slide begins, so a ShowTopBar during it brings the bar back instead
        // of stopping early.
        Showing = false;
        tween1 = GameObject.TweenAnchoredY(HiddenHeight, LeaveTime);
    }

    /// <summary>Lets the counters drop in again.</summary>
    public void ShowTopBar()
    {
        if (GameSetting.STATUSGAME is not (STATUSGAME.SceneMap or STATUSGAME.SceneDecorate)) return;
        UpdateKey();
        UpdateCard();
        SetInfoHeart();
        // A bar that is already in view gets its keys, cards and hearts refreshed above, but
        // doesn't drop in again.
        if (Showing) return;
        Showing = true;
        // A slide out that is still running would pull the bar up again after it has been put
        // back.
        tween1.Kill();
        GameObject.AnchoredPosition = Vector2.Zero;
        AnimShow();
        GameSetting.ChangeUICoin(coins.Icon);
        UpdateCoinsGemEffect();
    }

    /// <summary>Lets the counters fall into their places, one after the other.</summary>
    public void AnimShow()
    {
        var delay = 0f;
        foreach (var counter in Counters())
        {
            // A drop or settling left from an earlier call would fight over the same Y.
            Tweens.KillAll(counter);
            counter.AnchoredPosition = counter.AnchoredPosition with { Y = RestingHeight + DropHeight };
            // Each counter starts at 71, falls past its place to -46 and settles at -34. The fifth
            // one waits 0.16 s and rests after 0.16 + 0.18 + 0.15 = 0.49 s.
            counter.TweenAnchoredY(RestingHeight - Overshoot, FallTime).Delay(delay).OnDone(() => counter.TweenAnchoredY(RestingHeight, SettleTime));
            delay += StepTime;
        }
    }

    protected override void OnWake()
    {
        answers = new EventAnswers(
            (EventName.ClickBtnSetting, ShowSetting), (EventName.ClickBtnShop, ShowShop), (EventName.ShowNavi, ShowTopBar), (EventName.HideNavi, HideTopBar),
            (EventName.FinishFlyHeart, RunAnimHeart), (EventName.AnimCoinTopbar, RunAnimCoin), (EventName.AnimGemTopbar, RunAnimGem), (EventName.ActiveDecorate, ChangeShowTab));
        // Lasts until OnDestroy, not OnDisable, so turning the bar off doesn't end the listening.
        answers.Listen();
        GameSetting.ChangeUICoin(coins.Icon);
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        Showing = true;
        Screen.Resized += Fit;
        Fit();
        UpdateCoinGem();
    }

    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        instance.Clear(this);
    }

    protected override void OnDestroy() => answers.Stop();

    // The strip of a popup has the same numbers, maybe still those from before a reward.
    protected override void OnLateFrame() => fade.Alpha = MiniTopbar.Instance is { show: true } ? 0 : 1;

    // On narrow screens the counters get smaller, so that they don't cover the buttons in the corner.
    private void Fit()
    {
        // Never enlarges. A width of 1130 or more gives 1; a width of 687.5 gives 442.5 / 885 =
        // 0.5, which puts the third counter at 455 * 0.5 = 227.5.
        var scale = Math.Min(1, (Screen.Size.X - CornerLength) / LengthOfCounters);
        var x = FirstCounter;
        foreach (var counter in Counters())
        {
            counter.LocalScale = new Vector2(scale);
            counter.AnchoredPosition = counter.AnchoredPosition with { X = x * scale };
            x += CounterDistance;
        }
    }

    [Template("Map/TopBar")]
    private static GameObject Build()
    {
        var root = new GameObject("TopBarMap") { AnchorMin = new Vector2(0, 1), AnchorMax = Vector2.One, Pivot = new Vector2(0.5f, 1) };
        return root.Add<TopBarMap>(bar =>
        {
            bar.fade = root.Add<CanvasGroup>();
            bar.coins = root.Counter("ui/reward/coin", 0, 0, CounterWidth, plus: bar.BuyGems);
            bar.gems = root.Counter("ui/reward/gem", 0, 0, CounterWidth, plus: bar.BuyGemsOnSelect);
            bar.hearts = new HeartCounter(root, 0, 0, CounterWidth, bar.BuyHeart);
            bar.keys = root.Counter("ui/reward/key", 0, 0, CounterWidth);
            bar.cards = root.Counter("ui/reward/card", 0, 0, CounterWidth);
            bar.coins.Root.Add<PressArea>(area => area.Click = bar.BuyGems);
            bar.gems.Root.Add<PressArea>(area => area.Click = bar.BuyGemsOnSelect);
            bar.hearts.Root.Add<PressArea>(area => area.Click = bar.BuyHeart);
            bar.keys.Root.Add<PressArea>(area => area.Click = bar.ShowTutKey);
            bar.cards.Root.Add<PressArea>(area => area.Click = bar.ShowTutCard);
            // Runs after all five fields are set, since Counters reads each of them. X stays 0
            // until Fit spreads them.
            foreach (var counter in bar.Counters())
            {
                counter.Anchor = new Vector2(0, 1);
                counter.AnchoredPosition = new Vector2(0, RestingHeight);
            }
        }).GameObject;
    }

    /// <summary>
    /// The order decides both the place from left to right and the turn in the drop. Another
    /// counter also needs a larger LengthOfCounters.
    /// </summary>
    private GameObject[] Counters() => [coins.Root, gems.Root, hearts.Root, keys.Root, cards.Root];
}
