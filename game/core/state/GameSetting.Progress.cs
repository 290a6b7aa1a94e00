namespace Talmoria;

// What the map, the level screens and the results share about the player's progress.
public static partial class GameSetting
{
    /// <summary>The level to which the map leads the player.</summary>
    public static int LevelFindKey { get; set; }

    /// <summary>The level whose level screen was shown last.</summary>
    public static int NumLastLevelShow { get; set; }

    /// <summary>A key was earned in the last level; the map shows it.</summary>
    public static bool isShowKey { get; set; }

    /// <summary>A card was earned in the last level; the map shows it.</summary>
    public static bool isShowCard { get; set; }

    /// <summary>A key or card still has to fly to its counter on the map.</summary>
    public static bool isEffectKeyCard { get; set; }

    /// <summary>The restaurant and the ten levels to which analytics count a level.</summary>
    public static int IDResTracking { get; set; }

    public static int LevelStartGroup { get; set; }

    public static int LevelEndGroup { get; set; }

    /// <summary>Leads the player to the highest open level, before a barred path to the first one whose key is missing, and in a complete world to one whose stars are.</summary>
    public static void SetlevelKey()
    {
        var (gate, open) = (GetKeyUnlock(), GameData.OnGetLevel(IDWorldMap));
        if (open != gate || DataManager.GetInstance().GetWorldMapKeys(IDWorldMap) >= gate - 1)
        {
            LevelFindKey = KeyLock.IsEndOfRoad ? KeyLock.LevelWithStarsLeft ?? gate - 1
                : ManageLevel.IsWorldOffered || DataManager.GetInstance().GetDataWorld(IDWorldMap).RewardWorld != 0 ? ManageLevel.FirstWithoutStars() ?? open
                : open;
            return;
        }
        var last = MapData.map.GetValueOrDefault(IDWorldMap)?.maxLevelMap ?? 0;
        var end = last == gate ? gate + 1 : gate;
        if (LevelWithoutKey(end) is { } level) LevelFindKey = last == gate && DataManager.GetInstance().GetLevelStage(IDWorldMap, last) == 0 ? last : level;
    }

    /// <summary>The first level before a gate whose key is missing. The last ten come first; before them one is missing where keys that came as gifts opened a gate.</summary>
    public static int? LevelWithoutKey(int gate) => Enumerable.Range(1, gate - 1)
        .Where(static level => !CheckKeyDone(IDWorldMap, level))
        .OrderBy(level => level < gate - 10)
        .Select(static level => (int?)level).FirstOrDefault();

    public static void SetLevelStartEndGroup(int currentLevel)
    {
        var level = currentLevel == 0 ? LevelFindKey : currentLevel;
        IDResTracking = MapData.RestaurantAt(IDWorldMap, level);
        LevelStartGroup = level / 10 * 10 + 1;
        LevelEndGroup = LevelStartGroup + 10;
    }

    /// <summary>Whether the ten levels around a level all have three stars.</summary>
    public static bool CheckFullStarGroup(int idWorldMap, int level) => HasAllStars(IDWorldMap, level / 10 * 10 + 1, 10);

    /// <summary>Whether all levels of a restaurant of the current world have three stars.</summary>
    public static bool CheckFullStarRes(int IDRes) =>
        MapData.WorldOf(IDRes) == IDWorldMap && ResMap.dicRestaurant.TryGetValue(IDRes, out var restaurant) && restaurant.maxLevelRes > 0
            && HasAllStars(IDWorldMap, restaurant.LevelStart, restaurant.maxLevelRes);

    public static bool CheckKeyDone(int mapId, int levelId) => DataManager.GetInstance().GetLevelStage(mapId, levelId) >= ConnectDB.GetKeyLevel(levelId, mapId);

    public static bool CheckCardDone(int mapId, int levelId) => DataManager.GetInstance().GetLevelStage(mapId, levelId) >= ConnectDB.GetCardLevel(levelId, mapId);

    private static bool HasAllStars(int world, int first, int count) => Enumerable.Range(first, count).All(level => DataManager.GetInstance().GetLevelStage(world, level) >= 3);

    [OnGameStart(OfPlayer = true)]
    private static void ResetProgress()
    {
        LevelFindKey = 1;
        NumLastLevelShow = IDResTracking = LevelStartGroup = LevelEndGroup = 0;
        isShowKey = isShowCard = isEffectKeyCard = false;
    }
}
