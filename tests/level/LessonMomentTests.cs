using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Lessons that wait for what they are about.</summary>
public sealed class LessonMomentTests : LessonFixture
{
    [Theory]
    [InlineData(10, 10, 1, true)]
    [InlineData(10, 10, 1, false)]
    [InlineData(14, 10, 1, true)]
    [InlineData(12, 5, 2, true)]
    [InlineData(12, 5, 2, false)]
    public void What_calms_guests_is_shown_when_they_get_impatient_by_themselves(int level, int booster, int impatient, bool calms)
    {
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(1, level);
        var stock = (BOOST_TYPE)(booster - 1);
        DataManager.GetInstance().m_DataCurrency.AddBooster(stock, 3, "", "");
        var key = $"Tutorial1{(booster == 10 ? 10 : 12)}";
        Begin(level, () => DataManager.GetInstance().SetTutorial(key, 0));
        DataManager.GetInstance().SetTutorial($"TUTORIAL_BOOST_{booster}", 1);
        // Nobody gets impatient while a new dish is taught.
        GameLoop.Find<NewDishes>()?.Destroy();
        Assert.True(Game.RunUntil(() => GameSetting.LstCustomerCreate.Count(static guest => guest.isOrder) >= impatient, 20));
        Assert.False(TutorialManage.Instance!.isTutorial, "nobody is impatient yet");
        WaitForLesson(60);
        Assert.InRange(GameSetting.LstCustomerCreate.Count(static guest => guest.isAngry || guest.isSad), impatient, 4);
        var patience = GameSetting.LstCustomerCreate[0].StatusObj.TimeLest.timeTemp;
        Game.Run(5);
        Assert.Equal(patience, GameSetting.LstCustomerCreate[0].StatusObj.TimeLest.timeTemp);
        if (calms) LessonPlayer.Follow(Game);
        else
        {
            Taps.Press(Level.LstItemClick.Find(static item => Taps.CanPress(item.GameObject))!.GameObject);
            Game.Run(1);
            Assert.False(TutorialManage.Instance.isTutorial);
            Assert.True(GameSetting.LstCustomerCreate[0].StatusObj.TimeLest.timeTemp < patience, "time stands still");
        }
        Assert.Equal((true, calms ? 2 : 3), (GameSetting.HasTutorial(key), DataManager.GetInstance().m_DataCurrency.GetBooster(stock)));
    }

    [Fact]
    public void What_is_new_in_the_kitchen_is_seen_before_a_rule_is_explained()
    {
        GameData.OnSetLevelUnlock(1, 15);
        Open(15, static () => DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUT_NOCUSLEAVE, 0));
        Assert.True(Game.RunUntil(static () => ManageRestarant.Instance is { IsOpeningFood: true }, 8));
        for (var opened = Clock.Time; Clock.Time < opened + 1.6;)
        {
            Game.Step();
            Assert.False(TutorialManage.Instance!.IsSpeaking);
        }
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 2));
    }

    [Fact]
    public void Who_has_won_already_isnt_urged_to_calm_anybody()
    {
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(1, 10);
        DataManager.GetInstance().m_DataCurrency.AddBooster(BOOST_TYPE.BOOST10, 3, "", "");
        Begin(10, static () => DataManager.GetInstance().SetTutorial("Tutorial110", 0));
        DataManager.GetInstance().SetTutorial("TUTORIAL_BOOST_10", 1);
        GameLoop.Find<NewDishes>()?.Destroy();
        GameSetting.Current_Coins = GameSetting.Current_Dishes = GameSetting.Current_Likes = GameSetting.GOAL;
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isAngry), 80));
        Assert.True(Level.IsWinCertain);
        Game.Run(2);
        Assert.False(TutorialManage.Instance!.isTutorial);
    }

    [Fact]
    public void Fast_serve_can_be_tried_for_nothing_also_by_who_cooks_something_first()
    {
        GameSetting.GoTo(2);
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(1, 90);
        GameData.OnSetLevelUnlock(2, 5);
        Open(5, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        Game.Run(2);
        Taps.Press(Level.LstItemClick.Find(static item => Taps.CanPress(item.GameObject))!.GameObject);
        Game.Run(1);
        Assert.Equal((true, false), (TutorialManage.Instance!.isTutorial, TutorialManage.Instance.IsSpeaking));
        LessonPlayer.Follow(Game);
        Assert.True(Game.RunUntil(static () => GameSetting.ServedGuests == 3, 5));
        Assert.Equal((null, 0), (UIBoostInfo.Instance, DataManager.GetInstance().m_DataCurrency.GetBooster(BOOST_TYPE.BOOST4)));
    }

    /// <summary>The first version marked only the level of the lesson, the others mark the booster too.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("Tutorial25", false)]
    [InlineData("TUTORIAL_BOOST_4", false)]
    public void Fast_serve_is_new_until_its_lesson_was_given(string known, bool isNew)
    {
        GameSetting.GoTo(2);
        GameData.OnSetLevelUnlock(1, 90);
        GameData.OnSetLevelUnlock(2, 96);
        Begin(96, () => DataManager.GetInstance().SetTutorial(known, 1));
        Assert.Equal(isNew, BoostGameplay.Instance!.objUnlockBoost4!.ActiveSelf);
    }

    [Fact]
    public void Whoever_taps_the_kitchen_instead_of_listening_uses_it()
    {
        GameSetting.LoadJsonTutorials();
        Open(2, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        var (dough, oven) = (Level.LstItemClick[5].GameObject, Level.LstItemClick[1]._clock!);
        WaitForLesson(12);
        Game.Run(2);
        Pointer.Press(dough.Position);
        Pointer.Release(dough.Position);
        Game.Run(0.3);
        Assert.True(oven.isNull);

        Taps.Press(dough);
        Game.Run(0.3);
        Assert.True(Level.LstItemClick[2]._clock!.isNull, "a second donut isn't baked");
        Assert.Contains(Localization.Translate("Tut/L2_4"), LessonPlayer.Follow(Game));
    }

    [Fact]
    public void The_lesson_about_burnt_food_throws_away_what_it_shows()
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial("Tutorial_burn", 0));
        var ovens = Level.LstItemClick.Skip(1).Take(2).Select(static oven => oven._clock!).ToArray();
        foreach (var oven in ovens) oven.GameObject.SetActive(true);
        foreach (var oven in ovens) oven.time = oven.TimeCook + oven.TimeBurnt;
        WaitForLesson(5);
        // A tap of somebody who works on in a hurry doesn't take it away unseen.
        Game.Run(0.3);
        Game.Tap(Vector2.Zero);
        for (var tap = 0; tap < 2; tap++)
        {
            Game.Run(1.5);
            Assert.Equal(2, ovens.Count(static oven => oven.Burn));
            LessonPlayer.Tap();
        }
        Game.Run(0.5);
        Assert.Equal((1, false, true), (ovens.Count(static oven => oven.Burn), TutorialManage.Instance!.isTutorial, GameSetting.HasTutorial("Tutorial_burn")));
    }

    [Fact]
    public void Two_quick_taps_on_burnt_food_end_its_lesson()
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial("Tutorial_burn", 0));
        var station = Level.LstItemClick[1];
        station._clock!.GameObject.SetActive(true);
        station._clock.time = station._clock.TimeCook + station._clock.TimeBurnt;
        WaitForLesson(5);
        Game.Run(1.5);
        LessonPlayer.Tap();
        Game.Step(2);
        Taps.Press(station.GameObject);
        Game.Run(0.6);
        Assert.Equal((false, false, true), (station._clock.Burn, TutorialManage.Instance!.isTutorial, GameSetting.HasTutorial("Tutorial_burn")));
    }

    [Theory]
    [InlineData(60, 0)]
    [InlineData(0, LevelRule.NoBurning)]
    public void What_burns_in_a_round_that_is_decided_teaches_nothing(int coins, int rule)
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial("Tutorial_burn", 0));
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins, GameSetting.Condition_Level) = (1, 50, coins, rule);
        var oven = Level.LstItemClick[1]._clock!;
        oven.GameObject.SetActive(true);
        oven.time = oven.TimeCook + oven.TimeBurnt;
        Game.Run(2);
        Assert.Equal((true, false), (oven.Burn, TutorialManage.Instance!.isTutorial));
    }

    [Fact]
    public void Whoever_leaves_the_lesson_about_burnt_food_is_shown_the_taps_and_hears_them_again_at_the_bin()
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial("Tutorial_burn", 0));
        var oven = Level.LstItemClick[1]._clock!;
        oven.GameObject.SetActive(true);
        oven.time = oven.TimeCook + oven.TimeBurnt;
        WaitForLesson(5);
        Game.Run(1.5);
        LessonPlayer.Tap();
        Game.Run(1.5);
        var bin = ManageRestarant.Instance!.GameObject.GetAll<ItemSpine>().First(static spine => spine.itemType == FoodType.RECYCLE).GameObject.Parent!;
        Game.Tap(bin.Position);
        Game.Run(0.5);
        Assert.Equal((true, false, false), (oven.Burn, TutorialManage.Instance!.isTutorial, GameSetting.HasTutorial("Tutorial_burn")));
        Assert.True(ShowsBothTaps());
        Game.Run(3);
        Assert.False(ShowsBothTaps());
        Assert.True(Game.RunUntil(ShowsBothTaps, 6));
        Game.Tap(bin.Position);
        WaitForLesson(5);
        for (var tap = 0; tap < 2; tap++)
        {
            Game.Run(1.5);
            LessonPlayer.Tap();
        }
        Game.Run(0.5);
        Assert.Equal((false, true), (oven.Burn, GameSetting.HasTutorial("Tutorial_burn")));

        static bool ShowsBothTaps() => GameLoop.All<TapHand>().Any(static hand => hand.Taps == 2);
    }

    [Fact]
    public void A_level_whose_time_is_over_ends_after_the_lesson_about_its_last_tip()
    {
        Open(8, static () =>
        {
            DataManager.GetInstance().SetTutorial("TUTORIAL_TIPS", 0);
            (GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.CUS_NUM) = (1, 0, 5);
        });
        Assert.True(Game.RunUntil(static () => GameSetting.CUS_NUM == 0, 30));
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, Vector2.Zero, false));
        Game.Run(0.5);
        GameSetting.DestroyAllCus();
        Level.CusNum_Level = 0;
        Game.Run(5);
        Assert.False(GameSetting.isOnPause);
        Assert.Single(LessonPlayer.Follow(Game));
        Assert.True(Game.RunUntil(static () => GameSetting.isOnPause, 5));
    }

    [Fact]
    public void Whoever_has_guests_waiting_reads_about_the_first_tip_beside_the_board()
    {
        Open(8, static () => DataManager.GetInstance().SetTutorial("TUTORIAL_TIPS", 0));
        Assert.True(Game.RunUntil(static () => Level.lstBar.Exists(static seat => seat.ObjCustomerCurrent != null) && TopBar.instance!.Advice.Tip == null, 12));
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, Vector2.Zero, false));
        Game.Run(0.3);
        Assert.Equal((Localization.Translate("Tut/Tips_0"), false), (TopBar.instance!.Advice.Tip, TutorialManage.Instance!.isTutorial));
    }

    [Fact]
    public void The_cook_tells_about_the_tip_of_the_only_guest()
    {
        GameData.OnSetLevelUnlock(1, 8);
        Open(8, static () => DataManager.GetInstance().SetTutorial("TUTORIAL_TIPS", 0));
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 12));
        var guest = GameSetting.LstCustomerCreate.Find(static guest => guest.isOrder)!;
        foreach (var dish in guest.ProductID.ToArray()) Level.ServeCustomer(dish, Level.GameObject, null, null, true, false, false, guest);
        WaitForLesson(2);
        Assert.Single(LessonPlayer.Follow(Game));
    }

    [Fact]
    public void A_glass_stays_as_full_as_it_is_while_the_cook_tells_about_burnt_food()
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial("Tutorial_burn", 0));
        var drink = ManageRestarant.Instance!.ObjClockJuice[0];
        drink.GetFood();
        drink.ObjProduct!.GameObject.SetActive(true);
        drink.GameObject.SetActive(true);
        var oven = Level.LstItemClick[1]._clock!;
        oven.GameObject.SetActive(true);
        oven.time = oven.TimeCook + oven.TimeBurnt;
        WaitForLesson(5);
        Game.Run(0.2);
        var (glass, sound) = (drink.ObjProduct!, GameLoop.Find<ManageSoundJuice>()!.audioSource);
        var (filled, time) = (glass.Time, drink.time);
        Game.Run(1);
        Assert.Equal((filled, time, true), (glass.Time, drink.time, sound.Mute));
        TutorialManage.Instance!.EndLesson();
        Game.Run(0.3);
        Assert.True(glass.Time > filled && drink.time > time);
        Assert.False(sound.Mute);
    }

    [Fact]
    public void The_kitchen_takes_taps_while_the_cook_tells_about_a_tip()
    {
        Open(8, static () => DataManager.GetInstance().SetTutorial("TUTORIAL_TIPS", 0));
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame, 8));
        GameSetting.DestroyAllCus();
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, Vector2.Zero, false));
        WaitForLesson(2);
        Game.Run(2);
        Taps.Press(Level.LstItemClick[5].GameObject);
        Game.Run(0.2);
        Assert.Equal((true, false), (Level.LstItemClick[1]._clock!.isNull, TutorialManage.Instance!.isTutorial));
    }

    [Fact]
    public void The_guest_with_the_longest_combo_stays_until_it_was_explained()
    {
        var guest = ServeLongestCombo();
        Game.Run(12);
        Assert.Equal((true, false), (TutorialManage.Instance!.isTutorial, guest.isLeave));
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(MoreTutorialBase.MaxCombo));
        Assert.True(Game.RunUntil(() => guest.isLeave, 3));
    }

    [Fact]
    public void A_round_that_is_won_can_be_finished_while_the_cook_explains_something()
    {
        ServeLongestCombo();
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Condition_Level) = (1, 1, 0);
        Game.Run(2);
        Taps.Press(TopBar.instance!.ButtonPause);
        Game.Run(1);
        GameLoop.Find<PauseGameControll>()!.ClickBackMap();
        Game.Run(1);
        Taps.Press(GameLoop.Find<FinishNow>()!.GameObject.GetAll<Button>().Last(static button => button.Name != Kit.CloseName));
        Assert.True(Game.RunUntil(static () => GameWin.Instance != null, 10));
    }

    private CustomerObject ServeLongestCombo()
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial(MoreTutorialBase.MaxCombo, 0));
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 12));
        var guest = GameSetting.LstCustomerCreate.Find(static guest => guest.isOrder)!;
        for (var dish = 0; dish < 8; dish++) TopBar.instance!.UpdateClockCombo(guest, Vector2.Zero);
        guest.ProductID.Clear();
        guest.CusHappyDone();
        WaitForLesson(2);
        return guest;
    }
}
