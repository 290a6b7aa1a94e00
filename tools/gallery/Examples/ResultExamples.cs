namespace Talmoria.Gallery;

/// <summary>Ways in which levels end.</summary>
internal static class ResultExamples
{
    [Example("UI/Gameplay/GameWin", "Third star, key and card")]
    private static void ThirdStar(GameObject _)
    {
        End(15, 2, 640);
        (GameSetting.Bonus3Star, GameSetting.RewardHardLevel) = (2, 0);
    }

    [Example("UI/Gameplay/GameWin", "On the way out")]
    private static void WayOut(GameObject shown)
    {
        ThirdStar(shown);
        var win = shown.Get<GameWin>()!;
        win.Delay(win.btnGameWin, 5);
    }

    [Example("UI/Gameplay/GameWin", "First star")]
    private static void FirstStar(GameObject _) => End(1, 0, 85);

    [Example("UI/Gameplay/GameWin", "Everything, with double coins")]
    private static void Everything(GameObject _)
    {
        End(14, 1, 12640);
        GameSetting.isDoubleCoin = true;
        (GameSetting.Bonus3Star, GameSetting.ScorePlus, GameWin.PointSSPWin) = (3, 12, 15);
        GameSetting.EventInfo.id = 1;
    }

    private static void End(int level, int stars, int coins)
    {
        Services.Ads = new RecordedAds();
        (GameSetting.IDWorldMap, GameSetting.IDRestaurant, GameSetting.Num_Levels) = (1, level > 10 ? 2 : 1, level);
        DataManager.GetInstance().SetLevelStage(1, level, stars);
        GameData.OnSetLevelUnlock(1, level);
        (GameSetting.Type_Level, GameSetting.GOAL) = (1, 500);
        (GameSetting.Current_Coins, GameSetting.Coins_Combo, GameSetting.Coins_Tip) = (coins, coins / 14, coins / 23);
        GameSetting.Coin_New_DW = coins - GameSetting.Coins_Combo - GameSetting.Coins_Tip;
    }
}
