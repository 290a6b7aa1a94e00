namespace Talmoria;

public static partial class GameSetting
{
    internal const string InfinityMinutes = PlayerPrefKey.TIME_INFINITY_HEART;

    /// <summary>The gems that one heart costs.</summary>
    public static int priceBuyHeart { get; set; }

    /// <summary>Whether hearts cost nothing now.</summary>
    public static bool CheckImmortalHeart()
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        if (TryParseExactFormat(wallet.TimeHeartInfinity, out var start))
        {
            var seconds = (Clock.UtcNow - start).TotalSeconds;
            if (seconds >= 0 && seconds < StoredSettings.GetInt(InfinityMinutes) * 60) return true;
            wallet.TimeHeartInfinity = "";
        }
        StoredSettings.Delete(InfinityMinutes);
        return false;
    }

    [OnGameStart]
    private static void ResetHearts() => priceBuyHeart = 5;
}
