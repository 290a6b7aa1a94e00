using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What opens by itself between two rounds, and that it always leads on.</summary>
public sealed class MapChainTests : MapViewFixture
{
    private static DataManager Data => DataManager.GetInstance();

    /// <summary>What is due, by the windows that it opens.</summary>
    public static TheoryData<string, Action> Windows => new()
    {
        { "SeasonPass", BeginSeason },
        { "BonusPass", BeginBonusPass },
        { "ItemUpgradeDone", static () => Order(1, 2) },
        { "FoodFest", static () => FoodFestController.Begin(new EventFoodFest { id = 1, status = 1, time_to = In(7) }) },
        { "DailyBonus", static () => Data.m_DataCurrency.TimeLoginGame = "" },
        { "BoxReward2020", EndPiggyBank },
    };

    [Fact]
    public void No_two_things_that_open_by_themselves_have_the_same_place()
    {
        var marks = GameAssemblies.Marked<MapPopupAttribute>().Select(static marked => (marked.Mark.Moment, marked.Mark.Place)).ToList();
        Assert.Equal(marks.Distinct().Order(), marks.Order());
        Assert.Equal(Enum.GetValues<MapMoment>(), marks.Select(static mark => mark.Moment).Distinct().Order());
    }

    [Theory]
    [MemberData(nameof(Windows))]
    public void Whatever_opens_by_itself_leads_on_when_it_closes(string window, Action makeDue)
    {
        Visit(30, 31, makeDue);
        Assert.Equal([window], CloseAll());
        Assert.True(IsLevelScreenOpen);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void A_gift_of_the_food_fest_is_handed_over_before_the_next_level_once(int chosenLevel)
    {
        var coins = 0;
        Visit(30, 31, () =>
        {
            FoodFestController.Begin(new EventFoodFest { id = 1, status = 1, time_to = In(7) });
            StoredSettings.SetText(PlayerPrefKey.ShowFoodFest, "ok");
            FoodFestController.ScoreEventFoodFest = ConnectDB.FoodFestData.Points[0];
            coins = GameConstan.GetCoin();
            ManageLevel.Wanted = chosenLevel;
        });
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance is FoodFestReward));
        // Whoever leaves without taking it has it all the same.
        Game.Restart();
        Assert.True(DataManager.GetInstance().GetWorldmapCoins(1) > coins);
        Visit(30, 31, static () => { });
        Assert.Empty(CloseAll());
        Assert.False(FoodFestController.HasGift);
    }

    [Fact]
    public void A_gift_that_is_claimed_in_such_a_window_leads_on_too()
    {
        Visit(30, 31, static () =>
        {
            Data.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddDays(-1));
            StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, 7);
        });
        Assert.True(Game.RunUntil(static () => DailyBonusController.Instance != null));
        DailyBonusController.Instance!.OnclickBtnClaim();
        Assert.Equal(["BoxReward2020"], CloseAll());
        Assert.True(IsLevelScreenOpen);
    }

    [Theory]
    [InlineData(0, "DailyBonus", "SeasonPass", "", "")]
    [InlineData(20, "WelcomeBack", "DailyBonus", "", "SeasonPass")]
    public void Who_has_just_come_meets_what_was_delivered_and_a_single_gift_and_the_rest_after_won_rounds(int daysAway, string greeting, params string[] rounds)
    {
        ComeFromRounds(0, 30, 31, () =>
        {
            UIMapHandle.NumOpenGameInDay = 3;
            StoredSettings.SetText(PlayerPrefKey.TIMEWELCOMEBACK, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-daysAway)));
            Data.m_DataCurrency.TimeLoginGame = "";
            Order(1, 2);
            BeginSeason();
        });
        Assert.Equal(["ItemUpgradeDone", greeting], CloseAll());
        foreach (var met in rounds)
        {
            WinRounds(1);
            Game.Load("SceneMap1");
            Assert.Equal(met, string.Concat(CloseAll()));
        }
    }

    [Theory]
    [InlineData(7, 0, 200)]
    [InlineData(13, 2, 100)]
    [InlineData(17, 2, 0)]
    public void Who_comes_back_gets_coins_for_boosters_that_cannot_be_used_yet(int level, int doubleCoins, int coins)
    {
        var before = (Boosters: 0, Coins: 0);
        Visit(level, level + 1, () =>
        {
            StoredSettings.SetText(PlayerPrefKey.TIMEWELCOMEBACK, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-20)));
            before = (Data.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST3), GameConstan.GetCoin());
        });
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance is WelcomeBack, 10));
        Assert.Equal((doubleCoins, coins), (Data.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST3) - before.Boosters, GameConstan.GetCoin() - before.Coins));
    }

    [Theory]
    [InlineData(1, -1, true)]
    [InlineData(1, 23, false)]
    [InlineData(1, 25, true)]
    [InlineData(4, -1, false)]
    public void A_rating_is_asked_for_after_the_first_win_of_an_evening_and_once_a_day(int wins, int hoursSinceLastTime, bool isAsked)
    {
        ComeFromRounds(wins, 30, 31, () =>
        {
            RateScript.IsDue = true;
            if (hoursSinceLastTime > 0) StoredSettings.SetText("RateAsked", GameSetting.ConvertTimeToString(Clock.UtcNow.AddHours(-hoursSinceLastTime)));
        });
        Assert.Equal(isAsked ? ["Rate"] : [], CloseAll());
        Assert.Equal(!isAsked, RateScript.IsDue);
    }

    [Fact]
    public void The_gift_for_a_long_absence_waits_for_a_lesson_and_is_not_lost()
    {
        ComeFromRounds(0, 13, 21, static () =>
        {
            StoredSettings.SetText(PlayerPrefKey.TIMEWELCOMEBACK, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-20)));
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_BOOST + "3", 0);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
        Assert.Null(BoxReward2020.Instance);
        LessonPlayer.Follow(Game);
        Game.Restart();
        ComeFromRounds(0, 13, 21, static () => { });
        Assert.Equal(["WelcomeBack"], CloseAll());
    }

    [Fact]
    public void Whoever_pulls_the_map_looks_around_until_the_play_button()
    {
        Visit(30, 31, static () => { });
        Pull(new Vector2(0, 100), new Vector2(200, 100));
        Game.Run(5);
        Assert.False(IsLevelScreenOpen);
        ButtonMap.Instance!.ClickPlayButton();
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 2));
    }

    [Fact]
    public void Nothing_opens_under_a_mouse_on_its_way()
    {
        Visit(30, 31, static () => { });
        for (var x = 0; x < 240; x++)
        {
            Pointer.Move(new Vector2(x, 100));
            Game.Step();
            Assert.False(IsLevelScreenOpen);
        }
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 1));
    }

    [Fact]
    public void After_a_window_there_is_time_to_tap_an_older_level()
    {
        Visit(30, 31, static () => Order(1, 2));
        Assert.True(Game.RunUntil(static () => ItemUpgradeDone.instance != null, 5));
        Game.Run(1);
        Taps.Press(ItemUpgradeDone.instance!.btnOK);
        Assert.True(Game.RunUntil(static () => MapCourse.IsFree, 3));
        Game.Run(0.6);
        Assert.False(IsLevelScreenOpen);
        Taps.Press(Path.NodeOf(29)!);
        Game.Run(3);
        Assert.Equal((true, 29), (IsLevelScreenOpen, GameSetting.Num_Levels));
    }

    [Fact]
    public void Whoever_has_closed_the_next_level_is_not_led_there_again_before_the_next_round()
    {
        Visit(30, 31, static () => { });
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 10));
        Game.Run(1);
        Taps.Press(PopupHands.CloseOf(UIController.Instance!._objLevelScreen!));
        Game.Run(1);
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(1);
        Taps.Press(PopupHands.CloseOf(GameLoop.Find<UpgradeController>()!)!);
        Game.Run(4);
        Assert.False(IsLevelScreenOpen);
        LevelStart.Choose(30);
        UIMapHandle.isPlayGame = true;
        Game.Load("SceneMap1");
        CloseAll();
        Assert.True(IsLevelScreenOpen);
    }

    [Fact]
    public void Whoever_has_gone_to_the_garden_first_is_led_on_afterwards()
    {
        Visit(30, 31, static () => { });
        Game.Load("SceneDecorate1");
        Game.Run(1);
        Game.Load("SceneMap1");
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 10));
    }

    [Fact]
    public void Whoever_looks_into_the_garden_meets_no_second_thing_before_the_next_round()
    {
        ComeFromRounds(1, 30, 31, static () =>
        {
            UIMapHandle.NumOpenGameInDay = 1;
            BeginSeason();
            PiggyBankManage.PIGGY_SHOW = 0;
        });
        Assert.Single(CloseAll());
        Game.Load("SceneDecorate1");
        Game.Run(1);
        Game.Load("SceneMap1");
        Assert.Empty(CloseAll());
    }

    [Fact]
    public void A_new_restaurant_opens_before_any_offer_and_no_notice_covers_it()
    {
        Visit(31, 31, BeginSeason);
        var isCovered = false;
        Assert.True(Game.RunUntil(() => NewRestaurant.Instance != null || (isCovered = achievementNotice.Showing), 10), "another window came first");
        Assert.False(isCovered);
    }

    [Fact]
    public void A_gate_whose_keys_are_there_opens_before_any_window()
    {
        Visit(21, 21, BeginBonusPass);
        Game.Run(5);
        var landmark = Path.Sights.OfType<Landmark>().Single(static landmark => landmark.IsReady);
        Assert.DoesNotContain(UIController.Instance!._parent.Children, static popup => popup is { ActiveSelf: true } && popup.Get<BonusPassController>() != null);
        Taps.Press(landmark.GameObject);
        Assert.True(Game.RunUntil(static () => Path.Gate.Level == 31, 5));
        Assert.Null(MysteryGift.Instance);
    }

    [Fact]
    public void The_end_of_the_last_world_gives_its_reward_and_promises_no_other_world()
    {
        var last = MapData.map[2].maxLevelMap;
        Open(world: 2, level: last, gate: last, keys: last, change: () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial("Tutorial11", 1);
            for (var restaurant = 5; restaurant <= 8; restaurant++) Data.GetDataRes(restaurant).UnlockRes = "ok";
            for (var level = 1; level <= last; level++) Data.SetLevelStage(2, level, 1);
            UIMapHandle.isPlayGame = true;
        });
        Assert.True(Game.RunUntil(static () => UnlockNewWorld.Instance != null, 8));
        Game.Run(1);
        Assert.DoesNotContain(UnlockNewWorld.Instance!.GameObject.GetAll<Label>(), static label => label.Text.Contains("new world", StringComparison.Ordinal));
        var gems = GameConstan.GetGem();
        UnlockNewWorld.Instance.ClickUnlock();
        Game.Run(1.5);
        Assert.Equal(["BoxReward2020"], CloseAll());
        Assert.True(GameConstan.GetGem() > gems);
    }

    [Fact]
    public void Who_has_all_stars_plays_a_bonus_level_in_the_tournament()
    {
        Open(level: 30, gate: 31, change: static () =>
        {
            foreach (var world in MapData.map.Values)
            {
                for (var level = 1; level <= world.maxLevelMap; level++) Data.SetLevelStage(world.id, level, 3);
            }
        });
        UIController.Instance!.InitPopupTournament();
        GameLoop.Find<FoodTournament>()!.ShowLevelPlay();
        Assert.NotNull(GameLoop.Find<EventLevelPlay>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_arrives_while_the_player_is_on_the_map_is_told_at_once(bool isLevelOpen)
    {
        Visit(30, 31, static () => { });
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 10));
        Game.Run(1);
        if (!isLevelOpen) UIController.Instance!._objLevelScreen!.Hide();
        Game.Run(1);
        Order(1, 2);
        Assert.True(Game.RunUntil(static () => ItemUpgradeDone.instance != null, 3));
        Game.Run(1);
        Taps.Press(ItemUpgradeDone.instance!.btnOK);
        Game.Run(3);
        Assert.Equal(isLevelOpen, IsLevelScreenOpen);
    }

    [Fact]
    public void What_has_arrived_is_told_before_the_level_that_the_player_has_chosen()
    {
        Visit(30, 31, static () =>
        {
            Order(1, 2);
            ManageLevel.Wanted = 30;
        });
        Assert.Equal(["ItemUpgradeDone"], CloseAll());
    }

    [Fact]
    public void What_has_arrived_is_in_the_kitchen_however_the_level_is_entered()
    {
        Open();
        var before = Data.GetItemUpgradeData(1, 2);
        Order(1, 2);
        Order(2, 1);
        LevelStart.Choose(1);
        Assert.Equal((before + 1, 1), (Data.GetItemUpgradeData(1, 2), GameSetting.dictTimeWaitUpgrade.Count));
    }

    [Fact]
    public void Escape_leaves_a_sale_after_its_question()
    {
        Open();
        UIController.Instance!.InitFlashSale();
        Game.Run(1);
        Game.Strike(Key.Escape);
        Game.Run(0.5);
        Assert.NotNull(GameLoop.Find<FlashSaleManager>());
        Game.Strike(Key.Escape);
        Game.Run(0.5);
        Assert.Null(GameLoop.Find<FlashSaleManager>());
    }

    [Fact]
    public void The_map_stands_still_until_the_way_to_a_new_world_has_covered_it()
    {
        Open(level: 90, gate: 90, keys: 90, change: () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial("Tutorial11", 1);
            for (var restaurant = 1; restaurant <= 4; restaurant++) Data.GetDataRes(restaurant).UnlockRes = "ok";
            for (var level = 1; level <= 90; level++) Data.SetLevelStage(1, level, 1);
            UIMapHandle.isPlayGame = true;
        });
        Assert.True(Game.RunUntil(static () => UnlockNewWorld.Instance != null, 8));
        Game.Run(1);
        var place = Camera.Place;
        UnlockNewWorld.Instance!.ClickUnlock();
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance != null, 3));
        Game.Run(3);
        BoxReward2020.Instance!.Hide();
        Assert.True(Game.RunUntil(() =>
        {
            if (Scenes.Current.Name == "SceneMap2") return true;
            Assert.Equal((place, false), (Camera.Place, IsLevelScreenOpen));
            return false;
        }, 15));
    }

    private static string In(int days) => GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddDays(days));

    // With a tier that was reached.
    private static void EndPiggyBank()
    {
        PiggyBankManage.CheckPiggyData();
        for (var win = 0; win < 20; win++) PiggyBankManage.AddPiggyBankPoint(1);
        PiggyBankManage.isCollectGem = false;
        StoredSettings.SetText(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK, In(-1));
    }

    private static void BeginSeason()
    {
        SeasonPassControl.Begin(new SeasonPassConfig { id_ssp = 1, id_bundle = 1, time_from = In(-1), time_to = In(29) });
        SeasonPassControl.isUnlockNextLevel = true;
    }

    private static void BeginBonusPass()
    {
        BonusPassController.Begin(new DataEventBonusPass { id = 1, id_bonus_pass = 1, levelX3 = 15, time_from = In(-1), time_to = In(11), data_pass = ConnectDB.LoadFileJson("BonusPass") });
        Data.GetCurrentBonusPass().TUTORIAL = "OK";
    }

    private static void Order(int restaurant, int item) => Deliveries.Order(restaurant, item, new ItemUpgrade());

    private void Pull(Vector2 from, Vector2 to)
    {
        Pointer.Press(from);
        Game.Step();
        Pointer.Move(to);
        Game.Step();
        Pointer.Release(to);
        Game.Step();
    }

    // Comes back from the third won round in a row after which nothing has opened.
    private void Visit(int level, int gate, Action makeDue) => ComeFromRounds(3, level, gate, makeDue);

    private void ComeFromRounds(int wins, int level, int gate, Action makeDue) => Open(level: level, gate: gate, change: () =>
    {
        LessonPlayer.KnowAll();
        Data.SetTutorial("Tutorial11", 1);
        Data.GetDataRes(2).UnlockRes = "ok";
        // No offer is due; of the day's both packs were taken.
        StoredSettings.SetText("BuyPackUpgrade", "[1,2]");
        PiggyBankManage.CheckPiggyData();
        (Data.m_DataCurrency.BUY_STARERPACK, Data.m_DataCurrency.BUY_WELCOMEPACK, PiggyBankManage.PIGGY_SHOW) = (1, 1, 3);
        WinRounds(wins);
        makeDue();
    });

    private static void WinRounds(int wins)
    {
        UIMapHandle.isPlayGame = wins > 0;
        for (var i = 0; i < wins; i++) UIMapHandle.CountWin();
    }

    // Closes what opens until the next level is there, and tells what it was.
    private List<string> CloseAll()
    {
        const double TimeToSee = 0.4;
        var (closed, nextTap) = (new List<string>(), 0.0);
        GameObject? seen = null;
        Assert.True(Game.RunUntil(() =>
        {
            if (IsLevelScreenOpen) return true;
            if (Clock.UnscaledTime < nextTap) return false;
            if (UIController.Instance!._parent.GetAll<Button>().LastOrDefault(static button => (button.Name == Kit.CloseName || button.Name == "Tap") && Taps.CanPress(button.GameObject)) is not { } close) return false;
            var popup = close.GameObject;
            while (popup.Parent != UIController.Instance._parent) popup = popup.Parent!;
            if (popup != seen)
            {
                (seen, nextTap) = (popup, Clock.UnscaledTime + TimeToSee);
                return false;
            }
            var name = popup.Name.Replace("(Clone)", "", StringComparison.Ordinal);
            // A button that still grows gets away from under the finger.
            if (closed.LastOrDefault() != name) closed.Add(name);
            Taps.Press(close);
            nextTap = Clock.UnscaledTime + 0.5;
            return false;
        }, 30), $"the map stands still after {string.Join(", ", closed)}");
        return closed;
    }
}
