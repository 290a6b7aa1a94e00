using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class DailyBonusTests : MapViewFixture
{
    public DailyBonusTests() => HasDailyBonus = true;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static DailyBonusController Popup => DailyBonusController.Instance!;

    /// <summary>The days on which a player comes, counted from the first, and the day of the bonus that each visit brings.</summary>
    [Fact]
    public void Whoever_comes_every_day_climbs_to_the_seventh_and_a_missed_day_begins_anew()
    {
        (int Day, int Bonus)[] visits = [(0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 7), (7, 1), (8, 2), (10, 1), (11, 2), (12, 3), (16, 1), (17, 2)];
        var start = new DateTime(2026, 12, 1, 8, 0, 0, DateTimeKind.Utc);
        foreach (var (day, bonus) in visits)
        {
            Game.Time.UtcNow = start.AddDays(day).AddHours(day % 3 * 5);
            OpenMap();
            var before = Owned();
            Press("Clam");
            // Whoever ends the game before the reward has arrived has it all the same.
            if (day % 4 == 0) Game.Restart();
            else Game.Celebrate();
            GameSetting.GoTo(1);
            Assert.Equal((day, Add(before, bonus)), (day, Owned()));
            Assert.False(DailyBonusController.IsDue);
        }
    }

    /// <summary>By how many hours the clock is ahead when somebody claims who was away for days, and whether that day has a bonus of its own once the clock is right.</summary>
    [Theory]
    [InlineData(0.5, false)]
    [InlineData(14, false)]
    [InlineData(16, true)]
    public void A_claim_counts_for_the_day_that_the_clock_has_shown(double hours, bool isDue)
    {
        var now = new DateTime(2026, 12, 5, 9, 0, 0, DateTimeKind.Utc);
        Game.Time.UtcNow = now.AddHours(hours);
        OpenMap(() => Wallet.TimeLoginGame = GameSetting.ConvertTimeToString(now.AddDays(-3)));
        Press("Clam");
        Game.Time.UtcNow = now.AddMinutes(1);
        Assert.Equal(isDue, DailyBonusController.IsDue);
    }

    /// <summary>When somebody had claimed last who then claims with a clock that is three days ahead.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("2026/12/01 10:00:00")]
    public void The_day_that_a_wrong_clock_has_shown_has_a_bonus_of_its_own(string last)
    {
        var now = new DateTime(2026, 12, 5, 9, 0, 0, DateTimeKind.Utc);
        Game.Time.UtcNow = now.AddDays(3);
        OpenMap(() => Wallet.TimeLoginGame = last);
        Press("Clam");
        Game.Time.UtcNow = now;
        Game.Run(2);
        Game.Time.UtcNow = now.AddDays(3).AddHours(1);
        Assert.True(DailyBonusController.IsDue);
    }

    [Fact]
    public void The_popup_opens_first_by_itself_and_leads_on_to_the_next_level()
    {
        OpenMap(static () => DataManager.GetInstance().SetTutorial("Tutorial11", 1), false, 14);
        Assert.True(Game.RunUntil(static () => DailyBonusController.Instance != null, 8));
        Game.Run(1);
        Press("Clam");
        Assert.True(Game.RunUntil(static () => DailyBonusController.Instance == null && IsLevelScreenOpen, 8), "the map doesn't go on");
        Assert.False(MiniTopbar.Instance is { show: true });
    }

    [Fact]
    public void Whoever_closes_it_is_asked_again_the_next_day()
    {
        foreach (var (hours, comes) in new[] { (0, true), (1, false), (24, true) })
        {
            Game.Time.UtcNow += TimeSpan.FromHours(hours);
            OpenMap(static () => DataManager.GetInstance().SetTutorial("Tutorial11", 1), false, 14);
            Assert.Equal(comes, Game.RunUntil(static () => DailyBonusController.Instance != null, 3));
            Game.Run(1);
            if (comes) Popup.Close();
            Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 8));
            Assert.Null(DailyBonusController.Instance);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_doubles_the_bonus_once_also_for_those_who_close_the_popup(bool closes)
    {
        OpenMap();
        var coins = GameConstan.GetCoin();
        Press("DailyBonus/Double");
        Assert.Null(Find("DailyBonus/Double"));
        if (closes) Popup.Close();
        else Press("Clam");
        Assert.Equal(coins + 100, GameConstan.GetCoin());
        Assert.Contains(Popup.GameObject.GetAll<ItemDailyBonus>().First().GameObject.Find("Reward")!.GetAll<Label>(), static count => count.Text == "100");
        Popup.OnclickBtnClaim();
        Game.Run(3);
        Assert.Equal((coins + 100, null), (GameConstan.GetCoin(), DailyBonusController.Instance));
    }

    [Fact]
    public void After_the_claim_the_popup_shows_it_until_tomorrow()
    {
        OpenMap(static () => StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, 7));
        Press("Clam");
        Game.Celebrate();
        UIController.Instance!.InitDailyBonus();
        Game.Run(1);
        Assert.Null(Find("Clam"));
        Assert.Equal(7, Popup.GameObject.GetAll<ItemDailyBonus>().Count(static day => day.GameObject.Find("chosen") is { ActiveInHierarchy: true }));
        Press("OK");
        Game.Run(1);
        Assert.Null(DailyBonusController.Instance);
    }

    /// <summary>The time of the last claim, and the days that count since then on the 1st of January 2027, and whether a bonus waits.</summary>
    [Theory]
    [InlineData("2026/12/31 23:00:00", 1, true)]
    [InlineData("2026/12/20 10:00:00", 1, true)]
    [InlineData("2027/01/05 10:00:00", 0, false)]
    [InlineData("yesterday", 0, true)]
    [InlineData("", 0, true)]
    public void Days_are_counted_within_a_year(string last, int days, bool isDue)
    {
        Game.Time.UtcNow = new DateTime(2027, 1, 1, 9, 0, 0, DateTimeKind.Utc);
        GameData.OnSetLevelUnlock(1, 20);
        Wallet.TimeLoginGame = last;
        Assert.Equal((days, isDue), (DailyBonusController.CheckTimeLogin(), DailyBonusController.IsDue));
    }

    private static (int Coins, int Gems, int Minutes, int Patience, int Cupcakes, int DoubleCoins) Owned() =>
        (GameConstan.GetCoin(), GameConstan.GetGem(), StoredSettings.GetInt("TIME_INFINITY_HEART"), Wallet.Boost5, Wallet.Boost10, Wallet.Boost3);

    private static (int, int, int, int, int, int) Add((int Coins, int Gems, int Minutes, int Patience, int Cupcakes, int DoubleCoins) owned, int bonus) => bonus switch
    {
        1 => owned with { Coins = owned.Coins + 50 },
        2 => owned with { Patience = owned.Patience + 1 },
        3 => owned with { Gems = owned.Gems + 2 },
        4 => owned with { Minutes = 20 },
        5 => owned with { Cupcakes = owned.Cupcakes + 1 },
        6 => owned with { Coins = owned.Coins + 150 },
        _ => owned with { Coins = owned.Coins + 200, Gems = owned.Gems + 5, Minutes = 30, DoubleCoins = owned.DoubleCoins + 1 },
    };

    private void OpenMap(Action? change = null, bool opensBonus = true, int level = 20)
    {
        Open(level: level, gate: 21, change: change);
        if (!opensBonus) return;
        UIController.Instance!.InitDailyBonus();
        Game.Run(1.5);
    }

    private static GameObject? Find(string term) =>
        Popup.GameObject.GetAll<Button>()
            .Select(static button => button.GameObject)
            .FirstOrDefault(button => Taps.CanPress(button) && button.GetInChildren<Localize>()?.Term == term);

    private void Press(string term)
    {
        Taps.Press(Find(term) ?? throw new InvalidOperationException($"{term} can't be pressed"));
        Game.Step(3);
    }
}
