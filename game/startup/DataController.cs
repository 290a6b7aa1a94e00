namespace Talmoria;

/// <summary>Loads what the game needs while the title is shown, and chooses the first scene: the first level for a new player, else the map.</summary>
public sealed class DataController : Component
{
    private const int FirstHearts = 5;

    private static readonly string[] EverywhereNeeded = ["common", "characters"];

    private static Instance<DataController> instance;

    private readonly IEnumerator<Wait> tables = ConnectDB.LoadOneByOne();
    private bool isStartGame;
    private bool isAskedWhoPlays;

    public static DataController? Instance => instance.Value;

    public ProcessLoading _loading { get; set; } = null!;

    /// <summary>Whether the player has never finished the first level.</summary>
    public static bool IsNewPlayer => GameSetting.IDWorldMap == 1 && !GameSetting.HasTutorial("Tutorial11") && DataManager.GetInstance().GetLevelStage(1, 1) == 0;

    /// <summary>Tells players who have begun already of a newer version; else the game goes on.</summary>
    public void CheckUpdateVersion()
    {
        ConnectDB.LoadInfoVersion();
        if (!IsNewPlayer && GameSetting.strState == "ON" && GameConstan.compareString(Services.Device.AppVersion, GameSetting.strVersion))
        {
            var notice = Templates.Create<CheckNewVersion>(_loading.GameObject);
            notice.GameObject.SetActive(true);
            notice.ShowInfo(GameSetting.strForce);
        }
        else
        {
            StartGame();
        }
    }

    /// <summary>Goes to the first scene, once.</summary>
    public void StartGame()
    {
        if (isStartGame) return;
        isStartGame = true;
        StartRoutine(PlayGame());
    }

    /// <summary>Finds out whether this is a tester's device; debug builds show the testers' window there.</summary>
    public static void CheckOpenTestButton()
    {
        ConnectDB.LoadInfoTestButton();
#if DEBUG
        if (CheatForQA.Instance is { } window) window.isDebugAndroid = GameSetting.StateTestButton == 1;
#endif
        MyFirebaseTracking.SetUserProperties("IS_DEBUB_USER", "0");
    }

    /// <summary>The restaurant in which a player of a world works.</summary>
    public static int GetIDRes(int idWorld) => MapData.RestaurantAt(idWorld, DataManager.GetInstance().GetDataWorld(idWorld).UnlockState);

    protected override void OnEnable()
    {
        instance.Set(this);
        StoredSettings.Delete(UpdateAvailable.Answered);
        ByteBrewTracking.BeginStart();
    }

    protected override void OnStart()
    {
        GameSetting.isShowEvent = true;
        StoredSettings.SetInt(PlayerPrefKey.OPEN_OFFER, 2);
        OnCheckTimePlay();
        MyFirebaseTracking.SetStartVersion();
        MyFirebaseTracking.TrackingTimePlay();
        StartRoutine(Prepare());
    }

    protected override void OnDisable() => instance.Clear(this);

    // The title is on the screen before anything else is loaded.
    private IEnumerator<Wait> Prepare()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        foreach (var bundle in EverywhereNeeded)
        {
            Bundles.Load(bundle);
            yield return Wait.Frame;
        }
        while (tables.MoveNext())
        {
            if (GameLoop.IsLate) yield return tables.Current;
        }
        // A world that is fetched now would keep the pictures of its former version.
        var isThere = ContentPack.OfWorld(GameSetting.IDWorldMap) is { IsThere: true };
        foreach (var bundle in IsNewPlayer ? (string[])["res1"] : isThere ? ["map", $"map{GameSetting.IDWorldMap}"] : ["map"])
        {
            yield return Wait.Frame;
            Bundles.Load(bundle);
        }
    }

    private static void OnCheckTimePlay()
    {
        var isNewDay = Moments.Left(StoredSettings.GetText(PlayerPrefKey.TIME_PLAY), TimeSpan.FromDays(1)) == TimeSpan.Zero;
        UIMapHandle.NumOpenGameInDay = isNewDay ? 1 : UIMapHandle.NumOpenGameInDay + 1;
    }

    private IEnumerator<Wait> PlayGame()
    {
        GameSetting.isPlayGame = GameSetting.OpenGame = true;
        while (tables.MoveNext())
        {
            if (GameLoop.IsLate) yield return tables.Current;
        }
        if (!isAskedWhoPlays && WhoPlays.IsDue)
        {
            (isAskedWhoPlays, isStartGame) = (true, false);
            WhoPlays.AskAtStart(_loading.GameObject, StartGame);
            yield break;
        }
        APIServerManager.Instance?.InvokeDoChooseData();
        MyFirebase.Start();
        IronSourceController.Instance?.initSDK();
        CheckOpenTestButton();
        ByteBrewTracking.TrackCompleteScene();
        var wallet = DataManager.GetInstance().m_DataCurrency;
        if (wallet.TimeActiveGame.Length == 0) wallet.TimeActiveGame = GameSetting.ConvertTimeToString(Clock.Now);
        if (GameSetting.IDWorldMap > 1 && ContentPack.OfWorld(GameSetting.IDWorldMap) is { IsThere: false } missing)
        {
            isStartGame = false;
            DownloadAnyThing.Begin(_loading, missing);
            yield break;
        }
        var world = MapData.map.ContainsKey(GameSetting.IDWorldMap) && Scenes.Exists($"SceneMap{GameSetting.IDWorldMap}") ? GameSetting.IDWorldMap : 1;
        GameSetting.GoTo(world, GetIDRes(world));
        GameSetting.maxLevelWorld = MapData.map.GetValueOrDefault(world)?.maxLevelMap ?? 0;
        if (IsNewPlayer) PlayFirstLevel();
        else OpenMap();
        OneSignalManager.DoInit();
        MyFirebaseTracking.LevelStart();
    }

    private void OpenMap()
    {
        GameSetting.SetlevelKey();
        var save = DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap);
        if (GameSetting.IDWorldMap > 1 && save.FIRSTPLAYMAP.Length == 0) save.FIRSTPLAYMAP = Moments.Now;
        _loading.StartLoadingByName($"SceneMap{GameSetting.IDWorldMap}");
    }

    private void PlayFirstLevel()
    {
        LevelStart.Choose(1);
        GameData.OnSetLevelUnlock(1, 1);
        GameConstan.SetHeart(FirstHearts);
        GameSetting.SetlevelKey();
        _loading.StartLoading(GameConstan.id_MainScene);
        ByteBrewTracking.TrackLevelStart();
    }
}
