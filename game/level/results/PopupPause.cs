namespace Talmoria;

/// <summary>Stands between the player and a heart: before a running level is left, and before a lost one is played again without a heart.</summary>
public sealed partial class PopupPause : PopupBase
{
    private const float ClosingTime = 0.5f;

    // The number of ads a day is also the number of minutes between two of them.
    private static readonly VideoOffer Free = new(6, PlayerPrefKey.ADS_HEART, PlayerPrefKey.ADS_HEART_TIME) { Pause = static terms => TimeSpan.FromMinutes(terms.Quantity) };

    private static Instance<PopupPause> instance;

    public Image imgBG = null!;
    public Label? txtLevel;
    public Rig? animHeart;
    public Button? btnWatchAds;
    public GameObject? buttonNo;
    public Button? btnClose;
    public Label? txtPriceHeart;

    /// <summary>The player has decided; all other taps come too late.</summary>
    private bool isDecided;

    public static PopupPause? Instance => instance.Value;

    /// <summary>Tells which level it is about.</summary>
    public void ShowWarning()
    {
        AudioManage.instance.PlayButtonClick();
        GameObject.LocalPosition = Vector2.Zero;
        if (txtLevel != null) txtLevel.Text = LostLevel.Title;
    }

    /// <summary>Leaves the level.</summary>
    public void btnYes()
    {
        if (!Decide()) return;
        AudioManage.instance.PlayButtonClick();
        GameManage.Instance?.StopCountTimes();
        GameSetting.DestroyAllCus();
        HideWarning();
        PauseGameControll.BackWorldMap();
        if (UIBoostInfo.userInteractBoostGamepause is ["PauseGame"]) UIBoostInfo.userInteractBoostGamepause.Clear();
    }

    /// <summary>Stays, and goes back to the pause panel.</summary>
    public void btnNo()
    {
        if (!Decide()) return;
        PopupExit.Hide(GameObject);
        PauseGameControll.isSleepGame = false;
        UIGameplayManager.Instance?.onShowGamePause();
    }

    /// <summary>Takes a heart for gems and plays again.</summary>
    public void btnYesLost()
    {
        var missing = GameSetting.priceBuyHeart - GameConstan.GetGem();
        if (missing > 0)
        {
            if (UIController.RequireInternet()) UIController.Instance?.InitShopAI(missing);
            return;
        }
        if (!Decide()) return;
        AudioManage.instance.PlayButtonClick();
        GameConstan.AddHeart(1, false);
        GameConstan.AddGem("BuyHeart", "Popup_Pause", "Popup_Pause", -GameSetting.priceBuyHeart, true);
        PopupExit.Hide(GameObject);
        LostLevel.Replay();
    }

    /// <summary>Gives the level up.</summary>
    public void btnNoLost()
    {
        if (!Decide()) return;
        LostLevel.Leave();
        HideWarning();
    }

    public void WatchAds()
    {
        if (!Decide()) return;
        AudioManage.instance.PlayButtonClick();
        VideoOffer.Watch("Rw_Ads_Heart", "Ads_RewardHeart_Gamepause", RewardAds, () => isDecided = false);
    }

    /// <summary>Closes the warning a moment later.</summary>
    public void HideWarning() => Delay(HideComplete, ClosingTime);

    public void HideComplete() => GameObject.SetActive(false);

    protected override void OnEnable()
    {
        if (Instance == null) instance.Set(this);
        isDecided = false;
        UIGameplayManager.PrepareWayBack();
        lostHeart?.SetActive(GameSetting.CostsHeart);
        if (animHeart == null) return;
        UIController.Instance?.ShowStrip(false, true, true, this);
        StartRoutine(BeatHeart(animHeart));
        txtPriceHeart!.Text = $"{GameSetting.priceBuyHeart}";
        OfferAd(Free.IsOpen);
    }

    protected override void OnDisable()
    {
        instance.Clear(this);
        Cancel(HideComplete);
        if (animHeart != null) MiniTopbar.Instance?.Release(this);
    }

    private static IEnumerator<Wait> BeatHeart(Rig heart)
    {
        heart.SetAnimation("active", false);
        yield return Wait.Seconds(1.6f);
        heart.SetAnimation("idle");
    }

    private void OfferAd(bool isOffered)
    {
        btnWatchAds!.GameObject.SetActive(isOffered);
        buttonNo!.SetActive(!isOffered);
    }

    private bool Decide()
    {
        if (isDecided) return false;
        return isDecided = true;
    }

    private void RewardAds()
    {
        VideoOffer.CountForTasks();
        Free.Use();
        GameConstan.AddHeart(1, false);
        PopupExit.Hide(GameObject);
        LostLevel.Replay();
    }
}
