namespace Talmoria;

/// <summary>Chooses levels of the first world where there is no map to choose on.</summary>
public static class LevelRoad
{
    private const int MostStars = 3;

    /// <summary>Makes a level the one to play, for its next star.</summary>
    public static void Choose(int level, int world = 1)
    {
        GameSetting.IDWorldMap = world;
        DragSelectLevel.SetIDRestaurant(level);
        GameSetting.Num_Levels = level;
        GameSetting.Tier_Level = DataManager.GetInstance().GetLevelStage(world, level);
        var tier = Math.Min(GameSetting.Tier_Level + 1, MostStars);
        ConnectDB.LoadInfoGameplay(level, tier);
        ConnectDB.LoadCusNum($"Cus_Order{GameSetting.IDRestaurant}{tier}", level);
        Common.LoadFoodPrice(GameSetting.IDRestaurant);
        ConnectDB.LoadInfoBosster();
        ConnectDB.LoadCoinCombo();
    }
}
