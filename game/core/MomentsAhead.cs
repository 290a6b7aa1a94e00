namespace Talmoria;

/// <summary>What was noted while the clock was wrong and far ahead. Whatever waits for such a moment would wait for weeks.</summary>
public static class MomentsAhead
{
    private static readonly string[] Noted =
    [
        PlayerPrefKey.LAST_TIME_LOGIN, PlayerPrefKey.TIME_PLAY, PlayerPrefKey.TIMEWELCOMEBACK, PlayerPrefKey.COUNT_TIME_DAILYTASK, PlayerPrefKey.TIME_SPIN_WATCH_ADS,
        PlayerPrefKey.TIME_CARD_WATCH_ADS, PlayerPrefKey.ADS_HEART_TIME, PlayerPrefKey.ADS_FREECOINS_TIME, PlayerPrefKey.ADS_GAMEWIN_TIME, PlayerPrefKey.DAY_IAPADS,
        PlayerPrefKey.WATCH_DAILY_GIFT, PlayerPrefKey.WATCH_WEEKLY_GIFT, "CurentDay", "DayLogin", "TimeWatchAds", "TimeDailyOffer",
    ];

    // With a right clock, the next midnight and the time of other zones are ahead too.
    private static readonly TimeSpan Usual = TimeSpan.FromDays(2);
    private static readonly TimeSpan LongestFest = TimeSpan.FromDays(8);

    /// <summary>Lets these moments be now, so that nothing is had twice and nothing waits longer than it should.</summary>
    public static void BringBack()
    {
        foreach (var key in Noted) BringBack(key, Usual);
        BringBack(PlayerPrefKey.TIME_END_FOODFEST, LongestFest);
        var wallet = DataManager.GetInstance().m_DataCurrency;
        if (IsAhead(wallet.TimeLoginGame, Usual)) wallet.TimeLoginGame = Now;
    }

    private static string Now => GameSetting.ConvertTimeToString(Clock.UtcNow);

    private static void BringBack(string key, TimeSpan usual)
    {
        if (IsAhead(StoredSettings.GetText(key), usual)) StoredSettings.SetText(key, Now);
    }

    private static bool IsAhead(string moment, TimeSpan usual) => GameSetting.TryParseExactFormat(moment, out var time) && time > Clock.UtcNow + usual && time > TimeUtils.StableServerTime + usual;
}
