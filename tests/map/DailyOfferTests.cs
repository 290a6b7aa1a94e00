using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class DailyOfferTests : MapViewFixture
{
    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>The stage before, the videos and the worth of the packs of that day, the stage after it.</summary>
    [Theory]
    [InlineData(3, 0, 0, 3)]
    [InlineData(3, 12, 0, 2)]
    [InlineData(1, 20, 0, 1)]
    [InlineData(3, 0, 3, 4)]
    [InlineData(7, 0, 9, 7)]
    [InlineData(3, 12, 2.6f, 3)]
    public void A_new_day_gets_easier_after_many_videos_and_better_after_many_packs(int before, int videos, float worth, int after)
    {
        Game.Time.UtcNow = new DateTime(2026, 12, 31, 23, 0, 0, DateTimeKind.Utc);
        DailyOfferController.CheckDay();
        (Wallet.stageOffer, DailyOfferController.TotalCountAds, DailyOfferController.PriceDaily) = (before, videos, worth);
        StoredSettings.SetText("BuyPackUpgrade", "[1,2]");
        DailyOfferController.CheckDay();
        Assert.Equal((before, videos), (Wallet.stageOffer, DailyOfferController.TotalCountAds));
        Game.Time.UtcNow = new DateTime(2027, 1, 1, 0, 0, 1, DateTimeKind.Utc);
        DailyOfferController.CheckDay();
        Assert.Equal((after, 0, 0, ""), (Wallet.stageOffer, DailyOfferController.TotalCountAds, DailyOfferController.PriceDaily, StoredSettings.GetText("BuyPackUpgrade")));
    }

    [Fact]
    public void Gifts_bring_beginners_coins_in_place_of_boosters_that_they_cant_use_yet()
    {
        Open(level: 6, gate: 7, change: LessonPlayer.KnowAll);
        GameConstan.AddGem("", "", "", 1000, false);
        var (coins, boosters) = (GameConstan.GetCoin(), Wallet.TotalBoost());
        UIController.Instance!.InitPopupShop(TAB_IAP.BOOST);
        Game.Run(2);
        foreach (var gift in GameLoop.All<DailyWeeklGift>().ToList())
        {
            for (var i = 0; i < 15; i++) Take(gift.BuyGift);
        }
        ShopController.Instance!.Hide();
        UIController.Instance.InitRewardAdsMap();
        Game.Run(2);
        for (var hour = 0; hour < 4; hour++)
        {
            for (var i = 0; i < 5; i++) Take(PopupWatchAds.Instance!.WatchAds);
            Game.Time.UtcNow += TimeSpan.FromHours(1.1);
        }
        PopupWatchAds.Instance!.Hide();
        UIController.Instance.InitIAPDailyOffer();
        Game.Run(2);
        for (var i = 0; i < 3; i++) Take(ButtonOf(GameLoop.Find<DailyOfferPackFree>()!)!.Get<Button>()!.Click!);
        Assert.Equal(boosters, Wallet.TotalBoost());
        Assert.True(GameConstan.GetCoin() > coins);

        void Take(Action take)
        {
            take();
            Game.Step(3);
            Game.Celebrate();
        }
    }

    [Fact]
    public void Everything_of_a_day_can_be_had_once_and_the_next_day_brings_it_anew()
    {
        Open(level: 20, gate: 21, change: static () => Wallet.stageOffer = 4);
        UIController.Instance!.InitIAPDailyOffer();
        Game.Run(1.5);
        var popup = GameLoop.Find<DailyOfferController>()!;
        var (free, packs) = (popup.GameObject.GetAll<DailyOfferPackFree>().Single(), popup.GameObject.GetAll<DailyOfferPackIAP>().ToArray());
        var gems = GameConstan.GetGem();
        foreach (var (pack, taken) in new[] { (packs[0], 5), (packs[0], 5), (packs[1], 15) })
        {
            if (ButtonOf(pack) is { } get) Taps.Press(get);
            Game.Step(3);
            Game.Celebrate();
            Assert.Equal(gems + taken, GameConstan.GetGem());
        }
        for (var video = 0; video < 3; video++)
        {
            Taps.Press(ButtonOf(free)!);
            Game.Step(3);
            Assert.Equal(2, BoxReward2020.Instance!.GameObject.GetAll<ItemRewardIAP2020>().Count());
            Game.Celebrate();
        }
        Assert.Equal((false, false), (Alive(popup), DailyOfferController.IsOn));
        Assert.Equal(6, Json.Read<List<int>>(StoredSettings.GetText("DataClaimOfferFree"), "").Distinct().Count());

        Game.Time.UtcNow += TimeSpan.FromDays(1);
        Game.Run(1.5);
        Assert.True(DailyOfferController.IsOn);
    }

    [Fact]
    public void At_midnight_an_open_offer_shows_what_the_new_day_brings()
    {
        Open(level: 20, gate: 21, change: () =>
        {
            Game.Time.UtcNow = new DateTime(2026, 12, 31, 23, 59, 50, DateTimeKind.Utc);
            DailyOfferController.CheckDay();
            StoredSettings.SetText("BuyPackUpgrade", "[1]");
        });
        UIController.Instance!.InitIAPDailyOffer();
        Game.Run(1.5);
        var packs = GameLoop.All<DailyOfferPackIAP>().ToArray();
        Assert.Equal((null, true), (ButtonOf(packs[0]), ButtonOf(packs[1]) != null));
        Game.Run(10);
        Assert.NotNull(ButtonOf(packs[0]));
        Assert.Contains(
            packs[0].GameObject.Parent!.GetAll<Label>(),
            static label => label.GameObject.ActiveInHierarchy && label.Text.StartsWith("23:59", StringComparison.Ordinal));
    }

    [Fact]
    public void A_pack_taken_before_midnight_leaves_that_of_the_new_day_open()
    {
        Open(level: 20, gate: 21);
        Game.Time.UtcNow = new DateTime(2030, 1, 5, 23, 59, 57, DateTimeKind.Utc);
        UIController.Instance!.InitIAPDailyOffer();
        Game.Run(1);
        Taps.Press(ButtonOf(GameLoop.All<DailyOfferPackIAP>().First())!);
        Game.Run(4);
        Game.Celebrate();
        Game.Run(2);
        Assert.NotNull(ButtonOf(GameLoop.All<DailyOfferPackIAP>().First()));
    }

    [Theory]
    [InlineData(60, 0)]
    [InlineData(40, 1)]
    [InlineData(10, 2)]
    public void Chances_share_the_numbers_up_to_100(int drawn, int place) => Assert.Equal((place, null), (OfferKit.Pick([50, 30, 20], drawn), OfferKit.Pick([50, 20, 20], 10)));

    private static GameObject? ButtonOf(Component card) => card.GameObject.GetAll<Button>().FirstOrDefault(static button => Taps.CanPress(button.GameObject))?.GameObject;
}
