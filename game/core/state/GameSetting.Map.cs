namespace Talmoria;

// What the map and the level screen remember.
public static partial class GameSetting
{
    /// <summary>The level that was tapped last.</summary>
    public static int NumLevelClick { get; set; }

    /// <summary>How many levels the current world has.</summary>
    public static int maxLevelWorld { get; set; }

    /// <summary>2 when the level screen shows what passes and hard levels bring.</summary>
    public static int ShowTagSelectLevel { get; set; }

    /// <summary>The level just won has got its last star, which still has to arrive on the map.</summary>
    public static bool isEffect3star { get; set; }

    public static bool isTapingLandmark { get; set; }

    /// <summary>The group of levels whose reward is still to be shown.</summary>
    public static int idLevelEffectGroup { get; set; }

    /// <summary>The player has gone back to the world before.</summary>
    public static bool SeclectMap { get; set; }

    /// <summary>The restaurant to which the map shall scroll; 0 for none.</summary>
    public static int ChooseRes { get; set; }

    /// <summary>Where the maps of the worlds stood.</summary>
    public static Dictionary<int, Vector2> PosGripSceneMap { get; set; } = null!;

    /// <summary>The group of levels whose keys were counted last.</summary>
    public static int LevelStartGroupKey { get; set; }

    public static int LevelEndGroupKey { get; set; }

    /// <summary>The level at which the path of the current world is barred.</summary>
    public static int GetKeyUnlock() => DataManager.GetInstance().GetDataWorld(IDWorldMap).KeyUnlock;

    public static void SetKeyUnlock(int key) =>
        DataManager.GetInstance().GetDataWorld(IDWorldMap).KeyUnlock = MapData.map.TryGetValue(IDWorldMap, out var world) ? Math.Min(key, world.maxLevelMap) : key;

    /// <summary>Whether all keys up to the end of a level's group are found.</summary>
    public static bool CheckFullKeyGroup(int level)
    {
        LevelStartGroupKey = (level - 1) / 10 * 10 + 1;
        LevelEndGroupKey = LevelStartGroupKey + 9;
        return DataManager.GetInstance().GetWorldMapKeys(IDWorldMap) >= LevelEndGroupKey;
    }

    /// <summary>Whether all levels of all worlds have all their stars.</summary>
    public static bool CheckFullLevel() => MapData.map.Values.All(static world => HasAllStars(world.id, 1, world.maxLevelMap));

    /// <summary>Forgets where the player has played and looked: the save of now may be another one.</summary>
    [OnGameStart]
    public static void ForgetPlaces()
    {
        Num_LevelsTmp = idLevelEffectGroup = ChooseRes = 0;
        SeclectMap = false;
        PosGripSceneMap = [];
    }

    [OnGameStart]
    private static void ResetMap()
    {
        NumLevelClick = maxLevelWorld = LevelStartGroupKey = LevelEndGroupKey = 0;
        isEffect3star = isTapingLandmark = false;
        ShowTagSelectLevel = 2;
    }
}
