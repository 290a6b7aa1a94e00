using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ShopGiftTests : PopupFixture
{
    private static (int, int, int) Owned => (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalBoost());

    [Theory]
    [InlineData(TypeGift.Daily, 1, "Next gift in 23h 59m")]
    [InlineData(TypeGift.Weekly, 7, "06d 23h")]
    public void A_gift_is_free_for_a_video_once_in_its_time_and_costs_gems_until_then(TypeGift type, int days, string time)
    {
        var gift = Open(type);
        Assert.Equal("Ready to open", Says(gift));
        Tap(gift.Opener);
        Game.Step(3);
        Assert.NotEmpty(BoxReward2020.Instance!.GameObject.GetAll<ItemRewardIAP2020>());
        Game.Celebrate();
        Assert.Equal(time, Says(gift));

        GameConstan.AddGem("", "", "", GiftPrice(type) - GameConstan.GetGem(), false);
        Tap(gift.Opener);
        Assert.NotNull(BoxReward2020.Instance);
        Game.Celebrate();
        Assert.Equal(time, Says(gift));

        // While the chest fades another one can be had, but two taps don't buy two.
        GameConstan.AddGem("", "", "", 5 * GiftPrice(type), false);
        gift.BuyGift();
        Game.Run(4);
        BoxReward2020.Instance!.Hide();
        var gems = GameConstan.GetGem();
        gift.BuyGift();
        var left = GameConstan.GetGem();
        gift.BuyGift();
        Assert.Equal((true, left), (left < gems, GameConstan.GetGem()));
        Game.Celebrate();
        Game.Celebrate();

        // Too few gems lead to the gems.
        GameConstan.AddGem("", "", "", -GameConstan.GetGem(), false);
        Tap(gift.Opener);
        Assert.Equal((null, true), (BoxReward2020.Instance, ShopAI.Instance != null));

        Game.Time.UtcNow += TimeSpan.FromDays(days);
        Game.Run(1.5);
        Assert.Equal("Ready to open", Says(gift));
    }

    [Fact]
    public void A_gift_is_kept_when_the_game_ends_before_its_chest_opens()
    {
        var gift = Open(TypeGift.Weekly);
        Tap(gift.Opener);
        Game.Step(2);
        var (_, gems, boosters) = Owned;
        Assert.True(gems > 0);
        Game.Restart();
        Assert.Equal((gems, boosters, true), (GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalBoost(), StoredSettings.Has(PlayerPrefKey.WATCH_WEEKLY_GIFT)));
    }

    private static string Says(DailyWeeklGift gift) => gift.GameObject.Get<Countdown>()!.Text.Text;

    private static int GiftPrice(TypeGift type) => type == TypeGift.Daily ? ConnectDB.tableDailyGift[1].GemBuy : ConnectDB.tableWeeklyGift[1].GemBuy;

    private DailyWeeklGift Open(TypeGift type)
    {
        Popups.InitPopupShop(TAB_IAP.BOOST);
        Game.Run(2);
        return GameLoop.All<DailyWeeklGift>().Single(gift => gift.type == type);
    }
}
