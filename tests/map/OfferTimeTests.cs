using System.Globalization;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>When offers begin, end and open by themselves.</summary>
public sealed class OfferTimeTests : MapViewFixture
{
    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Fact]
    public void Whoever_leaves_the_starter_pack_gets_a_better_one_later()
    {
        Open(level: 8);
        Assert.Equal(TimeSpan.Zero, IAPStaterPack.TimeToTake);
        StoredSettings.Delete("isShowSP");
        GameData.OnSetLevelUnlock(1, 9);
        Assert.True(UIMapHandle.CheckInitStarterPack());
        Assert.Equal((1, 47), (Wallet.ID_STARERPACK, (int)IAPStaterPack.TimeToTake.TotalHours));
        Assert.False(UIMapHandle.CheckInitStarterPack());
        Game.Time.UtcNow += TimeSpan.FromHours(49);
        GameData.OnSetLevelUnlock(1, 21);
        UIMapHandle.CheckOpenStarterPack();
        Assert.Equal(2, Wallet.ID_STARERPACK);
        StoredSettings.SetText("COUNT_TIME_STARTER_PACK", "long ago");
        UIMapHandle.CheckOpenStarterPack();
        Assert.Equal((2, 47), (Wallet.ID_STARERPACK, (int)IAPStaterPack.TimeToTake.TotalHours));
        Wallet.BUY_STARERPACK = 1;
        Assert.Equal(TimeSpan.Zero, IAPStaterPack.TimeToTake);
    }

    [Fact]
    public void The_weekend_pack_can_be_taken_once_each_weekend()
    {
        Open(level: 30, gate: 31);
        At("2027-01-01 12:00");
        Assert.False(IsOffered());
        At("2027-01-02 10:00");
        Assert.True(IsOffered());
        Assert.Equal("2027/01/03 23:59:59", Wallet.TimeHappyWeekend);
        IAP.Pack(4).NoteTaken();
        At("2027-01-03 22:00");
        Assert.False(IsOffered());
        At("2027-01-10 08:00");
        Assert.True(IsOffered());
        Assert.Equal("2027/01/10 23:59:59", Wallet.TimeHappyWeekend);

        static bool IsOffered() => UIMapHandle.CheckShowHappyWeekend();
    }

    [Fact]
    public void Feature_packs_follow_each_other_from_the_second_visit_of_a_day_on()
    {
        Open(level: 24, gate: 31);
        Assert.False(NextVisit());
        Assert.True(NextVisit());
        Assert.Equal(1, Pack);
        Game.Time.UtcNow += TimeSpan.FromHours(25);
        Assert.False(NextVisit());
        Assert.True(NextVisit());
        Assert.Equal(2, Pack);
        GameLoop.Find<FeaturePackController>()!.buyIAPs();
        Assert.Equal(4, Pack);
        GameData.OnSetLevelUnlock(1, 23);
        Assert.False(NextVisit());

        bool NextVisit()
        {
            Game.Load("SceneMap1");
            return UIMapHandle.CheckShowFeaturePack();
        }
    }

    [Theory]
    [InlineData("2027-01-05 23:59", false, 0)]
    [InlineData("2027-01-06 00:30", true, 71)]
    [InlineData("2027-01-08 23:00", true, 0)]
    [InlineData("2027-01-09 00:00", false, 0)]
    public void Wheels_turn_from_Wednesday_to_Friday(string now, bool isOn, int hours)
    {
        Open(level: 36, gate: 41);
        At(now);
        StoredSettings.SetText(SpinPack.MarkOf(2), "Ok");
        Assert.Equal((isOn, hours), (IAPSpinPackController.IsOn, (int)IAPSpinPackController.Left.TotalHours));
        if (!isOn) return;
        UIController.Instance!.InitSpinWheelPack();
        Assert.False(StoredSettings.Has(SpinPack.MarkOf(2)));
        StoredSettings.SetText(SpinPack.MarkOf(2), "Ok");
        GameLoop.Find<IAPSpinPackController>()!.ClosePopup();
        UIController.Instance!.InitSpinWheelPack();
        Assert.True(StoredSettings.Has(SpinPack.MarkOf(2)));
    }

    [Theory]
    [InlineData(30, "..IAPWelcomePack..PiggyBank..HappyWeekend..FeaturePackController...")]
    [InlineData(15, "..PiggyBank...FeaturePackController...")]
    public void Two_of_three_won_rounds_lead_straight_on_and_one_offer_follows_the_third(int level, string rounds)
    {
        Open(level: level, gate: 31, change: static () => UIMapHandle.isPlayGame = true);
        At("2027-01-02 10:00");
        var followed = "";
        while (followed.Length < rounds.Length)
        {
            UIMapHandle.CountWin();
            followed += string.Concat(OpenedByItself().DefaultIfEmpty("."));
            Game.Load("SceneMap1");
            Game.Step();
        }
        Assert.Equal(rounds, followed);

        IEnumerable<string> OpenedByItself()
        {
            UIController.Instance!._objLevelScreen!.GameObject.SetActive(false);
            UIMapHandle.Instance!.InitAutoShowPopup();
            Game.Run(1.5);
            while (UIController.Instance!._parent.GetAll<Button>().FirstOrDefault(static button => button.Name == Kit.CloseName && Taps.CanPress(button.GameObject)) is { } close && !IsLevelScreenOpen)
            {
                var popup = close.GameObject;
                while (popup.Parent != UIController.Instance._parent) popup = popup.Parent!;
                yield return popup.Name.Replace("(Clone)", "");
                Taps.Press(close);
                Game.Run(1.5);
            }
            Assert.True(IsLevelScreenOpen);
        }
    }

    [Theory]
    [InlineData(false, 1, 0, 1, 2)]
    [InlineData(false, 1, 0, 5, 10)]
    [InlineData(false, 1, 0, 8, 1)]
    [InlineData(false, 3, 0, 1, 1)]
    [InlineData(false, 3, 0, 2, 5)]
    [InlineData(false, 5, 0, 3, 12)]
    [InlineData(true, 0, 8, 7, 10)]
    [InlineData(true, 0, 9, 7, 1)]
    [InlineData(true, 0, 26, 7, 12)]
    [InlineData(true, 0, 11, 3, 1)]
    [InlineData(true, 4, 0, 2, 6)]
    public void The_flash_sale_answers_what_the_last_levels_lacked(bool isWon, int loss, int booster, int stage, int pack)
    {
        (FlashSaleManager.isGameWin, FlashSaleManager.TypeLose, Wallet.stageOffer) = (isWon, loss, stage);
        if (booster > 0) FlashSaleManager.lstBoostUse.AddRange([1, booster]);
        // Boosters 3 and 6 are the rarest; the first of them counts.
        foreach (var (type, stock) in new[] { (BOOST_TYPE.BOOST1, 5), (BOOST_TYPE.BOOST3, 2), (BOOST_TYPE.BOOST6, 2), (BOOST_TYPE.BOOST7, 4), (BOOST_TYPE.BOOST8, 9), (BOOST_TYPE.BOOST9, 3), (BOOST_TYPE.BOOST26, 7) }) Wallet.SetBooster(type, stock);
        Assert.Equal(pack, FlashSaleManager.CheckIdPackIAPShow());
    }

    private static int Pack => StoredSettings.GetInt("IDPack", 1);

    private void At(string time) => Game.Time.UtcNow = DateTime.SpecifyKind(DateTime.Parse(time, CultureInfo.InvariantCulture), DateTimeKind.Utc);
}
