namespace Talmoria;

/// <summary>Shows what has just been given to the player. It gives nothing itself.</summary>
public abstract class RewardPopup : PopupOnMap
{
    private bool isFollowed;

    /// <summary>Runs when the popup has gone.</summary>
    public Action? Closed { get; set; }

    /// <summary>The rewards fly to their counters; it takes no further ones.</summary>
    public bool IsClosing { get; protected set; }

    /// <summary>Nothing more is taken as long as it is seen. While it fades, one thing can be, which is shown after it.</summary>
    public bool HoldsUp => !IsClosing || isFollowed;

    internal RewardCards Cards { get; set; } = null!;

    /// <summary>All cards are in view.</summary>
    protected bool IsRevealed { get; set; }

    /// <summary>Adds a reward to what is shown, also when the others are in view already.</summary>
    public virtual void CreateOneItems(REWARD_TYPE type, int value)
    {
        if (IsClosing) return;
        Cards.Add(type, value);
        if (IsRevealed) RewardCards.Show(Cards.All[^1]);
    }

    /// <summary>
    /// Opens a popup for rewards that were given, and goes on when it has closed. They join the one that is open, and wait for one that is closing.
    /// Without rewards it goes on at once.
    /// </summary>
    protected static void Present<T>(
        Func<RewardPopup?> present, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, Action? closed, Action<T>? prepare = null) where T : RewardPopup
    {
        if (rewards.Count == 0 || UIController.Instance is not { } popups)
        {
            closed?.Invoke();
            return;
        }
        if (present() is { IsClosing: true } leaving)
        {
            leaving.isFollowed = true;
            leaving.Closed += () => Present(present, rewards, closed, prepare);
            return;
        }
        var popup = present() ?? popups.Open(prepare);
        MiniTopbar.Instance?.ComeForward();
        foreach (var (type, quantity) in rewards) popup.CreateOneItems(type, quantity);
        popup.Closed += closed;
    }

    protected override void OnDestroy() => Closed?.Invoke();
}
