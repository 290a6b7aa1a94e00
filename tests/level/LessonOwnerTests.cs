using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Lessons that never leave the player in front of a screen without an answer.</summary>
public sealed class LessonOwnerTests : MapViewFixture
{
    private static DataManager Data => DataManager.GetInstance();

    private static bool IsLevelOpen => UIController.Instance?._objLevelScreen?.GameObject.ActiveInHierarchy == true;

    [Fact]
    public void A_player_without_coins_can_go_into_level_5()
    {
        Open(1, 5, 7, change: static () =>
        {
            for (var won = 1; won < 5; won++) Data.SetLevelStage(1, won, 1);
            foreach (var lesson in (string[])["Tutorial11", "TUTORIAL_NEXT_LEVEL", "UNLOCKGIFT", "TUTORIAL_HEART"]) Data.SetTutorial(lesson, 1);
            Data.GetDataWorld(1).Coins = 0;
            UIMapHandle.isPlayGame = true;
        });
        Game.Run(2);
        Press(GameLoop.Find<LevelScreen>()!.btnPlay.GameObject, 1);
        Assert.True(Game.RunUntil(static () => GameManage.Instance != null, 10));
    }

    [Fact]
    public void A_lesson_on_the_map_goes_on_when_the_map_looks_for_the_next_thing_to_show()
    {
        Open(level: 3, gate: 3, change: static () => Data.SetTutorial("Tutorial11", 1));
        Game.Run(2);
        UIMapHandle.Instance!.RefreshShowPopup();
        Game.Run(1);
        for (var taps = 0; taps < 30; taps++)
        {
            LessonPlayer.Tap();
            Game.Run(1);
        }
        Assert.True(GameSetting.HasTutorial("UNLOCKGIFT"), "30 taps do nothing, the map is blocked");
    }

    [Fact]
    public void A_new_world_shows_no_kitchen_of_the_old_one()
    {
        Open(1, 90, 90, 90, static () =>
        {
            Data.GetDataWorld(1).RewardWorld = 1;
            GameSetting.GoTo(1, 4);
            for (var restaurant = 1; restaurant < 5; restaurant++) Data.GetDataRes(restaurant).UnlockRes = "ok";
        });
        ObjectMap.Instance!.ClickBtnNextWorld();
        Assert.True(Game.RunUntil(static () => Scenes.Current.Name == "SceneMap2", 20));
        Game.Run(4);
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(1);
        Assert.NotEqual(4, UpgradeController.Instance?.LstItemUpgrade[0].Restaurant);
    }

    [Fact]
    public void Escape_opens_no_pause_panel_under_a_lesson()
    {
        AnyContent.Use();
        GameSetting.GoTo(1);
        GameSetting.LoadJsonTutorials();
        LevelStart.Choose(1);
        Game.Load(6);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 12));
        Game.Run(1.5);
        Escape();
        Game.Run(1);
        var panel = UIGameplayManager.Instance!._uiGamePause!;
        Assert.False(
            panel.ActiveInHierarchy && !panel.GetAll<Button>().Any(static button => Taps.CanPress(button.GameObject)),
            "the pause panel is open and none of its buttons can be tapped");
    }

    [Fact]
    public void Guests_come_again_after_a_second_chance_that_followed_the_first_long_combo()
    {
        AnyContent.Use();
        LevelStart.Choose(12);
        foreach (var lesson in MoreTutorialBase.KeysInLevels) Data.SetTutorial(lesson, lesson == MoreTutorialBase.MaxCombo ? 0 : 1);
        (GameSetting.Mode_Level, GameSetting.Condition_Level, GameSetting.CUS_NUM) = (0, 1, 20);
        Game.Load(6);
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Count > 1, 20));
        for (var dish = 0; dish < 8; dish++) TopBar.instance!.UpdateClockCombo(GameSetting.LstCustomerCreate[0], Vector2.Zero);
        Game.Run(0.3);
        GameSetting.isItemRecebin = true;
        Assert.True(Game.RunUntil(static () => GameLoop.Find<UIChanceHandle>() is { } offer && Taps.CanPress(offer.btnOK.GameObject), 10));
        Press(GameLoop.Find<UIChanceHandle>()!.btnOK.GameObject, 2);
        var waiting = GameManage.Instance!.CusNum_Level;
        Game.Run(60);
        Assert.True(GameManage.Instance.CusNum_Level < waiting, "in a minute nobody has come");
    }

    private static GameObject Close(Component popup) => popup.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName).GameObject;

    private void Press(GameObject target, double seconds)
    {
        Taps.Press(target);
        Game.Run(seconds);
    }

    private void Escape()
    {
        Keys.Press(Key.Escape);
        Game.Step();
        Keys.Release(Key.Escape);
        Game.Step();
    }
}
