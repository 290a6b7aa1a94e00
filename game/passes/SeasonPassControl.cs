namespace Talmoria;

/// <summary>The screen of the season pass.</summary>
public sealed partial class SeasonPassControl : PassScreen, IDrawnCook
{
    private const float ArrivalTime = 0.4f;

    private static readonly Vector2 BesideCook = new(34, 138);

    private static Instance<SeasonPassControl> instance;

    private GameObject imgActive = null!;
    private GameObject FlagX3 = null!;
    private GameObject premiumTick = null!;

    public static SeasonPassControl? Instance => instance.Value;

    BubbleShape IDrawnCook.Bubble => BubbleShape.FromPass.Scaled(Main.LocalScale.X);

    public Vector2 PlaceOfSpeech => Main.ToCanvas(BesideCook);

    public bool CanSpeakOf(GameObject thing) => GameObject.ActiveInHierarchy && thing.IsBelow(GameObject);

    /// <summary>A tier was reached since the season pass was opened last.</summary>
    public static bool isUnlockNextLevel { get; set; }

    public override bool IsShowingRewards => base.IsShowingRewards || BoxRewardSSP.InstanceSSP is { HoldsUp: true } || RewardPopupSSP.InstanceSSP is { HoldsUp: true };

    protected override int Points => PointSeasonPass.Point;

    // The last gift costs its price twice, and its gate opens half-way there.
    protected override IReadOnlyList<int> Steps =>
        [.. ConnectDB.SeasonPassData.OrderBy(static tier => tier.Key).Select(static tier => tier.Key == 0 ? 0 : tier.Value.Point), ConnectDB.LasGiftSSPData[0].Point, ConnectDB.LasGiftSSPData[0].Point];

    protected override int StepsToGift => 2;

    private SeasonBook Season => (SeasonBook)Book;

    // The last tier, and behind it half of the way to the last gift and its end.
    private int Step =>
        Season.Tier < ConnectDB.SeasonPassData.Count - 1 ? Season.Tier : Season.Tier + Math.Clamp(Season.PointsForGift / Math.Max(1, ConnectDB.LasGiftSSPData[0].Point), 0, 2);

    public override NamePopups GetNamePopup() => NamePopups.SeasonPassControl;

    public override int GetPriority() => 4;

    /// <summary>Shows points that have just been added.</summary>
    public void UpdateProgress()
    {
        if (IsMoving) return;
        isUnlockNextLevel = false;
        ShowProgress(Step);
        Strip.Stand(Step);
        CaculaterItemSpecialReward();
    }

    /// <summary>Tells how the pass works.</summary>
    public void Clickbtn1()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.HowDoesItWorkSSP();
    }

    /// <summary>Offers premium to those who don't have it.</summary>
    public void Clickbtn2()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!Book.HasPremium) UIController.Instance?.InitIAPSeason();
    }

    /// <summary>Tells how points are earned.</summary>
    public void Clickbtn3()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitTutSeasonPoint();
    }

    /// <summary>Offers premium, or tells those who have it how points are earned.</summary>
    public void Clickbtn10()
    {
        if (Book.HasPremium) Clickbtn3();
        else Clickbtn2();
    }

    public override void MissPremium(PassSlot slot, bool isReached)
    {
        if (isReached) Clickbtn2();
        else slot.Hint("buy_lock");
    }

    public override void Present(int tier, bool isPremium, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> given)
    {
        if (given.Count == 1 || tier == 0 && isPremium) RewardPopupSSP.Present(given);
        else BoxRewardSSP.Present(given, ConnectDB.SeasonPassData.TryGetValue(tier, out var row) ? row.Chest : ConnectDB.LasGiftSSPData[0].TypeBundle);
    }

    /// <summary>Lets the locks of all premium rewards spring open.</summary>
    public void StartAnimPurchaseSSP()
    {
        imgActive.SetActive(false);
        premiumTick.SetActive(true);
        if (GameObject.ActiveInHierarchy) StartRoutine(ShowPremium(Step));
    }

    /// <summary>Leaves the screen in the scene for the next time.</summary>
    public override void Hide() => PopupExit.Hide(GameObject);

    protected override PassBook OpenBook() => new SeasonBook(DataManager.GetInstance().GetCurrentSeasonPass(), ConnectDB.Season);

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        Strip.Fill(
            content => ConnectDB.SeasonPassData.OrderBy(static tier => tier.Key).Select(tier => SeasonPassItem.Create(content, this, tier.Value)),
            content => LastGiftSSP.Create(content, this, ConnectDB.LasGiftSSPData[0]));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Screen.Resized += Fit;
        Fit();
        var (step, isNew) = (Step, isUnlockNextLevel && PointSeasonPass.IsTierAnnounced && !MoreTutorialBase.CanBegin(TypeMoreTutorial.TutorialSSP));
        isUnlockNextLevel = isShownotice = false;
        var shown = isNew ? Math.Max(0, step - 1) : step;
        Strip.Stand(shown);
        ShowProgress(shown);
        CaculaterItemSpecialReward();
        FlagX3.SetActive(GameManage.CheckResultX3());
        imgActive.SetActive(!Book.HasPremium);
        premiumTick.SetActive(Book.HasPremium);
        Arrive();
        StartRoutine(Begin(shown, step));
    }

    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        isShownotice |= Strip.Rows.Any(static row => row.Free.IsReady || row.Buy.IsReady);
        base.OnDisable();
    }

    protected override void OnDestroy() => instance.Clear(this);

    private IEnumerator<Wait> Begin(int shown, int step)
    {
        if (shown < step) yield return Wait.For(StartRoutine(ShowReached(shown, step)));
        else yield return Wait.Seconds(ArrivalTime);
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialSSP);
    }

    [OnGameStart(OfPlayer = true)]
    private static void Reset() => isUnlockNextLevel = false;
}
