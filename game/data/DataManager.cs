namespace Talmoria;

/// <summary>The way to everything that the player's save holds.</summary>
public sealed partial class DataManager
{
    private static readonly DataManager Only = new();

    private readonly DataAchievement achievements = new();

    public static DataManager GetInstance() => Only;

    /// <summary>How far a thing of a kitchen is upgraded: 1 at first, 3 at most.</summary>
    public int GetItemUpgradeData(int restaurantId, int itemId) => Math.Min(3, StoredSettings.GetInt(UpgradeKey(restaurantId, itemId), 1));

    public void SetItemUpgradeData(int restaurantId, int itemId, int levelUpgrade) => StoredSettings.SetInt(UpgradeKey(restaurantId, itemId), levelUpgrade);

    public DataAchievement GetDataAchievement() => achievements;

    /// <summary>Not 0 when a lesson is done.</summary>
    public int GetTutorial(string key) => StoredSettings.GetInt(key);

    public void SetTutorial(string key, int state) => StoredSettings.SetInt(key, state);

    private static string UpgradeKey(int restaurant, int item) => $"Upgrade{restaurant}_{item}";
}
