/*
 * Runs the game under a clock that a test puts wrong, and checks that waits, gifts, sales and
 * passes keep their proper length. A test sets Game.Time, lets something begin or plants a stored
 * time, moves the clock or its zone, and then reads what is left or open. The map is often loaded
 * in between, so that the code that runs on opening sees the wrong clock as well. UtcNow and Zone
 * are moved separately, which tells a change of the moment from a change of the local date.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Clocks that were wrong for a while, journeys, and stored times that can't be true.</summary>
public sealed class WrongClockTests : MapViewFixture
{
    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Fact]
    public void An_upgrade_ordered_while_the_clock_was_ahead_comes_once_it_is_right()
    {
        // Kept so that the clock can be set back to exactly this moment, and later to 600 seconds
        // past it.
        var now = Game.Time.UtcNow;
        Open(level: 60, gate: 70);
        Game.Time.UtcNow = now.AddDays(365);
        Deliveries.Order(3, 6, new ItemUpgrade { TimeWait = 600, Time = 5 });
        Game.Time.UtcNow = now;
        // Reopened under the right clock before reading: 600 seconds must be left, not a year and
        // 600 seconds.
        Open(level: 60, gate: 70);
        Assert.Equal(600, Deliveries.TimeLeft(3, 6));
        Game.Time.UtcNow = now.AddSeconds(600);
        Assert.Equal(0, Deliveries.TimeLeft(3, 6));
    }

    /// <summary>By how many days the clock is wrong for a while, in which the game is opened.</summary>
    [Theory]
    [InlineData(-0.04)]
    [InlineData(-365)]
    [InlineData(365)]
    public void What_costs_nothing_for_a_while_outlives_a_wrong_clock(double days)
    {
        Open();
        new RewardGrant("test").Give([(REWARD_TYPE.HeartIntiny, 120), (REWARD_TYPE.InfinityBoost3, 120)]);
        // The gifts last 120 minutes: -0.04 days is 57.6 minutes back, within that span, while 365
        // days ahead lies far past their end.
        Game.Time.UtcNow += TimeSpan.FromDays(days);
        Game.Load("SceneMap1");
        Game.Run(3);
        Game.Time.UtcNow -= TimeSpan.FromDays(days);
        Game.Load("SceneMap1");
        Game.Run(3);
        // The upper bound shows that nothing was gained, the lower that at most a minute was lost.
        Assert.InRange(GameSetting.ImmortalTime.TotalMinutes, 119, 120);
        Assert.InRange(Moments.Until(Wallet.InfinityBoost3).TotalMinutes, 119, 120);
    }

    [Fact]
    public void What_began_while_the_clock_was_ahead_lasts_no_longer_than_it_should()
    {
        Open(level: 20, gate: 21);
        Game.Time.UtcNow += TimeSpan.FromDays(365);
        new RewardGrant("test").Give([(REWARD_TYPE.HeartIntiny, 30), (REWARD_TYPE.InfinityBoost3, 30)]);
        var sale = new SaleWindow("test");
        sale.Open(48);
        FreeCoins.Free.Use();
        Game.Time.UtcNow -= TimeSpan.FromDays(365);
        // The heart still runs while the video still pauses, so the two values are opposite here
        // and swap after 31 minutes.
        Assert.Equal((true, false), (GameSetting.CheckImmortalHeart(), FreeCoins.Free.IsOpen));
        Assert.InRange(Moments.Until(Wallet.InfinityBoost3).TotalMinutes, 29, 30);
        Assert.InRange(sale.Left.TotalHours, 47, 48);
        Game.Time.UtcNow += TimeSpan.FromMinutes(31);
        Assert.Equal((false, true), (GameSetting.CheckImmortalHeart(), FreeCoins.Free.IsOpen));
        Assert.Equal(TimeSpan.Zero, Moments.Until(Wallet.InfinityBoost3));
        // With the 31 minutes before, this is more than the 48 hours of the sale.
        Game.Time.UtcNow += TimeSpan.FromHours(48);
        Assert.True(sale.IsOver);
    }

    [Fact]
    public void A_pass_that_a_wrong_clock_has_brought_makes_room_for_the_present_one()
    {
        // The passes run from day 365 to day 379, so they must not run today, and day 366 falls
        // one day inside.
        var (start, end) = (GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(365)), GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(379)));
        var (season, pass) = (DataManager.GetInstance().GetCurrentSeasonPass(), DataManager.GetInstance().GetCurrentBonusPass());
        (season.SSP_TIME_START, season.SSP_TIME_TO, pass.TIME_START, pass.TIME_TO) = (start, end, start, end);
        Assert.Equal((false, false), (season.IsRunning, pass.IsRunning));
        Game.Time.UtcNow += TimeSpan.FromDays(366);
        Assert.Equal((true, true), (season.IsRunning, pass.IsRunning));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(-9)]
    public void The_pause_between_two_videos_is_the_same_in_every_zone(int hours)
    {
        Open(level: 20, gate: 21);
        Game.Time.Zone = ZoneAt(9);
        FreeCoins.Free.Use();
        Game.Time.Zone = ZoneAt(9 + hours);
        // Local clocks would show the pause wrongly: one zone west, 31 minutes later reads as 29
        // minutes earlier.
        Game.Time.UtcNow += TimeSpan.FromMinutes(31);
        Assert.True(FreeCoins.Free.IsOpen);
    }

    [Fact]
    public void Every_night_begins_a_new_day_also_after_a_flight_into_yesterday()
    {
        Open(level: 20, gate: 21);
        // In the zone of +9 this is 01:00 on 21 May; at -8 it is 08:00 on 20 May, an earlier date
        // that must not count as new.
        Game.Time.UtcNow = new DateTime(2030, 5, 20, 16, 0, 0, DateTimeKind.Utc);
        Game.Time.Zone = ZoneAt(9);
        Assert.True(HasNewDay());
        Game.Time.Zone = ZoneAt(-8);
        Assert.False(HasNewDay());
        // Now it is 01:00 on 21 May at -8, a new day though that date was already met at +9.
        Game.Time.UtcNow += TimeSpan.FromHours(17);
        Assert.True(HasNewDay());

        // Plants a free spin and sees whether the login check removes it, which is the sign of a
        // new day. The key is set again for each question, so an earlier answer can't linger.
        static bool HasNewDay()
        {
            StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN, 1);
            GameController.Instance!.CheckLastTimeLogin();
            return !StoredSettings.Has(PlayerPrefKey.FREE_SPIN);
        }
    }

    /// <summary>
    /// One text is no date at all; the others lie at the ends of what DateTime holds, where
    /// subtracting or adding a pause can overflow.
    /// </summary>
    [Theory]
    [InlineData("damaged")]
    [InlineData("0001/01/01 00:00:00")]
    [InlineData("9999/12/31 23:59:59")]
    public void No_stored_time_bars_anything_for_good(string time)
    {
        string[] keys =
        [
            PlayerPrefKey.DAY_IAPADS, PlayerPrefKey.ADS_FREECOINS_TIME, PlayerPrefKey.ADS_HEART_TIME, PlayerPrefKey.TIME_SPIN_WATCH_ADS, PlayerPrefKey.LAST_TIME_LOGIN, PlayerPrefKey.TIME_PLAY,
            PlayerPrefKey.TIMEWELCOMEBACK, PlayerPrefKey.WATCH_DAILY_GIFT, PlayerPrefKey.COUNT_TIME_DAILYTASK, PlayerPrefKey.TIME_END_FOODFEST, "CurentDay", "DayLogin", "TimeWatchAds", "TimeDailyOffer", "RateAsked",
        ];
        // The change runs after Open has written its own login time and before the scene loads, so
        // these times are the ones the map meets.
        Open(level: 20, gate: 21, change: () =>
        {
            foreach (var key in keys) StoredSettings.SetText(key, time);
            (Wallet.TimeHeart, Wallet.TimeHeartInfinity, Wallet.TimeLoginGame, Wallet.InfinityBoost3) = (time, time, time, time);
            // Starts above zero, so that the zero at the end proves a reset.
            StoredSettings.SetInt(PlayerPrefKey.Num_IAPAds, 5);
        });
        Game.Run(3);
        GameSetting.CheckCurrentDay();
        // The day between the two rounds gives a pause that was begun anew in the first round time
        // to end.
        Game.Time.UtcNow += TimeSpan.FromDays(1);
        Game.Load("SceneMap1");
        Game.Run(3);
        GameSetting.CheckCurrentDay();
        Assert.Equal((true, true, true, true), (IAPAds.Free.IsOpen, FreeCoins.Free.IsOpen, DailyWeeklGift.IsAnyFree, DailyBonusController.IsDue));
        Assert.Equal((true, 0), (RateScript.MayAsk, StoredSettings.GetInt(PlayerPrefKey.Num_IAPAds)));
    }

    /// <summary>
    /// The offset is fixed, without daylight saving, so the dates reckoned above hold on any
    /// machine.
    /// </summary>
    private static TimeZoneInfo ZoneAt(int hours) => TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null);
}
