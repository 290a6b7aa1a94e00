namespace Talmoria;

/// <summary>Offers a heart for gems or for an ad.</summary>
public sealed partial class PopupHeart : PopupBase
{
    private static readonly VideoOffer Free = new(7, PlayerPrefKey.ADS_HEART, PlayerPrefKey.ADS_HEART_TIME);

    private static Instance<PopupHeart> instance;

    private GameObject imgBlack = null!;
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
        var isFull = GameConstan.GetHeart() >= GameConstan.maxHeart;
        btnBuy.GameObject.SetActive(!isFull);
        btnOk.GameObject.SetActive(isFull);
        txtCommentHeart.Term = isFull ? "F14" : "PopupHeart2";
        var canWatch = !isFull && Free.IsOpen;
        btnWatchAds.GameObject.SetActive(canWatch);
        btnBuy.GameObject.AnchoredPosition = btnBuy.GameObject.AnchoredPosition with { X = canWatch ? -115 : 0 };
    }

    public void BuyHeart()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isDecided || IsFull()) return;
        var price = GameSetting.priceBuyHeart;
        if (GameConstan.GetGem() < price)
        {
            UIController.Instance?.InitShopAI(price - GameConstan.GetGem());
            return;
        }
        isDecided = true;
        GameSetting.Current_Gems_Temp = GameConstan.GetGem();
        GameConstan.AddGem("BUY_HEART", "spent", "Popup_Heart", -price, false);
        GameConstan.AddHeart(1, false);
        Hide();
        TopBarMap.Instance?.UpdateCoinsGemEffect();
        ManagerHeart.Instance?.PlusHeart(EventName.NONE, null);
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

    public void OnclickBtnClose()
    {
        AudioManage.instance.PlayButtonClose();
        Hide();
    }

    public override void Hide()
    {
        if (!GameObject.ActiveInHierarchy) return;
        MiniTopbar.Instance?.Release(this);
        base.Hide();
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        if (UIMapHandle.Instance != null) EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
        UIController.Instance?.ShowStrip(false, true, true, this);
        GameSetting.setAlphaBlack(imgBlack, 0);
        txtPriceHeart.Text = $"{GameSetting.priceBuyHeart}";
        UpdateUI();
    }

    protected override void OnDestroy() => instance.Clear(this);

    // The last heart may have come back while the popup was open.
    private bool IsFull()
    {
        if (GameConstan.GetHeart() < GameConstan.maxHeart) return false;
        UpdateUI();
        return true;
    }

    [Template("Prefabs/PopupHeart")]
    private static GameObject Build() => Popup.Window<PopupHeart>("PopupHeart", 560, 460, (window, popup) =>
    {
        popup.imgBlack = window.Backdrop.GameObject;
        window.Title("Heart/Title");
        window.Close(popup.OnclickBtnClose);
        var heart = window.Panel.Area("Heart", 0, 62, 1, 1).Add<Rig>(rig =>
        {
            rig.DataName = "rigs/heart";
            rig.StartingAnimation = "idle";
        });
        heart.GameObject.LocalScale = new Vector2(0.75f);
        var comment = window.Panel.Term("PopupHeart2", 0, -62, 480, 70, 26);
        popup.txtCommentHeart = comment.GameObject.Get<Localize>()!;
        popup.btnBuy = window.Panel.IconButton("ui/reward/gem", "5", -115, -160, 200, click: popup.BuyHeart);
        popup.txtPriceHeart = popup.btnBuy.LabelOf();
        popup.btnWatchAds = window.Panel.IconButton("ui/icon/video", "+1", 115, -160, 200, Tone.Orange, click: popup.WatchAds);
        popup.btnOk = window.Panel.WideButton("OK", 0, -160, 220, click: popup.OnclickBtnClose);
        window.PopIn(heart, popup.btnBuy, popup.btnWatchAds, popup.btnOk);
    });
}
