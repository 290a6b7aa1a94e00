namespace Talmoria.Gallery;

/// <summary>Ways in which levels end.</summary>
internal static class ResultExamples
{
    [Example(typeof(GameWin), "Third star, key and card")]
    private static void ThirdStar(GameObject _)
    {
        End(15, 2, 640);
        (GameSetting.Bonus3Star, GameSetting.RewardHardLevel) = (2, 0);
    }

    [Example(typeof(GameWin), "On the way out")]
    private static void WayOut(GameObject shown)
    {
        ThirdStar(shown);
        var win = shown.Get<GameWin>()!;
        win.Delay(win.btnGameWin, 5);
    }

    [Example(typeof(GameWin), "Left early, with double coins")]
    private static void Early(GameObject shown)
    {
        Everything(shown);
        var win = shown.Get<GameWin>()!;
        win.Delay(win.btnGameWin, 2.4f);
    }

    [Example(typeof(GameWin), "Coins doubled by a video")]
    private static void Doubled(GameObject shown)
    {
        End(14, 0, 640);
        var win = shown.Get<GameWin>()!;
        win.Delay(win.WatchAdsGamewin, 4);
    }

    [Example(typeof(GameWin), "Hurried by taps")]
    private static void Hurried(GameObject shown)
    {
        ThirdStar(shown);
        shown.Get<GameWin>()!.Delay(static () =>
        {
            Pointer.Press(new Vector2(0, 300));
            Pointer.Release(new Vector2(0, 300));
        }, 1);
    }

    [Example(typeof(GameWin), "Points for all events")]
    private static void Points(GameObject shown)
    {
        ThirdStar(shown);
        (GameWin.PointSSPWin, GameWin.IsBonusPoint, GameWin.PointsBesideBonus, GameSetting.ScorePlus) = (3, true, 5, 14);
    }

    [Example(typeof(GameWin), "First star")]
    private static void FirstStar(GameObject _) => End(1, 0, 85);

    [Example(typeof(GameWin), "A key waits at the next star")]
    private static void KeyNext(GameObject _) => End(9, 0, 560);

    [Example(typeof(GameWin), "Second star")]
    private static void SecondStar(GameObject _)
    {
        End(24, 1, 640);
        DataManager.GetInstance().GetDataWorld(1).TotalKeys = 90;
        GameSetting.Bonus3Star = 1;
    }

    [Example(typeof(GameWin), "First way to celebrate")]
    private static void FirstWay(GameObject _) => Celebrate(3);

    [Example(typeof(GameWin), "Second way to celebrate")]
    private static void SecondWay(GameObject _) => Celebrate(4);

    [Example(typeof(GameWin), "Third way to celebrate")]
    private static void ThirdWay(GameObject _) => Celebrate(5);

    [Example(typeof(GameWin), "Fourth way to celebrate")]
    private static void FourthWay(GameObject _) => Celebrate(6);

    [Example(typeof(GameWin), "Everyone was happy")]
    private static void EveryoneHappy(GameObject _)
    {
        Celebrate(3);
        GameSetting.ServedGuests = GameSetting.Current_Likes = 9;
    }

    [Example(typeof(GameWin), "Just reached")]
    private static void JustReached(GameObject _)
    {
        Celebrate(3);
        GameSetting.GOAL = 640;
    }

    [Example(typeof(GameWin), "Last level of a restaurant")]
    private static void RestaurantComplete(GameObject _) => End(30, 0, 640);

    [Example(typeof(GameWin), "Everything, with double coins")]
    private static void Everything(GameObject _)
    {
        End(14, 1, 12640);
        GameSetting.isDoubleCoin = true;
        (GameSetting.Bonus3Star, GameSetting.ScorePlus, GameWin.PointSSPWin) = (3, 12, 15);
        (GameWin.IsBonusPoint, GameWin.PointsBesideBonus) = (true, 6);
        GameSetting.EventInfo.id = 1;
    }

    [Example(typeof(LevelFailed), "Something burnt")]
    private static void Burnt(GameObject _)
    {
        End(12, 2, 420);
        (GameSetting.Condition_Level, GameSetting.isItemFire) = (2, true);
    }

    [Example(typeof(LevelFailed), "Too slow, hard level")]
    private static void TooSlow(GameObject _)
    {
        End(10, 0, 12420);
        (GameSetting.GOAL, GameSetting.isHardLevel, GameSetting.Condition_Level, GameSetting.LostGuests) = (13000, true, 3, 2);
    }

    [Example(typeof(LevelFailed), "A second too late")]
    private static void TooLate(GameObject _)
    {
        End(1, 2, 208);
        ConnectDB.LoadInfoGameplay(1, 1, 3);
        ConnectDB.LoadCusNum("Cus_Order13", 1);
        (GameSetting.Coins_Combo, GameSetting.LostGuests) = (GameSetting.GOAL - 1, 4);
        GameConstan.AddCoin("", "", "", 300, false);
    }

    [Example(typeof(LevelFailed), "Far away, no coins")]
    private static void FarAway(GameObject _)
    {
        End(9, 0, 60);
        GameSetting.LostGuests = 4;
        GameConstan.AddCoin("", "", "", -GameConstan.GetCoin(), false);
    }

    [Example(typeof(LevelFailed), "Nearly everybody served")]
    [Example(typeof(NeedBuyCus), "Nearly everybody served")]
    private static void FewCoins(GameObject _)
    {
        End(24, 1, 478);
        ConnectDB.LoadInfoBosster();
        (GameSetting.Current_Dishes, DataManager.GetInstance().m_DataCurrency.Boost7) = (20, 2);
    }

    [Example(typeof(LevelFailed), "Nearly everybody served, with a rule")]
    private static void FewCoinsWithRule(GameObject shown)
    {
        FewCoins(shown);
        GameSetting.Condition_Level = 2;
    }

    [Example(typeof(GameLost), "Boosters to choose from")]
    private static void Boosters(GameObject _)
    {
        End(24, 1, 420);
        ConnectDB.LoadInfoBosster();
        StoredSettings.SetInt("boost1", 3);
        StoredSettings.SetText("InfinityBoostFastDozadud", GameSetting.ConvertTimeToString(Clock.UtcNow.AddMinutes(28)));
        (GameSetting.Condition_Level, GameSetting.Mode_Level, GameSetting.CacheTarget) = (2, 1, 90);
        (GameSetting.isHardLevel, GameSetting.RewardHardLevel) = (true, 1);
    }

    [Example(typeof(GameLost), "First levels")]
    private static void FirstLevels(GameObject _)
    {
        End(3, 0, 20);
        ConnectDB.LoadInfoBosster();
        ConnectDB.LoadCusNum("Cus_Order11", 3);
        GameSetting.CacheTarget = 8;
    }

    [Example(PopupPause.LeavePath, "Level 12")]
    private static void Leaving(GameObject shown)
    {
        End(12, 1, 0);
        shown.Get<PopupPause>()!.ShowWarning();
    }

    [Example(PopupPause.ReplayPath, "With a video")]
    private static void Video(GameObject _) => End(12, 1, 0);

    [Example(PopupPause.ReplayPath, "Without a video")]
    private static void NoVideo(GameObject _)
    {
        End(12, 1, 0);
        Services.Ads = new NoAds();
    }

    [Example(typeof(PauseGameControll), "Level 24")]
    private static void Pause(GameObject _)
    {
        End(24, 1, 0);
        ConnectDB.LoadInfoBosster();
        var wallet = DataManager.GetInstance().m_DataCurrency;
        (wallet.Boost1, wallet.Boost11) = (3, 12);
        wallet.InfinityBoostFastDozadud = GameSetting.ConvertTimeToString(Clock.UtcNow.AddMinutes(28));
        (GameSetting.useBoost26, GameSetting.Recommend_Boost) = (true, 1);
    }

    [Example(typeof(UIChanceHandle), "Burnt, three chances")]
    private static void BurntChance(GameObject shown) => Offer(shown, LEVEL_TYPE.NO_BURN, 3);

    [Example(typeof(UIChanceHandle), "A guest has left, no chance")]
    private static void LeftChance(GameObject shown) => Offer(shown, LEVEL_TYPE.NO_CUSTOMER_LEAVE, 0);

    [Example(typeof(UIChanceHandle), "Thrown away, no chance")]
    private static void WasteChance(GameObject shown) => Offer(shown, LEVEL_TYPE.NO_RECYLE, 0);

    [Example(typeof(NeedBuyCus), "With a booster")]
    [Example(typeof(NeedBuyTimes), "With a booster")]
    private static void Owned(GameObject shown) => Offer(shown, LEVEL_TYPE.NONE, 3);

    [Example(typeof(NeedBuyCus), "With a lesson")]
    private static void Taught(GameObject shown)
    {
        Owned(shown);
        var (overlay, offer) = (TutorialManage.AddTo(shown.Parent!), shown.Get<NeedBuyCus>()!);
        // She speaks when the window has opened.
        offer.Delay(() => overlay.SetTarget(offer.btnOK.GameObject, null, true)
            .SetConversation(new Vector2(0, 225), Localization.Translate("Tut/NeedMoreCus_1"), false, about: offer.btnOK.GameObject), 0.6f);
    }

    [Example(typeof(NeedBuyCus), "With a video")]
    [Example(typeof(NeedBuyTimes), "With a video")]
    private static void Offered(GameObject shown) => Offer(shown, LEVEL_TYPE.NONE, 0);

    private static void Offer(GameObject shown, LEVEL_TYPE rule, int owned)
    {
        End(24, 1, 0);
        ConnectDB.LoadInfoBosster();
        var wallet = DataManager.GetInstance().m_DataCurrency;
        (wallet.Boost7, wallet.Boost8, wallet.Boost9, wallet.Gems) = (owned, owned, owned, 35);
        shown.Get<UIChanceHandle>()?.OnSetContent(rule);
    }

    [Example(typeof(DontGiveUp), "Bonus pass and tournament")]
    private static void Stakes(GameObject _)
    {
        End(40, 1, 0);
        var tomorrow = GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(1));
        (GameSetting.EventInfo.id, GameSetting.EventInfo.status, GameSetting.EventInfo.time_to, GameSetting.ScorePlus) = (1, 1, tomorrow, 37);
    }

    private static void Celebrate(int wins)
    {
        End(12, 0, 640);
        GameSetting._NumberWinAds = wins;
        ConnectDB.LoadCusNum("Cus_Order21", 12);
    }

    private static void End(int level, int stars, int coins)
    {
        Services.Ads = new RecordedAds();
        GameSetting.GoTo(1, level > 10 ? 2 : 1);
        GameSetting.Num_Levels = level;
        DataManager.GetInstance().SetLevelStage(1, level, stars);
        GameData.OnSetLevelUnlock(1, level);
        (GameSetting.Type_Level, GameSetting.GOAL) = (1, 500);
        (GameSetting.Current_Coins, GameSetting.Coins_Combo, GameSetting.Coins_Tip) = (coins, coins / 14, coins / 23);
        GameSetting.Coin_New_DW = coins - GameSetting.Coins_Combo - GameSetting.Coins_Tip;
    }
}
