using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What the player does on the map comes before what opens there by itself.</summary>
public sealed class MapVisitTests : MapChainFixture
{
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
    public void Whoever_has_pulled_the_map_and_taps_the_next_level_gets_there_after_what_has_arrived()
    {
        Visit(30, 31, static () => Order(1, 2));
        Pull(new Vector2(0, 100), new Vector2(40, 100));
        Taps.Press(Path.NodeOf(30)!);
        Assert.True(Game.RunUntil(static () => ItemUpgradeDone.instance != null, 1));
        Assert.Equal(["ItemUpgradeDone"], CloseAll());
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
    public void Whoever_closes_what_he_has_opened_himself_has_time_for_the_next_thing()
    {
        Visit(30, 31, static () => { });
        Game.Run(0.5);
        Taps.Press(ButtonMap.Instance!.InView("shop")!);
        Assert.True(Game.RunUntil(static () => ShopController.Instance != null, 1));
        Game.Run(1);
        Taps.Press(PopupHands.CloseOf(ShopController.Instance!));
        ExpectTimeToChoose();
    }

    [Fact]
    public void A_tap_on_a_window_that_has_just_opened_by_itself_was_meant_for_the_map()
    {
        Visit(30, 31, static () => { });
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 10));
        var play = GameLoop.Find<LevelScreen>()!.btnPlay.GameObject;
        for (var tap = 0; tap < 2; tap++)
        {
            Pointer.Press(play.Position);
            Pointer.Release(play.Position);
            Game.Run(0.2);
            Assert.Equal((true, tap > 0), (IsLevelScreenOpen, LoadingNew.Instance != null));
            Game.Run(0.3);
        }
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
        Game.Load("SceneDecorate1");
        Game.Run(1);
        Game.Load("SceneMap1");
        Game.Run(6);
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
        ExpectTimeToChoose();
    }

    [Fact]
    public void A_lesson_leaves_who_has_opened_something_else_in_peace_and_comes_after_the_next_round()
    {
        BeginInvitation();
        UIController.Instance!.InitPopupUIAchievements();
        for (var frame = 0; frame < 90; frame++)
        {
            Game.Step();
            Assert.Equal((false, null), (TutorialManage.Instance!.IsSpeaking, TutorialManage.Instance.Pointed));
        }
        LevelStart.Choose(6);
        WinRounds(1);
        Game.Load("SceneMap1");
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true, Pointed: not null }, 10));
    }

    [Fact]
    public void Whoever_has_been_in_the_garden_is_not_invited_there()
    {
        BeginInvitation();
        Game.Load("SceneDecorate1");
        Game.Run(1);
        WinRounds(1);
        Game.Load("SceneMap1");
        Assert.Empty(CloseAll());
        Assert.False(TutorialManage.Instance!.isTutorial);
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
        AudioManage.instance._sound.Stop();
        Game.Strike(Key.Escape);
        Assert.True(AudioManage.instance._sound.IsPlaying);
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

    // The cook is about to tell of the garden.
    private void BeginInvitation()
    {
        ComeFromRounds(1, 6, 7, static () =>
        {
            foreach (var lesson in new[] { PlayerPrefKey.TUTORIAL_DECORATE, PlayerPrefKey.TUTORIAL_DECORATE_MAP }) Data.SetTutorial(lesson, 0);
        });
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 10));
        Assert.False(TutorialManage.Instance!.IsSpeaking);
    }

    // In the end the map leads on all the same.
    private void ExpectTimeToChoose()
    {
        Game.Run(2);
        Assert.False(IsLevelScreenOpen);
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 3));
    }

    private void Pull(Vector2 from, Vector2 to)
    {
        Pointer.Press(from);
        Game.Step();
        Pointer.Move(to);
        Game.Step();
        Pointer.Release(to);
        Game.Step();
    }
}
