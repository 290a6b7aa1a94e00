namespace Talmoria;

/// <summary>The configuration tables.</summary>
public static partial class ConnectDB
{
    /// <summary>The text of a table: the downloaded one, when the server's tables for this version of the game are there, else the one that came with the game.</summary>
    public static string LoadFileJson(string fileName) => Downloaded(fileName) ?? Shipped(fileName) ?? "{}";

    /// <summary>Reads a table. A downloaded one that can't be read gives way to the one that came with the game.</summary>
    public static T Read<T>(string fileName) where T : new() =>
        Downloaded(fileName) is { } text && Json.TryRead<T>(text, $"downloaded {fileName}", out var table) ? table : Json.Read<T>(Shipped(fileName), fileName);

    /// <summary>Loads all tables that the game needs from its start on, in the order in which they need each other.</summary>
    public static void LoadDataGame()
    {
        LoadControMoveCus();
        LoadExtraDB();
        CheckIAPCountry();
        LoadTypeUser();
        LoadDataShop();
        LoadRevertUpgrade();
        LoadInfoBosster();
        LoadMaxAds();
        LoadRewardWatchAdsRate();
        LoadRateAds();
        LoadDailyOffer();
        LoadRewardAdsMap();
        LoadPiggy();
        LoadCoinCombo();
        LoadRewardFullStarRes();
        LoadDataAchievement();
        LoadDataDailyTask();
        LoadGiftDailyTask();
        LoadAdsDecoMission();
        LoadVolumeMusic();
        LoadDataGiftLanmark();
        LoadDataFreshDailyTask();
        LoadExchanceCoin();
        LoadGemMapConvert();
        LoadFreeBoostAdsData();
        AutoAddDataRewardSSPOutDate();
        LoadDataAvatarFrame();
        LoadFoodFestData();
        LoadHandController();
        LoadFeaturePack();
        LoadNoAds();
        LoadUnlockButton();
        LoadThanksUpdate();
        RewardBox();
        IAPSpinPackController.LoadDB();
        ConnectDownload();
        LoadAdsInter();
        FlashSale();
        StarterPack();
        LoadDataIAPCombo();
        LoadDataIAPGem();
        LoadDataZoneOffer();
        LoadMoreGame();
    }

    private static string? Downloaded(string fileName) =>
        StoredSettings.Has($"VersionDB{Services.Device.AppVersion}") ? DataFolder.ReadText($"Database/{fileName}.json") : null;

    private static string? Shipped(string fileName) => ContentFolder.ReadText($"tables/{fileName}.json");
}
