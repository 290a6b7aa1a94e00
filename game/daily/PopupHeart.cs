namespace Talmoria;

/// <summary>Offers a heart for gems or for an ad.</summary>
public sealed partial class PopupHeart : PopupOnMap
{
    private const float HeartStep = 76;
    private const float RowWidth = 540;
    private const float HeartSize = 66;
    private const float BeatEvery = 1.8f;
    private const float BeatTime = 0.14f;
    private const float FlyTime = 0.8f;
    private const float ButtonX = 122;

    private static readonly Color Lost = Color.Parse("#B08C84");
    private static readonly VideoOffer Free = new(7, PlayerPrefKey.ADS_HEART, PlayerPrefKey.ADS_HEART_TIME);

    private static Instance<PopupHeart> instance;

    private readonly List<Image> hearts = [];
    private Image head = null!;
    private GameObject row = null!;
    private Button btnWatchAds = null!;
    private Button btnBuy = null!;
    private Button btnOk = null!;
    private Label txtPriceHeart = null!;
    private Localize txtCommentHeart = null!;
    private bool isDecided;

    public static PopupHeart? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.Heart;

    public override int GetPriority() => 10;

    public void UpdateUI()
    {
        if (isDecided) return;
        ShowHearts();
        var isFull = GameConstan.GetHeart() >= GameConstan.maxHeart;
        btnBuy.GameObject.SetActive(!isFull);
        btnOk.GameObject.SetActive(isFull);
        txtCommentHeart.Term = isFull ? "F14" : "PopupHeart2";
        var canWatch = !isFull && Free.IsOpen;
        btnWatchAds.GameObject.SetActive(canWatch);
        btnBuy.GameObject.AnchoredPosition = btnBuy.GameObject.AnchoredPosition with { X = canWatch ? -ButtonX : 0 };
    }

    public void BuyHeart()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isDecided || IsFull()) return;
        var price = GameSetting.priceBuyHeart;
        if (!UIController.HasGems(price)) return;
        isDecided = true;
        GameSetting.Current_Gems_Temp = GameConstan.GetGem();
        GameConstan.AddGem("BUY_HEART", "spent", "Popup_Heart", -price, false);
        GameConstan.AddHeart(1, false);
        TopBarMap.Instance?.UpdateCoinsGemEffect();
        ManagerHeart.Instance?.PlusHeart(EventName.NONE, null);
        var bought = hearts[GameConstan.GetHeart() - 1];
        Fill(bought, true);
        bought.Bounce(1.2f);
        RewardFlight.FlyFrom(bought, REWARD_TYPE.Heart, GameObject);
        Delay(Hide, FlyTime);
    }

    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isDecided || IsFull()) return;
        isDecided = true;
        VideoOffer.Watch("Rw_Ads_Heart", "Ads_PopupHeart", RewardAds, () => isDecided = false);
    }

    /// <summary>Gives the heart of a watched ad.</summary>
    public void RewardAds()
    {
        VideoOffer.CountForTasks();
        Free.Use();
        GameConstan.AddHeart(1, false);
        BoxReward2020.Present([(REWARD_TYPE.Heart, 1)]);
        Hide();
    }

    public void OnclickBtnClose() => Hide();

    public override void Hide()
    {
        if (!GameObject.ActiveInHierarchy) return;
        MiniTopbar.Instance?.Release(this);
        base.Hide();
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        UIController.Instance?.ShowStrip(false, true, true, this);
        txtPriceHeart.Text = $"{GameSetting.priceBuyHeart}";
        UpdateUI();
        // A heart may come back, and the next video be ready, while the popup is open.
        Repeat(UpdateUI, 1, 1);
        Repeat(Beat, 1, BeatEvery);
    }

    protected override void OnDestroy() => instance.Clear(this);

    private void ShowHearts()
    {
        var (owned, most) = (GameConstan.GetHeart(), GameConstan.maxHeart);
        if (hearts.Count != most)
        {
            row.DestroyChildren();
            hearts.Clear();
            var step = Math.Min(HeartStep, RowWidth / most);
            for (var i = 0; i < most; i++) hearts.Add(row.Icon("ui/heart", (i - (most - 1) / 2f) * step, 0, Math.Min(HeartSize, step), HeartSize));
        }
        for (var i = 0; i < most; i++) Fill(hearts[i], i < owned);
        head.PictureName = owned > 0 ? "feature/popup/hearts" : "feature/popup/no_hearts";
    }

    private static void Fill(Image heart, bool isOwned) => (heart.Color, heart.Alpha) = isOwned ? (Color.White, 1) : (Lost, 0.35f);

    // The hearts that are left beat one after the other.
    private void Beat()
    {
        for (var i = 0; i < Math.Min(GameConstan.GetHeart(), hearts.Count); i++)
        {
            var heart = hearts[i].GameObject;
            heart.TweenScale(1.14f, BeatTime).Delay(i * BeatTime).RealTime().OnDone(() => heart.TweenScale(1, BeatTime).RealTime());
        }
    }

    // The last heart may have come back while the popup was open.
    private bool IsFull()
    {
        if (GameConstan.GetHeart() < GameConstan.maxHeart) return false;
        UpdateUI();
        return true;
    }

    [Template("Prefabs/PopupHeart")]
    private static GameObject Build() => Popup.Window<PopupHeart>("PopupHeart", 620, 350, (window, popup) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -143);
        window.Title("Heart/Title", width: 660);
        popup.head = window.Head("feature/popup/hearts", 400);
        window.Close(popup.OnclickBtnClose);
        popup.row = panel.Area("Hearts", 0, 72, 1, 1);
        popup.txtCommentHeart = panel.Term("PopupHeart2", 0, -4, 520, 66, 25).GameObject.Get<Localize>()!;
        popup.btnBuy = panel.IconButton("ui/reward/gem", "", -ButtonX, -112, 224, click: popup.BuyHeart);
        popup.txtPriceHeart = popup.btnBuy.LabelOf();
        popup.btnWatchAds = panel.IconButton("ui/icon/video", "+1", ButtonX, -112, 224, Tone.Orange, click: popup.WatchAds);
        popup.btnOk = panel.WideButton("OK", 0, -112, 224, click: Kit.Closing(popup.OnclickBtnClose));
        window.PopIn(popup.btnBuy, popup.btnWatchAds, popup.btnOk);
    });
}
