using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What upgrades cost, when they apply, and that nothing that was paid for is lost.</summary>
public sealed class UpgradeTests : UpgradeFixture
{
    [Theory]
    [InlineData(2, "Ambience_map_1")]
    [InlineData(5, "Ambience_map_2")]
    public void The_land_is_held_and_goes_on_with_the_music_of_its_map(int restaurant, string heard)
    {
        Show(restaurant, 15, 0, 0);
        SoundSource[] sources = [AudioManage.instance.Music, ObjectMap.Instance!.audioSource];
        Assert.Equal((heard, true), (sources[1].Clip!.Name, sources[1].Loop));
        // What is held doesn't come to its end.
        foreach (var source in sources) source.Loop = false;
        Game.Run(120);
        Assert.All(sources, static source => Assert.True(source.IsPlaying));
        Screen.Hide();
        Game.Run(120);
        Assert.All(sources, static source => Assert.False(source.IsPlaying));
    }

    [Theory]
    [InlineData(70, 0, 2, 0, 0)]
    [InlineData(100, 0, 2, 30, 0)]
    [InlineData(69, 0, 1, 69, 0)]
    [InlineData(69, 5, 2, 0, 4)]
    [InlineData(40, 5, 2, 0, 3)]
    public void Missing_coins_are_paid_in_gems(int coins, int gems, int level, int coinsLeft, int gemsLeft)
    {
        Show(1, 6, coins, gems);
        Look(Oven);
        Press(Info.btnUpgrade);
        Assert.Equal((level, coinsLeft, gemsLeft), (LevelOf(1, Oven), GameConstan.GetCoin(), GameConstan.GetGem()));
        Assert.Equal(level == 2 ? 1 : 0, DataManager.GetInstance().GetDataAchievement().GetScoreAchiment(AchievementId.Machines));
    }

    [Fact]
    public void A_price_that_can_be_paid_buys_one_level_at_once()
    {
        Show(1, 6, 1000, 0);
        var oven = Screen.LstItemUpgrade[Oven - 1];
        Game.Run(2);
        Press(oven.btnPrice);
        Press(oven.btnPrice);
        Assert.Equal((2, 930, true), (LevelOf(1, Oven), GameConstan.GetCoin(), InfoUpgrade.Instance == null));
        Game.Run(2);
        Press(oven.btnPrice);
        Assert.Equal((3, 80), (LevelOf(1, Oven), GameConstan.GetCoin()));
    }

    [Fact]
    public void The_price_follows_what_the_player_has_got_meanwhile()
    {
        Show(1, 6, 60, 0);
        Game.Run(2);
        Look(Oven);
        Assert.Contains(Info.btnUpgrade.GameObject.GetAll<Label>(), static text => text.Text == "60");
        GameConstan.AddCoin("", "earned", "", 5, false);
        Game.Run(0.1);
        Assert.Contains(Info.btnUpgrade.GameObject.GetAll<Label>(), static text => text.Text == "65");
    }

    [Fact]
    public void Another_thing_is_bought_while_the_last_one_is_still_celebrated()
    {
        Show(1, 6, 1000, 0);
        Game.Run(2);
        var bought = Screen.itemManager.LstItemTabCook.FindAll(static tile => tile.IsAffordable);
        var coins = GameConstan.GetCoin() - bought.Sum(static tile => tile.Next.PriceCoin);
        Assert.True(bought.Count > 1);
        foreach (var thing in bought)
        {
            Press(thing.btnPrice);
            Press(thing.btnPrice);
            Game.Run(0.2);
        }
        Assert.All(bought, static thing => Assert.Equal(2, thing.Level));
        Assert.Equal((coins, true), (GameConstan.GetCoin(), InfoUpgrade.Instance == null));
    }

    [Fact]
    public void The_second_tap_on_the_button_of_a_window_buys_nothing_below_it()
    {
        Show(1, 6, 1000, 0);
        Game.Run(2);
        Look(Oven);
        Press(Info.btnUpgrade);
        var below = Screen.itemManager.LstItemTabCook.Find(static tile => tile.id != Oven && tile.IsAffordable)!;
        Press(below.btnPrice);
        Assert.Equal((2, 1), (LevelOf(1, Oven), below.Level));
    }

    [Theory]
    [InlineData(69, 5, 0)]
    [InlineData(70, 5, 3)]
    public void A_price_that_takes_gems_is_explained_first(int coins, int gems, int priceInGems)
    {
        Show(1, 6, coins, gems, () => ConnectDB.GetUpgradeRes(1)[Oven][1].PriceGem = priceInGems);
        Press(Screen.LstItemUpgrade[Oven - 1].btnPrice);
        Assert.Equal((Oven, 1, coins, gems), (Info.IDItem, LevelOf(1, Oven), GameConstan.GetCoin(), GameConstan.GetGem()));
    }

    [Fact]
    public void What_is_shown_is_bought_even_if_the_map_has_moved_on_to_another_restaurant()
    {
        Show(1, 6, 70, 0);
        GameSetting.GoTo(1, 2);
        Look(Oven);
        Press(Info.btnUpgrade);
        Assert.Equal((2, 1), (LevelOf(1, Oven), LevelOf(2, Oven)));
    }

    [Theory]
    [InlineData(-5, 1)]
    [InlineData(0, 1)]
    [InlineData(9, 3)]
    public void A_level_that_there_is_not_counts_as_the_nearest_one(int stored, int expected)
    {
        Show(1, 6, 70, 0);
        DataManager.GetInstance().SetItemUpgradeData(1, Oven, stored);
        Look(Oven);
        Assert.Equal((expected, Oven), (LevelOf(1, Oven), Info.IDItem));
    }

    [Fact]
    public void What_is_shown_keeps_its_pictures_while_the_map_moves_on_to_another_restaurant()
    {
        Show(1, 6, 70, 0);
        GameSetting.CheckLoadBundleRes(2);
        Assert.NotNull(Pictures.Find("Donut/Up1/storage"));
        Taps.Press(UpgradeController.Instance!.btnClose);
        Game.Step(3);
        GameSetting.CheckLoadBundleRes(3);
        Assert.Null(Pictures.Find("Donut/Up1/storage"));
    }

    [Theory]
    [InlineData(210, 2, 0)]
    [InlineData(209, 13, 0)]
    [InlineData(95, 6, 1)]
    [InlineData(49, 0, 0)]
    public void The_screen_opens_with_the_machines_unless_only_foods_can_be_paid(int coins, int best, int tab)
    {
        Show(2, 25, coins, 0);
        Assert.Equal(best, Screen.Recommended()?.id ?? 0);
        Assert.Equal(best == 0 ? [] : [best], Screen.LstItemUpgrade.Where(static tile => tile.ObjRecomemend.ActiveInHierarchy).Select(static tile => tile.id));
        Assert.Equal(tab == 0, Screen.itemManager.GroupCook.ActiveSelf);
        // Whoever follows the mark of the other tab finds out there what is meant.
        Assert.Equal(coins >= 95 ? 1 : 0, Screen.itemManager.LstItemTabCarrot.Count(static tile => tile.ObjRecomemend.ActiveSelf));
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void What_also_costs_gems_can_be_paid_only_with_them(int gems, bool expected)
    {
        Show(1, 6, 70, gems, static () => ConnectDB.GetUpgradeRes(1)[Oven][1].PriceGem = 3);
        Assert.Equal(expected, Screen.LstItemUpgrade[Oven - 1].IsAffordable);
        Assert.Equal(expected, ItemUpgradeHandlde.AffordableIn(1).Any(static thing => thing.Item == Oven));
    }

    [Fact]
    public void Videos_give_missing_coins_a_few_times_a_day()
    {
        Show(1, 6, 0, 0);
        Look(Machine);
        var (offer, watch) = (ConnectDB._tableFreeBoostAds[4], Info.GameObject.GetAll<Button>().First(static button => button.Name == "wide_orange"));
        for (var seen = 1; seen <= offer.Quantity; seen++)
        {
            Press(watch);
            Assert.Equal(seen * offer.Reward, GameConstan.GetCoin());
            Assert.True(Game.RunUntil(static () => BoxReward2020.Instance == null || PressBox(), 10));
            Game.Run(1);
        }
        Press(Info.btnUpgrade);
        Assert.Equal(2, LevelOf(1, Machine));
        Look(9);
        Assert.False(watch.GameObject.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(1, 9), InlineData(2, 30), InlineData(3, 60), InlineData(4, 89), InlineData(5, 30), InlineData(6, 60), InlineData(7, 89), InlineData(8, 129)]
    public void Everything_in_every_kitchen_can_be_looked_at_and_bought(int restaurant, int level)
    {
        Show(restaurant, level, 100000, 100);
        var items = ConnectDB.GetUpgradeRes(restaurant).Count;
        for (var item = 1; item <= items; item++)
        {
            Look(item);
            Assert.True(Taps.CanPress(Info.btnUpgrade.GameObject), $"thing {item}");
            Press(Info.btnUpgrade);
            if (InfoUpgrade.Instance != null) Press(Info.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName));
        }
        Assert.All(Enumerable.Range(1, items), item => Assert.True(LevelOf(restaurant, item) == 2 || Deliveries.TimeLeft(restaurant, item) > 0));
    }

    [Fact]
    public void A_thing_of_a_later_level_only_tells_when_it_opens()
    {
        Show(1, 6, 1000, 100);
        Look(8);
        Assert.False(Info.btnUpgrade.GameObject.ActiveInHierarchy);
        Assert.Contains(Info.GameObject.GetAll<Label>(), static label => label.GameObject.ActiveInHierarchy && label.Text.Contains('8', StringComparison.Ordinal));
    }

    [Fact]
    public void Closing_leads_on_and_a_finished_kitchen_shows_it_on_the_map()
    {
        Show(1, 9, 0, 0, static () =>
        {
            for (var item = 1; item <= 9; item++) DataManager.GetInstance().SetItemUpgradeData(1, item, 3);
        });
        Press(Screen.btnClose);
        Game.Run(1);
        Assert.True(IsLevelScreenOpen);
        Assert.Null(UpgradeController.Instance);
        Assert.Equal([1], GameLoop.All<BtnUpgradeManage>().Where(static sign => sign.CheckDataUpgrade()).Select(static sign => sign.IdRes));
    }

    private static bool PressBox()
    {
        if (BoxReward2020.Instance!.GameObject.GetAll<Button>().FirstOrDefault() is { } button && Taps.CanPress(button.GameObject)) Taps.Press(button);
        return false;
    }
}
