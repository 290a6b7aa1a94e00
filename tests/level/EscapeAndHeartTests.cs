using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What Escape and a closed window may do around the end of a level.</summary>
public sealed class EscapeAndHeartTests : ResultsFixture
{
    [Theory]
    [InlineData("rule")]
    [InlineData("guests")]
    [InlineData("time")]
    public void The_lesson_about_an_offer_lets_the_player_decline_it(string cause)
    {
        Begin(9, () => (GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.Type_Level, GameSetting.CUS_NUM, GameSetting.GOAL) = (cause == "time" ? 1 : 0, cause == "rule" ? 1 : 0, 1, 20, 9999));
        foreach (var key in new[] { PlayerPrefKey.TUTORIAL_NEED_SC, "Tutorial_need_time", "Tutorial_need_cus" }) DataManager.GetInstance().SetTutorial(key, 0);
        GameSetting.Current_Coins = 9990;
        var wallet = DataManager.GetInstance().m_DataCurrency;
        var (hearts, boosters) = (Hearts, Stock());
        if (cause == "rule") GameSetting.isItemRecebin = true;
        else if (cause == "time") GameSetting.CUS_NUM = 1;
        else
        {
            GameSetting.DestroyAllCus();
            Level.CusNum_Level = 0;
        }
        for (var i = 0; i < 60 && GameLoop.Find<LevelOffer>() == null; i++)
        {
            LessonPlayer.Tap();
            Game.Run(0.5);
        }
        Game.Run(1.5);
        Assert.True(TutorialManage.Instance!.IsSpeaking);
        Tap(PopupHands.CloseOf(GameLoop.Find<LevelOffer>()!), 2);
        Assert.NotNull(GameLoop.Find<LevelFailed>());
        Assert.Equal((hearts - 1, boosters, false), (Hearts, Stock(), TutorialManage.Instance.isTutorial));

        int Stock() => wallet.GetBooster(BOOST_TYPE.BOOST7) + wallet.GetBooster(BOOST_TYPE.BOOST8) + wallet.GetBooster(BOOST_TYPE.BOOST9);
    }

    [Fact]
    public void Escape_reads_on_where_a_tap_anywhere_does()
    {
        Begin(9, static () => (GameSetting.Type_Level, GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.CUS_NUM, GameSetting.GOAL) = (1, 0, 0, 20, 9999));
        DataManager.GetInstance().SetTutorial("Tutorial_need_cus", 0);
        GameSetting.Current_Coins = 9990;
        GameSetting.DestroyAllCus();
        Level.CusNum_Level = 0;
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 30));
        Game.Run(3);
        Assert.Null(GameLoop.Find<LevelOffer>());
        Escape();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelOffer>() != null, 5));
    }

    [Fact]
    public void Escape_in_the_lesson_about_upgrades_leaves_a_game_that_answers()
    {
        GameData.OnSetLevelUnlock(1, 9);
        Begin(9);
        Level.TestButton(2);
        Game.Run(2);
        var failed = GameLoop.Find<LevelFailed>()!;
        Tap(failed.btnUpgrade);
        Game.Run(2);
        Escape();
        var start = Game.Time.RealTime;
        Assert.True(Game.RunUntil(() => UpgradeController.Instance != null || Taps.CanPress(failed.btnRetry.GameObject), 60));
        Assert.InRange(Game.Time.RealTime - start, 0, 2);
    }

    [Theory]
    [InlineData("left", true)]
    [InlineData("left", false)]
    [InlineData("lost", true)]
    [InlineData("lost", false)]
    public void A_level_costs_one_heart_also_when_the_window_is_left_on_the_way_out(string way, bool isClosed)
    {
        Begin(9);
        var hearts = Hearts;
        if (way == "left") PauseGameControll.BackWorldMap();
        else
        {
            Level.TestButton(2);
            Game.Run(1);
            Tap(GameLoop.Find<LevelFailed>()!.btnClose);
        }
        Game.Run(0.2);
        if (isClosed) Game.Restart();
        else
        {
            GameLoop.Pause(true);
            Game.RunUntil(static () => ManageLevel.Instance != null, 10);
            GameLoop.Pause(false);
            Game.RunUntil(static () => ManageLevel.Instance != null, 10);
        }
        Assert.Equal(hearts - 1, Hearts);
    }

    [Theory]
    [InlineData("before", 0)]
    [InlineData("during", 0)]
    [InlineData("after", 1)]
    public void A_level_that_is_left_before_its_lesson_has_ended_costs_no_heart(string moment, int cost)
    {
        Open(2, static () =>
        {
            GameSetting.LoadJsonTutorials();
            DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0);
        });
        var hearts = Hearts;
        if (moment != "before") Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
        if (moment == "after") LessonPlayer.Follow(Game);
        GameLoop.Pause(true);
        Assert.Equal(hearts - cost, Hearts);
        GameLoop.Pause(false);
        Assert.Equal(hearts, Hearts);
        Game.Restart();
        Assert.Equal(hearts - cost, Hearts);
    }

    [Fact]
    public void A_window_that_is_closed_right_after_the_goal_takes_no_heart()
    {
        Begin(9);
        var hearts = Hearts;
        Level.TestButton(1);
        Game.Run(0.2);
        Game.Restart();
        Assert.Equal(hearts, Hearts);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-1, 0)]
    public void A_window_that_is_closed_as_the_last_guest_turns_to_leave_keeps_the_win(int missing, int stars)
    {
        Begin(9, static () => GameSetting.Type_Level = 1);
        var hearts = Hearts;
        GameSetting.DestroyAllCus();
        (Level.CusNum_Level, GameSetting.Current_Coins) = (0, GameSetting.GOAL + missing);
        Game.Restart();
        Assert.Equal((hearts - 1 + stars, stars), (Hearts, DataManager.GetInstance().GetLevelStage(1, 9)));
    }

    [Theory]
    [InlineData("finished", 0)]
    [InlineData("finished", 1)]
    [InlineData("finished and left", 1)]
    [InlineData("going on", 1)]
    public void A_window_that_is_closed_once_the_goal_is_reached_keeps_the_win(string state, int mode)
    {
        Begin(9, () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 50, mode, 60));
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 20));
        var (coins, hearts) = (Coins, Hearts);
        GameSetting.Current_Coins = 80;
        GameSetting.LstCustomerCreate.Find(static guest => guest.isOrder)!.ProductID.Clear();
        if (state != "going on") Level.FinishNow();
        Game.Run(0.2);
        if (state == "finished and left") GameLoop.Pause(true);
        Game.Restart();
        GameSetting.GoTo(1);
        Assert.Equal((coins + 80, hearts, 1), (Coins, Hearts, Stars(9)));
    }

    [Fact]
    public void What_the_last_round_has_brought_wins_nothing_in_the_next_one()
    {
        Open(9, static () =>
        {
            GameSetting.Type_Level = 1;
            GameSetting.Current_Coins = GameSetting.GOAL;
        });
        Assert.True(Game.RunUntil(static () => GameSetting.LevelState == LevelState.Playing, 8));
        var hearts = Hearts;
        Game.Restart();
        Assert.Equal((hearts - 1, 0), (Hearts, Stars(9)));
    }

    [Fact]
    public void A_win_is_paid_once_also_when_the_window_is_closed_on_the_way_to_the_map()
    {
        var coins = Coins;
        // A map that takes long to load comes after its screen has gone.
        Win(9).GameObject.Destroy();
        Game.Step();
        Game.Restart();
        GameSetting.GoTo(1);
        Assert.Equal((coins + 130, 1), (Coins, Stars(9)));
    }

    [Fact]
    public void Nobody_finds_the_pause_panel_in_a_won_level()
    {
        LessonPlayer.KnowAll();
        GameData.OnSetLevelUnlock(1, 8);
        Tap(Win(8).btnTaptpContinue);
        Game.Run(0.5);
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        Game.Run(1);
        Assert.Null(GameLoop.Find<PauseGameControll>());
    }

    private void Escape()
    {
        Keys.Press(Key.Escape);
        Game.Step();
        Keys.Release(Key.Escape);
        Game.Step();
    }
}
