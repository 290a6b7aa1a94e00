using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Taking packs, and what each offer notes about it.</summary>
public sealed class OfferTests : MapViewFixture
{
    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static RecordedAnalytics Reports => (RecordedAnalytics)Services.Analytics;

    /// <summary>How an offer is opened, the gems and coins in it, how much else is celebrated, the setting or flag that notes it, and whether the offer stays.</summary>
    public static TheoryData<string, int, int, int, string, bool> Packs => new()
    {
        { "InitIAPStaterPack", 10, 0, 4, "", false },
        { "InitWelcomePack", 9, 90, 4, "", false },
        { "InitFeaturePack", 5, 50, 5, "FeaturePackBuy1", false },
        { "InitIAPHappyWeekend", 8, 100, 4, "Buy_HappyWeekend", false },
        { "InitIAPBlackFriday", 10, 120, 4, "Buy_BlackFriday", false },
        { "InitNoAdsIAP", 15, 0, 5, "Buy_NoAds", false },
        { "InitFlashSale", 10, 0, 4, "TimeFlashSale", false },
        { "InitPopupLimitedOffer", 10, 0, 4, "BuyBundle1_Sale", true },
        { "InitHelperPack", 10, 0, 1, "", false },
        { "InitSuperWelcomePack", 20, 300, 5, "BUY_SPECIAL_OFFER_1", false },
        { "InitPopupStarter_Kits", 1, 10, 3, "BuyStarterKitPack1", true },
        { "InitSpinWheelPack", 3, 60, 3, "Buy_SpinPack1", true },
    };

    [Theory]
    [MemberData(nameof(Packs))]
    public void A_taken_pack_is_given_once_noted_reported_and_celebrated(string open, int gems, int coins, int celebrated, string mark, bool _)
    {
        var get = OpenOffer(open);
        var (gemsBefore, coinsBefore) = (GameConstan.GetGem(), GameConstan.GetCoin());
        get.Click!();
        get.Click!();

        Assert.Equal((gemsBefore + gems, coinsBefore + coins), (GameConstan.GetGem(), GameConstan.GetCoin()));
        Assert.True(mark.Length == 0 || StoredSettings.Has(mark));
        Assert.Equal(
            ["IAP_CLICK_BUY", "BuyItemSucessfully", "IAP_BUY_RESULT_SUCCESS"],
            Reports.Events.Select(static report => report.Name).Where(static name => name is "IAP_CLICK_BUY" or "BuyItemSucessfully" or "IAP_BUY_RESULT_SUCCESS"));
        Assert.True(DailyOfferController.PriceDaily > 0);
        Assert.Equal(celebrated, RewardIAP2020.Instance!.GameObject.GetAll<ItemRewardIAP2020>().Count());

        Game.Step();
        Game.Restart();
        Assert.Equal((gemsBefore + gems, coinsBefore + coins), (GameConstan.GetGem(), DataManager.GetInstance().GetWorldmapCoins(1)));
        Assert.True(mark.Length == 0 || StoredSettings.Has(mark));
    }

    [Theory]
    [InlineData("InitIAPStaterPack", "WELCOME_PACK_01", "STARTER_PACK_01")]
    [InlineData("InitFeaturePack", "FEATURE_PACK_01", "BUY_FEATURE_PACK_01")]
    public void Some_packs_are_reported_under_another_name_when_they_are_taken(string open, string shown, string taken)
    {
        OpenOffer(open).Click!();
        Assert.Equal((shown, taken), (Named("IAP_POPUP_SHOW"), Named("IAP_CLICK_BUY")));

        static object Named(string report) => Reports.Events.First(told => told.Name == report).Parameters.First(static value => value.Name == "PopupName").Value;
    }

    [Theory]
    [MemberData(nameof(Packs))]
    public void An_offer_closes_after_the_celebration_unless_more_can_be_taken_there(string open, int _1, int _2, int _3, string _4, bool stays)
    {
        var get = OpenOffer(open);
        Taps.Press(get);
        Assert.True(Game.RunUntil(static () => RewardIAP2020.Instance?.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Taps.Press(RewardIAP2020.Instance!.GameObject.Find("Tap")!);
        Game.Run(4);
        Assert.Equal((null, stays), (RewardIAP2020.Instance, Alive(get) && get.GameObject.ActiveInHierarchy));
    }

    [Theory]
    [InlineData(17, 0, "Pancake House", 2)]
    [InlineData(61, 0, "Burger Corner", 4)]
    [InlineData(90, 1, "Duck Bistro", 1)]
    public void The_welcome_pack_is_that_of_the_restaurant_reached_last(int level, int levelOfNextWorld, string restaurant, int pack)
    {
        Open(level: level, gate: 91, change: () => GameData.OnSetLevelUnlock(2, levelOfNextWorld));
        UIController.Instance!.InitWelcomePack();
        var popup = GameLoop.Find<IAPWelcomePack>()!;
        Assert.Contains(popup.GameObject.GetAll<Label>(), label => label.Text == restaurant);
        Assert.Equal(pack, IAPWelcomePack.showPack);
    }

    [Fact]
    public void A_pack_taken_while_another_celebration_fades_is_given_once_and_celebrated_next()
    {
        var get = OpenOffer("InitIAPHappyWeekend");
        RewardIAP2020.Present([(REWARD_TYPE.Gems, 1)]);
        Game.Run(3);
        var (former, gems) = (RewardIAP2020.Instance!, GameConstan.GetGem());
        get.Click!();
        Assert.Equal(gems, GameConstan.GetGem());
        former.Hide();
        get.Click!();
        get.Click!();
        Assert.Equal(gems + 8, GameConstan.GetGem());
        Assert.True(Game.RunUntil(() => RewardIAP2020.Instance is { } next && next != former, 3));
        Game.Run(1);
        Assert.True(Alive(get));
        Game.Celebrate();
        Assert.False(Alive(get));
    }

    [Fact]
    public void Each_fixed_pack_is_given_once_and_bundles_that_dont_exist_give_nothing()
    {
        Open(level: 40, gate: 41);
        foreach (var kind in Enum.GetValues<IAPType>())
        {
            var (button, gems) = (UIController.Instance!._parent.Area("Pack", 0, 0, 1, 1).Add<IAPItem>(item => item.iapType = kind), GameConstan.GetGem());
            button.ButtonClick();
            button.ButtonClick();
            Game.Step();
            var given = RewardIAP2020.Instance?.GameObject.GetAll<ItemRewardIAP2020>().Where(static card => card.Type == REWARD_TYPE.Gems).Sum(static card => card.Quantity) ?? 0;
            Assert.Equal((kind, gems + given, kind is >= IAPType.IAP_BundlePack2 and <= IAPType.IAP_BundlePack6), (kind, GameConstan.GetGem(), given == 0));
            Game.Celebrate();
            // Some are the same pack in another place.
            Game.Time.UtcNow += TimeSpan.FromDays(1);
        }
        Assert.Equal(("OK", "Ok"), (StoredSettings.GetText("BUY_STARTER_PACK"), StoredSettings.GetText("BuyBundle1_Sale")));
    }

    [Fact]
    public void Tables_can_give_packs_other_keys_which_stay()
    {
        StoredSettings.SetText(VersionFile.Installed, "1");
        DataFolder.WriteText("Database/KeysIAPBundle.json", """{"1":{"ID":1,"Kit01":"kit.new","Kit02":"","SeasonPassSale":"pass.new"}}""");
        ConnectDB.LoadDataGame();
        Game.Restart();
        Assert.Equal(("kit.new", "com.dozadud.talmoria.kit02", "pass.new"), (GameConstan.IAP_StarterKit1, GameConstan.IAP_StarterKit2, GameConstan.IAP_SeasonPassSale));
    }

    [Fact]
    public void A_wheel_stops_at_what_comes_with_the_pack()
    {
        var get = OpenOffer("InitSpinWheelPack");
        var wheel = GameLoop.All<SpinBoost>().First();
        for (var spins = 0; spins < 8; spins++)
        {
            wheel.DoSpin();
            Game.Run(1);
            Assert.False(get.Interactable);
            Game.Run(7);
            var shown = wheel.GameObject.Find("Rewards")!.GetAll<Image>().MaxBy(static icon => icon.GameObject.Position.Y)!;
            Assert.Equal((RewardPictures.Of((int)wheel.Reward.Type), true), (shown.PictureName, get.Interactable));
        }
        get.Click!();
        Assert.Contains(RewardIAP2020.Instance!.GameObject.GetAll<ItemRewardIAP2020>(), card => (card.Type, card.Quantity) == wheel.Reward);
    }

    [Fact]
    public void Every_kind_of_pack_that_there_is_can_be_shown_in_a_chest()
    {
        Open(level: 40, gate: 41);
        var shown = Enum.GetValues<PACK_IAP>().ToDictionary(static pack => pack, pack =>
        {
            var chest = Templates.Create<GroupRewardIAP>(UIController.Instance!._parent).GameObject;
            chest.Get<GroupRewardIAP>()!.setValue(pack);
            return chest.GetAll<ItemRewardIAP2020>().Count();
        });
        Assert.Equal((1, 3, 4, 4, 0), (shown[PACK_IAP.GEMS_PACK6], shown[PACK_IAP.COMBO_PACK6], shown[PACK_IAP.BUNDLE1], shown[PACK_IAP.STARTERKIT2], shown[PACK_IAP.PIGGYBANK]));
    }

    private Button OpenOffer(string open)
    {
        Open(level: 40, gate: 41);
        GameSetting.GoTo(1, 1);
        typeof(UIController).GetMethod(open)!.Invoke(UIController.Instance, []);
        Game.Run(1.5);
        return UIController.Instance!._parent.GetAll<Button>()
            .First(static button => button.GameObject.GetInChildren<Label>()?.Text == "Get" && button.Image!.PictureName.EndsWith("green", StringComparison.Ordinal));
    }
}
