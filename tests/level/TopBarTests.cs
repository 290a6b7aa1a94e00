using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TopBarTests : TopBarFixture
{
    [Fact]
    public void Dishes_in_quick_succession_bring_more_and_more_until_the_eighth()
    {
        Play(static () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Time_Combo) = (4, 100, 2));
        var guest = Seat(50, 2);
        var bonus = new[] { 0, 0, GameSetting.CoinCombo3, GameSetting.CoinCombo4, GameSetting.CoinCombo5, GameSetting.CoinCombo6, GameSetting.CoinCombo7, GameSetting.CoinCombo8, 0 };
        var coins = 0;
        for (var dish = 1; dish <= bonus.Length; dish++)
        {
            Bar.UpdateClockCombo(guest, Vector2.Zero);
            coins += bonus[dish - 1];
            Assert.Equal((dish, coins, coins), (dish, GameSetting.Coins_Combo, GameSetting.Current_Coins));
            Assert.Equal(dish == 9 ? 1 : dish, Bar.CountCombo);
            Assert.Equal(dish != 8, Bar.ClockCombo.GameObject.ActiveSelf);
            Game.Run(1.5);
        }
        Assert.Equal($"{coins}/100", Bar.txtCoins.Text);
        Assert.Equal([true, false, false, false, false, false, false, false], Bar.LstItemCombo.Select(static mark => mark.ActiveSelf));
        Game.Run(1);
        Assert.Equal((false, 0), (Bar.isCombo, Bar.CountCombo));
    }

    [Fact]
    public void The_longest_combo_is_celebrated_before_the_stars_of_the_next_one_show()
    {
        Play(static () => GameSetting.Time_Combo = 5);
        var guest = Seat(50, 2);
        for (var dish = 0; dish < 8; dish++) Bar.UpdateClockCombo(guest, Vector2.Zero);
        Game.Run(0.4);
        for (var dish = 0; dish < 2; dish++) Bar.UpdateClockCombo(guest, Vector2.Zero);
        Game.Run(0.4);
        Assert.Equal((2, 8), (Bar.CountCombo, Stars()));
        Game.Run(1);
        Assert.Equal(2, Stars());

        static int Stars() => Bar.LstItemCombo.Count(static star => star.ActiveSelf);
    }

    [Theory]
    [InlineData(7, 0)]
    [InlineData(8, 8)]
    public void A_lost_combo_leaves_the_meter_and_a_full_one_shines_on(int dishes, int stars)
    {
        Play(static () => GameSetting.Time_Combo = 5);
        var guest = Seat(50, 2);
        for (var dish = 0; dish < dishes; dish++) Bar.UpdateClockCombo(guest, Vector2.Zero);
        var calm = Bar.ClockCombo.Picture;
        Game.Run(4.2);
        Assert.Equal(dishes < 8, Bar.ClockCombo.Picture != calm);
        Game.Run(2);
        Assert.Equal((0, stars, calm), (Bar.CountCombo, Bar.LstItemCombo.Count(static star => star.ActiveSelf), Bar.ClockCombo.Picture));
        Bar.UpdateClockCombo(guest, Vector2.Zero);
        Assert.Equal(1, Bar.LstItemCombo.Count(static star => star.ActiveSelf));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_got_the_last_dish_for_the_goal_is_praised(bool isDone)
    {
        Play(static () => (GameSetting.Type_Level, GameSetting.GOAL) = (2, 1));
        var guest = Seat(50, 2);
        guest.GameObject.Position = new Vector2(-300, 0);
        GameSetting.Current_Dishes = 1;
        Bar.Goal.CountDish();
        if (isDone) guest.ProductID.Clear();
        Bar.UpdateClockCombo(guest, Vector2.Zero);
        Game.Step();
        Assert.Equal(isDone ? guest.GameObject.Position.X : null, GameLoop.Find<PlayYummy>()?.GameObject.Position.X);
        Assert.True(Bar.Goal.IsCelebrating);
    }

    [Fact]
    public void Easy_combo_gives_more_time_and_waits_while_the_level_stands_still()
    {
        Play(static () => GameSetting.Time_Combo = 2);
        var guest = Seat(50, 2);
        (GameSetting.useBoost11, GameSetting.valueBoost_11) = (true, 3);
        Bar.UseBoost11();
        Bar.UseBoost11();
        Assert.Equal(1, GameSetting.numUseBoost);
        Bar.UpdateClockCombo(guest, Vector2.Zero);
        Game.Run(5.9);
        Assert.True(Bar.isCombo);
        GameSetting.OnPauseGame();
        Game.Run(10);
        Assert.True(Bar.isCombo);
        GameSetting.UnPauseGame();
        Game.Run(0.2);
        Assert.False(Bar.isCombo);
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1152)]
    [InlineData(1280)]
    [InlineData(1600)]
    public void Points_for_a_tournament_hide_neither_a_guest_nor_the_goal(int width)
    {
        const float HairHeight = 330, AtCounter = -130;
        Game.Resize(width, 720);
        Play();
        var (points, board, guest) = (Bar.objEvents, Bar.imgBg.GameObject, Seat(30, 2).GameObject);
        guest.LocalPosition = new Vector2(0, AtCounter);
        points.SetActive(true);
        Assert.True(points.ToCanvas(new Vector2(points.Rect.Right, 0)).X <= board.ToCanvas(new Vector2(board.Rect.X, 0)).X);
        Assert.True(points.ToCanvas(new Vector2(0, points.Rect.Y)).Y >= guest.ToCanvas(new Vector2(0, HairHeight)).Y);
    }

    [Fact]
    public void Points_for_a_tournament_count_when_they_have_flown_to_their_counter()
    {
        Play();
        Bar.objEvents.SetActive(true);
        for (var point = 0; point < 2; point++)
        {
            GameSetting.ScorePlus++;
            Bar.Tournament.SendPoint(Vector2.Zero);
            Game.Run(0.6);
            Assert.Equal($"{point}", Bar.txtEvent.Text);
        }
        Game.Run(0.6);
        Assert.Equal("2", Bar.txtEvent.Text);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void What_a_combo_brings_is_told_with_the_first_one_of_all(int combos, bool isTold)
    {
        Play(() => DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(4, combos), 4);
        var guest = Seat(50, 2);
        for (var dish = 0; dish < 3; dish++) Bar.UpdateClockCombo(guest, Vector2.Zero);
        Game.Run(0.5);
        Assert.Equal(isTold ? Localization.Translate("Gameplay/Combo_tip") : null, Bar.Advice.Tip);
    }

    [Fact]
    public void The_longest_combo_is_explained_once()
    {
        Play();
        DataManager.GetInstance().SetTutorial(MoreTutorialBase.MaxCombo, 0);
        var guest = Seat(50, 2);
        guest.isServe = true;
        for (var dish = 0; dish < 8; dish++) Bar.UpdateClockCombo(guest, Vector2.Zero);
        Game.Run(3);
        Assert.True(TutorialManage.Instance!.isTutorial);
        Assert.True(Alive(Bar.animMaxCombo));
        Pointer.Press(Vector2.Zero);
        Pointer.Release(Vector2.Zero);
        Game.Run(3);
        Assert.False(TutorialManage.Instance.isTutorial);
        Assert.False(Alive(Bar.animMaxCombo));
        Assert.True(GameSetting.HasTutorial(MoreTutorialBase.MaxCombo));
    }

    [Fact]
    public void Who_still_has_guests_to_serve_reads_about_the_longest_combo_while_the_level_goes_on()
    {
        Play();
        DataManager.GetInstance().SetTutorial(MoreTutorialBase.MaxCombo, 0);
        var guest = Seat(50, 2);
        for (var dish = 0; dish < 8; dish++) Bar.UpdateClockCombo(guest, Vector2.Zero);
        Game.Run(1);
        Assert.Equal(
            (false, Localization.Translate("Tut/MaxCombo_0"), true),
            (TutorialManage.Instance!.isTutorial, Bar.Advice.Tip, GameSetting.HasTutorial(MoreTutorialBase.MaxCombo)));
    }

    [Theory]
    [InlineData(11, false, true)]
    [InlineData(11, true, false)]
    [InlineData(7, false, false)]
    public void Whoever_would_have_to_wait_for_the_end_of_a_won_round_hears_how_to_finish_it(int secondsLeft, bool isKnown, bool isTold)
    {
        Play(() => (GameSetting.Mode_Level, GameSetting.Type_Level, GameSetting.GOAL, GameSetting.CUS_NUM) = (1, LevelGoal.Dishes, 1, 60));
        GameSetting.SetTutorial(FinishNow.Known, isKnown ? 1 : 0);
        (GameSetting.CUS_NUM, GameSetting.Current_Dishes) = (secondsLeft, 1);
        Bar.Goal.CountDish();
        Game.Run(2.5);
        Assert.Equal(isTold ? Localization.Translate("Gameplay/Finish_tip") : null, Bar.Advice.Tip);
    }

    [Theory]
    [InlineData(3, 2, false, true)]
    [InlineData(3, 1, false, false)]
    [InlineData(3, 2, true, false)]
    [InlineData(7, 2, false, false)]
    public void Beginners_who_can_only_wait_hear_once_that_they_may_cook_ahead(int level, int busyOvens, bool hasFullPlate, bool isTold)
    {
        Play(level: level);
        Seat(50, 2);
        GameSetting.Current_Dishes = 5;
        Level.lstStorage[0].isFull = hasFullPlate;
        foreach (var oven in Level.LstItemClick.Skip(1).Take(busyOvens)) oven._clock!.GameObject.SetActive(true);
        Game.Run(0.5);
        Assert.Equal(isTold ? Localization.Translate("Gameplay/Ahead_tip") : null, Bar.Advice.Tip);
        Game.Run(1);
        Assert.Equal(isTold, GameSetting.HasTutorial("TUTORIAL_COOK_AHEAD"));
    }

    [Theory]
    [InlineData(1, "100/300", 100f / 300)]
    [InlineData(2, "7/300", 7f / 300)]
    [InlineData(3, "5/300", 5f / 300)]
    [InlineData(4, "301/300", 1)]
    public void What_arrives_counts_for_the_goal(int goal, string shown, float part)
    {
        Play(() => (GameSetting.Type_Level, GameSetting.GOAL) = (goal, 300));
        (GameSetting.Current_Coins, GameSetting.Current_Dishes, GameSetting.Current_Likes, GameSetting.Coins_Combo) = (999, 7, 5, 301);
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 40);
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 60);
        Game.Run(0.5);
        Assert.Equal(shown, Bar.txtCoins.Text);
        Assert.Equal(part, Bar.progressBar.Value, 0.001f);
        Assert.Equal(part >= 1, Bar.efFull.ActiveSelf);
    }

    [Fact]
    public void After_the_goal_the_bar_counts_on()
    {
        Play(static () => (GameSetting.Type_Level, GameSetting.GOAL) = (2, 14));
        GameSetting.Current_Dishes = 14;
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 1);
        Game.Run(PlayYummy.ShownTime + 0.5);
        Assert.Equal("14/14", Bar.txtCoins.Text);
        GameSetting.Current_Dishes = 15;
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 1);
        Game.Run(0.5);
        Assert.Equal("15/14", Bar.txtCoins.Text);
    }

    [Fact]
    public void The_final_score_has_the_tips_that_are_still_on_their_way_and_counts_them_once()
    {
        Play(static () => (GameSetting.Type_Level, GameSetting.GOAL) = (1, 190));
        GameSetting.Current_Coins = 180;
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 177);
        Bar.Goal.ShowFinalScore();
        Game.Run(0.5);
        Assert.Equal("180/190", Bar.txtCoins.Text);
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 3);
        Game.Run(0.5);
        Assert.Equal("180/190", Bar.txtCoins.Text);
        GameSetting.Current_Coins += 8;
        EventDispatcher.Instance.Dispatch(EventName.CompCoinFoodGamePlay, 8);
        Game.Run(0.5);
        Assert.Equal("188/190", Bar.txtCoins.Text);
    }

    [Fact]
    public void The_last_seconds_are_announced_once_and_again_after_more_time()
    {
        Play();
        var alarm = Bar.IconTypeLevel.GameObject.Get<EffectClock>()!;
        foreach (var (seconds, isAnnounced) in new[] { (12, false), (11, false), (10, true), (9, true), (1, true), (31, false), (10, true) })
        {
            Bar.ConvertIntToTime(seconds);
            Assert.Equal((seconds, isAnnounced), (seconds, Bar.under5s));
        }
        Assert.True(alarm.Enabled);
        Assert.Equal("10", Bar.txtCUS_NUM.Text);
    }

    [Fact]
    public void The_last_seconds_tick_as_long_as_they_run()
    {
        Play(static () => (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 60));
        var ticking = Bar.Counter.GameObject.Get<SoundSource>()!;
        GameSetting.CUS_NUM = 10;
        Game.Run(6);
        Assert.True(ticking.IsPlaying);
        Bar.PauseGame();
        Game.Run(12);
        Assert.True(ticking.IsPlaying, "it doesn't go on after the pause");
        GameLoop.Find<PauseGameControll>()!.ContinusGame();
        Game.Run(1);
        Assert.True(ticking.IsPlaying);
        Bar.ConvertIntToTime(0);
        Game.Run(0.5);
        Assert.False(ticking.IsPlaying);
    }

    [Fact]
    public void What_the_bar_explains_makes_room_for_the_pause()
    {
        Play();
        Bar.ShowInfo(Bar.objCombo, "This is told");
        Game.Run(0.5);
        Bar.PauseGame();
        Game.Step(2);
        Assert.Null(GameLoop.Find<UIWarningHandle>());
    }

    [Fact]
    public void The_sign_opens_and_leaves_or_stays_closed_when_nobody_will_come()
    {
        Play();
        var sign = Bar.ObjClose.GameObject;
        Bar.ShowCloseCus(true);
        Game.Run(1);
        Assert.Equal((-20, "Closed"), (sign.LocalPosition.Y, Bar.Close_txt.Text));
        Bar.ShowCloseCus(false);
        Game.Run(3);
        Assert.Equal((150, "Open"), (sign.LocalPosition.Y, Bar.Close_txt.Text));
        Level.CusNum_Level = 0;
        Bar.ShowCloseCus(false);
        Game.Run(3);
        Assert.Equal((-20, "Closed"), (sign.LocalPosition.Y, Bar.Close_txt.Text));
        Seat(50, 2);
        Bar.ShowCloseCus(true);
        Assert.Equal("Last\norders", Bar.Close_txt.Text);
    }

    [Theory]
    [InlineData("running", 4)]
    [InlineData("running", 4, true)]
    [InlineData("won", 5)]
    [InlineData("won", 5, true)]
    [InlineData("lost", 5)]
    [InlineData("infinite hearts", 5)]
    public void Leaving_the_game_costs_a_heart_until_the_player_comes_back(string state, int hearts, bool isClosed = false)
    {
        const int useHearts = 23;
        Play();
        GameData.OnSetLevelUnlock(1, 60);
        if (state is "won" or "lost") GameSetting.EnterLevelState(state == "won" ? LevelState.Won : LevelState.Lost);
        if (state == "infinite hearts") GameConstan.AddInfinityHeart(10);
        if (isClosed)
        {
            Game.Restart();
            Assert.Equal(hearts, GameConstan.GetHeart());
            return;
        }
        GameLoop.Pause(true);
        Assert.Equal((hearts, 5 - hearts), (GameConstan.GetHeart(), GameSetting.GetScoreDailyTask(useHearts)));
        GameLoop.Pause(false);
        Assert.Equal((5, 0), (GameConstan.GetHeart(), GameSetting.GetScoreDailyTask(useHearts)));
    }

    [Fact]
    public void The_rule_comes_to_the_middle_and_goes_back_to_its_place()
    {
        Play(static () => GameSetting.Condition_Level = 2);
        var icon = Bar.iconFinish.GameObject;
        var place = icon.Position;
        Bar.RotateIfinish();
        Game.Run(1.2);
        Assert.Equal((3, 1), (icon.LocalScale.X, Bar.NoteIsfinish.GameObject.Get<CanvasGroup>()!.Alpha));
        Assert.Equal(0, icon.Position.X, 0.1f);
        Game.Run(3);
        Assert.Equal((1, place), (icon.LocalScale.X, icon.Position));
    }

    [Theory]
    [InlineData(0.4)]
    [InlineData(1.5)]
    [InlineData(3)]
    public void No_window_opens_below_the_rule(double seconds)
    {
        Play(static () => GameSetting.Condition_Level = 2);
        var icon = Bar.iconFinish.GameObject;
        var place = icon.Position;
        Bar.RotateIfinish();
        Game.Run(seconds);
        UIGameplayManager.Instance!.onShowLevelFail();
        for (var i = 0; i < 2; i++)
        {
            Assert.Equal((1, place, "TableBottom"), (icon.LocalScale.X, icon.Position, icon.Get<Sorting>()!.Layer));
            Assert.Equal(0, Bar.NoteIsfinish.GameObject.Get<CanvasGroup>()!.Alpha);
            Game.Run(2);
        }
    }
}
