using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What opens by itself between two rounds, and that it always leads on.</summary>
public sealed class MapChainTests : MapChainFixture
{
    /// <summary>What is due, by the windows that it opens.</summary>
    public static TheoryData<string, Action> Windows => new()
    {
        { "SeasonPass", BeginSeason },
        { "BonusPass", BeginBonusPass },
        { "ItemUpgradeDone", static () => Order(1, 2) },
        { "FoodFest", static () => FoodFestController.Begin(new EventFoodFest { id = 1, status = 1, time_to = Events.In(7) }) },
        { "DailyBonus", static () => Data.m_DataCurrency.TimeLoginGame = "" },
        { "BoxReward2020", EndPiggyBank },
        { "BoxReward2020", EndSeason },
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
            FoodFestController.Begin(new EventFoodFest { id = 1, status = 1, time_to = Events.In(7) });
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

    [Fact]
    public void After_a_long_absence_a_single_chest_holds_all_that_was_earned_before()
    {
        ComeFromRounds(0, 30, 31, static () =>
        {
            StoredSettings.SetText(PlayerPrefKey.TIMEWELCOMEBACK, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-20)));
            Order(1, 2);
            EndPiggyBank();
            EndSeason();
        });
        Assert.Equal(["ItemUpgradeDone", "BoxReward2020", "WelcomeBack"], CloseAll());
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
    public void An_offer_that_is_new_waits_for_the_lesson_in_the_next_level()
    {
        ComeFromRounds(1, 8, 11, static () =>
        {
            foreach (var mark in new[] { "isShowDaily", "BuyPackUpgrade" }) StoredSettings.Delete(mark);
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADE2, 0);
            GameConstan.AddCoin("test", "", "", 1000, true);
        });
        Assert.Empty(CloseAll());
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 3));
        Data.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADE2, 1);
        WinRounds(1);
        Game.Load("SceneMap1");
        Assert.Equal(["DailyOffer"], CloseAll());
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
        Game.Run(1.3);
        Assert.Null(MysteryGift.Instance);
        Assert.True(Game.RunUntil(static () => MysteryGift.Instance != null, 1));
    }

    [Fact]
    public void The_next_level_opens_once_what_was_won_has_landed_and_was_seen()
    {
        ComeFromRounds(2, 18, 21, EarnKeyAndCard);
        Assert.True(Game.RunUntil(static () => !GameSetting.isShowKey && !GameSetting.isShowCard, 5));
        Game.Run(0.5);
        Assert.False(IsLevelScreenOpen);
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 3));
    }

    [Theory]
    [InlineData(18, 21)]
    [InlineData(28, 31)]
    public void The_gate_counts_a_key_when_it_lands(int level, int gate)
    {
        ComeFromRounds(2, level, gate, EarnKeyAndCard);
        string Count() => Path.Sights.SelectMany(static sight => sight.GameObject.GetAll<Label>())
            .Single(label => label.GameObject.ActiveInHierarchy && label.Text.EndsWith($"/{gate - 1}", StringComparison.Ordinal)).Text;
        Assert.Equal($"{KeyLock.Keys - 1}/{gate - 1}", Count());
        Assert.True(Game.RunUntil(static () => !GameSetting.isShowKey, 5));
        Assert.Equal($"{KeyLock.Keys}/{gate - 1}", Count());
    }

    [Fact]
    public void The_last_key_wakes_the_landmark_before_the_eyes_of_the_player()
    {
        // It came from a level far away.
        ComeFromRounds(3, 21, 21, static () =>
        {
            EarnKeyAndCard();
            GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 12;
            MysteryGift.IsOwed = true;
        });
        var mill = Path.Sights.OfType<Landmark>().Single(static landmark => landmark.Level == 21).Figure;
        Assert.Null(mill.Data);
        Assert.True(Game.RunUntil(() => mill.Data != null, 6));
        Assert.True(Math.Abs(mill.GameObject.Position.X) < Screen.Size.X / 2 - ButtonMap.ColumnWidth);
        Game.Run(1.4);
        Assert.False(MapCourse.IsPopupOpen);
        Assert.True(Game.RunUntil(static () => MapCourse.IsPopupOpen, 3));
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

    // With a tier that was reached.
    private static void EndPiggyBank()
    {
        PiggyBankManage.CheckPiggyData();
        for (var win = 0; win < 20; win++) PiggyBankManage.AddPiggyBankPoint(1);
        PiggyBankManage.isCollectGem = false;
        StoredSettings.SetText(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK, Events.In(-1));
    }

    private static void EarnKeyAndCard() => GameSetting.isShowKey = GameSetting.isShowCard = GameSetting.isEffectKeyCard = true;

    private static void EndSeason()
    {
        var season = Data.GetCurrentSeasonPass();
        (season.SSP_TIME_START, season.SSP_TIME_TO, season.SSP_POINT) = (Events.In(-20), Events.In(-6), 24);
        ConnectDB.AutoAddDataRewardSSPOutDate();
    }

    private static void BeginSeason()
    {
        Events.BeginSeason();
        SeasonPassControl.isUnlockNextLevel = true;
    }

    private static void BeginBonusPass()
    {
        Events.BeginBonusPass();
        Data.GetCurrentBonusPass().TUTORIAL = "OK";
    }
}
