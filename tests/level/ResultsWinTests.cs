using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ResultsWinTests : ResultsFixture
{
    [Fact]
    public void Nobody_who_left_hungry_celebrates()
    {
        Begin(9);
        Assert.True(Game.RunUntil(static () => GameSetting.LostGuests == 3, 200));
        Level.TestButton(1);
        Assert.True(Game.RunUntil(static () => GameWin.Instance != null));
        string[] cheering = [.. GameWin.Instance!.GameObject.GetAll<Rig>().Where(static rig => rig.Name == "Guest").Select(static rig => rig.DataName)];
        Assert.NotEmpty(cheering);
        Assert.Empty(cheering.Intersect(GameSetting.HungryPeople));
    }

    [Fact]
    public void Videos_pay_more_as_soon_as_the_player_has_come_further()
    {
        DataManager.GetInstance().GetDataWorld(1).TotalKeys = 5;
        ConnectDB.LoadDataGame();
        var before = ConnectDB.FreeForVideo(5)!.Reward;
        DataManager.GetInstance().GetDataWorld(1).TotalKeys = 61;
        Win(5);
        Game.Run(2);
        Assert.True(ConnectDB.FreeForVideo(5)!.Reward > before, $"a video still brings {before} coins");
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void A_round_that_is_won_can_be_finished_at_once_unless_its_rule_was_broken(int mode, bool hasRule)
    {
        Begin(9, () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level) = (1, 50, mode, 60, hasRule ? 2 : 0));
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 20));
        var (coins, hearts) = (Coins, Hearts);
        GameSetting.Current_Coins = 80;
        Tap(TopBar.instance!.ButtonPause);
        Tap(GameLoop.Find<PauseGameControll>()!.GameObject.GetAll<Button>().First(static button => button.Name == "home"));
        Tap(GameLoop.Find<FinishNow>()!.GameObject.GetAll<Button>().Last(static button => button.Name != Kit.CloseName), 2);
        Assert.Equal("Closed", TopBar.instance!.Close_txt.Text);
        Assert.True(Game.RunUntil(static () => GameWin.Instance != null, 15));
        Game.Run(1);
        Assert.Equal((coins + 80, hearts, 1, 0), (Coins, Hearts, Stars(9), GameSetting.LostGuests));
        Assert.False(Level.CanFinish);
    }

    [Fact]
    public void A_broken_rule_ends_a_round_whose_goal_is_reached()
    {
        Begin(9, static () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Condition_Level) = (1, 50, 2));
        GameSetting.Current_Coins = 80;
        Assert.True(Level.CanFinish);
        GameSetting.isItemFire = true;
        Level.FinishNow();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<UIChanceHandle>() != null, 10));
    }

    [Theory]
    [InlineData(80)]
    [InlineData(40)]
    public void What_burns_when_everybody_has_left_breaks_no_rule(int coins)
    {
        GameData.OnSetLevelUnlock(1, 20);
        LetBurnAfterLastGuest(coins);
        Assert.True(Game.RunUntil(static () => GameWin.Instance != null || GameLoop.Find<NeedBuyCus>() != null, 10));
        // Nor when more guests come.
        DataManager.GetInstance().m_DataCurrency.Gems = 100;
        GameLoop.Find<NeedBuyCus>()?.onClickBuy1Button();
        Game.Run(3);
        Assert.Null(GameLoop.Find<UIChanceHandle>());
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("left")]
    public void What_burns_when_everybody_has_left_takes_no_win_from_who_doesnt_wait(string way)
    {
        LetBurnAfterLastGuest(80);
        if (way == "left")
        {
            Tap(TopBar.instance!.ButtonPause);
            Tap(GameLoop.Find<PauseGameControll>()!.GameObject.GetAll<Button>().First(static button => button.Name == "home"));
            Tap(GameLoop.Find<FinishNow>()!.GameObject.GetAll<Button>().Last(static button => button.Name != Kit.CloseName), 2);
            Assert.True(Game.RunUntil(static () => GameWin.Instance != null, 15));
            Game.Run(1);
        }
        Game.Restart();
        GameSetting.GoTo(1);
        Assert.Equal(1, Stars(9));
    }

    [Fact]
    public void A_win_is_paid_once_and_leads_on()
    {
        var (coins, gems, cards) = (Coins, GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalCard);
        var win = Win(1);
        var level = Level;
        GameSetting.PauseByPlayer(false);
        Assert.Equal((coins + 130, 1, 2), (Coins, Stars(1), GameData.OnGetLevel(1)));
        TapOften(win.btnTaptpContinue);
        Assert.Equal(coins.ToString(), CoinsOnStrip());
        Game.Run(0.3);
        Assert.Equal(
            ("130", "+20", "+100", "1", Vector2.One),
            (win.txtCountItemTMP[0].Text, win.txtCombo_tipTMP[0].Text, win.txtCombo_tipTMP[2].Text, win.txtCountItemTMP[2].Text, win.Items[2].GameObject.LocalScale));
        Assert.True(Game.RunUntil(static () => LoadingNew.Instance != null));
        Assert.Equal($"{coins + 130}", CoinsOnStrip());
        WaitForWayOut(level);
        Assert.Equal(2, GameSetting.LevelFindKey);
        Assert.Equal((coins + 130, gems, cards + 1), (Coins, GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalCard));
        Assert.False(GameSetting.isOnPause);
    }

    [Fact]
    public void A_win_outlives_a_game_that_is_killed_while_it_is_shown()
    {
        Win(1);
        // The disk may be busy with what came before, but not for long.
        Game.WaitFor(static () => false, 0.2);
        Game.Restart(killed: true);
        Assert.Equal(1, Stars(1));
    }

    [Fact]
    public void A_tap_hurries_what_the_win_shows_and_the_way_out()
    {
        var win = Win(1);
        var level = Level;
        Assert.InRange(HurriedTime(() => win.btnTaptpContinue.GameObject.ActiveSelf), 0.5, 1.5);
        Game.Run(0.5);
        Taps.Press(win.btnTaptpContinue);
        Assert.InRange(HurriedTime(() => GameManage.Instance != level), 0.5, 2);
    }

    [Fact]
    public void Each_stage_of_a_level_gives_its_star_and_the_fourth_win_no_more()
    {
        for (var win = 1; win <= 4; win++)
        {
            Win(9);
            Assert.Equal((Math.Min(3, win), win >= 3), (Stars(9), GameSetting.isEffect3star));
            Assert.Equal(win >= 2 ? 1 : 0, DataManager.GetInstance().GetWorldMapKeys(1));
            Game.Run(6);
        }
    }

    [Fact]
    public void The_curtains_stay_open_when_the_window_changes_its_size()
    {
        var curtains = Win(9).GameObject.GetAll<WinCurtains>().Single().GameObject;
        Game.Run(1);
        Game.Resize(1600, 720);
        Game.Step();
        Assert.All(curtains.Children, static curtain => Assert.Equal(Vector2.Zero, curtain.AnchoredPosition));
    }

    [Fact]
    public void No_two_wins_in_a_row_are_celebrated_alike()
    {
        WinAct? last = null;
        for (var win = 0; win < 6; win++)
        {
            var act = Win(9).Act;
            Assert.NotSame(last, act);
            last = act;
            Game.Run(3);
        }
    }

    [Theory]
    [InlineData(9, 0, false, true)]
    [InlineData(9, 1, false, true)]
    [InlineData(8, 0, false, true)]
    [InlineData(4, 0, false, false)]
    [InlineData(8, 0, true, true)]
    [InlineData(8, 2, true, false)]
    public void After_the_first_levels_the_next_star_is_reached_with_one_tap(int level, int stars, bool hasHeard, bool isOffered)
    {
        DataManager.GetInstance().SetLevelStage(1, level, stars);
        DataManager.GetInstance().GetDataWorld(1).KeyUnlock = 11;
        DataManager.GetInstance().SetTutorial("Tutorial11", 1);
        DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, hasHeard ? 1 : 0);
        var win = Win(level);
        Game.Run(2);
        Assert.Equal(isOffered, win.btnNextStar.GameObject.ActiveInHierarchy);
        if (!isOffered) return;
        TapOften(win.btnNextStar);
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelScreen>() != null, 12));
        Assert.EndsWith($"{level}-{stars + 2}", GameLoop.Find<LevelScreen>()!.txtLevel.Text);
    }

    [Fact]
    public void The_coins_of_the_dishes_are_doubled_once_for_an_ad_that_was_seen()
    {
        GameData.OnSetLevelUnlock(1, 8);
        var coins = Coins;
        var win = Win(8);
        Ads.IsSeenToTheEnd = false;
        Tap(win.btnAdsX2Coin);
        Assert.Equal((coins + 130, "+100"), (Coins, win.btnAdsX2Coin.LabelOf().Text));
        Ads.IsSeenToTheEnd = true;
        TapOften(win.btnAdsX2Coin);
        Assert.Equal((2, coins + 230), (Ads.RewardedShown, Coins));
        Game.Run(2);
        Assert.Equal(("230", "+200", "+20", "+10"), (win.txtCountItemTMP[0].Text, win.txtCombo_tipTMP[2].Text, win.txtCombo_tipTMP[0].Text, win.txtCombo_tipTMP[1].Text));
        TapOften(win.btnTaptpContinue);
        Assert.Equal(coins.ToString(), CoinsOnStrip());

        Assert.False(IsOffered());
        Game.Time.Advance(660);
        Assert.True(IsOffered());
        Assert.Equal(coins + 230 + 2 * 130, Coins);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void After_enough_wins_a_rating_is_due_and_still_the_way_leads_straight_on(int wins, bool isDue)
    {
        LessonPlayer.KnowAll();
        GameData.OnSetLevelUnlock(1, 10);
        GameSetting._showRate = wins * (GameSetting.Rate_Num - 1);
        Tap(Win(10).btnTaptpContinue);
        Assert.True(Game.RunUntil(static () => ManageLevel.Instance != null, 2));
        Assert.Equal(isDue, RateScript.IsDue);
    }

    private double HurriedTime(Func<bool> isOver)
    {
        var start = Clock.RealTime;
        Game.Run(0.5);
        Game.Tap(default);
        Assert.True(Game.RunUntil(isOver, 10));
        return Clock.RealTime - start;
    }

    private bool IsOffered()
    {
        var win = Win(8);
        Game.Run(2);
        return win.btnAdsX2Coin.GameObject.ActiveInHierarchy;
    }

    private static string CoinsOnStrip() => MiniTopbar.Instance!.imgCoin.GameObject.Parent!.GetInChildren<Label>()!.Text;

    private void LetBurnAfterLastGuest(int coins)
    {
        Begin(9, static () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.CUS_NUM, GameSetting.TIME_CUS) = (1, 50, 0, 2, 1, 1));
        GameSetting.Current_Coins = coins;
        Assert.True(Game.RunUntil(static () => GameSetting.LostGuests == 1, 30));
        Game.Run(0.2);
        GameSetting.isItemFire = true;
    }
}
