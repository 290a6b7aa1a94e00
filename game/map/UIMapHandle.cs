namespace Talmoria;

/// <summary>The map of a world: through it its buttons reach what other features open.</summary>
public sealed partial class UIMapHandle : Component
{
    private static Instance<UIMapHandle> instance;

    private const float CheckVideosEvery = 1;
    private const float KeyCardTime = 4.2f;

    private EventAnswers answers = null!;
    private bool hasUsedVideos;

    public static UIMapHandle? Instance => instance.Value;

    /// <summary>The list of missions opens by itself in this scene.</summary>
    public bool CheckFirstShowMission { get; set; } = true;

    /// <summary>Carries the lessons of the map.</summary>
    public GameObject ObjectTut { get; set; } = null!;

    /// <summary>Offers to sign in to the social network.</summary>
    public void ShowPopupFB()
    {
        ConnectDB.LoadRewardLoginFB();
        UIController.Instance?.InitPopupFaceBook();
    }

    /// <summary>Opens a kitchen's upgrades, or fetches the kitchen if it is missing; without a number those of the restaurant in which the player is. Closing them leads to the next level there.</summary>
    public void OnShowUpgradeRes(int? restaurant = null)
    {
        var kitchen = restaurant ?? GameSetting.IDRestaurant;
        if (!UIController.HasKitchen(kitchen)) return;
        UpgradeController.InitFromIconMap = true;
        UIController.Instance?.OnShowUpgrade(kitchen);
        MyFirebaseTracking.SetCurrentRes(kitchen);
    }

    /// <summary>Opens what stands before the next ten levels.</summary>
    public static void OnShowPopupUnlock() => UIController.Instance?.InitPopupUnlockLevel();

    public void OnShowFindKey() => UIController.Instance?.InitPopupFindKey();

    public void OnShowShop(TAB_IAP tabIAP, bool offEF) => UIController.Instance?.InitPopupShop(tabIAP, offEF);

    /// <summary>Tells that the network is missing.</summary>
    public void OnInitUINoInternet() => UIController.Instance?.InitNoInternet();

    /// <summary>Opens the level again whose screen was left for something else.</summary>
    public void ReshowLevelSceen()
    {
        if (GameSetting.IsBonusLevel) UIController.Instance?.InitLevelScreen();
        else ManageLevel.Instance?.ClickLevel(GameSetting.NumLastLevelShow != 0 ? GameSetting.NumLastLevelShow : GameData.OnGetLevel(GameSetting.IDWorldMap));
    }

    /// <summary>Begins the lesson about the decoration where it is due; it opens the list of missions itself.</summary>
    public void CheckShowTutDecorate() => CheckFirstShowMission &= !MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDecorate);

    /// <summary>Lets new balloons fly once there are videos for them again.</summary>
    public void CheckTimeWatchAds()
    {
        GameController.Instance?.CheckLastTimeLogin();
        var hadUsedVideos = hasUsedVideos;
        hasUsedVideos = GameSetting.LeftWatchAds == 0;
        if (hadUsedVideos && !hasUsedVideos) ManageAdsButtonMap.Instance?.InitAdsButton();
    }

    /// <summary>Counts the days on which the player came here.</summary>
    public void OnCheckTimePlay()
    {
        if (Moments.Left(StoredSettings.GetText(PlayerPrefKey.TIME_PLAY), TimeSpan.FromDays(1)) > TimeSpan.Zero) return;
        StoredSettings.SetText(PlayerPrefKey.TIME_PLAY, Moments.Now);
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.Days, 1);
    }

    protected override void OnWake()
    {
        answers = new EventAnswers(
            (EventName.SwitchScene, ReLoadCanvas), (EventName.ClickBtnMap, OnShowPopupWorldMap), (EventName.clickBtnNextWorld, OnShowUnlockWorld),
            (EventName.clickBtnPreviousWorld, OnShowPreviousWorld), (EventName.ClickBtnLogin, ClickConnectFB),
            (EventName.ClickBtnBackpack, () => Open(static popups => popups.InitBackpack())),
            (EventName.ClickBtnMail, () => Open(static popups => popups.InitUIMailbox())), (EventName.clickBtnSocial, () => Open(static popups => popups.InitPopupUISocial())));
        answers.Listen();
        EventDispatcher.Instance.AddListener(EventName.ClickBtnResort, LoadingResortMap);
    }

    protected override void OnEnable()
    {
        if (Instance == null) instance.Set(this);
        GameSetting.ScorePlus = 0;
        GameSetting.IsBonusLevel = false;
    }

    protected override void OnStart()
    {
        CheckTimeWatchAds();
        LoadUpgradesOnTheirWay();
        StartRoutine(IESetVariableEffectKeyCard());
        if (!IsMap)
        {
            isPlayGame = false;
            return;
        }
        (arrival, course) = (GameObject.Add<MapArrival>(), GameObject.Add<MapCourse>());
        Repeat(CheckTimeWatchAds, CheckVideosEvery, CheckVideosEvery);
        DailyTaskController.CheckDay();
        DailyOfferController.CheckDay();
        isStoptus = false;
        StartRoutine(BeginMap());
    }

    protected override void OnDisable() => StopAllRoutines();

    protected override void OnDestroy()
    {
        instance.Clear(this);
        answers.Stop();
        EventDispatcher.Instance.RemoveListener(EventName.ClickBtnResort, LoadingResortMap);
    }

    // The decoration has this component too, for what is the same there.
    private static bool IsMap => GameSetting.STATUSGAME == STATUSGAME.SceneMap;

    // The frame in which the map opens has enough to do; the cover stays until the rest is done too.
    private IEnumerator<Wait> BeginMap()
    {
        if (GameLoop.IsLate) yield return Wait.Frame;
        // Most of what can open here shows them, some of it at once.
        Pictures.Load("feature");
        if (DataManager.GetInstance().GetTutorial("Tutorial11") == 1) RefreshShowPopup();
        IAPStaterPack.Begin();
    }

    private static IEnumerator<Wait> IESetVariableEffectKeyCard()
    {
        if (!GameSetting.isEffectKeyCard) yield break;
        yield return Wait.Seconds(KeyCardTime);
        GameSetting.isEffectKeyCard = false;
    }

    private static void Open(Action<UIController> open)
    {
        AudioManage.instance.PlayButtonClick();
        if (UIController.Instance is { } popups) open(popups);
    }

    private void ReLoadCanvas()
    {
        CheckTimeWatchAds();
        DailyTaskController.CheckDay();
        OnCheckTimePlay();
        ButtonMap.Instance?.CheckShowNoticeDailyTask();
    }

    // One press opens one popup; the flag falls when that closes.
    private void ClickConnectFB()
    {
        AudioManage.instance.PlayButtonClick();
        if (GameSetting.isClickShowPopupFB) return;
        GameSetting.isClickShowPopupFB = true;
        ShowPopupFB();
    }

    /// <summary>Reads from the save what is on its way to a kitchen. What was ordered before such orders belonged to the save is taken over once.</summary>
    public static void LoadUpgradesOnTheirWay()
    {
        const string Former = "DataTimeUpgrade";
        var wallet = DataManager.GetInstance().m_DataCurrency;
        if (StoredSettings.Has(Former))
        {
            wallet.DataTimeUpgrade = StoredSettings.GetText(Former);
            StoredSettings.Delete(Former);
        }
        GameSetting.dictTimeWaitUpgrade = wallet.DataTimeUpgrade.Length > 0 && SavedText.TryParse<string, DataTimeUpgrade>(wallet.DataTimeUpgrade, Former, out var orders)
            ? orders
            : [];
        // Orders that a wrong clock has dated ahead count from now on.
        foreach (var order in GameSetting.dictTimeWaitUpgrade.Values) Moments.Read(order.TimeClick);
    }
}
