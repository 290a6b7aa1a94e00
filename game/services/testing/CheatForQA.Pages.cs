/*
 * Holds the buttons of the testers' window and the actions behind them. TurnPage picks a row of
 * Pages by toggleAds and makes a button of each label and action, so an action runs only when its
 * button is pressed. Most actions change the save through Save or World and then refresh the
 * screen that shows the value, if it exists. Giving stars and restarting restaurant 2 rewrite many
 * levels at once.
 */
namespace Talmoria;

// What the buttons of the testers' window do.
public sealed partial class CheatForQA
{
    private const string Source = "CheatQA";
    private const int FreeMinutes = 15;
    private const int SeasonPoints = 602;
    private static readonly TimeSpan LongAway = TimeSpan.FromHours(96);

    /// <summary>
    /// The index of a row is toggleAds, so the number of rows must stay at LastPage + 1, which is
    /// six. With fewer, TurnPage would read past the end; a further row would never be shown.
    /// Resetting gems or coins adds the negative balance, which brings it to zero.
    /// </summary>
    private static readonly (string Label, Action Act)[][] Pages =
    [
        [
            ("GameWin", static () => GameManage.Instance?.TestButton(1)),
            ("GameLose", static () => GameManage.Instance?.TestButton(2)),
            ("Add Coins", static () => GameConstan.AddCoin(Source, Source, Source, 5000, true)),
            ("Add Gems", static () => GameConstan.AddGem(Source, Source, Source, 100, true)),
            ("Add Heart", AddHearts),
        ],
        [
            ("Add Key", static () => World.TotalKeys = GameSetting.GetKeyUnlock() - 1),
            ("Add InfiBoost 6", static () => GameConstan.AddInfinityBoost6(FreeMinutes)),
            ("Add InfiBoost 1", static () => GameConstan.AddInfinityBoost1(FreeMinutes)),
            ("Delete", OpenUnlockTest),
            ("Unlock", OpenUnlockTest),
        ],
        [
            ("Add Card", AddCards),
            ("Reset Gems", static () => GameConstan.AddGem(Source, Source, Source, -GameConstan.GetGem(), true)),
            ("Reset Coin", static () => GameConstan.AddCoin(Source, Source, Source, -GameConstan.GetCoin(), true)),
            ("Reset All Boost", TakeBoosters),
        ],
        [
            ("FULL STAR", GiveStars),
            ("Add Point BonusPass", AddBonusPoints),
            ("WelcomeBack", static () => StoredSettings.SetText(PlayerPrefKey.TIMEWELCOMEBACK, GameSetting.ConvertTimeToString(Clock.UtcNow - LongAway))),
        ],
        [
            ("Up Level Max SSP", static () => AddSeasonPoints(SeasonPoints)),
            ("PlusPOINSSP", static () => AddSeasonPoints(2)),
            ("Res setRes2", BeginRestaurant2Again),
        ],
        [
            ("Volume Music Up", static () => AudioManage.instance.Music.Volume += 0.05f),
            ("Volume Music Down", static () => AudioManage.instance.Music.Volume -= 0.05f),
            ("On AB TEST", MyFirebaseTracking.OnABTest),
        ],
    ];

    private static DataManager Save => DataManager.GetInstance();

    /// <summary>
    /// Looked up at each use, so the actions follow a change of the current world.
    /// </summary>
    private static DataWorldmap World => Save.GetDataWorld(GameSetting.IDWorldMap);

    private static void AddHearts()
    {
        // Without the map's top bar the button does nothing at all, so no hearts are added during
        // a level.
        if (TopBarMap.Instance == null) return;
        GameConstan.AddHeart(5, true);
        ManagerHeart.Instance?.PlusHeart(default, null);
    }

    private static void AddSeasonPoints(int points)
    {
        PointSeasonPass.PlusPoint(points);
        // The points are added in any case; only the redrawing depends on the season pass being
        // open and visible.
        if (SeasonPassControl.Instance is { GameObject.ActiveInHierarchy: true } shown) shown.UpdateProgress();
    }

    private static void AddBonusPoints()
    {
        Save.GetCurrentBonusPass().BONUSPASS_POINT += 2;
        BonusPassController.instance?.UpdatePointBNP();
    }

    private static void OpenUnlockTest()
    {
        // Both conditions must hold: the map's handler exists and the game's status is the map.
        if (UIMapHandle.Instance != null && GameSetting.STATUSGAME == STATUSGAME.SceneMap) UIController.Instance?.InitPopupUnlockTest();
    }

    private static void AddCards()
    {
        Save.m_DataCurrency.TotalCard += 100;
        TopBarMap.Instance?.UpdateCard();
    }

    private static void TakeBoosters()
    {
        // Adding the negative of what is owned brings each booster to zero.
        foreach (var booster in Enum.GetValues<BOOST_TYPE>()) Save.m_DataCurrency.AddBooster(booster, -Save.m_DataCurrency.GetBooster(booster), "", "");
    }

    // All levels of the current restaurant get their stars, but the last one keeps one to win; the next level opens.
    private static void GiveStars()
    {
        // Nothing changes for a restaurant without a row or without levels.
        if (!ResMap.dicRestaurant.TryGetValue(GameSetting.IDRestaurant, out var restaurant) || restaurant.maxLevelRes == 0) return;
        // The world is the one whose range of restaurants contains this one; First throws if no
        // world does.
        var (world, last) = (MapData.map.Values.First(map => map.ResStart <= restaurant.id && restaurant.id <= map.ResEnd), restaurant.LastLevel);
        // The last level is left out here and gets one star less below. For levels 11 to 20, those
        // from 11 to 19 are filled, 20 keeps a star to win, and level 21 opens.
        for (var level = restaurant.LevelStart; level < last; level++) Save.SetLevelStage(world.id, level, GameConstan.MostStars);
        Save.SetLevelStage(world.id, last, GameConstan.MostStars - 1);
        // The limit keeps the opened level inside the world when this restaurant is its last.
        Save.GetDataWorld(world.id).UnlockState = Math.Min(last + 1, world.maxLevelMap);
        ManageLevel.Instance?.ReUpdateUI();
    }

    /// <summary>
    /// Puts restaurant 2 of world 1 back to its beginning, whatever world is current: keys, stars,
    /// lessons, upgrades and its own record.
    /// </summary>
    private static void BeginRestaurant2Again()
    {
        const int restaurant = 2;
        // The index throws if the table has no restaurant 2. If it starts at level 11, the next
        // line leaves 10 keys and opens level 11.
        var (world, rows) = (Save.GetDataWorld(1), ResMap.dicRestaurant[restaurant]);
        (world.TotalKeys, world.UnlockState) = (rows.LevelStart - 1, rows.LevelStart);
        for (var level = rows.LevelStart; level <= rows.LastLevel; level++)
        {
            // The level's number is appended to "Tutorial1", so level 11 has the key
            // "Tutorial111".
            GameSetting.SetTutorial($"Tutorial1{level}", 0);
            Save.ReSetLevelStage(1, level, 0);
        }
        foreach (var lesson in Lessons) GameSetting.SetTutorial(lesson, 0);
        GameSetting.SetKeyUnlock(rows.LevelStart);
        StoredSettings.Delete($"upgr_res{restaurant}");
        var save = Save.GetDataRes(restaurant);
        save.UnlockRes = save.PlayLevelBeginRes = save.RewardFullStar = "";
        // Loading the map comes last, so that it starts from the changed save.
        LoadingNew.LoadingDataByName("SceneMap1");
    }

    private static readonly string[] Lessons =
    [
        PlayerPrefKey.FREEBOOST_X2_COINS, PlayerPrefKey.TUTORIAL_DAILY_GIFT, PlayerPrefKey.TUTORIAL_DAILYTASK, PlayerPrefKey.TUTORIAL_DAILY_TASK, PlayerPrefKey.TUTORIAL_SOCIAL, PlayerPrefKey.TUTORIAL_BOOST_3, PlayerPrefKey.TUTORIAL_BOOST_10,
        PlayerPrefKey.TUTORIAL_BOOST_6, PlayerPrefKey.TUTORIAL_BOOST_5, "TUTORIAL_BOOST_7", PlayerPrefKey.TUT_NOBURN, PlayerPrefKey.TUT_NOTRASH, PlayerPrefKey.TUT_NOCUSLEAVE,
    ];
}
