namespace Talmoria;

// How far the player has come in each world.
public sealed partial class DataManager
{
    private const int LastWorld = 3;

    public DataWorldmap GetDataWorld(int mapId) => GetDataWorldmapManager(mapId);

    public DataWorldmap GetDataWorldmapManager(int worldmapId)
    {
        if (dataModel.worldmaps.TryGetValue(worldmapId, out var known)) return known;
        var made = new DataWorldmap { Id = worldmapId };
        made.SetPrefix($"world{worldmapId}");
        return dataModel.worldmaps[worldmapId] = made;
    }

    /// <summary>The highest level of a world that is open.</summary>
    public int GetWorldmapLevels(int mapId) => GetDataWorld(mapId).UnlockState;

    /// <summary>The keys that the player has found in a world.</summary>
    public int GetWorldMapKeys(int worldId) => GetDataWorld(worldId).TotalKeys;

    public void AddWorldmapKeys(int mapId, int num) => GetDataWorld(mapId).TotalKeys += num;

    public int GetWorldmapCoins(int mapId) => GetDataWorld(mapId).Coins;

    public void AddWorldmapCoins(int mapId, int delta, bool raiseEvents = true) => GetDataWorld(mapId).AddCoin(delta, raiseEvents);

    public void MinusWorldmapCoins(int mapId, int delta, bool raiseEvents = true) => GetDataWorld(mapId).CostCoin(delta, raiseEvents);

    /// <summary>The last world in which a level is open.</summary>
    public int GetNewestMapId()
    {
        for (var world = LastWorld; world > 1; world--)
        {
            if (GetWorldmapLevels(world) >= 1) return world;
        }
        return 1;
    }

    /// <summary>The stars of a level.</summary>
    public int GetLevelStage(int mapId, int levelId) => Math.Clamp(GetDataWorld(mapId).dataLevelStage.GetInt($"{levelId}", 0), 0, GameConstan.MostStars);

    /// <summary>The star for which a level is played next; a level with all of them is played for its last one.</summary>
    public int NextStar(int mapId, int levelId) => Math.Min(GameConstan.MostStars, GetLevelStage(mapId, levelId) + 1);

    /// <summary>Stores the stars of a level, never fewer than before.</summary>
    public void SetLevelStage(int mapId, int levelId, int levelStage)
    {
        if (levelStage >= GetLevelStage(mapId, levelId)) SetNewLevelStage(mapId, levelId, levelStage);
    }

    public void SetNewLevelStage(int mapId, int levelId, int levelStage) => GetDataWorld(mapId).dataLevelStage.SetInt($"{levelId}", levelStage);

    /// <summary>Sets the stars of a level, for testers.</summary>
    public void ReSetLevelStage(int mapId, int levelId, int levelStage) => SetNewLevelStage(mapId, levelId, levelStage);
}
