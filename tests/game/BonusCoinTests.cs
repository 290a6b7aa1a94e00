using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class BonusCoinTests : TopBarFixture
{
    [Fact]
    public void A_coin_on_the_counter_counts_once_and_doesnt_wait_for_ever()
    {
        Play(static () => GameSetting.Type_Level = 1);
        Assert.True(Game.RunUntil(static () => Coin is { } coin && Taps.CanPress(coin.GameObject), 40));
        Game.Run(1);
        var coin = Coin!.GameObject;
        Taps.Press(coin);
        Game.Step(2);
        Assert.Equal((5, false), (GameSetting.Current_Coins, Taps.CanPress(coin)));
        Game.Run(15);
        Assert.Equal((5, null), (GameSetting.Current_Coins, Coin));
        Assert.StartsWith("5/", Bar.txtCoins.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Where_dishes_are_counted_no_coin_comes()
    {
        Play(static () => GameSetting.Type_Level = 2);
        Assert.False(Game.RunUntil(static () => Coin != null, 40));
    }

    private static CoinsEffect? Coin => GameLoop.Find<CoinsEffect>();
}
