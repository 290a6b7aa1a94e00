using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What upgrades cost, when they apply, and that nothing that was paid for is lost.</summary>
public sealed class UpgradeTests : MapViewFixture
{
    private const int Machine = 1;
    private const int Oven = 2;
    private const int Crabs = 2;
    private const int CrabPlates = 15;

    /// <summary>The seconds of deliveries, whatever they are in the game.</summary>
    private const int SoonThere = 120;
    private const int LongOnTheWay = 900;

    private static UpgradeController Screen => UpgradeController.Instance!;

    private static InfoUpgrade Info => InfoUpgrade.Instance!;

    private static RecordedAds Ads => (RecordedAds)Services.Ads;

    [Theory]
    [InlineData(59, "0:59")]
    [InlineData(3600, "1:00:00")]
    [InlineData(90061, "25:01:01")]
    public void A_delivery_tells_all_its_hours(int seconds, string time) => Assert.Equal(time, InfoUpgrade.GetTimeInfo(seconds));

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

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_delivered_is_ordered_at_its_price_and_the_first_time_the_van_is_shown(bool isExplained)
    {
        Show(3, 52, 1000, 0, () => DataManager.GetInstance().SetTutorial("TUTORIAL_UPGRADEDONE", isExplained ? 1 : 0));
        Game.Run(2);
        Press(Screen.LstItemUpgrade[Crabs - 1].btnPrice);
        Assert.Equal((true, !isExplained), (Deliveries.TimeLeft(3, Crabs) > 0, InfoUpgrade.Instance != null));
        Game.Run(122);
        Assert.Equal(2, LevelOf(3, Crabs));
    }

    [Fact]
    public void A_delivery_that_arrives_just_now_still_tells_its_time()
    {
        Show(3, 52, 1000, 0);
        var tile = Screen.LstItemUpgrade[Crabs - 1];
        Deliveries.Order(3, Crabs, new ItemUpgrade { TimeWait = 0 });
        tile.OnSetItemData();
        Assert.Contains(tile.GameObject.GetAll<Label>(), static label => label.GameObject.ActiveInHierarchy && label.Text == "0:00");
        Game.Run(2);
        Assert.Equal(2, LevelOf(3, Crabs));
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

    [Fact]
    public void Deliveries_are_paid_once_and_announced_one_after_the_other_after_a_restart()
    {
        Show(3, 52, 1000, 0);
        int[] ordered = [Machine, Crabs];
        foreach (var item in ordered)
        {
            Look(item);
            var press = Info.btnUpgrade;
            Press(press);
            press.Click!();
            Press(Screen.Info.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName));
        }
        Assert.Equal((1, 1, 1000 - ordered.Sum(static item => ConnectDB.GetUpgradeRes(3)[item][1].PriceCoin)), (LevelOf(3, Machine), LevelOf(3, Crabs), GameConstan.GetCoin()));
        Game.Restart();
        Game.Time.Advance(121);
        DataManager.GetInstance().SetTutorial("Tutorial11", 1);
        Open(level: 52, gate: 53, change: static () => UIMapHandle.isPlayGame = true);
        Assert.True(Game.RunUntil(static () => ItemUpgradeDone.instance is { } done && Taps.CanPress(done.btnOK.GameObject), 5));
        Assert.Equal((2, 2), (LevelOf(3, Machine), LevelOf(3, Crabs)));
        Press(ItemUpgradeDone.instance!.btnOK);
        Assert.Null(ItemUpgradeDone.instance);
        Assert.Equal("", DataManager.GetInstance().m_DataCurrency.DataTimeUpgrade);
    }

    [Fact]
    public void What_is_on_its_way_is_recommended_no_longer()
    {
        Show(3, 52, 1000, 0);
        Assert.Equal(Crabs, Recommended());
        Look(Crabs);
        Press(Info.btnUpgrade);
        Press(Screen.Info.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName));
        Assert.Equal(CrabPlates, Recommended());

        static int Recommended() => Assert.Single(Screen.LstItemUpgrade, static tile => tile.ObjRecomemend.ActiveInHierarchy).id;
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
    public void Only_what_was_closed_at_an_earlier_visit_comes_out_of_a_box()
    {
        const int Nuts = 6;
        Show(1, 5, 0, 0);
        Press(Screen.tabCarrot);
        Assert.Equal([Nuts, 8], Screen.itemManager.LstItemTabCarrot.Where(static tile => !tile.objUnlockItem.ActiveInHierarchy).Select(static tile => tile.id));
        Press(Screen.tabCook);
        Press(Screen.btnClose);
        Game.Run(1);
        var world = DataManager.GetInstance().GetDataWorld(1);
        (world.UnlockState, world.KeyUnlock) = (Nuts, Nuts + 1);
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(0.5);
        Press(Screen.tabCarrot);
        Assert.False(Screen.LstItemUpgrade[Nuts - 1].objUnlockItem.ActiveInHierarchy);
        Game.Run(1);
        Assert.True(Screen.LstItemUpgrade[Nuts - 1].objUnlockItem.ActiveInHierarchy);
    }

    [Fact]
    public void A_delivery_arrives_while_the_player_watches()
    {
        Show(3, 52, 1000, 0);
        Look(Crabs);
        Press(Info.btnUpgrade);
        Game.Run(119);
        Assert.Equal(1, LevelOf(3, Crabs));
        Game.Run(3);
        Assert.Equal(2, LevelOf(3, Crabs));
        Assert.Null(ItemUpgradeDone.instance);
        // The next thing can be bought at once.
        Look(CrabPlates);
        Assert.Equal(CrabPlates, Info.IDItem);
    }

    [Theory]
    [InlineData(8, 0, 3, 0)]
    [InlineData(7, 0, 2, 7)]
    [InlineData(7, 100, 3, 0)]
    public void Gems_bring_a_delivery_at_once_and_ever_fewer_are_needed(int gems, int secondsLater, int level, int gemsLeft)
    {
        Show(3, 52, 1000, gems, static () => DataManager.GetInstance().SetItemUpgradeData(3, Crabs, 2));
        Look(Crabs);
        Press(Info.btnUpgrade);
        Press(Info.btnGetnowGem);
        Assert.Equal((2, gems), (LevelOf(3, Crabs), GameConstan.GetGem()));
        Game.Run(0.9);
        Game.Time.Advance(secondsLater);
        Press(Info.btnGetnowGem);
        Assert.Equal((level, gemsLeft), (LevelOf(3, Crabs), GameConstan.GetGem()));
    }

    [Fact]
    public void Videos_halve_a_long_delivery_and_end_a_short_one()
    {
        Show(3, 52, 1000, 0, static () => DataManager.GetInstance().SetItemUpgradeData(3, Crabs, 2));
        Look(Crabs);
        Press(Info.btnUpgrade);
        Game.Run(0.9);
        Ads.IsSeenToTheEnd = false;
        Press(Info.btnGetNowAds);
        Assert.InRange(Deliveries.TimeLeft(3, Crabs)!.Value, 898, 900);
        Ads.IsSeenToTheEnd = true;
        Press(Info.btnGetNowAds);
        Assert.InRange(Deliveries.TimeLeft(3, Crabs)!.Value, 448, 451);
        Press(Info.btnGetNowAds);
        Assert.Equal(3, LevelOf(3, Crabs));
        Assert.NotNull(UpgradeController.Instance);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(1, 3, 2)]
    public void The_first_delivery_is_explained_and_nobody_is_asked_for_gems_that_are_missing(int gems, int steps, int level)
    {
        Show(3, 52, 1000, gems, static () => DataManager.GetInstance().SetTutorial("TUTORIAL_UPGRADEDONE", 0));
        Look(Crabs);
        Press(Info.btnUpgrade);
        Game.Run(1);
        Assert.Equal(steps, LessonPlayer.Follow(Game).Count);
        Assert.Equal(level, LevelOf(3, Crabs));
        Game.Run(122);
        Assert.Equal(2, LevelOf(3, Crabs));
    }

    [Fact]
    public void A_tap_on_what_has_arrived_only_goes_on_however_late_it_comes()
    {
        Show(3, 52, 1000, 1, static () => DataManager.GetInstance().SetTutorial("TUTORIAL_UPGRADEDONE", 0));
        Look(Crabs);
        Press(Info.btnUpgrade);
        Game.Run(1);
        LessonPlayer.Follow(Game, until: "Tut/UpgradeDone_2");
        Game.Run(10);
        var tile = Screen.LstItemUpgrade[Crabs - 1].GameObject;
        Game.Tap(tile.ToCanvas(tile.Rect.Center));
        Game.Run(1);
        Assert.Equal((null, false), (InfoUpgrade.Instance, TutorialManage.Instance!.isTutorial));
    }

    [Fact]
    public void Who_only_watches_the_van_has_learned_about_deliveries_too()
    {
        Show(3, 52, 1000, 0, static () => DataManager.GetInstance().SetTutorial("TUTORIAL_UPGRADEDONE", 0));
        Look(Crabs);
        Press(Info.btnUpgrade);
        Game.Run(2);
        Assert.True(TutorialManage.Instance!.isTutorial);
        Game.Run(3);
        Assert.Equal((true, false), (GameSetting.HasTutorial("TUTORIAL_UPGRADEDONE"), TutorialManage.Instance.isTutorial));
    }

    [Fact]
    public void A_delivery_with_a_damaged_time_is_not_lost()
    {
        Show(3, 52, 1000, 0);
        Look(Crabs);
        Press(Info.btnUpgrade);
        GameSetting.dictTimeWaitUpgrade[$"3_{Crabs}"].TimeClick = "soon";
        Game.Run(1.5);
        Assert.Equal(2, LevelOf(3, Crabs));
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

    private static int LevelOf(int restaurant, int item) => DataManager.GetInstance().GetItemUpgradeData(restaurant, item);

    private static bool PressBox()
    {
        if (BoxReward2020.Instance!.GameObject.GetAll<Button>().FirstOrDefault() is { } button && Taps.CanPress(button.GameObject)) Taps.Press(button);
        return false;
    }

    private void Show(int restaurant, int level, int coins, int gems, Action? change = null)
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

    private void Look(int item)
    {
        var tile = Screen.LstItemUpgrade[item - 1];
        if (!tile.GameObject.ActiveInHierarchy) Press(tile.Rows[0].Type == 1 ? Screen.tabCook : Screen.tabCarrot);
        Press(tile);
        Game.Run(0.5);
    }

    private void Press(Component target)
    {
        Taps.Press(target);
        Game.Step(3);
    }
}
