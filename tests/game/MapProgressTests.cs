using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What bars the path opens by taps, once.</summary>
public sealed class MapProgressTests : MapViewFixture
{
    private static DataWorldmap World => DataManager.GetInstance().GetDataWorld(1);

    [Fact]
    public void A_gift_box_opens_the_way_and_gives_what_it_shows()
    {
        Open(level: 3, gate: 3);
        var (coins, gems) = (GameConstan.GetCoin(), GameConstan.GetGem());
        Path.ClickLevel(3);
        Path.ClickLevel(3);
        Assert.Equal((7, coins + 50, gems + 5), (World.KeyUnlock, GameConstan.GetCoin(), GameConstan.GetGem()));
        CloseChest();
        Game.Run(3);
        var gate = Path.Sights.OfType<GateSight>().Single();
        Assert.Equal((7, true, true), (gate.Level, gate.IsGift, gate.GameObject.ActiveInHierarchy));
        Path.ClickLevel(3);
        Game.Step(3);
        Assert.True(IsLevelScreenOpen);
    }

    [Fact]
    public void A_gate_without_its_keys_tells_what_is_missing()
    {
        Open(level: 7, gate: 7, keys: 5);
        Path.ClickLevel(7);
        Game.Run(1);
        Assert.NotNull(GameLoop.Find<FindKey>());
        Assert.Equal(7, World.KeyUnlock);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(23)]
    public void A_landmark_opens_the_next_levels_and_brings_mystery_gifts(int keys)
    {
        Open(level: 21, gate: 21, keys: keys, change: static () => DataManager.GetInstance().GetDataRes(2).UnlockRes = "ok");
        Path.ClickLevel(21);
        Assert.True(GameSetting.isTapingLandmark);
        Assert.True(Game.RunUntil(static () => MysteryGift.Instance != null, 6));
        Assert.Equal((31, "Ok", false), (World.KeyUnlock, StoredSettings.GetText("Unlock121"), GameSetting.isTapingLandmark));
    }

    [Theory]
    [InlineData(1, "ok", 21)]
    [InlineData(0, "", 11)]
    public void A_restaurant_opens_when_it_is_ready(int status, string opened, int gate)
    {
        Open(level: 11, gate: 11);
        ResMap.dicRestaurant[2].Status = status;
        Path.ClickLevel(11);
        Game.Run(5);
        Assert.Equal(status == 1, NewRestaurant.Instance != null);
        Assert.Equal(status == 0, GameLoop.Find<ComingSoon>() != null);
        Assert.Equal((opened, gate), (DataManager.GetInstance().GetDataRes(2).UnlockRes, World.KeyUnlock));
        if (status == 0) return;
        NewRestaurant.Instance!.Hide();
        CloseChest();
        Game.Run(1);
        Assert.Equal("map/res2", Path.Sights.OfType<RestaurantSight>().First(static sight => sight.Restaurant == 2).Figure.DataName);
    }

    private void CloseChest()
    {
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance != null, 6));
        Game.Run(4);
        BoxReward2020.Instance!.Hide();
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance == null, 4));
    }
}
