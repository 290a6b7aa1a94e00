using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What becomes of a lesson that the player leaves, and of what has to wait for one.</summary>
public sealed class LeftLessonTests : MapChainFixture
{
    private const int Item = 2;

    public static TheoryData<TypeMoreTutorial, Action> InWindows => new()
    {
        { TypeMoreTutorial.TutorialSSP, static () => UIController.Instance!.InitSSP() },
        { TypeMoreTutorial.TutorialBNP, static () => UIController.Instance!.InitBonusPass() },
        { TypeMoreTutorial.TutorialPopupAds, static () => UIController.Instance!.InitRewardAdsMap() },
    };

    private static bool IsTaught => TutorialManage.Instance is { isTutorial: true, Pointed: not null };

    [Theory]
    [MemberData(nameof(InWindows))]
    public void A_lesson_in_a_window_comes_until_it_was_followed(TypeMoreTutorial lesson, Action open)
    {
        Open(level: 30, gate: 31, change: static () =>
        {
            LessonPlayer.KnowAll();
            Events.BeginSeason();
            Events.BeginBonusPass();
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_POPUP_ADS, 0);
        });
        for (var visit = 0; visit < 2; visit++)
        {
            Assert.False(IsLearned());
            open();
            Assert.True(Game.RunUntil(static () => IsTaught, 10), $"no lesson at visit {visit + 1}");
            Game.Run(1);
            if (visit > 0) break;
            Game.Strike(Key.Escape);
            Game.Run(2);
        }
        LessonPlayer.Tap();
        Game.Run(0.5);
        Assert.True(IsLearned());

        bool IsLearned() => MoreTutorialBase.All.Single(known => known.Type == lesson).IsLearned();
    }

    [Fact]
    public void What_was_delivered_makes_way_for_a_lesson_and_is_in_the_kitchen_all_the_same()
    {
        ComeFromRounds(1, 20, 21, static () =>
        {
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_BOOST + "26", 0);
            Order(2, Item);
        });
        var before = Data.GetItemUpgradeData(2, Item);
        Assert.True(Game.RunUntil(static () => IsTaught, 8));
        LessonPlayer.Follow(Game);
        Game.Run(3);
        Assert.Equal((true, null), (IsLevelScreenOpen, ItemUpgradeDone.instance));
        Taps.Press(GameLoop.Find<LevelScreen>()!.btnPlay);
        Assert.True(Game.RunUntil(static () => GameManage.Instance != null, 5));
        Assert.Equal(before + 1, Data.GetItemUpgradeData(2, Item));
    }

    [Fact]
    public void Whoever_goes_to_the_level_in_place_of_the_shop_is_told_of_its_gift_after_another_round()
    {
        ComeFromRounds(1, 19, 21, static () => Data.SetTutorial(PlayerPrefKey.FREEBOOST_X2_COINS, 0));
        Assert.True(Game.RunUntil(static () => IsTaught, 8));
        Game.Run(1);
        ButtonMap.Instance!.ClickPlayButton();
        Game.Run(3);
        Assert.Equal((true, false), (IsLevelScreenOpen, IsTaught));
        // The player stands at the next gate, where a key is missing.
        (Data.GetDataWorld(1).UnlockState, Data.GetDataWorld(1).TotalKeys) = (21, 19);
        KeyRack.See();
        WinRounds(1);
        Game.Load("SceneMap1");
        Assert.True(Game.RunUntil(static () => IsTaught, 8));
        Assert.Equal(PositionTarget.ButtonShop, TutorialManage.Instance!.Pointed);
    }

    [Theory]
    [InlineData(PlayerPrefKey.FREEBOOST_X2_COINS, false)]
    [InlineData(PlayerPrefKey.TUTORIAL_DAILY_TASK, true)]
    public void Whoever_comes_from_a_lesson_of_the_map_finds_the_level_in_the_middle_between_its_guests(string lesson, bool follows)
    {
        ComeFromRounds(1, 19, 21, () =>
        {
            Data.SetTutorial(PlayerPrefKey.FREEBOOST_X2_COINS, 1);
            Data.SetTutorial(lesson, 0);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 8));
        Game.Run(1);
        if (follows) LessonPlayer.Follow(Game);
        else Taps.Press(ButtonMap.Instance!.GameObject.GetAll<Button>().Single(static button => button.Name == "Play"));
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 10));
        Game.Run(1);
        var stand = GameLoop.Find<LevelScreen>()!.GameObject.GetAll<AsideInLessons>().Single().GameObject;
        Assert.Equal((0, 2), (stand.AnchoredPosition.X, stand.Children.Count(static part => part is { Name: "Guest", ActiveSelf: true })));
    }

    [Theory]
    [InlineData(14)]
    [InlineData(18)]
    public void The_place_of_each_missing_key_leads_to_its_level(int level)
    {
        ComeFromRounds(1, 21, 21, static () =>
        {
            for (var won = 1; won < 21; won++) Data.SetLevelStage(1, won, won is 14 or 18 ? 1 : 3);
            Data.GetDataWorld(1).TotalKeys = 18;
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_COLLECT_KEY, 0);
        });
        Assert.True(Game.RunUntil(static () => GameLoop.Find<KeyRack>() != null, 10));
        Assert.False(Game.RunUntil(static () => !TutorialManage.Instance!.HoldsTaps, 4), "a tap reaches what lies below the board");
        Assert.True(IsTaught);
        Taps.Press(TutorialManage.Instance!.GameObject.GetAll<Button>().Single(button => button.GameObject.Parent!.Name == $"Key{level}"));
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 2));
        Assert.Equal((level, false), (GameSetting.Num_Levels, IsTaught));
    }

    [Fact]
    public void A_lesson_lets_the_player_read_of_an_achievement_first()
    {
        Visit(30, 31, static () => { });
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 10));
        Data.GetDataAchievement().AddScoreAchiment(AchievementId.Machines, 3);
        AchievementControl.CheckShowAchievement();
        Assert.True(achievementNotice.IsUnread);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_LEVEL11, 0);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_NEXT_LEVEL, 0);
        MoreTutorialBase.Begin(TypeMoreTutorial.TutorialLevel11);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance!.isTutorial || !achievementNotice.IsUnread, 5));
        Assert.False(achievementNotice.IsUnread);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance!.isTutorial, 1));
    }
}
