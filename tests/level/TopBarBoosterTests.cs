using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TopBarBoosterTests : TopBarFixture
{
    [Theory]
    [InlineData(5, 12, false)]
    [InlineData(5, 13, true)]
    [InlineData(10, 10, false)]
    [InlineData(10, 11, true)]
    public void A_locked_booster_tells_when_it_opens_and_an_empty_one_is_for_sale(int booster, int level, bool isOpen)
    {
        Play(level: level);
        Seat(30, 2);
        var model = Model(booster);
        Assert.Equal(!isOpen, model.imgLock.GameObject.ActiveSelf);
        Assert.False(Model(4).imgBG.GameObject.ActiveSelf, "it opens in the next world");
        Tap(model.imgBG.GameObject);
        Assert.Equal(!isOpen, UIWarningHandle.Instance != null);
        Assert.Equal(isOpen, UIBoostInfo.Instance != null);
        Assert.Equal(isOpen, GameSetting.isOnPause);
    }

    [Fact]
    public void What_the_bar_explains_at_the_edge_of_the_screen_stays_inside()
    {
        Play();
        Bar.ShowInfo(Bar.objCombo, "This is told");
        Game.Run(0.6);
        var bubble = UIWarningHandle.Instance!.objMain;
        Assert.InRange(bubble.ToCanvas(new Vector2(-bubble.Size.X / 2, 0)).X, -Screen.Size.X / 2 - 1, 0);
    }

    [Fact]
    public void Fast_serve_brings_everything_that_is_missing()
    {
        Play(static () => DataManager.GetInstance().SetTutorial("TUTORIAL_BOOST_4", 1));
        Wallet.AddBooster(BOOST_TYPE.BOOST4, 2, "", "");
        Boosters.CheckShowBoost();
        var served = Seat(30);
        served.isServe = true;
        var (first, second) = (Seat(30, 2, 3), Seat(20, 6));
        Tap(Model(4).imgBG.GameObject);
        Game.Run(0.2);
        Tap(Model(4).imgBG.GameObject);
        Game.Run(1);
        Assert.Empty(first.ProductID);
        Assert.Empty(second.ProductID);
        Assert.Equal((3, 3), (GameSetting.Current_Dishes, Bar.CountCombo));
        Assert.Equal(Common.GetCoinTips(2) + Common.GetCoinTips(3), first.coinTipDW);
        Assert.Equal(Common.GetPriceDonut(6), second.PriceFood);
        Assert.Equal((1, "1", 1), (Wallet.GetBooster(BOOST_TYPE.BOOST4), Model(4).txtQuantity.Text, GameSetting.Count_FastService));

        // With nobody waiting none is wasted.
        (first.isServe, second.isServe) = (true, true);
        Tap(Model(4).imgBG.GameObject);
        Assert.Equal(1, Wallet.GetBooster(BOOST_TYPE.BOOST4));
    }

    [Fact]
    public void Patience_is_for_all_and_the_cupcake_for_the_least_patient()
    {
        Play(static () => GameSetting.TIME_CUS = 60);
        Wallet.AddBooster(BOOST_TYPE.BOOST5, 2, "", "");
        Wallet.AddBooster(BOOST_TYPE.BOOST10, 2, "", "");
        Boosters.UsingBoost10();
        Assert.Equal(2, Wallet.GetBooster(BOOST_TYPE.BOOST10));

        HeartTimeLest[] guests = [.. new[] { Seat(40, 2), Seat(15, 2), Seat(15, 2) }.Select(static guest => guest.StatusObj.TimeLest)];
        Boosters.UsingBoost10();
        Boosters.UsingBoost10();
        Game.Run(2);
        Assert.Equal(1, Wallet.GetBooster(BOOST_TYPE.BOOST10));
        Assert.True(guests[1].timeTemp > guests[0].timeTemp && guests[2].timeTemp <= 15);

        Boosters.UsingBoost5();
        Tap(Model(5).imgBG.GameObject);
        Game.Run(1.5);
        Assert.Equal(1, Wallet.GetBooster(BOOST_TYPE.BOOST5));
        Assert.All(guests, static guest => Assert.True(guest.timeTemp > 50));
        Game.Run(2);
        Tap(Model(5).imgBG.GameObject);
        Assert.Equal(0, Wallet.GetBooster(BOOST_TYPE.BOOST5));
        Assert.Equal(2, GameSetting.numUseBoost);
    }

    [Fact]
    public void Nobody_leaves_while_the_patience_is_on_its_way()
    {
        Play(static () => GameSetting.TIME_CUS = 60);
        Wallet.AddBooster(BOOST_TYPE.BOOST5, 1, "", "");
        var guest = Seat(0.3f, 2);
        Boosters.UsingBoost5();
        Game.Run(2);
        Assert.Equal((true, false), (guest.isOrder, GameSetting.isHungry));
        Assert.InRange(guest.StatusObj.TimeLest.timeTemp, 50, 59.9f);
    }

    [Theory]
    [InlineData(4, 0, 1)]
    [InlineData(5, 1, 0)]
    [InlineData(5, 2, 1)]
    [InlineData(10, 0, 0)]
    [InlineData(10, 1, 1)]
    [InlineData(11, 2, 0)]
    public void Three_boosters_are_bought_for_gems_and_one_is_used_only_where_guests_need_it_now(int booster, int impatient, int used)
    {
        Play();
        Seat(GameData.OnGetTimeWait(), 2);
        for (var i = 0; i < impatient; i++) Seat(0.4f * GameData.OnGetTimeWait(), 2);
        Game.Run(0.2);
        Boosters.InitPopupInfoBoost(booster);
        Game.Run(0.5);
        var info = UIBoostInfo.Instance!;
        var price = 3 * info.priceBoost;
        Assert.Equal($"{price}", info.txtPrice3.Text);
        GameConstan.AddGem("", "", "", price - 1, false);
        Tap(info.btnBuy3.GameObject);
        Assert.Equal((price - 1, booster), (GameConstan.GetGem(), GameSetting.isShowPopupBoost));
        UIController.Instance!._parent.DestroyChildren();
        GameConstan.AddGem("", "", "", 1, false);
        Tap(info.btnBuy3.GameObject);
        Assert.Equal((0, 3 - used), (GameConstan.GetGem(), info.GetCurrentBoost(booster)));
        Assert.False(info.GameObject.ActiveSelf || GameSetting.isOnPause);
    }

    [Fact]
    public void Closing_the_panel_leads_back_to_where_it_was_opened()
    {
        Play();
        Boosters.InitPopupInfoBoost(5);
        UIBoostInfo.Instance!.Close();
        Assert.False(GameSetting.isPauseGame || GameSetting.isOnPause);

        Tap(Bar.ButtonPause.GameObject);
        Assert.True(GameSetting.isPauseGame);
        GameLoop.Find<PauseGameControll>()!.GameObject.SetActive(false);
        GameSetting.PauseByPlayer(false);
        Boosters.InitPopupInfoBoost(5);
        UIBoostInfo.Instance!.Close();
        Assert.True(GameSetting.isPauseGame);
    }

    private static ModelBooster Model(int booster) => booster switch
    {
        4 => Boosters.modelBooster4,
        5 => Boosters.modelBooster5,
        _ => Boosters.modelBooster10,
    };
}
