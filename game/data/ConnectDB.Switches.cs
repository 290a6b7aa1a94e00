namespace Talmoria;

// Ads, switches, versions and volumes.
public static partial class ConnectDB
{
    public static Dictionary<int, TableRewardVideo> _tableRewardVideo => Table<Dictionary<int, TableRewardVideo>>("RewardWatchVideo");

    public static List<TableVolumeMusic> _tableVolumeMusic => Table<List<TableVolumeMusic>>("VolumeMusic");

    /// <summary>What the player's present group gets for watching ads, by number: 3 the second chance, 6 the double coins of a win.</summary>
    public static Dictionary<int, TableFreeBoostAds> _tableFreeBoostAds => Table<Dictionary<int, TableFreeBoostAds>>(GameSetting.LoadTypeAds() switch
    {
        2 => "AdsTypeF1",
        3 => "AdsTypeF2",
        4 => "AdsTypeF3",
        5 => "AdsTypeI1",
        6 => "AdsTypeI3",
        7 => "AdsTypeI10",
        8 => "AdsTypeI20",
        9 => "AdsTypeI50",
        10 => "AdsTypeI100",
        11 => "AdsTypeI200",
        _ => "AdsTypeF0",
    });

    /// <summary>1 when the map may show another game, and where that leads.</summary>
    public static int showPopupAdsCross { get; private set; }

    /// <summary>How often a day the other game is shown, and after how many starts of this one.</summary>
    public static int numShowInDayCross { get; private set; }

    public static int numOpenGameAndShow { get; private set; }

    public static string linkGameConfig { get; private set; } = null!;

    public static void LoadTypeUser() => GameSetting.dicTypeUser = Read<Dictionary<int, ItemTypeUser>>("TypeUser");

    public static void LoadAdsInter() => GameSetting.dicAds = Read<Dictionary<int, ItemAdsInter>>("RemoteAdsInter");

    public static void LoadRewardAdsMap() => PopupWatchAds.dicReward = Read<Dictionary<int, ItemRewardAdsMap>>("RewardAdsMap");

    public static void ConnectDownload() => DownloadAnyThing.dicDbDownload = Read<Dictionary<int, ItemDownload>>("DownLoadBundle");

    public static void LoadMaxAds()
    {
        var row = Read<TableAds>("Ads");
        (GameSetting.MaxWatchAds, GameSetting.BtnAdsMap) = (row.VideoAds, row.BtnAdsmap);
        (GameSetting.RewardAdsMapMin, GameSetting.RewardAdsMapMax) = (row.Reward_BtnAdsmap_min, row.Reward_BtnAdsmap_max);
    }

    /// <summary>Takes over what the next video of the map brings.</summary>
    public static void LoadRewardWatchAdsRate()
    {
        if (!_tableRewardVideo.TryGetValue(GameSetting.WatchAds + 1, out var row) && !_tableRewardVideo.TryGetValue(_tableRewardVideo.Count - 1, out row)) return;
        (GameSetting.CoinADS, GameSetting.GemADS, GameSetting.PercentGemAds) = (row.Coins, row.Gems, row.percent1);
    }

    public static void LoadRateAds()
    {
        var row = Read<TableRateAds>("RateAds");
        (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.State_AdsWin, GameSetting.Ads_On) = (row.Rate_Num, row.Ads_Num, row.Ads_Gamewin, row.Ads_On);
        (GameSetting.SP_Num, GameSetting.SP_On) = (row.SP_Num, row.SP_On);
    }

    /// <summary>How many ads there are for an offer.</summary>
    public static int FreeAds(int offer) => FreeForVideo(offer)?.Quantity ?? 0;

    /// <summary>What an offer brings for a video, and how often.</summary>
    public static TableFreeBoostAds? FreeForVideo(int offer) => _tableFreeBoostAds.GetValueOrDefault(offer);

    /// <summary>Takes over which languages are offered.</summary>
    public static void LoadCoutryLanguage()
    {
        var row = Read<TableLanguage>("Language");
        (GameSetting.Language_English, GameSetting.Language_Vietnamese, GameSetting.Language_French) = (row.English, row.Vietnamese, row.French);
        (GameSetting.Language_Japanese, GameSetting.Language_German, GameSetting.Language_Spanish) = (row.Japanese, row.German, row.Spanish);
        (GameSetting.Language_Italian, GameSetting.Language_Korean, GameSetting.Language_Russian) = (row.Italian, row.Korean, row.Russian);
        (GameSetting.Language_Thai, GameSetting.Language_Chinese, GameSetting.Language_Indonesian) = (row.Thai, row.Chinese, row.Indonesian);
    }

    public static void LoadInfoVersion()
    {
        var row = Read<TableVersion>("Version");
        (GameSetting.strVersion, GameSetting.strContent, GameSetting.strForce, GameSetting.strState, GameSetting.ratioGemUpdate) = (row.Version, row.Content, row.ForceUpdate, row.State, row.GemX);
    }

    public static void LoadVersionBundle() =>
        GameSetting.versionBundleDeco2 = Read<Dictionary<string, string>>("VersionBundle").GetValueOrDefault("bundleresort2", GameSetting.versionBundleDeco2);

    // Each piece of music has its place in the list.
    public static void LoadVolumeMusic()
    {
        GameSetting.VolumeMap = VolumeAt(0, GameSetting.VolumeMap);
        GameSetting.VolumeUpgrade = VolumeAt(4, GameSetting.VolumeUpgrade);
        GameSetting.VolumeMap3 = VolumeAt(11, GameSetting.VolumeMap3);
    }

    public static void LoadHandController() =>
        GameSetting.ShowHandButton = Read<Dictionary<string, int>>("HandController").GetValueOrDefault("OpenHand", GameSetting.ShowHandButton ? 1 : 0) == 1;

    public static void LoadUnlockButton()
    {
        var row = Read<UnlockButton>("UnlockButton");
        (ManageAdsButtonMap.OpenAdsButton, ButtonMap.Open_Button_AdsMap) = (row.Open_Button_AdsBalloon, row.Open_Button_AdsMap);
        (IAPStarterKit.OpenStarterKit, NoAdsABTest.OpenIconAdsShop) = (row.StarterKit, row.Open_Icon_AdsShop);
    }

    public static void LoadMoreGame()
    {
        var rows = Read<Dictionary<string, MoreGame>>("MoreGame");
        if (int.TryParse(rows.GetValueOrDefault("ShowPopup")?.State, out var isShown)) showPopupAdsCross = isShown;
        if (int.TryParse(rows.GetValueOrDefault("NumShowInDay")?.State, out var perDay)) numShowInDayCross = perDay;
        if (int.TryParse(rows.GetValueOrDefault("NumOpenGameAndShow")?.State, out var between)) numOpenGameAndShow = between;
        if (rows.TryGetValue("LinkGame", out var link)) linkGameConfig = link.State;
    }

    /// <summary>Finds out whether this device belongs to a tester.</summary>
    public static void LoadInfoTestButton()
    {
        var isTester = Read<Dictionary<string, TableTestButton>>("TestButton").TryGetValue(Services.Device.Id, out var row);
        if (isTester) (GameSetting.StateTestButton, GameSetting.levelUlockTestbutton, GameSetting.isUserTest) = (row!.State, row.LevelUnlock, true);
        MyFirebaseTracking.SetUserType(isTester ? 1 : 0);
    }

    private static float VolumeAt(int place, float otherwise) => place < _tableVolumeMusic.Count ? _tableVolumeMusic[place].Volume / 10 : otherwise;

    [OnGameStart]
    private static void ResetSwitches() => (showPopupAdsCross, numShowInDayCross, numOpenGameAndShow, linkGameConfig) = (0, 0, 0, "");
}
