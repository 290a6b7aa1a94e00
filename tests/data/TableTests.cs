using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TableTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> log = [];

    public TableTests()
    {
        Log.Written = log.Add;
        GameSetting.GoTo(1);
    }

    public void Dispose()
    {
        Log.Written = null;
        game.Dispose();
    }

    [Fact]
    public void All_tables_of_the_start_can_be_read()
    {
        ConnectDB.LoadDataGame();
        ConnectDB.LoadCoutryLanguage();
        ConnectDB.LoadInfoVersion();
        ConnectDB.LoadVersionBundle();
        ConnectDB.LoadSpinWheelReward();
        ConnectDB.LoadDailyBonus();
        ConnectDB.LoadRewardWorld(1);
        ConnectDB.OnSetdataAchie();
        GameSetting.LoadJsonTutorials();
        Assert.Empty(log);
        Assert.All([GameSetting.PriceBoost_9, GameSetting.CoinCombo3, GameSetting.GemsCombo1Sales, ConnectDB._tblStarterKit[1].Gem, ConnectDB._tableBundle[1].Gem, GameSetting.GemFullStar, Common.SpinPack1, DailyBonusController.CoinDaily[0]], static value => Assert.True(value > 0));
        Assert.All(new System.Collections.ICollection[] { ConnectDB._tableFreeBoostAds, GameSetting.dicAds, ConnectDB._tableDailyTask[8], ConnectDB.ListAchivementObj, GameSetting.Tutorial, ConnectDB.SeasonPassRewardData, ConnectDB.tableDailyGift, ConnectDB.tableWeeklyGift, ShopController.dicGems }, static rows => Assert.NotEmpty(rows));
    }

    [Fact]
    public void A_downloaded_table_counts_for_its_version_and_a_broken_one_gives_way()
    {
        var shipped = ConnectDB.Read<TableCoinCombo>("CoinCombo").Combo3;
        DataFolder.WriteText("Database/CoinCombo.json", """{"Combo3":77}""");
        Assert.Equal(shipped, ConnectDB.Read<TableCoinCombo>("CoinCombo").Combo3);
        StoredSettings.SetText($"VersionDB{Services.Device.AppVersion}", "1");
        Assert.Equal(77, ConnectDB.Read<TableCoinCombo>("CoinCombo").Combo3);
        DataFolder.WriteText("Database/CoinCombo.json", """{"Combo3":""");
        Assert.Equal(shipped, ConnectDB.Read<TableCoinCombo>("CoinCombo").Combo3);
    }

    [Fact]
    public void Downloaded_tables_of_nonsense_keep_neither_the_game_nor_a_level_from_starting()
    {
        GameSetting.GoTo(1, 1);
        ConnectDB.LoadInfoGameplay(1, 3, 1);
        var shipped = (GameSetting.GOAL, GameSetting.CUS_NUM);
        StoredSettings.SetText($"VersionDB{Services.Device.AppVersion}", "1");
        string[] nonsense = ["", "[]", "{}", "null", """{"1":null}""", """{"1":{"ID":"x"}}""", """{"1":[null]}""", "[null]"];
        var tables = Directory.GetFiles(ContentFolder.File("tables")).Select(Path.GetFileName).Order().ToArray();
        for (var shift = 0; shift < nonsense.Length; shift++)
        {
            for (var i = 0; i < tables.Length; i++) DataFolder.WriteText($"Database/{tables[i]}", nonsense[(i + shift) % nonsense.Length]);
            ConnectDB.LoadDataGame();
            GameSetting.GoTo(1, 1);
            Assert.True(ConnectDB.LoadInfoGameplay(1, 3, 1) && ConnectDB.LoadCusNum("Cus_Order11", 3));
            Assert.Equal(shipped, (GameSetting.GOAL, GameSetting.CUS_NUM));
        }
        Assert.False(ConnectDB.LoadInfoGameplay(1, 77, 1));
    }

    [Fact]
    public void What_was_left_in_an_ended_season_is_given_once()
    {
        ConnectDB.LoadSeasonPass(1);
        var season = DataManager.GetInstance().GetDataSeasonPass(1);
        season.SSP_TIME_START = GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-20));
        PointSeasonPass.PlusPoint(10_000);
        var before = Owned();
        ConnectDB.AutoAddDataRewardSSPOutDate();
        Assert.Equal(before, Owned());
        Assert.Empty(UntoldGifts.Take());
        game.Time.Advance(TimeSpan.FromDays(20).TotalSeconds);
        ConnectDB.AutoAddDataRewardSSPOutDate();
        var after = Owned();
        Assert.NotEqual(before, after);
        // It is still told after a restart, and its coins in their own world.
        game.Restart();
        GameSetting.GoTo(2);
        Assert.DoesNotContain(UntoldGifts.Take(), static reward => reward.Type == REWARD_TYPE.Coins);
        GameSetting.GoTo(1);
        Assert.Single(UntoldGifts.Take(), static reward => reward.Type == REWARD_TYPE.Coins);
        ConnectDB.AutoAddDataRewardSSPOutDate();
        Assert.Equal(after, Owned());
        Assert.Empty(UntoldGifts.Take());
    }

    [Theory]
    [InlineData(40)]
    [InlineData(-40)]
    public void A_season_that_a_wrong_clock_has_settled_is_settled_again_at_its_end(int days)
    {
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        (season.SSP_TIME_START, season.SSP_TIME_TO) = (GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-5)), GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(25)));
        game.Time.UtcNow += TimeSpan.FromDays(days);
        ConnectDB.AutoAddDataRewardSSPOutDate();
        game.Time.UtcNow -= TimeSpan.FromDays(days);
        PointSeasonPass.PlusPoint(20);
        game.Time.Advance(TimeSpan.FromDays(26).TotalSeconds);
        ConnectDB.AutoAddDataRewardSSPOutDate();
        Assert.True(season.IsTaken(1, false));
        var after = Owned();
        ConnectDB.AutoAddDataRewardSSPOutDate();
        Assert.Equal(after, Owned());
    }

    [Theory]
    [InlineData("1.2.3", "1.2.4", true)]
    [InlineData("1.2.10", "1.2.9", false)]
    [InlineData("1.2", "1.2.0", true)]
    [InlineData("1.3", "1.2.9", false)]
    [InlineData("1.2", "1.x", false)]
    public void Versions_are_compared_as_numbers(string old, string now, bool isLater) => Assert.Equal(isLater, GameConstan.compareString(old, now));

    [Theory]
    [InlineData("%mm:%ss", 3725, "62:05")]
    [InlineData("%hhh:%mmm", 3725, "01h:02m")]
    [InlineData("%dd:%hh", 90000, "01:01")]
    [InlineData("%sss", 7, "07s")]
    public void Times_fill_their_formats(string format, int seconds, string text) => Assert.Equal(text, GameUtils.GetTimeString(format, seconds));

    private static (int, int, int) Owned() => (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.GetInstance().m_DataCurrency.TotalBoost());
}
