namespace Talmoria;

/// <summary>A chest that opens by itself and shows what has just been given to the player. It gives nothing itself.</summary>
public partial class BoxReward2020 : RewardPopup
{
    private const float CloseDelay = 0.6f;
    private const float GatherTime = 0.2f;
    private const float ShakeTime = 0.35f;
    private const float FallHeight = 420;
    private const float FallTime = 0.45f;
    private const float AdmireTime = 0.5f;
    private const float SinkTime = 0.3f;
    private const float CrowdedHeight = 45;
    private const float ChestMouth = 130;
    private const float CrowdedScale = 0.75f;
    private const int MostExplained = 2;

    private static Instance<BoxReward2020> instance;

    private readonly List<REWARD_TYPE> unknown = [];
    private Rig animBoxReward = null!;
    private Button btnTaptocontinue = null!;
    private CanvasGroup tapGroup = null!;
    private CanvasGroup title = null!;
    private Celebration stage = null!;
    private CanvasGroup floor = null!;
    private GameObject shelf = null!;
    private GameObject sparks = null!;

    public static BoxReward2020? Instance => instance.Value;

    /// <summary>Tells what those boosters do that the player hasn't met yet.</summary>
    protected Label About { get; private set; } = null!;

    public override NamePopups GetNamePopup() => NamePopups.BoxReward2020;

    /// <summary>It is the one chest that others wait for. A chest of its own kind stands beside that.</summary>
    protected virtual bool IsGeneral => true;

    /// <summary>What its figure does before it opens, and what when it does.</summary>
    protected virtual (string Waits, string Opens) Moves => ("shake", "open");

    /// <summary>Opens a chest for rewards that were given, and goes on when it has closed. Without rewards it goes on at once.</summary>
    public static void Present(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, Action? closed = null) => Present<BoxReward2020>(rewards, closed);

    /// <summary>The same, with a chest of its own kind.</summary>
    public static void Present<T>(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, Action? closed = null) where T : BoxReward2020 =>
        Present<T>(static () => Instance, rewards, closed);

    /// <summary>The same, with the figure of the chest that the player has tapped.</summary>
    public static void Present<T>(string figure, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, Action? closed = null) where T : BoxReward2020 =>
        Present<T>(static () => Instance, rewards, closed, chest => chest.animBoxReward.DataName = figure);

    public override void CreateOneItems(REWARD_TYPE type, int value)
    {
        base.CreateOneItems(type, value);
        if (IsClosing || !ItemBoostInfor.IsNew(type) || unknown.Contains(type)) return;
        unknown.Add(type);
        About.Text = string.Join('\n', unknown.TakeLast(MostExplained).Select(AboutOf));

        static string AboutOf(REWARD_TYPE booster)
        {
            var opens = ItemBoostInfor.IsUnknown(booster) ? $" ({BoostGameplay.OpensAtShort(GameSetting.LevelUnlockBoost[(int)booster])})" : "";
            return $"{Localization.Translate($"Boost_{(int)booster}")}{opens}: {Localization.Translate(ItemBoostInfor.TermOf(booster))}";
        }
    }

    /// <summary>Lets all rewards fly to their counters, then closes.</summary>
    public override void Hide()
    {
        if (IsClosing) return;
        IsClosing = true;
        btnTaptocontinue.GameObject.SetActive(false);
        Hurry.While(this);
        title.TweenAlpha(0, GatherTime);
        stage.Fade(RewardFlight.FlyTime + CloseDelay);
        stage.Gather(Cards.All, CloseSoon);
        if (Cards.All.Count == 0) CloseSoon();
    }

    protected override void OnWake()
    {
        if (IsGeneral && Instance == null) instance.Set(this);
        btnTaptocontinue.GameObject.SetActive(false);
        floor.Alpha = title.Alpha = 0;
    }

    protected override void OnEnable()
    {
        stage.Appear();
        StartRoutine(Open());
        Hurry.While(this, () => !btnTaptocontinue.GameObject.ActiveSelf);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.EventSpineBoxReward, Reveal);
        base.OnDestroy();
    }

    private void CloseSoon()
    {
        if (!IsPending(Close)) Delay(Close, CloseDelay);
    }

    private void Close() => base.Hide();

    // A chest without anything in it doesn't open.
    private IEnumerator<Wait> Open()
    {
        yield return Wait.FrameEnd;
        if (Cards.All.Count > 0) yield return Wait.For(StartRoutine(PlayAnimBox()));
        else Close();
    }

    private IEnumerator<Wait> PlayAnimBox()
    {
        Celebration.HoldBack(Cards.All);
        // Several rows are smaller as long as the chest stands below them.
        (shelf.AnchoredPosition, shelf.LocalScale) = Cards.AreMany
            ? (new Vector2(0, CrowdedHeight), new Vector2(CrowdedScale))
            : (shelf.AnchoredPosition, new Vector2(1 / Cards.Scale));
        yield return Wait.Seconds(GatherTime);
        AudioManage.instance.PlayIapSound();
        title.TweenAlpha(1, 0.5f).Ease(Ease.Linear);
        floor.TweenAlpha(1, GatherTime);
        // It falls in the look in which it will shake.
        animBoxReward.SetAnimation(Moves.Waits);
        animBoxReward.TimeScale = 0;
        var box = animBoxReward.GameObject;
        box.LocalPosition += new Vector2(0, FallHeight);
        box.TweenLocalY(box.LocalPosition.Y - FallHeight, FallTime).Ease(Ease.OutBounce);
        yield return Wait.Seconds(FallTime);
        animBoxReward.TimeScale = 1;
        yield return Wait.Seconds(ShakeTime);
        AudioManage.instance.PlayCollectCream();
        EventDispatcher.Instance.AddListener(EventName.EventSpineBoxReward, Reveal);
        animBoxReward.SetAnimation(Moves.Opens, false);
    }

    private void Reveal(EventName key, object? data)
    {
        EventDispatcher.Instance.RemoveListener(key, Reveal);
        StartRoutine(ShowItemReward());
    }

    private IEnumerator<Wait> ShowItemReward()
    {
        var mouth = animBoxReward.GameObject.Position + new Vector2(0, ChestMouth);
        EffectController.OpenChest(mouth, sparks);
        EffectController.ShootConfetti(sparks);
        for (var i = 0; i < Cards.All.Count; i++)
        {
            Cards.Reveal(i, mouth);
            yield return Wait.Seconds(0.1f);
        }
        IsRevealed = true;
        yield return Wait.Seconds(AdmireTime);
        floor.TweenAlpha(0, GatherTime);
        shelf.TweenLocalY(0, SinkTime).Ease(Ease.OutBack);
        Cards.ShowNames();
        shelf.TweenScale(1, SinkTime);
        yield return Wait.Seconds(SinkTime);
        btnTaptocontinue.GameObject.SetActive(true);
        tapGroup.Alpha = 0;
        tapGroup.TweenAlpha(1, 0.3f);
    }
}
