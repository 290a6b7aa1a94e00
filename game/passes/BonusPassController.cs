namespace Talmoria;

/// <summary>The screen of the bonus pass.</summary>
public sealed partial class BonusPassController : PassScreen, IDrawnCook
{
    /// <summary>How many tiers a pass has; the last one is the last gift.</summary>
    public const int Tiers = 22;

    private const string Report = "BONUS_PASS";

    private static readonly Vector2 BesideHost = new(40, 134);

    private static Instance<BonusPassController> kept;

    private GameObject btnActive = null!;
    private GameObject objX3 = null!;
    private GameObject premiumTick = null!;

    /// <summary>The screen while it is open.</summary>
    public static BonusPassController? instance => kept.Value is { GameObject.ActiveInHierarchy: true } shown ? shown : null;

    /// <summary>How many tiers the points of the pass reach. Exactly the points of all tiers lack one for the last gift.</summary>
    public static int Level
    {
        get
        {
            var (left, level) = (Pass.BONUSPASS_POINT, 0);
            foreach (var tier in PassList.Values.OrderBy(static tier => tier.ID))
            {
                left -= tier.Point;
                if (left < 0 || left == 0 && tier.ID == Tiers - 1) return tier.ID;
                level = tier.ID + 1;
            }
            return level;
        }
    }

    BubbleShape IDrawnCook.Bubble => BubbleShape.FromPass.Scaled(btnActive.Parent!.WorldScale.X);

    public Vector2 PlaceOfSpeech => btnActive.Parent!.ToCanvas(BesideHost);

    public bool CanSpeakOf(GameObject thing) => thing.IsBelow(GameObject);

    protected override int Points => Pass.BONUSPASS_POINT;

    protected override IReadOnlyList<int> Steps => [.. PassList.Values.OrderBy(static tier => tier.ID).Select(static tier => tier.Point)];

    /// <summary>Tells how the pass works.</summary>
    public static void InitPopupHowDoesItWork() => Open(HowDoesItBonusPass.Path);

    /// <summary>Tells how its points are earned.</summary>
    public static void InitPopupHowGetPoints() => Open(HowDoesItBonusPass.PointsPath);

    /// <summary>Offers premium to those who don't have it.</summary>
    public void ClickButtonIAP()
    {
        if (Book.HasPremium) return;
        AudioManage.instance.PlayIapSound();
        UIController.Instance?.Open<IAPBonusPass>();
    }

    /// <summary>The same, or tells those who have premium how points are earned.</summary>
    public void ClickButtonGoldenTicket()
    {
        if (Book.HasPremium) InitPopupHowGetPoints();
        else ClickButtonIAP();
    }

    public override void MissPremium(PassSlot slot, bool isReached) => ClickButtonIAP();

    public override void Present(int tier, bool isPremium, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> given) =>
        BoxReward2020.Present<BoxReward2020>(tier < Tiers - 1 ? "ui/chest/chest_silver" : "ui/chest/chest", given);

    /// <summary>Shows points that have just been added.</summary>
    public void UpdatePointBNP()
    {
        if (!IsMoving) StartRoutine(Begin());
    }

    public override void Hide()
    {
        ByteBrewTracking.TrackIAPPopupClose(Report, ByteBrewTracking._typeShow, OfferKit.Map);
        PopupExit.Hide(GameObject);
    }

    protected override PassBook OpenBook() => new BonusBook(Pass);

    protected override void OnWake()
    {
        kept.Set(this);
        var tiers = PassList.Values.OrderBy(static tier => tier.ID).ToArray();
        Strip.Fill(content => tiers.SkipLast(1).Select(tier => ObjBonusPass.Create(content, this, tier)), content => LastGiftBonusPass.Create(content, this, tiers[^1]));
        EventDispatcher.Instance.AddListener(EventName.PurchaseBonusPass, PurchaseSuccess);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ByteBrewTracking.TrackIAPPopupShow(Report, UIMapHandle.isClickPopUp ? "CLICK_OPEN" : "AUTO_POP", OfferKit.Map);
        Pass.OPENBONUSPASS = 1;
        // Whoever sees the pass for the first time takes a reward at once.
        if (MoreTutorialBase.CanBegin(TypeMoreTutorial.TutorialBNP)) Pass.LevelUnlockBonusPass = Math.Max(Level, Pass.LevelUnlockBonusPass);
        btnActive.SetActive(!Book.HasPremium);
        premiumTick.SetActive(Book.HasPremium);
        Strip.Stand(Book.Tier);
        ShowProgress(Book.Tier);
        StartRoutine(Begin());
    }

    protected override void OnDestroy()
    {
        kept.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.PurchaseBonusPass, PurchaseSuccess);
    }

    private IEnumerator<Wait> Begin()
    {
        objX3.SetActive(Pass.LevelUnlockBonusPass >= Pass.Levelx3BonusPass && Pass.StatusX3 == 1);
        var (before, now) = (Pass.LevelUnlockBonusPass, Level);
        if (now > before)
        {
            Pass.LevelUnlockBonusPass = now;
            yield return Wait.For(StartRoutine(ShowReached(before - 1, now - 1)));
        }
        else ShowProgress(Book.Tier);
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialBNP);
        // Whoever left while the locks sprang open is told now.
        if (Book.HasPremium) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialBuyBNP);
    }

    private void PurchaseSuccess(EventName even, object? ob)
    {
        btnActive.SetActive(false);
        premiumTick.SetActive(true);
        if (GameObject.ActiveInHierarchy) StartRoutine(AnimUnlokcPurchase());
    }

    private IEnumerator<Wait> AnimUnlokcPurchase()
    {
        yield return Wait.For(StartRoutine(ShowPremium(Book.Tier)));
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialBuyBNP);
    }

    private static void Open(string path)
    {
        AudioManage.instance.PlayButtonNormalClick();
        Templates.Create(path, UIController.Instance!._parent)?.SetActive(true);
    }
}
