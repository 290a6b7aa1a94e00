namespace Talmoria;

// What begins anew every day.
public static partial class GameSetting
{
    private const string AdsDay = "CurentDay";

    private static readonly string[] CountsOfDay =
    [
        PlayerPrefKey.FREE_SPIN, PlayerPrefKey.FREE_SPIN_DAILY, PlayerPrefKey.FREE_SPIN_ADS, PlayerPrefKey.ADS_SPIN, PlayerPrefKey.FREE_NMC_ADS_QUANTITY,
        PlayerPrefKey.FREE_NMT_ADS_QUANTITY, PlayerPrefKey.FREE_2ND_CHANCE_ADS_QUANTITY, PlayerPrefKey.CONVERT_ADS_QUANTITY, PlayerPrefKey.ADS_HEART, PlayerPrefKey.ADS_CUSTOMER,
        PlayerPrefKey.ADS_HEART_TIME, PlayerPrefKey.ADS_FREECOINS, PlayerPrefKey.ADS_FREECOINS_TIME, PlayerPrefKey.ADS_CARD, PlayerPrefKey.TIME_CARD_WATCH_ADS, PlayerPrefKey.ADS_GAMEWIN,
        PlayerPrefKey.ADS_GAMEWIN_TIME, PlayerPrefKey.TIME_SPIN_ADS, PlayerPrefKey.ADSINTER_UPGRADE, PlayerPrefKey.ADSINTER_GAMEWIN,
        PlayerPrefKey.ADSINTER_GAMELOSE_RETRY, PlayerPrefKey.ADSINTER_GAMELOSE_CLOSE, WatchedOnMap,
        DontGiveUp.KnowsPoints, DontGiveUp.KnowsFoodFest,
    ];

    /// <summary>A new day: counts of ads and free spins begin anew, and what a loss costs is told once more.</summary>
    public static void ResetVariableNewDay()
    {
        foreach (var count in CountsOfDay) StoredSettings.Delete(count);
        DataManager.GetInstance().m_DataDecorate.NumAdsDecoMissionWatched = 0;
        StoredSettings.Flush();
    }

    /// <summary>Lets the ads of the shop begin anew on another day.</summary>
    public static void CheckCurrentDay()
    {
        var stored = StoredSettings.GetText(AdsDay);
        if (Moments.IsToday(stored)) return;
        if (stored.Length > 0) StoredSettings.SetInt(PlayerPrefKey.Num_IAPAds, 0);
        StoredSettings.SetText(AdsDay, Moments.Now);
    }
}
