using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The upgrade screen of a kitchen, opened with what the player can pay.</summary>
public abstract class UpgradeFixture : MapViewFixture
{
    protected const int Machine = 1;
    protected const int Oven = 2;
    protected const int Crabs = 2;
    protected const int CrabPlates = 15;

    /// <summary>The seconds of deliveries, whatever they are in the game.</summary>
    protected const int SoonThere = 120;
    protected const int LongOnTheWay = 900;

    protected static UpgradeController Screen => UpgradeController.Instance!;

    protected static InfoUpgrade Info => InfoUpgrade.Instance!;

    protected static int LevelOf(int restaurant, int item) => DataManager.GetInstance().GetItemUpgradeData(restaurant, item);

    protected void Show(int restaurant, int level, int coins, int gems, Action? change = null)
    {
        Open(restaurant > 4 ? 2 : 1, level, level + 1, change: () =>
        {
            GameSetting.GoTo(restaurant > 4 ? 2 : 1, restaurant);
            for (var open = 1; open <= restaurant; open++) DataManager.GetInstance().GetDataRes(open).UnlockRes = "ok";
            GameConstan.AddCoin("", "", "", coins - GameConstan.GetCoin(), false);
            GameConstan.AddGem("", "", "", gems - GameConstan.GetGem(), false);
            foreach (var lesson in (string[])["TUTORIAL_UPGRADE", "TUTORIAL_UPGRADEDONE"]) DataManager.GetInstance().SetTutorial(lesson, 1);
            foreach (var (item, next, seconds) in new[] { (Machine, 1, SoonThere), (Crabs, 1, SoonThere), (Crabs, 2, LongOnTheWay) })
            {
                var ordered = ConnectDB.GetUpgradeRes(3)[item][next];
                (ordered.TimeWait, ordered.Double_Speed_ad) = (seconds, 1);
            }
            change?.Invoke();
        });
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(1);
    }

    protected void Look(int item)
    {
        var tile = Screen.LstItemUpgrade[item - 1];
        if (!tile.GameObject.ActiveInHierarchy) Press(tile.Rows[0].Type == 1 ? Screen.tabCook : Screen.tabCarrot);
        Press(tile);
        Game.Run(0.5);
    }

    protected void Press(Component target)
    {
        Taps.Press(target);
        Game.Step(3);
    }
}
