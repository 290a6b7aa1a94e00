using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The first helping of a pack on a day is whole, further ones hold a single coin.</summary>
public sealed class HelpingTests : MapViewFixture
{
    private static readonly Dictionary<string, Action> Windows = new()
    {
        ["gems"] = static () => UIController.Instance!.InitPopupShop(TAB_IAP.GEM),
        ["bundles"] = static () => UIController.Instance!.InitPopupShop(TAB_IAP.BUNDLES),
        ["kits"] = static () => UIController.Instance!.InitPopupStarter_Kits(),
        ["wheels"] = static () => UIController.Instance!.InitSpinWheelPack(),
        ["limited offer"] = static () => UIController.Instance!.InitPopupLimitedOffer(),
    };

    private static (int Coins, int Gems, int Boosters, int Hearts) Owned
    {
        get
        {
            var wallet = DataManager.GetInstance().m_DataCurrency;
            return (GameConstan.GetCoin(), GameConstan.GetGem(), Enum.GetValues<BOOST_TYPE>().Sum(wallet.GetBooster), StoredSettings.GetInt(PlayerPrefKey.TIME_INFINITY_HEART));
        }
    }

    public static TheoryData<string> Names => [.. Windows.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Only_the_first_helping_of_a_day_is_whole_and_the_card_says_so(string window)
    {
        Show(window);
        Assert.Equal("Get", ButtonText);
        Assert.True(Take().Gems > 0);
        AssertFurther();

        Game.Restart();
        Show(window);
        AssertFurther();

        // Who sets the clock back doesn't wait longer than until the next day.
        Game.Time.UtcNow -= TimeSpan.FromDays(7);
        Game.Run(1);
        AssertFurther();
        Game.Time.UtcNow += TimeSpan.FromDays(1);
        Game.Run(1);
        Assert.Equal("Get", ButtonText);
        Assert.True(Take().Gems > 0);
    }

    [Fact]
    public void Missing_gems_are_looked_for_in_packs_that_are_still_whole()
    {
        Open(level: 40, gate: 41, change: static () => GameSetting.GoTo(1, 1));
        UIController.Instance!.InitShopAI(5);
        Game.Run(1);
        Take();
        AssertFurther();
        PopupHands.CloseOf(ShopAI.Instance!).Click!();
        Game.Run(1);
        UIController.Instance!.InitShopAI(5);
        Game.Run(1);
        Assert.Equal("Get", ButtonText);
    }

    [Fact]
    public void The_card_has_changed_when_the_celebration_fades()
    {
        Show("kits");
        Taps.Press(Button);
        Game.Run(2);
        RewardIAP2020.Instance!.Hide();
        Game.Run(0.5);
        Assert.NotNull(RewardIAP2020.Instance);
        Assert.Equal("One more", ButtonText);
    }

    private static Button Button =>
        UIController.Instance!._parent.GetAll<Button>().First(static button => button.GameObject is { ActiveInHierarchy: true } shown && shown.Find("Free") != null);

    private static string ButtonText => Button.GameObject.GetInChildren<Label>()!.Text;

    private void AssertFurther()
    {
        Assert.Equal("One more", ButtonText);
        Assert.Contains(UIController.Instance!._parent.GetAll<Label>(), static text => text.GameObject.ActiveInHierarchy && text.Text == "Full again tomorrow");
        Assert.Equal((1, 0, 0, 0), Take());
    }

    private (int Coins, int Gems, int Boosters, int Hearts) Take()
    {
        var before = Owned;
        var worth = DailyOfferController.PriceDaily;
        Taps.Press(Button);
        Game.Step(2);
        var now = Owned;
        Assert.True(DailyOfferController.PriceDaily > worth);
        Game.Celebrate();
        Game.Run(1);
        return (now.Coins - before.Coins, now.Gems - before.Gems, now.Boosters - before.Boosters, now.Hearts - before.Hearts);
    }

    private void Show(string window)
    {
        Open(level: 40, gate: 41, change: static () => GameSetting.GoTo(1, 1));
        Windows[window]();
        Game.Run(1.5);
    }
}
