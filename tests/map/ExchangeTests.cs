using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The market for old coins, and the piggy bank.</summary>
public sealed class ExchangeTests : MapViewFixture
{
    private static DataManager Data => DataManager.GetInstance();

    private static DataCurrency Wallet => Data.m_DataCurrency;

    private static UIController Popups => UIController.Instance!;

    [Fact]
    public void Old_coins_buy_as_much_as_there_is_and_as_they_suffice_for()
    {
        OpenMarket(1000);
        var hearts = Item(REWARD_TYPE.HeartIntiny);
        for (var i = 0; i < 5; i++) hearts.ClickCong();
        Assert.Equal((4, 1000), (hearts.ValueAmount, hearts.ValuePrice));
        Buy(hearts);
        Assert.Equal((0, 120), (Data.GetWorldmapCoins(1), StoredSettings.GetInt(PlayerPrefKey.TIME_INFINITY_HEART)));

        Data.GetDataWorld(1).Coins = 10_000;
        Buy(hearts);
        Assert.Equal(10_000, Data.GetWorldmapCoins(1));
        var coins = Item(REWARD_TYPE.Coins);
        coins.ClickCong();
        Buy(coins);
        Assert.Equal((10_000 - 6, 2), (Data.GetWorldmapCoins(1), GameConstan.GetCoin()));
        coins.TakeMost();
        Assert.Equal(298, coins.ValueAmount);
    }

    [Fact]
    public void Whoever_has_found_the_market_needs_no_lesson_about_it()
    {
        OpenMarket(1000, knowsWay: false);
        Assert.True(GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_NEW_COIN));
    }

    [Fact]
    public void Too_few_old_coins_are_told_once_and_a_video_unlocks_for_good()
    {
        OpenMarket(500);
        var (burn, card) = (Item(REWARD_TYPE.SupperCook), Item(REWARD_TYPE.Card));
        var cards = Wallet.TotalCard;
        Buy(card);
        Assert.Equal((cards, 500), (Wallet.TotalCard, Data.GetWorldmapCoins(1)));
        Buy(card);
        Assert.Equal((cards + 1, 100), (Wallet.TotalCard, Data.GetWorldmapCoins(1)));
        Buy(burn);
        Buy(burn);
        Assert.Equal((0, 100, 1), (Wallet.Boost1, Data.GetWorldmapCoins(1), GameLoop.All<ErrorChance>().Count()));
        Assert.Null(burn.GameObject.GetAll<Button>().Single(static button => button.Image?.PictureName == "ui/button/wide_grey").PressedPicture);
    }

    [Fact]
    public void The_market_is_there_for_an_hour()
    {
        OpenMarket(500);
        GameLoop.Find<ExchanceCoinShop>()!.Hide();
        Game.Run(1.5);
        Assert.NotNull(ButtonMap.Instance!.Find("exchange"));
        Game.Time.UtcNow += TimeSpan.FromHours(1);
        Game.Run(1.5);
        Assert.DoesNotContain(ButtonMap.Instance.GameObject.GetAll<Button>(), static button => button is { Name: "exchange", GameObject.ActiveInHierarchy: true });
    }

    [Fact]
    public void Won_levels_fill_a_piggy_bank_that_opens_once_and_comes_again_with_the_next_restaurant()
    {
        Open(level: 20, gate: 21);
        GameSetting.GoTo(GameSetting.IDWorldMap, 2);
        GameSetting.Num_Levels = 15;
        Win(9);
        Assert.Equal((18, false), (PiggyBankManage.gemCollected, PiggyBankManage.CanOpen));
        Win(1);
        Popups.InitPiggyBank();
        Game.Run(1.5);
        var get = GameLoop.Find<PiggyBankManage>()!;
        get.buyIAP();
        get.buyIAP();
        Assert.Equal(20, GameConstan.GetGem());
        Taps.Press(get.GameObject.GetAll<Button>().Single(static button => button.Name == Kit.CloseName).GameObject);
        // A tap hurries the pig, but not what is celebrated then.
        Game.Run(0.5);
        Game.Tap(new Vector2(0, -340));
        Assert.True(Clock.Haste > 1);
        Assert.True(Game.RunUntil(static () => RewardIAP2020.Instance != null, 0.3));
        // The whole pig doesn't come back afterwards.
        Assert.False(get.GameObject.GetAll<Rig>().Single().GameObject.ActiveInHierarchy);
        Game.Step(2);
        Assert.Equal(1, Clock.Haste);
        Assert.True(Game.RunUntil(static () => RewardIAP2020.Instance?.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Taps.Press(RewardIAP2020.Instance!.GameObject.Find("Tap")!);
        Game.Run(4);
        Assert.Null(GameLoop.Find<PiggyBankManage>());

        Win(3);
        Assert.Equal((20, TimeSpan.Zero), (PiggyBankManage.gemCollected, PiggyBankManage.Left));
        GameSetting.Num_Levels = ResMap.dicRestaurant[2].LevelStart;
        Win(1);
        PiggyBankManage.CheckPiggyData();
        Win(30);
        Assert.Equal((50, "Full"), (PiggyBankManage.gemCollected, PiggyBankManage.Filling));
        Game.Time.UtcNow += TimeSpan.FromHours(71);
        PiggyBankManage.CheckPiggyData();
        Game.Time.UtcNow += TimeSpan.FromHours(71);
        PiggyBankManage.CheckPiggyData();
        Assert.InRange(PiggyBankManage.Left.TotalHours, 0.9, 1);
    }

    [Fact]
    public void The_server_can_switch_the_piggy_bank_off_but_one_that_is_there_goes_on()
    {
        Open(level: 20, gate: 21, change: static () => GameSetting.OpenPiggy = 0);
        Win(9);
        Assert.Equal((0, TimeSpan.Zero), (PiggyBankManage.gemCollected, PiggyBankManage.Left));
        GameSetting.OpenPiggy = 1;
        PiggyBankManage.CheckPiggyData();
        GameSetting.OpenPiggy = 0;
        Win(9);
        Assert.Equal(18, PiggyBankManage.gemCollected);
    }

    [Fact]
    public void A_piggy_bank_that_was_opened_is_paid_out_even_when_the_game_ends_before_its_gems_are_seen()
    {
        Open(level: 20, gate: 21);
        Win(12);
        Popups.InitPiggyBank();
        GameLoop.Find<PiggyBankManage>()!.buyIAP();
        Game.Restart();
        Assert.Equal((24, 1), (GameConstan.GetGem(), PiggyBankManage.BUY_PIGGY));
    }

    /// <summary>
    /// The wins before the bank's time is over, the gems that come at the next visit of the map, and those in the next bank; the time may end in the
    /// round that brings that one.
    /// </summary>
    [Theory]
    [InlineData(12, 24, 0, false)]
    [InlineData(12, 24, 0, true)]
    [InlineData(4, 0, 8, false)]
    [InlineData(4, 0, 8, true)]
    public void What_is_in_a_piggy_bank_whose_time_is_over_isnt_lost(int wins, int paid, int left, bool endsInRound)
    {
        Open(level: 20, gate: 21);
        Win(wins);
        Assert.False(PiggyBankManage.PayOut());
        Game.Time.UtcNow += TimeSpan.FromDays(30);
        if (!endsInRound) VisitMap();
        GameSetting.GoTo(GameSetting.IDWorldMap, 2);
        GameSetting.Num_Levels = ResMap.dicRestaurant[2].LevelStart;
        Win(1);
        if (endsInRound) VisitMap();
        Assert.False(PiggyBankManage.PayOut());
        Assert.Equal(left, PiggyBankManage.gemCollected);

        void VisitMap() => Assert.Equal((paid > 0, paid), (PiggyBankManage.PayOut(), GameConstan.GetGem()));
    }

    private static void Win(int levels)
    {
        for (var i = 0; i < levels; i++) PiggyBankManage.AddPiggyBankPoint(1);
        PiggyBankManage.isCollectGem = false;
    }

    private static ItemExchanceCoin Item(REWARD_TYPE type) => GameLoop.All<ItemExchanceCoin>().First(item => item.Type == type);

    private void OpenMarket(int oldCoins, bool knowsWay = true)
    {
        Open(world: 2, level: 1, change: () =>
        {
            (Data.GetDataWorld(1).Coins, Data.GetDataWorld(1).UnlockState) = (oldCoins, 90);
            Data.GetDataWorld(2).FIRSTPLAYMAP = GameSetting.ConvertTimeToString(Clock.UtcNow);
            Data.SetTutorial("TUTORIAL_NEW_COIN", knowsWay ? 1 : 0);
        });
        Popups.InitExchangeCoinShop();
        Game.Run(1.5);
    }

    private void Buy(ItemExchanceCoin item)
    {
        item.ClickBuy();
        Game.Run(0.6);
    }
}
