using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Upgrades that arrive later.</summary>
public sealed class DeliveryTests : UpgradeFixture
{
    private static RecordedAds Ads => (RecordedAds)Services.Ads;

    [Fact]
    public void Another_restaurants_kitchen_shows_its_own_dishes()
    {
        Show(3, 70, 0, 0);
        Screen.Hide();
        UIMapHandle.Instance!.OnShowUpgradeRes(1);
        Game.Run(0.5);
        Assert.Contains(Screen.tabCarrot.GameObject.GetAll<Image>(), static sign => sign.PictureName == GoalLine.DishesOf(1));
    }

    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(90061, "25:01:01")]
    public void A_delivery_tells_all_its_hours(int seconds, string time) => Assert.Equal(time, InfoUpgrade.GetTimeInfo(seconds));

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
        Assert.Contains(tile.GameObject.GetAll<Label>(), static label => label.GameObject.ActiveInHierarchy && label.Text == "00:00");
        Game.Run(2);
        Assert.Equal(2, LevelOf(3, Crabs));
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
}
