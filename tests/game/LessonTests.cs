using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

public sealed class LessonTests : LevelFixture
{
    private const int LevelsOfFirstWorld = 90;
    private const int BurnLevel = 9;

    /// <summary>All levels that begin with a lesson, in restaurants that are open.</summary>
    public static TheoryData<int, int> Levels
    {
        get
        {
            var restaurants = Read<Dictionary<int, Restaurant>>("Restaurant").Values.Where(static restaurant => restaurant.Status == 1).ToArray();
            var levels = new TheoryData<int, int> { { BurnLevel, 1 } };
            foreach (var lesson in Read<List<StepTut>>("Tutorials"))
            {
                var (level, world) = lesson.Level > LevelsOfFirstWorld ? (lesson.Level - LevelsOfFirstWorld, 2) : (lesson.Level, 1);
                if (Array.Exists(restaurants, restaurant => restaurant.id > 4 == world > 1 && level >= restaurant.LevelStart && level <= restaurant.LastLevel)) levels.Add(level, world);
            }
            return levels;
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void Every_lesson_of_a_level_can_be_followed_to_its_end(int level, int world)
    {
        GameSetting.GoTo(world);
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(world, level);
        foreach (var booster in (BOOST_TYPE[])[BOOST_TYPE.BOOST5, BOOST_TYPE.BOOST10]) DataManager.GetInstance().m_DataCurrency.AddBooster(booster, 3, "", "");
        Open(level, () =>
        {
            foreach (var key in MoreTutorialBase.KeysInLevels) DataManager.GetInstance().SetTutorial(key, 0);
        });
        var served = GameSetting.Current_Dishes;
        WaitForLesson(12);
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(BaseTutorial.Key));
        if (level is not (10 or 12)) Assert.True(GameSetting.Current_Dishes > served || Game.RunUntil(() => GameSetting.Current_Dishes > served, 3));
        Assert.Null(GameLoop.Find<BaseTutorial>());
        Assert.True(Game.RunUntil(static () => Level.LstItemClick.Exists(static item => Taps.CanPress(item.GameObject)), 5), "taps are still held back");
    }

    [Theory]
    [InlineData(10, 10)]
    [InlineData(12, 5)]
    public void Whoever_would_rather_serve_impatient_guests_than_calm_them_just_does(int level, int booster)
    {
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(1, level);
        DataManager.GetInstance().m_DataCurrency.AddBooster((BOOST_TYPE)(booster - 1), 3, "", "");
        Open(level, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        Game.Run(1);
        var guests = GameSetting.LstCustomerCreate.ToArray();
        var bot = new LevelBot(Skill.Beginner);
        Assert.True(Game.RunUntil(() =>
        {
            bot.Step();
            return TutorialManage.Instance is not { isTutorial: true };
        }, 60));
        Assert.All(guests, static guest => Assert.True(guest.isServe));
        Assert.Equal((true, 3), (GameSetting.HasTutorial(BaseTutorial.Key), DataManager.GetInstance().m_DataCurrency.GetBooster((BOOST_TYPE)(booster - 1))));
    }

    [Fact]
    public void Guests_who_are_to_be_calmed_lose_their_patience_before_the_eyes_of_the_player()
    {
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(1, 10);
        DataManager.GetInstance().m_DataCurrency.AddBooster(BOOST_TYPE.BOOST10, 3, "", "");
        Open(10, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        var guest = GameSetting.LstCustomerCreate[0];
        var bar = guest.StatusObj.TimeLest.TimeBar;
        var (before, largestStep) = (bar.FillAmount, 0f);
        Assert.False(guest.isAngry);
        Assert.True(Game.RunUntil(() =>
        {
            (before, largestStep) = (bar.FillAmount, Math.Max(largestStep, before - bar.FillAmount));
            return guest.isAngry;
        }, 5));
        Assert.Equal(0.25f, bar.FillAmount, 2);
        Assert.InRange(largestStep, 0.001f, 0.1f);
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

        while (!Taps.CanPress(dough))
        {
            LessonPlayer.Tap();
            Game.Run(1);
        }
        Game.Run(0.6);
        Assert.True(TutorialManage.Instance!.isTutorial);
        Taps.Press(dough);
        Game.Run(0.1);
        Assert.True(oven.isNull);
        Assert.False(TutorialManage.Instance.isTutorial);
    }

    [Theory]
    [InlineData("Tutorial_burn", 1)]
    [InlineData("TUTORIAL_TIPS", 1)]
    [InlineData("tut_notrash", 1)]
    [InlineData("Tutorial_need_time", 2)]
    [InlineData("Tutorial_need_cus", 2)]
    [InlineData(PlayerPrefKey.TUTORIAL_NEED_SC, 1)]
    public void A_lesson_about_something_new_can_be_followed_to_its_end(string key, int steps)
    {
        Open(8, () =>
        {
            DataManager.GetInstance().SetTutorial(key, 0);
            GameSetting.Mode_Level = key == "Tutorial_need_time" ? 1 : 0;
            GameSetting.Condition_Level = key is "tut_notrash" or PlayerPrefKey.TUTORIAL_NEED_SC ? 1 : 0;
            (GameSetting.Type_Level, GameSetting.CUS_NUM) = (2, 20);
        });
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame, 8));
        Game.Run(1);
        GameSetting.Current_Dishes = GameSetting.GOAL - 1;
        switch (key)
        {
            case "Tutorial_burn":
                var oven = Level.LstItemClick[1]._clock!;
                oven.GameObject.SetActive(true);
                oven.time = oven.TimeCook + oven.TimeBurnt;
                break;
            case "TUTORIAL_TIPS":
                Assert.True(Game.RunUntil(static () => Level.lstBar.Exists(static seat => seat.ObjCustomerCurrent != null), 8));
                EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, Vector2.Zero, false));
                Game.Run(0.3);
                Assert.False(TutorialManage.Instance!.isTutorial, "the lesson comes while somebody is waiting");
                GameSetting.DestroyAllCus();
                EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, Vector2.Zero, false));
                break;
            case "Tutorial_need_time": GameSetting.CUS_NUM = 1; break;
            case "Tutorial_need_cus":
                GameSetting.DestroyAllCus();
                Level.CusNum_Level = 0;
                break;
            case PlayerPrefKey.TUTORIAL_NEED_SC: GameSetting.isItemRecebin = true; break;
        }
        WaitForLesson(30);
        Assert.Equal(steps, LessonPlayer.Follow(Game).Count);
        Assert.True(GameSetting.HasTutorial(key));
        Game.Run(1);
        Assert.Equal((null, false), (GameLoop.Find<LevelOffer>(), GameSetting.isOnPause));
    }

    [Fact]
    public void The_lesson_about_burnt_food_shows_where_it_is_and_ends_when_it_was_thrown_away()
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial("Tutorial_burn", 0));
        var ovens = Level.LstItemClick.Skip(1).Take(2).Select(static oven => oven._clock!).ToArray();
        foreach (var oven in ovens) oven.GameObject.SetActive(true);
        foreach (var oven in ovens) oven.time = oven.TimeCook + oven.TimeBurnt;
        WaitForLesson(5);
        Game.Run(1.5);
        var ring = TutorialManage.Instance!.GameObject.GetAll<Image>().First(static image => image.PictureName == "ui/button/tap_ring").GameObject;
        Assert.False(ring.ActiveInHierarchy);
        Game.Tap(new(0, 300));
        Assert.True(ring.ActiveInHierarchy, "a tap beside the burnt food gets no answer");
        LessonPlayer.Tap();
        Game.Run(0.5);
        Assert.Equal((1, false, true), (ovens.Count(static oven => oven.Burn), TutorialManage.Instance.isTutorial, GameSetting.HasTutorial("Tutorial_burn")));
    }

    [Fact]
    public void Every_lesson_of_a_feature_has_its_steps_and_texts()
    {
        Begin(1);
        var steps = Read<List<MyArray>>("MoreTutorialGP").ToDictionary(static entry => entry.Type, static entry => entry.StepTutorial);
        var lessons = MoreTutorialBase.All.ToArray();
        Assert.Equal(lessons.Length, lessons.Select(static lesson => lesson.Type).Distinct().Count());
        Assert.All(lessons, lesson => Assert.All(steps[lesson.Type.ToString()], static step => Assert.True(Localization.HasTerm(step.Text), step.Text)));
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
    public void A_tap_that_was_on_its_way_still_reaches_the_kitchen_when_a_lesson_begins()
    {
        Open(8, static () => DataManager.GetInstance().SetTutorial("TUTORIAL_TIPS", 0));
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame, 8));
        GameSetting.DestroyAllCus();
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (5, Vector2.Zero, false));
        WaitForLesson(2);
        Game.Run(0.5);
        Assert.True(CanCook());
        Game.Run(0.6);
        Assert.False(CanCook());
        LessonPlayer.Follow(Game);
        Assert.True(CanCook());

        static bool CanCook() => Level.LstItemClick.Exists(static item => Taps.CanPress(item.GameObject));
    }

    [Fact]
    public void The_guest_with_the_longest_combo_stays_until_it_was_explained()
    {
        Begin(8, static () => DataManager.GetInstance().SetTutorial(MoreTutorialBase.MaxCombo, 0));
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 12));
        var guest = GameSetting.LstCustomerCreate.Find(static guest => guest.isOrder)!;
        for (var dish = 0; dish < 8; dish++) TopBar.instance!.UpdateClockCombo(guest, Vector2.Zero);
        guest.ProductID.Clear();
        guest.CusHappyDone();
        WaitForLesson(2);
        Game.Run(12);
        Assert.Equal((true, false), (TutorialManage.Instance!.isTutorial, guest.isLeave));
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(MoreTutorialBase.MaxCombo));
        Assert.True(Game.RunUntil(() => guest.isLeave, 3));
    }

    [Fact]
    public void What_the_cook_says_stays_on_the_screen_when_the_window_becomes_narrow()
    {
        GameSetting.LoadJsonTutorials();
        Game.Resize(1600, 720);
        Open(2, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        var sentences = 0;
        while (TutorialManage.Instance is { isTutorial: true } overlay)
        {
            if (overlay.GameObject.Find("Conversation") is { ActiveInHierarchy: true } bubble)
            {
                sentences++;
                Game.Resize(960, 720);
                Game.Run(0.2);
                var room = (Screen.Size.X - bubble.Size.X) / 2;
                Assert.InRange(bubble.AnchoredPosition.X, -room, room);
                Game.Resize(1600, 720);
            }
            LessonPlayer.Tap();
            Game.Run(0.7);
        }
        Assert.InRange(sentences, 3, 100);
    }

    [Fact]
    public void A_step_may_light_up_two_things_and_let_only_time_lead_on()
    {
        GameSetting.Tutorial =
        [
            new StepTut
            {
                Level = 2,
                StepTutorialLevel =
                [
                    new() { EnumTarget = 6, PosTarget1 = (int)PosTarget.PAN1, PosTarget2 = (int)PosTarget.STORAGE1, numAction = 2 },
                    new() { EnumTarget = 1, PosTarget1 = (int)PosTarget.PAN1, idClick = 1, numAction = 8, WaitNextStep = 4 },
                    new() { EnumTarget = 1, PosTarget1 = (int)PosTarget.STORAGE1, numAction = 2, isFinish = 1 },
                ],
            },
        ];
        Open(2, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        var cover = TutorialManage.Instance!.GameObject.GetAll<Cover>().Single();
        Assert.True(Game.RunUntil(() => cover.Holes.Count == 2, 5));
        LessonPlayer.Tap();
        Game.Run(0.8);
        Assert.Single(cover.Holes);
        var catcher = TutorialManage.Instance.GameObject.Find("Catcher")!;
        Assert.True(catcher.ActiveInHierarchy);
        LessonPlayer.Tap();
        Game.Run(1);
        Assert.False(catcher.ActiveInHierarchy);
        Game.Run(3);
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(BaseTutorial.Key));
    }

    [Fact]
    public void A_second_lesson_waits_for_the_first()
    {
        Begin(1);
        foreach (var key in (string[])["tut_noburn", MoreTutorialBase.MaxCombo]) DataManager.GetInstance().SetTutorial(key, 0);
        GameSetting.Condition_Level = 2;
        TopBar.instance!.objLevelCondition.SetActive(true);
        var holder = UIGameplayManager.Instance!.ObjectTut;
        holder.Add<MoreTutorialBase>().InitStep(TypeMoreTutorial.TutorialCondition);
        holder.Add<MoreTutorialBase>().InitStep(TypeMoreTutorial.TutorialCondition);
        Game.Run(2);
        LessonPlayer.Tap();
        Game.Run(2);
        Assert.True(GameSetting.HasTutorial("tut_noburn"));
        Assert.False(TutorialManage.Instance!.isTutorial);
        Assert.Null(GameLoop.Find<MoreTutorialBase>());
    }

    private void WaitForLesson(double limit) => Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, limit), "no lesson begins");

    private static T Read<T>(string table) where T : new() => Json.Read<T>(ContentFolder.ReadText($"tables/{table}.json")!, table);
}
