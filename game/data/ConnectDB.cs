namespace Talmoria;

/// <summary>The configuration tables.</summary>
public static partial class ConnectDB
{
    private static readonly Dictionary<string, object> kept = new(StringComparer.Ordinal);

    /// <summary>The text of a table: the downloaded one, when the server's tables for this version of the game are there, else the one that came with the game.</summary>
    public static string LoadFileJson(string fileName) => Downloaded(fileName) ?? Shipped(fileName) ?? "{}";

    /// <summary>Reads a table. A downloaded one that can't be read gives way to the one that came with the game.</summary>
    public static T Read<T>(string fileName) where T : new() =>
        Downloaded(fileName) is { } text && Json.TryRead<T>(text, $"downloaded {fileName}", out var table) ? table : Json.Read<T>(Shipped(fileName), fileName);

    /// <summary>A table that is read when it is first asked for, and stays as it is until the game ends.</summary>
    public static T Table<T>(string fileName) where T : class, new()
    {
        if (!kept.TryGetValue(fileName, out var table)) kept[fileName] = table = Read<T>(fileName);
        return (T)table;
    }

    /// <summary>Loads all tables that the game needs from its start on.</summary>
    public static void LoadDataGame()
    {
        for (var tables = LoadOneByOne(); tables.MoveNext();) { }
    }

    /// <summary>Loads the tables in the order in which they need each other, with a pause after each. One that can't be used doesn't keep the others from loading.</summary>
    public static IEnumerator<Wait> LoadOneByOne()
    {
        Action[] loaders =
        [
            LoadControMoveCus,
            LoadExtraDB,
            CheckIAPCountry,
            LoadTypeUser,
            LoadRevertUpgrade,
            LoadInfoBosster,
            LoadPackKeys,
            LoadMaxAds,
            LoadRewardWatchAdsRate,
            LoadRateAds,
            LoadRewardAdsMap,
            LoadCoinCombo,
            LoadRewardFullStarRes,
            LoadDataAchievement,
            LoadDataDailyTask,
            LoadGiftDailyTask,
            LoadAdsDecoMission,
            LoadVolumeMusic,
            LoadDataGiftLanmark,
            LoadDataFreshDailyTask,
            LoadExchanceCoin,
            LoadGemMapConvert,
            AutoAddDataRewardSSPOutDate,
            LoadDataAvatarFrame,
            LoadFoodFestData,
            LoadHandController,
            LoadUnlockButton,
            LoadThanksUpdate,
            RewardBox,
            ConnectDownload,
            LoadAdsInter,
            LoadMoreGame,
            GameSetting.LoadJsonTutorials,
        ];
        foreach (var load in loaders)
        {
            try
            {
                load();
            }
            catch (Exception exception)
            {
                Log.Error($"{load.Method.Name} can't use its table: {exception.Message}");
            }
            yield return Wait.Frame;
        }
    }

    // The rows of a table that has to know one of them. A downloaded table that doesn't gives way to the one that came with the game.
    private static Dictionary<int, T> ReadWith<T>(int row, string fileName)
    {
        var table = Read<Dictionary<int, T>>(fileName);
        return table.ContainsKey(row) ? table : Json.Read<Dictionary<int, T>>(Shipped(fileName), fileName);
    }

    private static string? Downloaded(string fileName) =>
        StoredSettings.Has(VersionFile.Installed) ? DataFolder.ReadText($"Database/{fileName}.json") : null;

    private static string? Shipped(string fileName) => ContentFolder.ReadText($"tables/{fileName}.json");

    [OnGameStart]
    private static void ForgetTables() => kept.Clear();
}
