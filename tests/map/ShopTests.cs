using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Taking packs in the shop, buying boosters, and where the shop leads back to.</summary>
public sealed class ShopTests : MapViewFixture
{
    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static RecordedAnalytics Reports => (RecordedAnalytics)Services.Analytics;

    private static UIController Popups => UIController.Instance!;

    private static ShopController Shop => ShopController.Instance!;

    private static Dictionary<REWARD_TYPE, int> Owned => new()
    {
        [REWARD_TYPE.Coins] = DataManager.GetInstance().GetWorldmapCoins(1),
        [REWARD_TYPE.Gems] = GameConstan.GetGem(),
        [REWARD_TYPE.HeartIntiny] = StoredSettings.GetInt(PlayerPrefKey.TIME_INFINITY_HEART),
        [REWARD_TYPE.SupperCook] = Wallet.Boost1,
        [REWARD_TYPE.DoubleCoins] = Wallet.Boost3,
        [REWARD_TYPE.Patiance] = Wallet.Boost5,
        [REWARD_TYPE.FastDozadud] = Wallet.Boost6,
        [REWARD_TYPE.Cupcake] = Wallet.Boost10,
        [REWARD_TYPE.EasyCombo] = Wallet.Boost11,
    };

    public static TheoryData<TAB_IAP, int> Packs
    {
        get
        {
            var packs = new TheoryData<TAB_IAP, int>();
            for (var gems = 1; gems <= 8; gems++) packs.Add(TAB_IAP.GEM, gems);
            for (var bundle = 1; bundle <= 6; bundle++) packs.Add(TAB_IAP.BUNDLES, bundle);
            return packs;
        }
    }

    [Theory]
    [MemberData(nameof(Packs))]
    public void A_pack_is_given_once_noted_reported_and_celebrated_and_stays_when_the_game_ends_then(TAB_IAP tab, int pack)
    {
        OpenShop(tab);
        var row = (tab == TAB_IAP.GEM ? ShopController.dicGems : ShopController.dicCombo)[pack];
        var contents = RewardList.Of(row.LstID_Reward, row.NumID_Reward);
        var expected = Owned;
        foreach (var (type, quantity) in contents) expected[type] += quantity;
        var get = Shop.GameObject.GetAll<ItemShopPack>()
            .Where(static card => card.GameObject.ActiveInHierarchy)
            .ElementAt(tab == TAB_IAP.GEM ? pack - 1 : 6 - pack).GameObject.GetInChildren<Button>()!;
        Taps.Press(get);
        Taps.Press(get);
        Game.Step(2);

        Assert.Equal(expected, Owned);
        Assert.Equal(1, Wallet.BUY_STARERPACK);
        string[] told = ["IAP_CLICK_BUY", "BuyItemSucessfully", "IAP_BUY_RESULT_SUCCESS"];
        Assert.Equal(told, Reports.Events.Select(static report => report.Name).Where(told.Contains));
        Assert.Equal(contents, RewardIAP2020.Instance!.GameObject.GetAll<ItemRewardIAP2020>().Select(static card => (card.Type, card.Quantity)));

        Game.Restart();
        Assert.Equal(expected, Owned);
    }

    [Fact]
    public void Boosters_cost_gems_but_for_the_first_ones_and_too_few_gems_lead_to_more()
    {
        OpenShop(TAB_IAP.BOOST, level: 21);
        Wallet.Gems = 16;
        var (first, other) = (Shop.itemShopBoost[0], Shop.itemShopBoost.First(static card => card.id == REWARD_TYPE.FastDozadud));
        Tap(first.Buy);
        Assert.Equal((3, 16), (Wallet.Boost1, GameConstan.GetGem()));
        Tap(first.Buy);
        Assert.Equal((6, 5), (Wallet.Boost1, GameConstan.GetGem()));
        Tap(other.Buy);
        Assert.Equal((0, 5), (Wallet.Boost6, GameConstan.GetGem()));
        Assert.Contains(ShopAI.Instance!.GameObject.GetAll<Label>(), static text => text.Text == "11");
        Wallet.Gems = 9;
        ShopAI.Instance.BuySuccess();
        Assert.Contains(ShopAI.Instance.GameObject.GetAll<Label>(), static text => text.Text == "7");
        Wallet.Gems = 5;
        Tap(ShopAI.Instance.GameObject.GetInChildren<ItemShopGem>()!.GameObject.GetInChildren<Button>()!.GameObject);
        Game.Celebrate();
        Assert.DoesNotContain(ShopAI.Instance.GameObject.GetAll<Label>(), static text => text.GameObject.ActiveInHierarchy && text.Text == Localization.Translate("IAP/YouNeed"));
        Tap(PopupHands.CloseOf(ShopAI.Instance).GameObject);
        Tap(other.Buy);
        Assert.Equal((3, 1), (Wallet.Boost6, GameConstan.GetGem()));
        Assert.False(Shop.itemShopBoost.First(static card => card.id == REWARD_TYPE.EasyCombo).Buy.ActiveInHierarchy);
    }

    [Fact]
    public void Who_came_for_a_booster_is_back_before_the_level_and_others_are_offered_gems_for_videos()
    {
        OpenShop(TAB_IAP.BOOST);
        GameSetting.isBuyBosster = true;
        Tap(PopupHands.CloseOf(Shop).GameObject);
        Assert.Equal((null, true, false), (ShopController.Instance, IsLevelScreenOpen, GameSetting.isBuyBosster));
        Popups._objLevelScreen!.Hide();

        for (var offered = 0; offered < 2; offered++)
        {
            var gems = GameConstan.GetGem();
            Leave();
            Tap(GameLoop.Find<IAPAds>()!.GameObject.GetAll<Button>().First(static button => button.Name.StartsWith("wide", StringComparison.Ordinal)).GameObject);
            Assert.Equal(gems + 2, GameConstan.GetGem());
            Game.Celebrate();
            Leave();
            Assert.Null(GameLoop.Find<IAPAds>());
            Game.Time.UtcNow += TimeSpan.FromHours(1.1);
        }
        Leave();
        Assert.Null(GameLoop.Find<IAPAds>());
        Game.Time.UtcNow += TimeSpan.FromDays(1);
        Leave();
        Assert.NotNull(GameLoop.Find<IAPAds>());
    }

    [Fact]
    public void Gems_for_a_video_are_offered_twice_a_day_an_hour_apart_also_to_those_who_decline()
    {
        OpenShop(TAB_IAP.BOOST);
        List<bool> offers = [];
        foreach (var minutes in new[] { 0, 5, 70, 70 })
        {
            Game.Time.UtcNow += TimeSpan.FromMinutes(minutes);
            Leave();
            offers.Add(GameLoop.Find<IAPAds>() != null);
            if (GameLoop.Find<IAPAds>() is { } offer) Tap(PopupHands.CloseOf(offer).GameObject);
        }
        Assert.Equal([true, false, true, false], offers);
    }

    [Fact]
    public void Whoever_leaves_the_shop_before_its_lesson_has_it_there_the_next_time()
    {
        OpenShop(TAB_IAP.GEM, isLearned: false);
        Shop.Hide();
        Game.Run(4);
        Assert.False(TutorialManage.Instance!.isTutorial);
        if (GameLoop.Find<IAPAds>() is { } offer) Tap(PopupHands.CloseOf(offer).GameObject);
        Popups.InitPopupShop(TAB_IAP.GEM);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 5));
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    public void The_shops_lesson_leaves_its_tabs_and_its_way_out_in_view(int width)
    {
        Game.Resize(width, 720);
        OpenShop(TAB_IAP.GEM, isLearned: false);
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { IsSpeaking: true }, 5));
        Game.Run(2);
        var bubble = TutorialManage.Instance!.GameObject.Find("Conversation")!;
        GameObject[] words = [bubble, bubble.Find("Face")!];
        foreach (var way in Shop.TabButtons.Append(PopupHands.CloseOf(Shop).GameObject))
        {
            Assert.DoesNotContain(words, part => AreaOf(part).Intersect(AreaOf(way)) is { Width: > 0, Height: > 0 });
        }

        static Rect AreaOf(GameObject thing)
        {
            var (middle, size) = (thing.ToCanvas(thing.Rect.Center), thing.Size * thing.WorldScale);
            return new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
        }
    }

    [Fact]
    public void The_shops_lesson_gives_the_first_boosters()
    {
        OpenShop(TAB_IAP.GEM, isLearned: false);
        var before = Wallet.Boost1;
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance is { isTutorial: true }, 5));
        var said = LessonPlayer.Follow(Game);
        Assert.Equal((1, 3, true), (said.Count, Wallet.Boost1 - before, GameSetting.HasTutorial(PlayerPrefKey.FREEBOOST_X2_COINS)));
        Assert.NotNull(ShopController.Instance);
    }

    private void OpenShop(TAB_IAP tab, int level = 9, bool isLearned = true)
    {
        Open(level: level, gate: level + 2, change: () =>
        {
            GameSetting.GoTo(1, 1);
            DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUTORIAL_DAILY_GIFT, 1);
            if (isLearned && level < 13) DataManager.GetInstance().SetTutorial(PlayerPrefKey.FREEBOOST_X2_COINS, 1);
        });
        Popups.InitPopupShop(tab);
        Game.Run(1.5);
    }

    private void Leave()
    {
        Popups.InitPopupShop(TAB_IAP.GEM);
        Game.Run(1);
        Tap(PopupHands.CloseOf(Shop).GameObject);
        Game.Run(1);
    }

    private void Tap(GameObject button)
    {
        Taps.Press(button);
        Game.Run(1);
    }
}
