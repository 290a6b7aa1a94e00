namespace Talmoria.Gallery;

/// <summary>Popups of the map that are about something.</summary>
internal static class MapExamples
{
    [Example(typeof(WatchAd), "Three left")]
    private static void ThreeLeft(GameObject popup) => WatchedOnMap(2);

    [Example(typeof(WatchAd), "All used up")]
    private static void AllUsedUp(GameObject popup) => WatchedOnMap(int.MaxValue);

    [Example(typeof(DownloadBundleRestaurant), "No connection")]
    private static void NoConnection(GameObject popup) => popup.Get<DownloadBundleRestaurant>()!.StartDownloadRes(7);

    [Example(typeof(NewRestaurant), "Second")]
    private static void Second(GameObject popup)
    {
        Stand(11, 11, 10);
        ResMap.dicRestaurant[2].Status = 1;
        popup.Get<NewRestaurant>()!.OpenWith(2);
    }

    [Example(typeof(NewLandmark), "Keys are missing")]
    private static void Landmark(GameObject popup)
    {
        Stand(21, 21, 17);
        popup.Get<NewLandmark>()!.OpenWith(20, "map/lm_windmill");
    }

    [Example(typeof(Tutkey), "Before a restaurant")]
    private static void BeforeRestaurant(GameObject _) => Stand(28, 31, 24);

    [Example(typeof(UIRestaurantInfo), "Third")]
    private static void Restaurant(GameObject popup)
    {
        Stand(28, 31, 24);
        popup.Get<UIRestaurantInfo>()!.OpenWith(31);
    }

    [Example(typeof(UIRestaurantInfo), "Gift box")]
    private static void GiftBox(GameObject popup)
    {
        Stand(5, 7, 4);
        popup.Get<UIRestaurantInfo>()!.OpenWith(7);
    }

    [Example(typeof(UnlockNewWorld), "Keys are missing")]
    private static void Way(GameObject _) => Stand(90, 90, 85);

    [Example(typeof(UnlockNewWorld), "Complete")]
    private static void End(GameObject _) => Stand(90, 90, 90);

    [Example(typeof(UnlockNewWorld), "Last world complete")]
    private static void LastEnd(GameObject _) => Stand(130, 130, 130, 2);

    [Example(typeof(WorldMap), "Second restaurant")]
    private static void Worlds(GameObject _)
    {
        Stand(18, 21, 16);
        DataManager.GetInstance().GetDataRes(2).UnlockRes = "ok";
        GameSetting.GoTo(1, 2);
        foreach (var restaurant in ResMap.dicRestaurant.Values.Where(static restaurant => restaurant.id < 9)) restaurant.Status = 1;
    }

    [Example(typeof(UnlockLevel), "Keys are there")]
    private static void Group(GameObject _) => Stand(21, 21, 20);

    [Example(typeof(PopupNojob), "Level 7")]
    private static void Done(GameObject _) => GameSetting.Num_Levels = 7;

    [Example(typeof(FullStar), "First")]
    private static void AllStars(GameObject popup)
    {
        Stand(11, 11, 10);
        popup.SetActive(true);
        EventDispatcher.Instance.Dispatch(EventName.InitFullStar, 1);
    }

    private static void Stand(int level, int gate, int keys, int world = 1)
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(world);
        var save = DataManager.GetInstance().GetDataWorld(world);
        (save.UnlockState, save.KeyUnlock, save.TotalKeys) = (level, gate, keys);
    }

    [Example(typeof(LevelScreen), "First levels")]
    private static void First(GameObject _) => Choose(6, 0, 6);

    [Example(typeof(LevelScreen), "A tap has missed its lesson")]
    private static void Taught(GameObject popup)
    {
        Choose(5, 0, 5);
        var (overlay, upgrade) = (TutorialManage.AddTo(popup.Parent!), popup.Get<LevelScreen>()!.btnUpgrade.GameObject);
        popup.Get<LevelScreen>()!.Delay(() => overlay.SetTarget(upgrade, null, true).SetRing(upgrade), 0.6f);
    }

    [Example(typeof(LevelScreen), "All boosters")]
    private static void Boosters(GameObject _)
    {
        Choose(9, 1, 30);
        GameSetting.Recommend_Boost = 6;
        GameSetting.Condition_Level = 2;
        var wallet = DataManager.GetInstance().m_DataCurrency;
        wallet.InfinityBoostNoFire = GameSetting.ConvertTimeToString(Clock.UtcNow.AddMinutes(28));
        wallet.SetBooster(BOOST_TYPE.BOOST6, 3);
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        (season.SSP_TIME_START, season.SSP_TIME_TO) = (GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-1)), GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(9)));
        var pass = DataManager.GetInstance().GetCurrentBonusPass();
        (pass.OPENBONUSPASS, pass.TIME_TO) = (1, season.SSP_TIME_TO);
    }

    [Example(typeof(LevelScreen), "Something can be improved")]
    private static void Improvable(GameObject _)
    {
        Choose(10, 0, 12);
        GameConstan.AddCoin("gallery", "earned", "", 900, false);
        DataManager.GetInstance().m_DataCurrency.SetBooster(BOOST_TYPE.BOOST1, 3);
    }

    [Example(typeof(LevelScreen), "Better dishes are needed")]
    private static void TooCheap(GameObject _)
    {
        Choose(5, 1, 6);
        GameConstan.AddCoin("gallery", "earned", "", 500, false);
    }

    [Example(typeof(LevelScreen), "The second star brings the key")]
    private static void LaterKey(GameObject _) => Choose(9, 0, 9);

    [Example(typeof(LevelScreen), "Combo coins count")]
    private static void Combos(GameObject _) => Choose(1, 2, 6);

    [Example(typeof(TutorialReplayPopup), "One star is won")]
    private static void PlayAgain(GameObject _)
    {
        Choose(5, 1, 6);
        GameSetting.NumLevelClick = 5;
    }

    [Example(typeof(LevelScreen), "Every order counts")]
    private static void NobodyHungry(GameObject _) => Choose(39, 0, 39);

    [Example(typeof(LevelScreen), "Hard")]
    private static void Hard(GameObject _)
    {
        Choose(15, 0, 16);
        (GameSetting.Condition_Level, GameSetting.isHardLevel) = (2, true);
    }

    [Example(typeof(LevelScreen), "Hard, before a gate")]
    private static void BeforeGate(GameObject _)
    {
        Choose(15, 0, 21);
        Stand(21, 21, 18);
        LevelStart.Choose(15);
        (GameSetting.Condition_Level, GameSetting.isHardLevel) = (2, true);
    }

    [Example(typeof(LevelScreen), "Extra job")]
    private static void Extra(GameObject _) => Choose(10, 3, 12);

    private static void Choose(int level, int stars, int open)
    {
        Stand(open, open + 1, open - 1);
        GameSetting.LoadJsonTutorials();
        DataManager.GetInstance().SetLevelStage(1, level, stars);
        LevelStart.Choose(level);
    }

    private static void WatchedOnMap(int videos)
    {
        ConnectDB.LoadDataGame();
        GameSetting.WatchAds = videos;
    }
}
