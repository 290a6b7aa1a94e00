using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The window with which testers change the save.</summary>
public sealed class TesterWindowTests : MapViewFixture
{
    [Fact]
    public void It_opens_by_its_key_alone_and_its_buttons_change_the_save()
    {
        Open(level: 2, gate: 3, keys: 1);
        var window = CheatForQA.Instance!;
        Game.Step(2);
        Assert.False(window.GameObject.Find("Window")!.ActiveSelf);
        Keys.Press(Key.F9);
        Game.Step(2);
        var (coins, gems) = (GameConstan.GetCoin(), GameConstan.GetGem());
        TurnTo(window, 0);
        Press(window, "Add Coins");
        Press(window, "Add Gems");
        Assert.Equal((coins + 5000, gems + 100), (GameConstan.GetCoin(), GameConstan.GetGem()));
        GameSetting.GoTo(1, 1);
        TurnTo(window, 3);
        Press(window, "FULL STAR");
        Assert.Equal((3, 3, 2, 11), (Stars(1), Stars(9), Stars(10), DataManager.GetInstance().GetDataWorld(1).UnlockState));
        TurnTo(window, -1);
        Assert.Null(window.GameObject.Find("Window/Page"));
    }

    [Fact]
    public void A_world_opens_up_to_the_level_that_is_named_and_nothing_else_happens_for_nonsense()
    {
        Open(level: 2, gate: 3, keys: 1);
        var window = CheatForQA.Instance!;
        Game.Step(2);
        Keys.Press(Key.F9);
        Game.Step(2);
        TurnTo(window, 1);
        Press(window, "Unlock");
        Game.Run(1);
        var popup = GameLoop.Find<DeletePrefs>()!;
        var fields = popup.GameObject.GetAll<InputField>().ToArray();
        var world = DataManager.GetInstance().GetDataWorld(1);
        foreach (var (level, place) in new[] { ("x", "1"), ("35", "2"), ("", "") })
        {
            (fields[0].Text, fields[1].Text) = (level, place);
            popup.Unlock();
            Assert.Equal((2, 1), (world.UnlockState, world.TotalKeys));
        }
        (fields[0].Text, fields[1].Text, fields[2].Text) = ("1", "3", "WorldMap");
        StoredSettings.SetInt("WorldMap", 1);
        popup.DeleteKey();
        Assert.Equal((2, false, ""), (Stars(1), StoredSettings.Has("WorldMap"), fields[0].Text));
        (fields[0].Text, fields[1].Text) = ("35", "1");
        popup.Unlock();
        Assert.Equal(
            (35, 34, "ok", ""),
            (world.UnlockState, world.TotalKeys, DataManager.GetInstance().GetDataRes(3).UnlockRes, DataManager.GetInstance().GetDataRes(4).UnlockRes));
        Assert.True(GameSetting.HasTutorial("TUTORIAL_COLLECT_KEY"));
        Game.Run(3);
        Assert.Equal("SceneMap1", Scenes.Current.Name);
    }

    private static int Stars(int level) => DataManager.GetInstance().GetLevelStage(1, level);

    private void TurnTo(CheatForQA window, int page)
    {
        while (window.toggleAds != page)
        {
            Taps.Press(window.GameObject.GetInChildren<Button>()!);
            Game.Step(2);
        }
    }

    private void Press(CheatForQA window, string label)
    {
        Taps.Press(window.GameObject.GetAll<Button>().Single(button => button.GameObject.GetInChildren<Label>()?.Text == label));
        Game.Step(2);
    }
}
