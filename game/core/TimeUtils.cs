namespace Talmoria;

/// <summary>The time of the game server, which doesn't follow changes of the device's clock.</summary>
public static partial class TimeUtils
{
    private static bool useServerTime;
    private static double m_TimeSinceStartup;
    private static DateTime m_ServerTime;

    public static void SyncServerTime(DateTime serverTime)
    {
        m_TimeSinceStartup = Clock.RealTime;
        m_ServerTime = DateTime.SpecifyKind(serverTime, DateTimeKind.Utc);
        useServerTime = true;
    }

    public static DateTime StableServerTime => GetStableServerTime();

    /// <summary>The same time in the device's zone.</summary>
    public static DateTime StableLocalTime => GetStableLocalTime();

    /// <summary>The device's time until the server has told its own.</summary>
    public static DateTime GetStableServerTime() => useServerTime ? m_ServerTime.AddSeconds(Clock.RealTime - m_TimeSinceStartup) : Clock.UtcNow;

    public static DateTime GetStableLocalTime() => useServerTime ? Clock.Now + (GetStableServerTime() - Clock.UtcNow) : Clock.Now;

    [OnGameStart]
    private static void Reset()
    {
        useServerTime = false;
        m_TimeSinceStartup = 0;
        m_ServerTime = DateTime.UnixEpoch;
    }
}
