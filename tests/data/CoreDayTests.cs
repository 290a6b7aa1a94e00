using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class CoreDayTests : IDisposable
{
    private readonly HeadlessGame game = new(utcStart: new DateTime(2030, 5, 20, 12, 0, 0));

    public CoreDayTests() => GameSetting.GoTo(1);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_day_gives_the_free_spins_and_videos_back_and_nothing_else()
    {
        string[] ofDay = [PlayerPrefKey.FREE_SPIN, PlayerPrefKey.ADS_HEART_TIME, PlayerPrefKey.TIME_SPIN_ADS, PlayerPrefKey.ADSINTER_GAMELOSE_CLOSE];
        foreach (var key in ofDay.Append(PlayerPrefKey.TIME_INFINITY_HEART)) StoredSettings.SetInt(key, 4);
        GameSetting.ResetVariableNewDay();
        Assert.All(ofDay, static key => Assert.False(StoredSettings.Has(key)));
        Assert.Equal(4, StoredSettings.GetInt(PlayerPrefKey.TIME_INFINITY_HEART));
    }

    [Theory]
    [InlineData("2030/05/20 00:00:01", 3, false)]
    [InlineData("2030/05/19 23:59:59", 0, true)]
    [InlineData("2030/06/02 10:00:00", 3, false)]
    [InlineData("", 3, true)]
    [InlineData("yesterday", 0, true)]
    public void The_videos_of_the_shop_begin_anew_on_another_day(string stored, int count, bool isToday)
    {
        StoredSettings.SetText("CurentDay", stored);
        StoredSettings.SetInt(PlayerPrefKey.Num_IAPAds, 3);
        GameSetting.CheckCurrentDay();
        Assert.Equal((count, isToday ? "2030/05/20 12:00:00" : stored), (StoredSettings.GetInt(PlayerPrefKey.Num_IAPAds), StoredSettings.GetText("CurentDay")));
    }

    [Fact]
    public void Nobody_waits_for_weeks_after_the_clock_was_wrong_and_nothing_is_had_twice()
    {
        var (ahead, midnight) = (GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(40)), GameSetting.ConvertTimeToString(Clock.Now.Date.AddDays(1)));
        var wallet = DataManager.GetInstance().m_DataCurrency;
        GameData.OnSetLevelUnlock(1, 20);
        foreach (var key in new[] { "TimeDailyOffer", PlayerPrefKey.WATCH_DAILY_GIFT, PlayerPrefKey.WATCH_WEEKLY_GIFT }) StoredSettings.SetText(key, ahead);
        StoredSettings.SetText(PlayerPrefKey.COUNT_TIME_DAILYTASK, midnight);
        wallet.TimeLoginGame = ahead;
        Assert.InRange(DailyOfferController.Left, TimeSpan.Zero, TimeSpan.FromDays(1));
        Assert.Equal(midnight, StoredSettings.GetText(PlayerPrefKey.COUNT_TIME_DAILYTASK));
        Assert.Equal((false, false), (DailyBonusController.IsDue, DailyWeeklGift.IsAnyFree));
        game.Time.UtcNow += TimeSpan.FromDays(1);
        Assert.Equal((true, true), (DailyBonusController.IsDue, DailyWeeklGift.IsAnyFree));
    }

    [Theory]
    [InlineData(40)]
    [InlineData(-40)]
    public void Room_for_more_hearts_outlives_a_clock_that_was_wrong(int days)
    {
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        (season.SSP_TIME_START, season.SSP_TIME_TO) = (GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-5)), GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(25)));
        season.NoteTaken(ConnectDB.Season.Tiers.Keys.First(static tier => ConnectDB.Season.RewardsOf(tier, true).Any(static reward => reward.Type == REWARD_TYPE.Heart)), true);
        Scenes.Current.Add("ManagerHeart").Add<ManagerHeart>();
        foreach (var (set, hearts) in new[] { (0, 8), (days, 5), (-days, 8) })
        {
            game.Time.UtcNow += TimeSpan.FromDays(set);
            ConnectDB.LoadDataGame();
            Assert.Equal(hearts, DataManager.GetInstance().m_DataCurrency.PlayerMaxHeart);
        }
    }

    [Theory]
    [InlineData(7, true)]
    [InlineData(40, false)]
    public void A_fest_that_a_wrong_clock_has_brought_makes_room_for_the_present_one(int days, bool isOn)
    {
        GameSetting.OpenFoodFest = 1;
        StoredSettings.SetText(PlayerPrefKey.TIME_END_FOODFEST, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(days)));
        Assert.Equal(isOn, FoodFestController.IsOn);
    }

    [Fact]
    public void Daily_tasks_count_from_their_level_on_and_are_sorted_by_what_is_done()
    {
        var chosen = Enumerable.Range(1, 4).Select(static group => ConnectDB._tableDailyTask[group][0]).ToArray();
        for (var group = 1; group <= 4; group++) StoredSettings.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, 1);
        StoredSettings.SetInt(PlayerPrefKey.DONE_DAILY_TASK + chosen[0].IdTask, 1);

        GameData.OnSetLevelUnlock(1, 17);
        GameSetting.AddScoreDailyTask(chosen[2].IdTask, chosen[2].Goal);
        Assert.Empty(GameSetting.LstDailyObj);

        GameData.OnSetLevelUnlock(1, 18);
        GameSetting.AddScoreDailyTask(chosen[2].IdTask, chosen[2].Goal);
        Assert.Equal([chosen[2].IdTask, chosen[1].IdTask, chosen[3].IdTask, chosen[0].IdTask], GameSetting.LstDailyObj.Select(static task => task.idTask));
        Assert.Equal([1, 0, 0, -1], GameSetting.LstDailyObj.Select(static task => task.perDone));
    }

    [Theory]
    [InlineData(1, "running started claimable")]
    [InlineData(61, "started claimable ranking")]
    [InlineData(66, "started claimable")]
    [InlineData(121, "started")]
    public void A_tournament_goes_through_its_times(int minutes, string expected)
    {
        TimeUtils.SyncServerTime(new DateTime(2031, 1, 1, 10, 0, 0).AddMinutes(minutes));
        GameSetting.EventInfo = new EventTournamentInfo { time_from = "2031/01/01 10:00:00", time_to = "2031/01/01 11:00:00", time_show_to = "2031/01/01 12:00:00" };
        (bool Holds, string Name)[] states = [
            (GameSetting.CheckTimeEvent(), "running"), (GameSetting.CheckTimeEventFrom(), "started"), (GameSetting.CheckTimeClaimEvent(), "claimable"),
            (GameSetting.CheckTimeUpdateRank(), "ranking")];
        Assert.Equal(expected, string.Join(' ', states.Where(static state => state.Holds).Select(static state => state.Name)));
    }
}
