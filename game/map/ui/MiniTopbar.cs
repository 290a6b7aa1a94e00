namespace Talmoria;

/// <summary>
/// A small strip with coins, gems and hearts above whatever asks for it: most windows by a <see cref="StripTicket"/>, which ends with them, others by
/// <see cref="onShow"/> until they release it.
/// </summary>
public sealed partial class MiniTopbar : PopupBase
{
    private const float CounterWidth = 170;
    private const float CounterDistance = 200;
    private const float ShownHeight = -40;
    private const float HiddenHeight = 80;
    private const float LeaveTime = 0.4f;
    private const float GrowTime = 0.08f;
    private const float Peak = 1.08f;

    private static Instance<MiniTopbar> instance;

    private readonly List<(object? Owner, bool Coin, bool Gem, bool Heart)> requests = [];
    private IconCounter coins = null!;
    private IconCounter gems = null!;
    private HeartCounter hearts = null!;
    private Tween leaving;
    private EventAnswers answers = null!;

    public static MiniTopbar? Instance => instance.Value;

    public override bool IsAside => true;

    /// <summary>Whether the strip is there, for things that want to fly to it.</summary>
    public bool show => requests.Count > 0;

    /// <summary>Whether hearts are among what is shown.</summary>
    public bool showingHeart => requests is [.., { Heart: true }];

    public override NamePopups GetNamePopup() => NamePopups.MiniTopbar;

    /// <summary>Shows some of the counters until they are released.</summary>
    public void onShow(bool showCoin, bool showGem, bool showBoost, bool showHeart, object? owner = null)
    {
        // Where one window leads to the next, the counters stay.
        var stays = GameObject.ActiveSelf && leaving.IsPlaying && GameObject.AnchoredPosition.Y == ShownHeight;
        var wasHere = show;
        requests.Add((owner, showCoin, showGem, showHeart));
        leaving.Kill();
        GameObject.SetActive(true);
        GameObject.AnchoredPosition = new Vector2(0, ShownHeight);
        ComeForward();
        if (!wasHere)
        {
            ChangeUICoin();
            ShowOwned();
            SetInfoHeart();
        }
        Arrange(!stays);
    }

    /// <summary>Stands above all popups, also above those that have opened since.</summary>
    public void ComeForward()
    {
        if (GameObject.Parent is { } popups) GameObject.Index = popups.Children.Count;
    }

    /// <summary>Releases what one popup has asked for.</summary>
    public void Release(object owner) => End(requests.FindLastIndex(request => ReferenceEquals(request.Owner, owner)));

    /// <summary>Releases what was shown last without an owner.</summary>
    public void onHide() => End(requests.FindLastIndex(static request => request.Owner == null));

    private void End(int index)
    {
        if (index < 0) return;
        requests.RemoveAt(index);
        if (show)
        {
            Arrange(false);
            return;
        }
        TopBar.instance?.MakeRoom(false);
        leaving = GameObject.TweenAnchoredY(HiddenHeight, LeaveTime).RealTime().OnDone(() => GameObject.SetActive(false));
    }

    public override void Hide() => onHide();

    /// <summary>Shows the coin of the current world.</summary>
    public void ChangeUICoin() => GameSetting.ChangeUICoin(coins.Icon);

    protected override void OnWake()
    {
        instance.Set(this);
        answers = new EventAnswers((EventName.AnimCoinTopbar, CoinArrives), (EventName.AnimGemTopbar, GemArrives));
        answers.Listen();
    }

    // The bar of the map comes with the same numbers.
    protected override void OnLateFrame()
    {
        if (!show && TopBarMap.Instance is { Showing: true }) GameObject.SetActive(false);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        answers.Stop();
    }

    [Template("Prefabs/MiniTopbar")]
    private static GameObject Build()
    {
        var root = new GameObject("MiniTopbar") { Size = new Vector2(600, 60), Anchor = new Vector2(0.5f, 1), AnchoredPosition = new Vector2(0, ShownHeight) };
        return root.Add<MiniTopbar>(strip =>
        {
            strip.coins = root.Counter("ui/reward/coin", 0, 0, CounterWidth);
            strip.gems = root.Counter("ui/reward/gem", 0, 0, CounterWidth);
            strip.hearts = new HeartCounter(root, 0, 0, CounterWidth);
        }).GameObject;
    }

    // The counters stand side by side and pop up one after the other.
    private void Arrange(bool popsUp)
    {
        TopBar.instance?.MakeRoom(true);
        var shown = requests[^1];
        (GameObject Counter, bool IsShown)[] counters = [(coins.Root, shown.Coin), (gems.Root, shown.Gem), (hearts.Root, shown.Heart)];
        var x = -(counters.Count(static counter => counter.IsShown) - 1) * CounterDistance / 2;
        var place = 0;
        foreach (var (counter, isShown) in counters)
        {
            counter.SetActive(isShown);
            if (!isShown) continue;
            counter.AnchoredPosition = new Vector2(x, 0);
            x += CounterDistance;
            Tweens.KillAll(counter);
            counter.LocalScale = Vector2.One;
            if (!popsUp) continue;
            place++;
            counter.LocalScale = Vector2.Zero;
            counter.TweenScale(Peak, GrowTime * place).RealTime().OnDone(() => counter.TweenScale(1, GrowTime).RealTime());
        }
    }

    private void CoinArrives() => imgCoin.Bounce(1.08f);

    private void GemArrives() => imgGem.Bounce(1.08f);
}
