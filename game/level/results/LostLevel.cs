namespace Talmoria;

/// <summary>What all ways out of a lost level share.</summary>
public static class LostLevel
{
    private const int HighestUpgrade = 3;

    /// <summary>Whether anything in the kitchen can still get better.</summary>
    public static bool CheckUpgrade() =>
        ConnectDB.GetUpgradeRes(GameSetting.IDRestaurant).Keys.Any(static item => DataManager.GetInstance().GetItemUpgradeData(GameSetting.IDRestaurant, item) < HighestUpgrade);

    /// <summary>The picture of the goal and how far the player came.</summary>
    public static (string Picture, int Value) Score() => GameSetting.Type_Level switch
    {
        2 => ("ui/level/goal_dishes", GameSetting.Current_Dishes),
        3 => ("ui/level/goal_likes", GameSetting.Current_Likes),
        4 => ("ui/level/goal_combo", GameSetting.Coins_Combo),
        _ => (RewardPictures.CoinOf(GameSetting.IDWorldMap), GameSetting.Current_Coins),
    };

    /// <summary>The number of a level as players read it: with the stage that is to be won, or alone for an extra job.</summary>
    public static string Number(int stage) => GameSetting.isPlayLevelExtra ? $"{GameSetting.Num_Levels}" : $"{GameSetting.Num_Levels}-{stage + 1}";

    /// <summary>Gives the level up.</summary>
    public static void Leave()
    {
        GameSetting.isShowChane = GameSetting.isUsedChanceBoost = false;
        AudioManage.instance.PlayButtonClose();
        GameSetting.Num_LevelsTmp = GameSetting.Num_Levels;
        GameSetting.ResetGP();
        AddScoreFoodFest.FallBack();
        UIGameplayManager.Instance?.CheckBackMap();
    }
}
