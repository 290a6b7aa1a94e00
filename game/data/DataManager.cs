namespace Talmoria;

/// <summary>The way to everything that the player's save holds.</summary>
public sealed partial class DataManager : SingletonPersistent<DataManager>
{
    public DataModel dataModel { get; } = new();

    public DataCurrency m_DataCurrency => dataModel.currency;

    public DataDecorateSync m_DataDecorate => dataModel.decorate;

    public DataDailyBonus m_DataDailyBonus => dataModel.dailyBonus;

    public DataSocial m_DataSocial => dataModel.social;

    public DataAdsCross m_DataAdsCross => dataModel.adsCross;

    /// <summary>The one of this game; it is made when it is first asked for.</summary>
    public static DataManager GetInstance()
    {
        if (Instance is { } known) return known;
        var made = new GameObject("DataManager").Add<DataManager>();
        Scenes.Kept.Add(made.GameObject);
        SaveRepairs.Begin();
        return made;
    }

    public static DataModel GetDataModel() => GetInstance().dataModel;

    public DataCurrency GetDataCurrency() => m_DataCurrency;

    public DataDecorateSync GetDataDecorate() => m_DataDecorate;

    public DataAchievement GetDataAchievement() => dataModel.achievement;

    public DataRestaurant GetDataRes(int resId) => GetDataRestaurantManagerForRest(resId);

    public DataRestaurant GetDataRestaurantManagerForRest(int restaurantId)
    {
        if (dataModel.restaurants.TryGetValue(restaurantId, out var known)) return known;
        var made = new DataRestaurant { Id = restaurantId };
        made.SetPrefix($"res{restaurantId}");
        return dataModel.restaurants[restaurantId] = made;
    }

    /// <summary>Not 0 when a lesson is done.</summary>
    public int GetTutorial(string key) => dataModel.tutorial.GetInt(key, 0);

    public void SetTutorial(string key, int state) => dataModel.tutorial.SetInt(key, state);

    /// <summary>How far a thing of a kitchen is upgraded: 1 at first, 3 at most.</summary>
    public int GetItemUpgradeData(int restaurantId, int itemId) => Math.Clamp(GetDataRes(restaurantId).dataUpgrade.LevelOf(itemId), 1, GameConstan.MaxUpgrade);

    /// <summary>The highest level of a thing of a kitchen whose new look was shown.</summary>
    public int GetEffectUpgradeData(int restaurantId, int itemId) => Math.Max(1, GetDataRes(restaurantId).dataUpgrade.GetUpgradeData(itemId).effgp);

    /// <summary>Notes that the look of a thing at a level was celebrated in its kitchen.</summary>
    public void SetEffectUpgradeData(int restaurantId, int itemId, int level)
    {
        var upgrades = GetDataRes(restaurantId).dataUpgrade;
        var item = upgrades.GetUpgradeData(itemId);
        item.effgp = level;
        upgrades.SetData(item);
    }

    /// <summary>Upgrades a thing of a kitchen.</summary>
    public void SetItemUpgradeData(int restaurantId, int itemId, int levelUpgrade)
    {
        var upgrades = GetDataRes(restaurantId).dataUpgrade;
        var item = upgrades.GetUpgradeData(itemId);
        item.lvl = levelUpgrade;
        upgrades.SetData(item);
    }
}
