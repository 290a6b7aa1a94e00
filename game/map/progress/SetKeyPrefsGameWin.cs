using System.Globalization;

namespace Talmoria;

/// <summary>Writes down what a won level brings besides coins and gems.</summary>
public static partial class SetKeyPrefsGameWin
{
    private const string LastLevelKey = "MAX_LEVEL";

    private static string BonusLevelKey => $"BonusLevelWorld{GameSetting.IDWorldMap}";

    /// <summary>Gives the star, the key and the card of a stage, and opens the next level.</summary>
    public static void SetKeyPrefs(int _levelStage)
    {
        var (world, level, data) = (GameSetting.IDWorldMap, GameSetting.Num_Levels, DataManager.GetInstance());
        if (GameSetting.IsBonusLevel) CountBonusLevel();
        if (!GameSetting.IsEncore) GiveKeyAndCard(world, level, _levelStage);
        var last = MapData.map.GetValueOrDefault(world)?.maxLevelMap;
        var next = Math.Min(level + 1, last ?? int.MaxValue);
        data.SetLevelStage(world, level, _levelStage);
        var save = data.GetDataWorld(world);
        if (save.UnlockState < next)
        {
            save.UnlockState = next;
            SetMaxLevel(_levelStage, world, next);
        }
        else if (next == last && next == save.UnlockState && int.TryParse(StoredSettings.GetText(LastLevelKey).Split('-')[0], CultureInfo.InvariantCulture, out var stored) && stored < next)
        {
            SetMaxLevel(_levelStage, world, next);
        }
        APIServerManager.PushSoon();
    }

    /// <summary>The keys of a world with which the current restaurant counts as complete.</summary>
    public static int MaxLevelRes() => ResMap.dicRestaurant.GetValueOrDefault(GameSetting.IDRestaurant)?.LastLevel ?? 0;

    /// <summary>The first bonus level of the world.</summary>
    public static int SelectLevel() => GameSetting.IDWorldMap == 1 ? 31 : 21;

    /// <summary>The bonus level that comes next in the world.</summary>
    public static int NextBonusLevel()
    {
        if (!StoredSettings.Has(BonusLevelKey)) StoredSettings.SetInt(BonusLevelKey, SelectLevel());
        return StoredSettings.GetInt(BonusLevelKey);
    }

    /// <summary>Stores how far the player has come, counted through all worlds.</summary>
    public static void SetMaxLevel(int stage, int world, int level) => StoredSettings.SetText(LastLevelKey, $"{(world > 3 ? 0 : MapData.LevelsBefore(world) + level)}-{stage}");

    /// <summary>Tells once when the keys of a whole restaurant are there.</summary>
    public static void CheckCompleteRes()
    {
        var restaurant = GameSetting.IDRestaurant;
        if (DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap) != MaxLevelRes() || StoredSettings.Has($"TrackCompleteRes{restaurant}")) return;
        StoredSettings.SetText($"TrackCompleteRes{restaurant}", "ok");
        MyFirebaseTracking.TrackAttribution(restaurant);
        MyFirebaseTracking.TrackCompleteRes(restaurant, GameSetting.isUserTest);
        if (restaurant != 1 || Moments.Since(StoredSettings.GetText("TimeFinish_Res1")) is not { } since) return;
        MyFirebase.TrackEvent($"Complete_Res1_On_{(int)Math.Ceiling(since.TotalDays)}_Day");
    }

    private static void GiveKeyAndCard(int world, int level, int stage)
    {
        var data = DataManager.GetInstance();
        if (stage == ConnectDB.GetKeyLevel(level, world))
        {
            GameSetting.isShowKey = true;
            data.AddWorldmapKeys(world, 1);
            GameSetting.AddScoreDailyTask(DailyTaskId.Keys, 1);
            CheckCompleteRes();
            if (level is >= 31 and <= 60 && GameSetting.CheckFullKeyGroup(level))
            {
                MyFirebaseTracking.TrackGetFullKeyGroup(GameSetting.IDRestaurant, GameSetting.LevelStartGroupKey, GameSetting.LevelEndGroupKey, GameSetting.isUserTest);
            }
        }
        if (stage == ConnectDB.GetCardLevel(level, world))
        {
            GameSetting.isShowCard = true;
            GameSetting.AddScoreDailyTask(DailyTaskId.MoreCards, 1);
            GameSetting.AddScoreDailyTask(DailyTaskId.Cards, 1);
            data.m_DataCurrency.TotalCard++;
        }
        data.m_DataCurrency.TotalStars++;
    }

    // The levels of the event go through the restaurants and then begin anew.
    private static void CountBonusLevel()
    {
        var played = StoredSettings.GetInt(BonusLevelKey);
        StoredSettings.SetInt(BonusLevelKey, played >= GameSetting.maxLevelWorld ? SelectLevel() : played == MaxLevelRes() ? played + 21 : played + 1);
    }
}
