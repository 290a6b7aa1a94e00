using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The lessons that begin by themselves on the map.</summary>
public sealed class LessonMapTests : MapViewFixture
{
    private static DataManager Data => DataManager.GetInstance();

    /// <summary>The level at which the player stands, the gate before them, the lesson's key, what the cook says, and the world. Levels without tables are left out.</summary>
    public static TheoryData<int, int, string, int, int> Lessons
    {
        get
        {
            (int Level, int Gate, string Key, int Steps, int World)[] all =
            [
                (2, 3, "TUTORIAL_NEXT_LEVEL", 1, 1), (3, 3, "UNLOCKGIFT", 1, 1), (4, 7, "TUTORIAL_HEART", 1, 1), (5, 7, "TUTORIAL_UPGRADE", 2, 1),
                (7, 11, "TUTORIAL_BOOST_1", 2, 1), (8, 11, "TUTORIAL_UPGRADE2", 2, 1), (10, 11, "TUTORIAL_BOOST_10", 1, 1), (11, 11, "TUTORIAL_COLLECT_KEY", 0, 1),
                (12, 21, "TUTORIAL_BOOST_5", 1, 1), (13, 21, "TUTORIAL_BOOST_3", 2, 1), (16, 21, "TUTORIAL_LEVEL11", 1, 1), (17, 21, "TUTORIAL_BOOST_6", 2, 1),
                (19, 21, "FREEBOOST_X2_COINS", 2, 1), (20, 21, "TUTORIAL_BOOST_26", 2, 1), (23, 31, "TUTORIAL_BOOST_11", 2, 1), (1, 11, "TUTORIAL_NEW_COIN", 1, 2),
            ];
            var lessons = new TheoryData<int, int, string, int, int>();
            foreach (var (level, gate, key, steps, world) in all)
            {
                if (level <= 11 || File.Exists(ContentFolder.File("tables/Cus_Order21.json"))) lessons.Add(level, gate, key, steps, world);
            }
            return lessons;
        }
    }

    [Theory]
    [MemberData(nameof(Lessons))]
    public void A_lesson_begins_when_it_is_due_and_can_be_followed_to_its_end(int level, int gate, string key, int steps, int world)
    {
        Open(world, level, gate, change: () =>
        {
            for (var won = 1; won < level; won++) Data.SetLevelStage(world, won, 1);
            if (key == "TUTORIAL_COLLECT_KEY") Data.GetDataWorld(1).TotalKeys = gate - 2;
            foreach (var restaurant in new[] { 2, 5 }) Data.GetDataRes(restaurant).UnlockRes = "ok";
            Data.SetTutorial("Tutorial11", 1);
            Data.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
            foreach (var known in key == "TUTORIAL_UPGRADE2" ? (string[])["TUTORIAL_UPGRADE", "TUTORIAL_DECORATE"] : []) Data.SetTutorial(known, 1);
            Data.GetDataWorld(world).Coins = 1000;
            UIMapHandle.isPlayGame = true;
            if (world == 2) (Data.GetDataWorld(1).UnlockState, Data.GetDataWorld(2).FIRSTPLAYMAP) = (90, GameSetting.ConvertTimeToString(Clock.UtcNow));
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8), "no lesson begins");
        var said = LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(key), $"another lesson came: {string.Join(" / ", said)}");
        Assert.Equal(steps, said.Count);
        Game.Run(1);
        Assert.Null(GameLoop.Find<MoreTutorialBase>());
        for (var closed = 0; closed < 8 && ManageLevel.Instance != null && !IsLevelScreenOpen; closed++)
        {
            if (!MapCourse.IsFree) Game.Strike(Key.Escape);
            Game.Run(2);
        }
        Assert.True(ManageLevel.Instance == null || IsLevelScreenOpen, "the map doesn't lead on");
    }

    [Theory]
    [InlineData(4, "TUTORIAL_HEART", -1, 0, false)]
    [InlineData(4, "TUTORIAL_HEART", -1, 7, false)]
    [InlineData(7, "TUTORIAL_BOOST_1", 1, 0, true)]
    [InlineData(13, "TUTORIAL_BOOST_3", 1, 0, false)]
    public void What_a_lesson_shows_is_in_view_also_when_the_map_is_moved_as_it_begins(int level, string key, int side, double held, bool isNear)
    {
        Open(level: level, gate: level + 4, change: () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial(key, 0);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
        if (isNear) Pointer.Scroll(20);
        var from = new Vector2(-400 * side, 250);
        Pointer.Press(from);
        Game.Step();
        for (var frame = 1; frame <= 8; frame++)
        {
            Pointer.Move(from + new Vector2(100 * side * frame, 0));
            Game.Step();
        }
        Game.Run(held);
        Pointer.Release(Pointer.Position);
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(key));
    }

    /// <summary>The words of the window are read with what the cook says.</summary>
    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    public void Before_level_2_the_cook_hides_nothing_that_its_window_says(int width)
    {
        Game.Resize(width, 720);
        Open(level: 2, gate: 3, change: static () =>
        {
            Data.SetLevelStage(1, 1, 1);
            Data.SetTutorial("Tutorial11", 1);
            Data.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime);
            UIMapHandle.isPlayGame = true;
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true, Pointed: not null }, 8));
        Game.Run(2);
        var bubble = TutorialManage.Instance!.GameObject.Find("Conversation")!;
        GameObject[] cook = [bubble, bubble.Find("Face")!];
        var words = GameLoop.Find<LevelScreen>()!.GameObject.GetAll<Label>().Where(static label => label.IsRunning && label.Text.Length > 0);
        Assert.DoesNotContain(words.Select(word => (word.Text, Covered: cook.Max(part => Overlap(word.GameObject, word.LettersRect, part)))), static word => word.Covered > 2);
    }

    private static float Overlap(GameObject thing, Rect part, GameObject other)
    {
        var (a, b) = (On(thing, part), On(other, other.Rect));
        var both = a.Intersect(b);
        return Math.Min(both.Width, both.Height);

        static Rect On(GameObject thing, Rect part)
        {
            var (middle, size) = (thing.ToCanvas(part.Center), part.Size * Vector2.Abs(thing.WorldScale));
            return new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
        }
    }

    [Fact]
    public void A_gift_box_brings_the_booster_of_its_level_too_and_the_lesson_shows_only_how_it_is_used()
    {
        var owned = 0;
        Open(level: 7, gate: 7, change: () =>
        {
            owned = Data.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST1);
            for (var won = 1; won < 7; won++) Data.SetLevelStage(1, won, 1);
            LessonPlayer.KnowAll();
            UIMapHandle.isPlayGame = true;
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_BOOST + "1", 0);
        });
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance is { } box && box.GameObject.GetAll<ItemRewardIAP2020>().Any(static card => card.Type == REWARD_TYPE.SupperCook), 8));
        Assert.Equal(owned + 1, Data.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST1));
        Assert.Contains(BoxReward2020.Instance!.GameObject.GetAll<Label>(), static label => label.Text.Contains(Localization.Translate("Shop6"), StringComparison.Ordinal));
        Game.Celebrate();
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 10));
        Assert.Single(LessonPlayer.Follow(Game));
        Assert.Equal((owned + 1, true), (Data.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST1), GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_BOOST + "1")));
    }

    [Theory]
    [InlineData(10, 10, 3)]
    [InlineData(17, 6, 3)]
    [InlineData(20, 26, 3)]
    public void Boosters_that_are_taken_fly_over_the_level_that_opens_at_once(int level, int number, int count)
    {
        Open(level: level, gate: 21, change: () =>
        {
            LessonPlayer.KnowAll();
            for (var won = 1; won < level; won++) Data.SetLevelStage(1, won, 1);
            Data.SetTutorial($"{PlayerPrefKey.TUTORIAL_BOOST}{number}", 0);
        });
        var owned = InBackpack();
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true, Pointed: not null }, 8));
        Game.Run(1);
        LessonPlayer.Tap();
        Game.Run(0.2);
        Assert.Equal((true, count), (IsLevelScreenOpen, GameLoop.Find<BoosterFlight>()?.GameObject.Children.Count));
        Assert.Equal(owned + count, InBackpack());
        Game.Run(1);
        Assert.Null(GameLoop.Find<BoosterFlight>());

        int InBackpack() => Data.m_DataCurrency.GetReceivedBooster(DataCurrency.SlotOf(number));
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(2)]
    public void The_lesson_about_a_booster_takes_no_tap_from_the_level_screen(double later)
    {
        Open(level: 7, gate: 11, change: static () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_BOOST + "1", 0);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
        LessonPlayer.Follow(Game, until: "Tut/Boot1_0");
        Game.Run(0.7);
        LessonPlayer.Tap();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelScreen>() is { } screen && Taps.CanPress(screen.btnUpgrade.GameObject), 5));
        Game.Run(later);
        Taps.Press(GameLoop.Find<LevelScreen>()!.btnUpgrade);
        Game.Run(1);
        Assert.NotNull(UpgradeController.Instance);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: false }, 1));
    }

    [Fact]
    public void Whoever_closes_the_level_during_its_lesson_has_the_map()
    {
        Open(level: 7, gate: 11, change: static () =>
        {
            LessonPlayer.KnowAll();
            for (var won = 1; won < 7; won++) Data.SetLevelStage(1, won, 1);
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_BOOST + "1", 0);
            UIMapHandle.isPlayGame = true;
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
        LessonPlayer.Follow(Game, until: "Tut/Boot1_1");
        Game.Run(0.7);
        Taps.Press(GameLoop.Find<LevelScreen>()!.btnClose);
        Game.Run(4);
        Assert.False(IsLevelScreenOpen);
    }

    [Fact]
    public void What_is_tapped_while_the_map_is_busy_opens_before_a_lesson()
    {
        Open(level: 4, gate: 7, change: static () =>
        {
            for (var won = 1; won < 4; won++) Data.SetLevelStage(1, won, 1);
            Data.SetTutorial("Tutorial11", 1);
            GameSetting.isShowCard = UIMapHandle.isPlayGame = true;
        });
        var wheel = ButtonMap.Instance!.Find("spin_wheel")!;
        Assert.True(Game.RunUntil(() => wheel.LocalScale.X > 0.5f, 3));
        Pointer.Press(wheel.ToCanvas(wheel.Rect.Center));
        Pointer.Release(wheel.ToCanvas(wheel.Rect.Center));
        Assert.True(Game.RunUntil(static () => GameLoop.Find<SpinWheel>() != null, 8));
        Assert.False(TutorialManage.Instance!.isTutorial);
        Game.Run(1);
        Game.Strike(Key.Escape);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
    }

    [Theory]
    [InlineData(139, 1, false)]
    [InlineData(140, 1, true)]
    [InlineData(1000, 1, true)]
    [InlineData(1000, 2, false)]
    public void The_first_lesson_about_upgrades_leaves_half_of_the_coins_and_is_for_those_who_have_upgraded_nothing(int coins, int ovenLevel, bool comes)
    {
        Open(level: 6, gate: 7, change: () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADE, 0);
            Data.SetItemUpgradeData(1, 2, ovenLevel);
            Data.GetDataWorld(1).Coins = coins;
        });
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(3);
        Assert.Equal(comes, TutorialManage.Instance!.isTutorial);
        if (!comes) return;
        LessonPlayer.Tap();
        Game.Run(0.5);
        Assert.Equal((2, coins - 70, null), (Data.GetItemUpgradeData(1, 2), GameConstan.GetCoin(), InfoUpgrade.Instance));
    }

    [Fact]
    public void Whoever_closes_what_the_lesson_about_upgrades_shows_keeps_the_coins_and_has_learned_it()
    {
        BeginFirstUpgrade();
        LessonPlayer.Follow(Game, until: "Tut/Upgrade_1");
        Game.Run(1);
        var coins = GameConstan.GetCoin();
        Game.Strike(Key.Escape);
        Game.Run(1);
        Assert.Equal(
            (null, false, coins, true),
            (InfoUpgrade.Instance, TutorialManage.Instance!.isTutorial, GameConstan.GetCoin(), GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_UPGRADE)));
    }

    [Fact]
    public void Whoever_goes_on_improving_the_kitchen_gets_no_second_lesson_about_it()
    {
        BeginFirstUpgrade();
        LessonPlayer.Follow(Game);
        Assert.False(GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_UPGRADE2));
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(2);
        Taps.Press(UpgradeController.Instance!.LstItemUpgrade.First(static tile => tile.IsAffordable && Taps.CanPress(tile.GameObject)));
        Game.Run(1);
        Taps.Press(InfoUpgrade.Instance!.btnUpgrade);
        Game.Run(0.5);
        Assert.True(GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_UPGRADE2));
    }

    [Theory]
    [InlineData(PlayerPrefKey.TUTORIAL_UPGRADE, 5, 7)]
    [InlineData(PlayerPrefKey.TUTORIAL_UPGRADE2, 8, 11)]
    public void Whoever_would_rather_play_than_upgrade_just_does(string lesson, int level, int gate)
    {
        Open(level: level, gate: gate, change: () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial(lesson, 0);
            (Data.GetDataWorld(1).Coins, UIMapHandle.isPlayGame) = (1000, true);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
        Game.Run(1.5);
        Taps.Press(GameLoop.Find<LevelScreen>()!.btnPlay);
        Assert.True(Game.RunUntil(static () => GameManage.Instance != null, 5));
        Assert.True(GameSetting.HasTutorial(lesson));
    }

    [Fact]
    public void Whoever_looks_at_a_thing_when_the_lesson_about_upgrades_begins_closes_it_first()
    {
        Open(level: 6, gate: 7, change: static () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADE, 0);
            Data.GetDataWorld(1).Coins = 1000;
        });
        Data.GetDataAchievement().AddScoreAchiment(AchievementId.Machines, 3);
        AchievementControl.CheckShowAchievement();
        Game.Run(0.5);
        Assert.True(achievementNotice.IsUnread);
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(0.2);
        UpgradeController.Instance!.LstItemUpgrade[0].OnClickUpgradeButton();
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance!.isTutorial, 5));
        Game.Run(1);
        Assert.Equal((true, false), (InfoUpgrade.Instance != null, TutorialManage.Instance!.HoldsTaps));
        Game.Strike(Key.Escape);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { Pointed: not null }, 2));
    }

    [Fact]
    public void Whoever_would_rather_upgrade_something_else_just_taps_it()
    {
        BeginFirstUpgrade();
        LessonPlayer.Follow(Game, until: "Tut/Upgrade_1");
        Game.Run(1.2);
        var thing = UpgradeController.Instance!.LstItemUpgrade.Last(static tile => Taps.CanPress(tile.GameObject));
        Taps.Press(thing);
        Game.Run(0.1);
        Assert.Equal((thing.id, false), (InfoUpgrade.Instance?.IDItem, TutorialManage.Instance!.isTutorial));
    }

    [Fact]
    public void The_way_out_of_a_window_is_only_seen_when_the_lesson_leaves_it_open()
    {
        Open(level: 2, gate: 3);
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialLevel2);
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen && TutorialManage.Instance?.Pointed != null, 8));
        Game.Run(1);
        var close = UIController.Instance!._objLevelScreen!.GameObject.GetAll<LevelScreen>().Single().btnClose.Image!;
        Assert.Equal(0, close.Alpha, 0.05f);
        Assert.True(TutorialManage.Instance!.Refuses(close.GameObject.Position));
        TutorialManage.Instance.EndLesson();
        Game.Run(1);
        Assert.Equal(1, close.Alpha, 0.05f);
        Assert.False(TutorialManage.Instance.Refuses(close.GameObject.Position));
    }

    [Fact]
    public void Who_has_built_up_the_kitchen_hears_of_the_achievement_on_leaving_it()
    {
        BeginFirstUpgrade();
        LessonPlayer.Follow(Game);
        Data.GetDataAchievement().AddScoreAchiment(AchievementId.Machines, 3);
        Taps.Press(UpgradeController.Instance!.btnClose);
        Game.Run(1);
        Assert.Equal((true, true), (achievementNotice.Showing, IsLevelScreenOpen));
        Assert.Contains(GameLoop.Find<achievementNotice>()!.GameObject.GetAll<Label>(), static label => label.Text == "Kitchen Builder I");
    }

    [Theory]
    [InlineData(1, true, true, false)]
    [InlineData(3, true, false, true)]
    [InlineData(1, false, false, false)]
    public void The_first_tap_on_a_won_level_tells_that_it_can_be_won_again(int stars, bool goesOn, bool opensLevel, bool tellsOfNoJob)
    {
        Open(change: () =>
        {
            Data.SetLevelStage(1, 4, stars);
            Data.SetTutorial("TUTORIAL_REPLAY", 0);
        });
        Path.OpenLevelScreen(4);
        Game.Run(2.5);
        Assert.Equal((true, true, false), (GameLoop.Find<TutorialReplayPopup>() != null, GameSetting.HasTutorial("TUTORIAL_REPLAY"), IsLevelScreenOpen));
        var popup = GameLoop.Find<TutorialReplayPopup>()!;
        Taps.Press(goesOn ? popup.btnContinue : PopupHands.CloseOf(popup));
        Game.Run(1);
        Assert.Equal((opensLevel, tellsOfNoJob), (IsLevelScreenOpen, GameLoop.Find<PopupNojob>() != null));
        if (!tellsOfNoJob) return;
        // Its button names the level to which it leads.
        Taps.Press(GameLoop.Find<PopupNojob>()!.GameObject.GetAll<Label>().Single(static label => label.Text == "Level 9").GameObject.Parent!);
        Game.Run(1);
        Assert.Equal((true, 9), (IsLevelScreenOpen, GameSetting.Num_Levels));
    }

    [Fact]
    public void Only_who_never_saw_the_way_into_a_level_is_shown_it_later()
    {
        Open(level: 16, gate: 21, change: static () => Data.SetTutorial("TUTORIAL_NEXT_LEVEL", 0));
        GameSetting.Num_Levels = 16;
        Assert.Equal(TypeMoreTutorial.TutorialLevel11, MoreTutorialBase.Due(LessonMoment.LevelScreen)?.Type);
        Data.SetTutorial("TUTORIAL_NEXT_LEVEL", 1);
        Assert.Null(MoreTutorialBase.Due(LessonMoment.LevelScreen));
    }

    [Theory]
    [InlineData(4, "TUTORIAL_HEART", "spin_wheel")]
    [InlineData(7, "TUTORIAL_BOOST_1", "spin_wheel")]
    [InlineData(23, "TUTORIAL_BOOST_11", "tasks")]
    public void The_gift_of_a_lesson_comes_also_to_those_who_go_to_the_level_another_way(int level, string lesson, string button)
    {
        Open(1, level, level + 4, change: () =>
        {
            for (var won = 1; won < level; won++) Data.SetLevelStage(1, won, 1);
            LessonPlayer.KnowAll();
            foreach (var known in new[] { "UNLOCKGIFT", "FREEBOOST_X2_COINS" }) Data.SetTutorial(known, 1);
            Data.SetTutorial(lesson, 0);
            (GameSetting.isShowKey, GameSetting.Num_Levels) = (true, level - 1);
        });
        var before = Gifts();
        // The key of the last level still flies.
        var rect = ButtonMap.Instance!.Find(button)!;
        Game.Tap(rect.ToCanvas(rect.Rect.Center));
        Game.Run(4);
        var way = DailyTaskController.intance?.FirstWay;
        if (way != null && Taps.CanPress(way)) Taps.Press(way);
        Game.Run(6);
        LessonPlayer.Follow(Game);
        // The level is won, and the player comes back.
        Data.SetLevelStage(1, level, 1);
        (Data.GetDataWorld(1).UnlockState, Data.GetDataWorld(1).TotalKeys) = (level + 1, level);
        Game.Load("SceneMap1");
        Game.Run(3);
        LessonPlayer.Follow(Game);
        Assert.True(GameSetting.HasTutorial(lesson));
        Assert.NotEqual(before, Gifts());

        static (int, int, bool) Gifts() => (Data.m_DataCurrency.Boost1, Data.m_DataCurrency.Boost11, GameSetting.CheckImmortalHeart());
    }

    [Fact]
    public void The_gate_opens_the_next_levels_as_its_landmark_does()
    {
        Open(level: 21, gate: 21, keys: 20);
        UIMapHandle.OnShowPopupUnlock();
        Game.Run(1);
        UnlockLevel.Instance!.ClickUnlock();
        Assert.True(Game.RunUntil(static () => MysteryGift.Instance != null, 10), "the landmark gives nothing");
        Assert.Equal((31, null), (KeyLock.Level, UnlockLevel.Instance));
    }

    private void BeginFirstUpgrade()
    {
        Open(level: 5, gate: 7, change: static () =>
        {
            for (var won = 1; won < 5; won++) Data.SetLevelStage(1, won, 1);
            Data.SetTutorial("Tutorial11", 1);
            (Data.GetDataWorld(1).Coins, UIMapHandle.isPlayGame) = (1000, true);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 8));
    }
}
