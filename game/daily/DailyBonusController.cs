namespace Talmoria;

/// <summary>The bonus for coming back every day: seven days, each with its own reward, and then again from the first.</summary>
public sealed partial class DailyBonusController : PopupOnMap
{
    private const float CloseDelay = 0.8f;

    private static Instance<DailyBonusController> instance;

    private readonly List<ItemDailyBonus> itemDailyBonus = [];
    private Button btnClaim = null!;
    private Button btnX2 = null!;
    private Button btnOk = null!;
    private GameObject doubleOffer = null!;
    private Image imgAdded = null!;
    private Label txtAdded = null!;
    private Label title = null!;
    private RewardBag bag = null!;

    /// <summary>The day that can be claimed, or that comes next.</summary>
    private int idToday;

    /// <summary>How many times the reward is given: twice after a video.</summary>
    private int quantity = 1;

    private bool isClaimed;
    private bool isClosing;

    public static DailyBonusController? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.DailyBonus;

    public override int GetPriority() => 2;

    /// <summary>Doubles the reward of the day for a video; there is one try each time the popup opens.</summary>
    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isClaimed) return;
        if (GameConstan.HasInternet()) ShowButtons(btnClaim.GameObject);
        VideoOffer.Watch("Rw_X2DailyBonus", "X2Dailybonus", () =>
        {
            MyFirebaseTracking.CoundAds();
            if (!Alive(this) || isClaimed) return;
            quantity = 2;
            AudioManage.instance.PlayUseBoostSound();
            itemDailyBonus[idToday - 1].Double(RewardsOf(idToday, quantity));
        });
    }

    /// <summary>Gives the reward of the day. Everything is given and noted before anything moves.</summary>
    public void OnclickBtnClaim()
    {
        if (isClaimed) return;
        isClaimed = true;
        AudioManage.instance.PlayButtonNormalClick();
        ShowButtons();
        Hurry.While(this);
        var given = Claim(idToday, quantity);
        if (idToday == Days)
        {
            BoxReward2020.Present(given);
            Leave();
            return;
        }
        var today = itemDailyBonus[idToday - 1];
        foreach (var (type, count) in given) bag.Collect(today.TakeOut(type, count), CloseSoon);
        today.SetUIClaimedToday(quantity);
        if (given.Count == 0) CloseSoon();
    }

    /// <summary>Closes the popup; what was doubled by a video isn't left behind.</summary>
    public void Close()
    {
        if (isClosing) return;
        if (quantity > 1 && !isClaimed)
        {
            OnclickBtnClaim();
            return;
        }
        Leave();
    }

    public override void Hide() => Close();

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        ConnectDB.LoadDailyBonus();
        title.Bind(HasMissedDays ? "WelcomeBack/Title" : "DailyBonus/Title");
        idToday = NextDay;
        var rewards = RewardsOf(idToday);
        bool Has(REWARD_TYPE type) => rewards.Exists(reward => reward.Type == type);
        UIController.Instance?.ShowStrip(Has(REWARD_TYPE.Coins), Has(REWARD_TYPE.Gems), Has(REWARD_TYPE.HeartIntiny), this);
        ShowDays();
    }

    protected override void OnDisable() => MiniTopbar.Instance?.Release(this);

    protected override void OnDestroy() => instance.Clear(this);

    // What was claimed last is marked for the rest of the day: it is the day before the one that comes next.
    private void ShowDays()
    {
        isClaimed = IsClaimedToday;
        var last = isClaimed ? (idToday + Days - 2) % Days + 1 : idToday - 1;
        foreach (var item in itemDailyBonus)
        {
            if (item.id > last) item.SetUINormal();
            else if (item.id == last && isClaimed) item.SetUIClaimedToday();
            else item.SetUIClaimed();
        }
        if (isClaimed)
        {
            ShowButtons(btnOk.GameObject);
            return;
        }
        itemDailyBonus[idToday - 1].SetUIToday();
        if (ConnectDB.FreeAds(DoubleOffer) > 0 && AllAdsController.IsRewardedReady) ShowButtons(btnClaim.GameObject, doubleOffer);
        else ShowButtons(btnClaim.GameObject);
        ShowUIX2();
    }

    // Tells what a video would add.
    private void ShowUIX2()
    {
        var (type, count) = RewardsOf(idToday)[^1];
        (imgAdded.PictureName, txtAdded.Text) = (RewardPictures.Of((int)type), $"+{OfferKit.Count(type, count).TrimStart('x')}");
    }

    // The buttons that are there share the lower edge.
    private void ShowButtons(params ReadOnlySpan<GameObject> shown)
    {
        foreach (var button in (ReadOnlySpan<GameObject>)[btnClaim.GameObject, doubleOffer, btnOk.GameObject]) button.SetActive(false);
        var x = -(shown.Length - 1) * ButtonGap / 2;
        foreach (var button in shown) x -= WidthOf(button) / 2;
        foreach (var button in shown)
        {
            button.SetActive(true);
            button.AnchoredPosition = button.AnchoredPosition with { X = x + WidthOf(button) / 2 };
            x += WidthOf(button) + ButtonGap;
        }
    }

    private float WidthOf(GameObject button) => button == doubleOffer ? DoubleWidth : button.Size.X;

    private void CloseSoon()
    {
        if (!IsPending(Close)) Delay(Close, CloseDelay);
    }

    private void Leave()
    {
        isClosing = true;
        ManageLevel.isBreakLevelDifferentGroup = true;
        base.Hide();
    }
}
