namespace Talmoria;

public static partial class GameData
{
    private const int LevelsWithoutWorld = 120;

    /// <summary>The highest level of a world that is open; 0 means the current world.</summary>
    public static int OnGetLevel(int mapId)
    {
        var world = mapId == 0 ? GameSetting.IDWorldMap : mapId;
        if (!MapData.map.TryGetValue(world, out var row)) return mapId == 0 ? LevelsWithoutWorld : 0;
        return Math.Min(row.maxLevelMap, DataManager.GetInstance().GetWorldmapLevels(world));
    }

    public static void OnSetLevelUnlock(int mapId, int levelUnlock) =>
        DataManager.GetInstance().GetDataWorld(mapId == 0 ? GameSetting.IDWorldMap : mapId).UnlockState = levelUnlock;

    /// <summary>Whether a level is open; it is counted through all worlds.</summary>
    public static bool CheckUnlockLevel(int lvUnlock)
    {
        var (first, second) = (LastOf(1), LastOf(2));
        if (lvUnlock > first + second) return OnGetLevel(3) >= lvUnlock - first - second;
        return lvUnlock > first ? OnGetLevel(2) >= lvUnlock - first : OnGetLevel(1) >= lvUnlock;
    }

    private static int LastOf(int world) => MapData.map.GetValueOrDefault(world)?.maxLevelMap ?? 0;
}
