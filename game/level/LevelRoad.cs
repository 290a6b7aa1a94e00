namespace Talmoria;

/// <summary>Leads from one level to the next.</summary>
public static class LevelRoad
{
    private const int MostStars = 3;

    /// <summary>The level to play next in the first restaurant: the first of those with the fewest stars.</summary>
    public static int Next
    {
        get
        {
            var levels = Enumerable.Range(1, ResMap.dicRestaurant.GetValueOrDefault(1)?.maxLevelRes ?? 1);
            return levels.MinBy(static level => DataManager.GetInstance().GetLevelStage(1, level));
        }
    }

    /// <summary>Chooses a level of the first world for its next star.</summary>
    public static void Choose(int level)
    {
        GameSetting.IDWorldMap = 1;
        GameSetting.IDRestaurant = ResMap.dicRestaurant.Values.Where(restaurant => restaurant.id <= 4 && restaurant.LevelStart <= level).Select(static restaurant => restaurant.id).DefaultIfEmpty(1).Max();
        GameSetting.Num_Levels = level;
        GameSetting.Tier_Level = DataManager.GetInstance().GetLevelStage(1, level);
        var tier = Math.Min(GameSetting.Tier_Level + 1, MostStars);
        ConnectDB.LoadInfoGameplay(level, tier);
        ConnectDB.LoadCusNum($"Cus_Order{GameSetting.IDRestaurant}{tier}", level);
        Common.LoadFoodPrice(GameSetting.IDRestaurant);
        ConnectDB.LoadInfoBosster();
        ConnectDB.LoadCoinCombo();
    }

    /// <summary>Chooses a level and goes there.</summary>
    public static void Open(int level)
    {
        Choose(level);
        GameSetting.isStartGame = GameSetting.isOnPause = GameSetting.isPauseGame = false;
        GameSetting.isShowChane = GameSetting.isUsedChanceBoost = false;
        Scenes.Load(6);
    }
}
