namespace Talmoria;

/// <summary>The shop: gems, packs and boosters, each on a page of its own.</summary>
public sealed partial class ShopController : PopupOnMap
{
    private const int LastLevelWithoutGifts = 24;

    private static Instance<ShopController> instance;

    /// <summary>The packs of coins, gems and boosters.</summary>
    public static Dictionary<int, PackItem> dicCombo => ConnectDB.Table<Dictionary<int, PackItem>>("IAP_Combo");

    /// <summary>The packs of gems.</summary>
    public static Dictionary<int, PackItem> dicGems => ConnectDB.Table<Dictionary<int, PackItem>>("IAP_Gem");

    /// <summary>The open shop.</summary>
    public static ShopController? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.ShopController;

    public void OpenWith(TAB_IAP tab, bool hasEntrance)
    {
        entrance.Enabled = hasEntrance;
        OnShowShop(tab);
    }

    /// <summary>Brings a page to the front.</summary>
    public void OnShowShop(TAB_IAP tab)
    {
        tabs.Select(Array.IndexOf(Order, tab));
        // Whoever comes for a booster wants that one, and hears of the gifts another time.
        if (tab == TAB_IAP.BOOST && !GameSetting.isBuyBosster && TutorialManage.Instance is not { isTutorial: true })
        {
            MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDailyWeeklyGift);
        }
    }

    /// <summary>Marks the boosters' tab while a gift waits there.</summary>
    public void CheckShowNotice() => Notice.SetActive(HasGift);

    /// <summary>Closes the shop and brings the player back to where it was opened.</summary>
    public override void Hide()
    {
        if (!GameObject.ActiveInHierarchy) return;
        GameSetting.CheckCurrentDay();
        EventDispatcher.Instance.Dispatch(EventName.UpdateBoostGameLost, null);
        base.Hide();
        if (BoostGameplay.Instance is { } boosters && GameSetting.isShowPopupBoost is not 0 and var booster) boosters.InitPopupInfoBoost(booster);
        if (GameSetting.STATUSGAME == STATUSGAME.SceneMap) GoOnOnMap();
    }

    protected override void OnWake()
    {
        instance.Set(this);
        foreach (var notice in objTxtRmAds) notice.SetActive(NoAdsController.IsWanted);
        ByteBrewTracking.TrackIAPPopupShow("SHOP", "CLICK_OPEN", OfferKit.Map);
    }

    protected override void OnEnable()
    {
        CheckShowNotice();
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialShop);
    }

    protected override void OnDisable() => instance.Clear(this);

    /// <summary>Whether a free gift waits among the boosters, from the level on where they are told of.</summary>
    public static bool HasGift => (GameSetting.IDWorldMap > 1 || GameData.OnGetLevel(1) > LastLevelWithoutGifts) && DailyWeeklGift.IsAnyFree;

    private static bool IsAboveOther =>
        PopupHeart.Instance != null || DailyTaskController.intance != null || ConvertCoinToGem.Instance != null || UpgradeController.Instance != null;

    private static void GoOnOnMap()
    {
        if (GameSetting.isBuyBosster)
        {
            GameSetting.isBuyBosster = false;
            UIController.Instance?.InitLevelScreen();
        }
        else if (IsAboveOther) return;
        // Whom the map has led here is on the way to a level.
        else if (IAPAds.Free.IsOpen && UIMapHandle.Instance is not { LeadsOn: true }) UIController.Instance?.InitIAPAds();
        else AchievementControl.CheckShowAchievement();
    }
}
