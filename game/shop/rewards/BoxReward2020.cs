namespace Talmoria;

/// <summary>A chest that opens by itself and shows what has just been given to the player. It gives nothing itself.</summary>
public partial class BoxReward2020 : PopupBase
{
    private const float CloseDelay = 0.6f;
    private const float GatherTime = 0.2f;
    private const float ShakeTime = 0.7f;

    private static Instance<BoxReward2020> instance;

    private Rig animBoxReward = null!;
    private Button btnTaptocontinue = null!;
    private CanvasGroup tapGroup = null!;
    private CanvasGroup title = null!;
    private Image imgBlack = null!;
    private RewardCards cards = null!;
    private GameObject sparks = null!;
    private bool isClosing;
    private bool isRevealed;

    public static BoxReward2020? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.BoxReward2020;

    /// <summary>Opens a chest for rewards that were given, and goes on when it has closed. Without rewards it goes on at once.</summary>
    public static void Present(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, Action? closed = null, string chest = UsualChest)
    {
        if (rewards.Count == 0 || UIController.Instance is not { } popups)
        {
            closed?.Invoke();
            return;
        }
        if (Instance == null) popups.InitBoxReward(chest);
        if (Instance is not { } box) return;
        MiniTopbar.Instance?.ComeForward();
        foreach (var (type, quantity) in rewards) box.CreateOneItems(type, quantity);
        box.Closed += closed;
    }

    /// <summary>Runs when the chest has gone.</summary>
    public Action? Closed { get; set; }

    /// <summary>Adds a reward to what the chest shows, also when the others lie on the table already.</summary>
    public void CreateOneItems(REWARD_TYPE type, int value)
    {
        if (isClosing) return;
        cards.Add(type, value);
        if (isRevealed) RewardCards.Show(cards.All[^1]);
    }

    /// <summary>Lets all rewards fly to their counters, then closes.</summary>
    public override void Hide()
    {
        if (isClosing) return;
        isClosing = true;
        btnTaptocontinue.GameObject.SetActive(false);
        title.TweenAlpha(0, GatherTime);
        imgBlack.TweenAlpha(0, CloseDelay);
        var isFlying = false;
        foreach (var card in cards.All)
        {
            if (TargetOf(card.Type) is { } target)
            {
                isFlying = true;
                RewardFlight.Fly(card, target, CloseSoon);
            }
            else
            {
                RewardFlight.Fade(card);
            }
        }
        if (!isFlying) CloseSoon();
    }

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        btnTaptocontinue.GameObject.SetActive(false);
        animBoxReward.GameObject.SetActive(false);
        title.Alpha = 0;
    }

    protected override void OnEnable()
    {
        GameSetting.setAlphaBlack(imgBlack.GameObject, 0);
        StartRoutine(Open());
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        Closed?.Invoke();
    }

    private static Vector2? TargetOf(REWARD_TYPE type) => RewardFlight.CounterOf(type) ?? (type is REWARD_TYPE.Coins or REWARD_TYPE.Gems or REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny ? null : ButtonMap.PlaceOfMenu);

    private void CloseSoon()
    {
        if (!IsPending(Close)) Delay(Close, CloseDelay);
    }

    private void Close() => base.Hide();

    // A chest without anything in it doesn't open.
    private IEnumerator<Wait> Open()
    {
        yield return Wait.FrameEnd;
        if (cards.All.Count > 0) yield return Wait.For(StartRoutine(PlayAnimBox()));
        else Close();
    }

    private IEnumerator<Wait> PlayAnimBox()
    {
        yield return Wait.Seconds(GatherTime);
        AudioManage.instance.PlayIapSound();
        title.TweenAlpha(1, 0.5f).Ease(Ease.Linear);
        var box = animBoxReward.GameObject;
        box.SetActive(true);
        box.LocalScale = Vector2.Zero;
        box.TweenScale(ChestScale, 0.35f).Ease(Ease.OutBack);
        animBoxReward.SetAnimation("shake");
        yield return Wait.Seconds(ShakeTime);
        AudioManage.instance.PlayCollectCream();
        animBoxReward.Passed = _ => StartRoutine(ShowItemReward());
        animBoxReward.SetAnimation("open", false);
    }

    private IEnumerator<Wait> ShowItemReward()
    {
        Effects.Play("chest_open", animBoxReward.GameObject.Position, sparks);
        EffectController.ShootConfetti(sparks);
        for (var i = 0; i < cards.All.Count; i++)
        {
            RewardCards.Show(cards.All[i]);
            yield return Wait.Seconds(0.1f);
        }
        isRevealed = true;
        animBoxReward.TweenAlpha(0, GatherTime).Delay(0.3f).RealTime();
        yield return Wait.Seconds(0.5f);
        btnTaptocontinue.GameObject.SetActive(true);
        tapGroup.Alpha = 0;
        tapGroup.TweenAlpha(1, 0.3f);
    }
}
