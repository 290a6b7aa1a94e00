/*
 * Keeps a stack of requests, one for each opening that hasn't been released, and shows the
 * counters that the topmost asks for. OpenWith and onShow push, Hide and onHide pop, and both ways
 * end in Refresh, which switches the strip on or off and lays it out. Every opening therefore
 * needs its own release, or the strip stays on screen.
 */
namespace Talmoria;

/// <summary>A small strip with coins, gems and hearts that a popup shows above itself for as long as it is open.</summary>
public sealed partial class MiniTopbar : PopupBase, IOpenedWith<(bool ShowCoin, bool ShowGem, bool ShowBoost, bool ShowHeart)>
{
    private const float CounterWidth = 170;

    private static Instance<MiniTopbar> instance;

    private readonly Stack<(bool Coin, bool Gem, bool Heart)> requests = new();
    private IconCounter coins = null!;
    private IconCounter gems = null!;
    private IconCounter hearts = null!;

    public static MiniTopbar? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.MiniTopbar;

    public void OpenWith((bool ShowCoin, bool ShowGem, bool ShowBoost, bool ShowHeart) data) => onShow(data.ShowCoin, data.ShowGem, data.ShowBoost, data.ShowHeart);

    /// <summary>Shows some of the counters until they are released.</summary>
    public void onShow(bool showCoin, bool showGem, bool showBoost, bool showHeart)
    {
        requests.Push((showCoin, showGem, showHeart));
        Refresh();
    }

    /// <summary>Releases what was shown last.</summary>
    public void onHide(bool ShowTopbarMap)
    {
        // On an empty stack this does nothing, so a release too many leaves the strip hidden.
        requests.TryPop(out _);
        Refresh();
    }

    /// <summary>
    /// Takes back one request instead of closing the popup; the strip stays while an earlier
    /// request remains, and shows that one's counters again.
    /// </summary>
    public override void Hide() => onHide(true);

    protected override void OnWake()
    {
        // Set on waking and not on enabling, because Refresh deactivates the strip between
        // requests and it must still be found then.
        instance.Set(this);
        ListenForArrivals(true);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        ListenForArrivals(false);
    }

    [Template("Prefabs/MiniTopbar")]
    private static GameObject Build()
    {
        var root = new GameObject("MiniTopbar") { Size = new Vector2(600, 60), Anchor = new Vector2(0.5f, 1), AnchoredPosition = new Vector2(0, -40) };
        return root.Add<MiniTopbar>(strip =>
        {
            strip.coins = root.Counter("ui/reward/coin", 0, 0, CounterWidth);
            strip.gems = root.Counter("ui/reward/gem", 0, 0, CounterWidth);
            strip.hearts = root.Counter("ui/reward/heart", 0, 0, CounterWidth);
        }).GameObject;
    }

    private void Refresh()
    {
        GameObject.SetActive(requests.Count > 0);
        TopBar.instance?.MakeRoom(requests.Count > 0);
        if (!requests.TryPeek(out var shown)) return;
        // Moves the strip behind its last sibling in the order, past popups that were added since.
        if (GameObject.Parent is { } popups) GameObject.Index = popups.Children.Count;
        ShowOwned();
        (IconCounter Counter, bool IsShown)[] counters = [(coins, shown.Coin), (gems, shown.Gem), (hearts, shown.Heart)];
        // Centres the row with 200 from counter to counter: three stand at -200, 0 and 200, two at
        // -100 and 100, a single one at 0.
        var x = -(counters.Count(static counter => counter.IsShown) - 1) * (CounterWidth + 30) / 2;
        foreach (var (counter, isShown) in counters)
        {
            counter.Root.SetActive(isShown);
            if (!isShown) continue;
            counter.Root.AnchoredPosition = new Vector2(x, 0);
            x += CounterWidth + 30;
        }
    }
}
