namespace Talmoria;

/// <summary>The way to everything that the player's save holds.</summary>
public sealed partial class DataManager
{
    private static readonly DataManager Only = new();

    private readonly DataAchievement achievements = new();

    public static DataManager GetInstance() => Only;

    public DataCurrency m_DataCurrency { get; } = new();

    /// <summary>How far a thing of a kitchen is upgraded: 1 at first, 3 at most.</summary>
    public int GetItemUpgradeData(int restaurantId, int itemId) => Math.Min(3, StoredSettings.GetInt(UpgradeKey(restaurantId, itemId), 1));

    public void SetItemUpgradeData(int restaurantId, int itemId, int levelUpgrade) => StoredSettings.SetInt(UpgradeKey(restaurantId, itemId), levelUpgrade);

    /// <summary>The stars of a level.</summary>
    public int GetLevelStage(int mapId, int levelId) => StoredSettings.GetInt(StageKey(mapId, levelId));

    /// <summary>Stores the stars of a level, never fewer than before.</summary>
    public void SetLevelStage(int mapId, int levelId, int levelStage) => StoredSettings.SetInt(StageKey(mapId, levelId), Math.Max(levelStage, GetLevelStage(mapId, levelId)));

    public DataAchievement GetDataAchievement() => achievements;

    /// <summary>Not 0 when a lesson is done.</summary>
    public int GetTutorial(string key) => StoredSettings.GetInt(key);

    public void SetTutorial(string key, int state) => StoredSettings.SetInt(key, state);

    private static string StageKey(int world, int level) => $"Stage{world}_{level}";

    private static string UpgradeKey(int restaurant, int item) => $"Upgrade{restaurant}_{item}";
}
