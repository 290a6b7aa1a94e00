using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

public sealed class LessonTests : LessonFixture
{
    private const int LevelsOfFirstWorld = 90;

    /// <summary>All levels that begin with a lesson, in restaurants that are open.</summary>
    public static TheoryData<int, int> Levels
    {
        get
        {
            var restaurants = Read<Dictionary<int, Restaurant>>("Restaurant").Values.Where(static restaurant => restaurant.Status == 1).ToArray();
            var levels = new TheoryData<int, int>();
            foreach (var lesson in Read<List<StepTut>>("Tutorials").Where(static lesson => lesson.StepTutorialLevel[0].pauseTimeWaitCus == 0))
            {
                var (level, world) = lesson.Level > LevelsOfFirstWorld ? (lesson.Level - LevelsOfFirstWorld, 2) : (lesson.Level, 1);
                if (Array.Exists(restaurants, restaurant => restaurant.id > 4 == world > 1 && level >= restaurant.LevelStart && level <= restaurant.LastLevel))
                {
                    levels.Add(level, world);
                }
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
        Open(level, () =>
        {
            foreach (var key in MoreTutorialBase.KeysInLevels) DataManager.GetInstance().SetTutorial(key, 0);
        });
        var served = GameSetting.Current_Dishes;
        WaitForLesson(12);
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(BaseTutorial.Key));
        Assert.True(GameSetting.Current_Dishes > served || Game.RunUntil(() => GameSetting.Current_Dishes > served, 3));
        Assert.Null(GameLoop.Find<BaseTutorial>());
        Assert.True(Game.RunUntil(static () => Level.LstItemClick.Exists(static item => Taps.CanPress(item.GameObject)), 5), "taps are still held back");
    }

    /// <summary>Whoever taps everything at once, again and again, cooks all the same.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(4, 1)]
    [InlineData(11, 1)]
    [InlineData(61, 1)]
    [InlineData(91, 2)]
    public void A_lesson_takes_no_tap_from_the_kitchen(int level, int world)
    {
        GameSetting.GoTo(world);
        GameSetting.LoadJsonTutorials();
        GameData.OnSetLevelUnlock(world, level);
        Open(level, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        var things = Level.LstItemClick.Select(static item => item.GameObject).Concat(Level.lstStorage.Select(static plate => plate.GameObject)).ToArray();
        Game.Run(1);
        for (var (tap, began) = (0, Clock.Time); TutorialManage.Instance is { isTutorial: true }; tap++)
        {
            var thing = things[tap % things.Length];
            if (thing.ActiveInHierarchy)
            {
                Assert.True(Taps.CanPress(thing), $"{thing.Name} takes no tap");
                Taps.Press(thing);
            }
            Game.Run(0.15);
            Assert.True(Clock.Time - began < 90, "the lesson doesn't end");
        }
        Assert.True(GameSetting.Current_Dishes > 0);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void One_tap_pauses_a_lesson_that_lets_the_kitchen_work_and_it_goes_on_afterwards(int level)
    {
        GameSetting.LoadJsonTutorials();
        Open(level, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        Game.Run(2);
        Taps.Press(TopBar.instance!.ButtonPause);
        Game.Run(1);
        var panel = GameLoop.Find<PauseGameControll>()!;
        Assert.False(Taps.CanPress(TutorialManage.Instance!.GameObject.Find("Catcher")!), "the lesson lies above the panel");
        Taps.Press(panel.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName));
        Game.Run(1);
        Assert.Equal((false, true, true), (GameSetting.isOnPause, TutorialManage.Instance.isTutorial, TutorialManage.Instance.IsSpeaking));
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(BaseTutorial.Key));
    }

    [Theory]
    [InlineData("Tutorial_burn", 2)]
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
    public void The_first_offer_of_more_guests_is_as_bright_as_all_later_ones()
    {
        Begin(8, static () =>
        {
            DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUTORIAL_NEED_CUS, 0);
            (GameSetting.Type_Level, GameSetting.Mode_Level) = (2, 0);
        });
        (GameSetting.Current_Dishes, Level.CusNum_Level) = (GameSetting.GOAL - 1, 0);
        Level.OnCheckInitBoostNM();
        Assert.True(Game.RunUntil(static () =>
        {
            LessonPlayer.Tap();
            return GameLoop.Find<NeedBuyCus>() != null;
        }, 10));
        Game.Run(0.35);
        Assert.False(TutorialManage.Instance!.GameObject.Find("Cover")!.ActiveSelf);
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
                Game.Run(0.2);
            }
            LessonPlayer.Tap();
            Game.Run(0.7);
        }
        Assert.InRange(sentences, 2, 100);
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
    public void Nobody_comes_while_a_beginner_reads_what_was_learned()
    {
        GameSetting.LoadJsonTutorials();
        Open(1, static () => DataManager.GetInstance().SetTutorial(BaseTutorial.Key, 0));
        WaitForLesson(12);
        LessonPlayer.Follow(Game, until: "Tut/L1_5");
        Game.Run(20);
        Assert.True(TutorialManage.Instance!.IsSpeaking);
        Assert.DoesNotContain(GameSetting.LstCustomerCreate, static guest => !guest.isServe);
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

    [Fact]
    public void Nobody_is_taught_to_keep_a_rule_that_a_booster_keeps()
    {
        Begin(1);
        DataManager.GetInstance().SetTutorial("tut_noburn", 0);
        GameSetting.Condition_Level = LevelRule.NoBurning;
        Assert.True(MoreTutorialBase.CanBegin(TypeMoreTutorial.TutorialCondition));
        GameSetting.isNofire = true;
        Assert.False(MoreTutorialBase.CanBegin(TypeMoreTutorial.TutorialCondition));
    }

    private static T Read<T>(string table) where T : new() => Json.Read<T>(ContentFolder.ReadText($"tables/{table}.json")!, table);
}
