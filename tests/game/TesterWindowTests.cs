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
        GameSetting.IDRestaurant = 1;
        TurnTo(window, 3);
        Press(window, "FULL STAR");
        Assert.Equal((3, 3, 2, 11), (Stars(1), Stars(9), Stars(10), DataManager.GetInstance().GetDataWorld(1).UnlockState));
        TurnTo(window, -1);
        Assert.Null(window.GameObject.Find("Window/Page"));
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
