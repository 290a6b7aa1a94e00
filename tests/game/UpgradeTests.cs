using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What upgrades cost, when they apply, and that nothing that was paid for is lost.</summary>
public sealed class UpgradeTests : MapViewFixture
{
    private const int Machine = 1;
    private const int Oven = 2;

    private static UpgradeController Screen => UpgradeController.Instance!;

    private static int LevelOf(int item) => DataManager.GetInstance().GetItemUpgradeData(1, item);

    [Theory]
    [InlineData(70, 0, 2, 0, 0)]
    [InlineData(100, 0, 2, 30, 0)]
    [InlineData(69, 0, 1, 69, 0)]
    [InlineData(69, 5, 2, 0, 4)]
    public void Missing_coins_are_paid_in_gems(int coins, int gems, int level, int coinsLeft, int gemsLeft)
    {
        Show(6, coins, gems);
        Buy(Oven);
        Buy(0);
        Assert.Equal((level, coinsLeft, gemsLeft), (LevelOf(Oven), GameConstan.GetCoin(), GameConstan.GetGem()));
    }

    [Fact]
    public void What_is_delivered_is_paid_once_and_arrives_after_a_restart()
    {
        Show(6, 1000, 0, static () => DataManager.GetInstance().SetItemUpgradeData(1, Machine, 2));
        Buy(Machine);
        Buy(0);
        Assert.Equal((2, 780), (LevelOf(Machine), GameConstan.GetCoin()));
        Game.Restart();
        Game.Time.Advance(121);
        ConnectDB.LoadDataGame();
        Game.Load("SceneMap1");
        Game.Run(1);
        Deliveries.TakeArrived();
        Assert.Equal(3, LevelOf(Machine));
        Assert.Null(Deliveries.TakeArrived());
    }

    [Fact]
    public void A_thing_of_a_later_level_cannot_be_bought()
    {
        Show(6, 1000, 100);
        Taps.Press(Screen.LstItemUpgrade[7]);
        Game.Step(3);
        Assert.False(Screen.Info.BuyButton.GameObject.ActiveInHierarchy);
    }

    private void Show(int level, int coins, int gems, Action? change = null)
    {
        Open(level: level, gate: 7, change: () =>
        {
            GameConstan.AddCoin("", "", "", coins - GameConstan.GetCoin(), false);
            GameConstan.AddGem("", "", "", gems - GameConstan.GetGem(), false);
            change?.Invoke();
        });
        UIController.Instance!.OnShowUpgrade();
        Game.Run(1);
    }

    // Item 0 is the one that is shown already.
    private void Buy(int item)
    {
        if (item > 0) Taps.Press(Screen.LstItemUpgrade[item - 1]);
        Game.Step(3);
        if (Screen.Info.BuyButton.GameObject.ActiveInHierarchy) Taps.Press(Screen.Info.BuyButton);
        Game.Step(3);
    }
}
