namespace Talmoria;

/// <summary>The one way into a level, from the map, from the pause panel, after a loss and without a map.</summary>
public static class LevelStart
{
    private const int TierOfExtraJobs = 4;

    /// <summary>Makes a level the one to play, for its next star, where there is no map to choose it on.</summary>
    public static void Choose(int level, int world = 1)
    {
        GameSetting.GoTo(world, MapData.RestaurantAt(world, level));
        GameSetting.Num_Levels = level;
        GameSetting.Tier_Level = DataManager.GetInstance().GetLevelStage(world, level);
        ConnectDB.LoadInfoBosster();
        ConnectDB.LoadCoinCombo();
        Prepare();
    }

    /// <summary>Goes into the chosen level.</summary>
    public static void Begin()
    {
        Prepare();
        LoadingNew.LoadingData(GameConstan.id_MainScene);
    }

    // What the level asks for comes from the tables, and nothing is left of an earlier one: no offer, no broken rule, no faster stove.
    private static void Prepare()
    {
        var level = GameSetting.Num_Levels;
        var tier = GameSetting.isPlayLevelExtra ? TierOfExtraJobs : DataManager.GetInstance().NextStar(GameSetting.IDWorldMap, level);
        ConnectDB.LoadInfoGameplay(GameSetting.IDRestaurant, level, tier);
        ConnectDB.LoadCusNum($"Cus_Order{GameSetting.IDRestaurant}{tier}", level);
        Common.LoadFoodPrice(GameSetting.IDRestaurant);
        GameSetting.ResetGP();
        GameSetting.isShowChane = GameSetting.isUsedChanceBoost = GameSetting.isEffect3star = false;
        GameSetting.ScorePlus = 0;
        StoredSettings.Delete(GameManage.BurnCondition);
        PlayBooster.ChooseFree();
        // What was ordered for the kitchen and has arrived meanwhile is there, whichever way the player comes.
        Deliveries.Unpack(GameSetting.IDRestaurant);
    }
}
