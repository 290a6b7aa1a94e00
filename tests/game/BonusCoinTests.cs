using System.Numerics;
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
        Game.Tap(coin.ToCanvas(coin.Rect.Center + new Vector2(36, 20)));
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

    [Theory]
    [InlineData(1, 10)]
    [InlineData(1, 60)]
    [InlineData(2, 60)]
    public void It_lies_where_nothing_else_is_tapped_however_much_the_kitchen_holds(int world, int level)
    {
        GameSetting.GoTo(world);
        Begin(level, static () =>
        {
            GameSetting.Type_Level = 1;
            foreach (var item in ConnectDB.GetUpgradeRes(GameSetting.IDRestaurant).Keys) DataManager.GetInstance().SetItemUpgradeData(GameSetting.IDRestaurant, item, 3);
        });
        Assert.True(Game.RunUntil(static () => Coin != null, 40));
        Game.Run(1);
        var coin = AreaOf(Coin!.GameObject);
        Assert.DoesNotContain(Level.LstItemClick.Select(static station => station.GameObject).Concat(Level.lstStorage.Select(static plate => plate.GameObject)), thing => thing.ActiveInHierarchy && AreaOf(thing).Intersect(coin) is { Width: > 0, Height: > 0 });
    }

    private static Rect AreaOf(GameObject thing)
    {
        var (middle, size) = (thing.ToCanvas(thing.Rect.Center), thing.Size * Vector2.Abs(thing.WorldScale));
        return new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }

    private static CoinsEffect? Coin => GameLoop.Find<CoinsEffect>();
}
