using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class RewardTests : PopupFixture
{
    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Fact]
    public void Each_kind_of_reward_is_given_once_and_remembered_in_order()
    {
        GameSetting.GoTo(1);
        var (coins, gems, boosters, cards) = (GameConstan.GetCoin(), GameConstan.GetGem(), Wallet.GetBooster(BOOST_TYPE.BOOST6), Wallet.TotalCard);
        var grant = new RewardGrant("TEST");
        grant.Give(REWARD_TYPE.Coins, 250);
        grant.Give(REWARD_TYPE.Gems, 3);
        grant.Give(REWARD_TYPE.FastDozadud, 2);
        grant.Give(REWARD_TYPE.Card, 1);
        grant.Give(REWARD_TYPE.Medal, 1);
        grant.Give(REWARD_TYPE.Gems, 0);
        Assert.Equal((coins + 250, gems + 3, boosters + 2, cards + 1), (GameConstan.GetCoin(), GameConstan.GetGem(), Wallet.GetBooster(BOOST_TYPE.BOOST6), Wallet.TotalCard));
        Assert.Equal([REWARD_TYPE.Coins, REWARD_TYPE.Gems, REWARD_TYPE.FastDozadud, REWARD_TYPE.Card], grant.Given.Select(static reward => reward.Type));
    }

    [Fact]
    public void The_chest_shows_what_was_given_gives_nothing_and_always_closes()
    {
        var gems = GameConstan.GetGem();
        var closed = 0;
        BoxReward2020.Present([], () => closed++);
        Assert.Equal(1, closed);
        BoxReward2020.Present([(REWARD_TYPE.Gems, 5), (REWARD_TYPE.SupperCook, 1)], () => closed++);
        Assert.True(Game.RunUntil(static () => GameLoop.All<Button>().Any(static button => Taps.CanPress(button.GameObject)), 10));
        var tap = GameLoop.All<Button>().First(static button => Taps.CanPress(button.GameObject));
        for (var i = 0; i < 3 && Taps.CanPress(tap.GameObject); i++) Tap(tap);
        Game.Run(3);
        Assert.Equal((2, gems), (closed, GameConstan.GetGem()));
        Assert.Null(BoxReward2020.Instance);
    }

    [Fact]
    public void A_reward_that_comes_while_the_last_ones_leave_is_shown_next()
    {
        BoxReward2020.Present([(REWARD_TYPE.Gems, 5)]);
        Game.Run(4);
        BoxReward2020.Instance!.Hide();
        Game.Run(0.2);
        var closed = 0;
        BoxReward2020.Present([(REWARD_TYPE.Coins, 70)], () => closed++);
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance?.GameObject.GetAll<Label>().Any(static label => label.Text == "70") == true, 6));
        Game.Run(4);
        BoxReward2020.Instance!.Hide();
        Game.Run(3);
        Assert.Equal((1, true), (closed, BoxReward2020.Instance == null));
    }

    [Fact]
    public void Mystery_gifts_differ_and_the_free_one_opens_before_the_popup_closes()
    {
        ConnectDB.LoadDataGiftLanmark();
        Popups.InitMysteryGift();
        var popup = MysteryGift.Instance!;
        Assert.Equal(4, popup.Gifts.Select(static gift => (gift.Type_Reward, gift.Quantity)).Count());
        Game.Run(1);
        Tap(popup.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName));
        Assert.Equal(1, popup.Gifts.Count(static gift => gift.Claimed));
        Game.Run(5);
        Assert.Null(MysteryGift.Instance);
        Assert.False(GameSetting.checkClaimMysteryGift);
    }

    [Fact]
    public void Whoever_ends_the_game_while_a_mystery_gift_opens_has_its_reward()
    {
        ConnectDB.LoadDataGiftLanmark();
        Popups.InitMysteryGift();
        var gift = MysteryGift.Instance!.Gifts[0];
        gift.SetdataReward(REWARD_TYPE.Gems, 7);
        var gems = GameConstan.GetGem();
        gift.Claim();
        Game.Step(5);
        Game.Restart();
        Assert.Equal(gems + 7, GameConstan.GetGem());
    }

    [Fact]
    public void A_heart_for_a_video_is_there_with_the_end_of_the_video()
    {
        GameConstan.SetHeart(1);
        Popups.InitPopupHeart();
        Game.Run(1);
        PopupHeart.Instance!.WatchAds();
        PopupHeart.Instance?.OnclickBtnClose();
        Game.Run(1);
        Assert.Equal(2, GameConstan.GetHeart());
    }

    [Fact]
    public void Hearts_come_back_while_a_level_waits_in_the_background()
    {
        GameConstan.SetHeart(5);
        Scenes.Current.Add(new GameObject("Hearts")).Add<ManagerHeart>();
        Game.Step(2);
        GameConstan.AddHeart(-3, false);
        GameSetting.STATUSGAME = STATUSGAME.SceneGamePlay;
        GameLoop.Pause(true);
        Game.Time.Advance(3700);
        GameLoop.Pause(false);
        Assert.Equal(4, GameConstan.GetHeart());
    }

    [Theory]
    [InlineData(3, 45, 4, "14:59")]
    [InlineData(3, 60, 5, null)]
    [InlineData(3, 120, 5, null)]
    [InlineData(2, -10, 5, null)]
    [InlineData(0, 29, 0, "00:59")]
    public void Hearts_come_back_with_time(int hearts, int minutesAgo, int expected, string? countdown)
    {
        GameConstan.SetHeart(hearts);
        Wallet.TimeHeart = GameSetting.ConvertTimeToString(Clock.UtcNow.AddMinutes(-minutesAgo));
        Scenes.Current.Add(new GameObject("Hearts")).Add<ManagerHeart>();
        Game.Run(1.1);
        var manager = ManagerHeart.Instance!;
        Assert.Equal(($"{expected}", expected, countdown ?? Localization.Translate("Full")), (manager.strNumHeart, GameConstan.GetHeart(), manager.strTimeHeart));
        Assert.Equal(countdown == null, Wallet.TimeHeart.Length == 0);
    }

    [Fact]
    public void Room_for_more_hearts_fills_although_none_was_used()
    {
        Wallet.PlayerMaxHeart = 8;
        GameConstan.SetHeart(5);
        Scenes.Current.Add(new GameObject("Hearts")).Add<ManagerHeart>();
        Game.Run(10);
        Assert.StartsWith("29:5", ManagerHeart.Instance!.strTimeHeart, StringComparison.Ordinal);
        Game.Time.Advance(1800);
        Game.Run(2);
        Assert.Equal(6, GameConstan.GetHeart());
    }

    [Fact]
    public void A_heart_that_arrives_leaves_the_time_of_infinite_hearts_on_the_counter()
    {
        Scenes.Current.Add(new GameObject("Hearts")).Add<ManagerHeart>();
        GameConstan.AddInfinityHeart(1);
        Game.Run(1.5);
        ManagerHeart.Instance!.PlusHeart(default, null);
        Assert.StartsWith("00:5", ManagerHeart.Instance.strTimeHeart, StringComparison.Ordinal);
    }

    [Fact]
    public void Infinite_hearts_end_and_the_refill_goes_on()
    {
        GameConstan.SetHeart(2);
        Wallet.TimeHeart = GameSetting.ConvertTimeToString(Clock.UtcNow);
        Scenes.Current.Add(new GameObject("Hearts")).Add<ManagerHeart>();
        GameConstan.AddInfinityHeart(1);
        Game.Run(2);
        Assert.True(ManagerHeart.Instance!.isActiveinfinityHeart);
        Game.Run(60);
        Assert.False(ManagerHeart.Instance!.isActiveinfinityHeart);
        Assert.StartsWith("28:", ManagerHeart.Instance!.strTimeHeart, StringComparison.Ordinal);
        Assert.Equal(2, GameConstan.GetHeart());
    }

    [Fact]
    public void A_heart_for_gems_is_paid_once()
    {
        GameConstan.SetHeart(1);
        GameConstan.AddGem("", "", "", 50, false);
        var gems = GameConstan.GetGem();
        Popups.InitPopupHeart();
        Game.Run(1.5);
        PopupHeart.Instance!.BuyHeart();
        PopupHeart.Instance?.BuyHeart();
        Game.Run(1);
        Assert.Equal((2, gems - GameSetting.priceBuyHeart), (GameConstan.GetHeart(), GameConstan.GetGem()));
        Assert.Null(PopupHeart.Instance);
    }

    [Fact]
    public void No_gems_are_taken_for_a_heart_that_has_come_back_meanwhile()
    {
        GameConstan.SetHeart(GameConstan.maxHeart - 1);
        GameConstan.AddGem("", "", "", 50, false);
        var gems = GameConstan.GetGem();
        Popups.InitPopupHeart();
        Game.Run(1);
        GameConstan.SetHeart(GameConstan.maxHeart);
        PopupHeart.Instance!.BuyHeart();
        PopupHeart.Instance!.WatchAds();
        Game.Run(1);
        Assert.Equal(gems, GameConstan.GetGem());
        Assert.NotNull(PopupHeart.Instance);
    }
}
