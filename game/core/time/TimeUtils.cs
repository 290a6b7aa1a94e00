namespace Talmoria;

/// <summary>The time of the game server, which doesn't follow changes of the device's clock.</summary>
public static partial class TimeUtils
{
    private static readonly TimeSpan LongestDrift = TimeSpan.FromSeconds(30);

    private static bool useServerTime;
    private static double m_TimeSinceStartup;
    private static DateTime m_ServerTime;
    private static DateTime m_DeviceTime;

    /// <summary>
    /// Whether the device's clock has gone another way than the server's since that was told. Either somebody has set it, or the device has slept,
    /// which not every system counts as running time.
    /// </summary>
    public static bool IsDoubtful => !useServerTime || (Clock.UtcNow - m_DeviceTime - TimeSpan.FromSeconds(Clock.RealTime - m_TimeSinceStartup)).Duration() > LongestDrift;

    public static void SyncServerTime(DateTime serverTime)
    {
        m_TimeSinceStartup = Clock.RealTime;
        m_DeviceTime = Clock.UtcNow;
        m_ServerTime = DateTime.SpecifyKind(serverTime, DateTimeKind.Utc);
        useServerTime = true;
    }

    /// <summary>Goes by the device's clock until the server tells its time anew.</summary>
    public static void ForgetServerTime() => useServerTime = false;

    public static DateTime StableServerTime => GetStableServerTime();

    /// <summary>The same time in the device's zone.</summary>
    public static DateTime StableLocalTime => GetStableLocalTime();

    /// <summary>The device's time until the server has told its own.</summary>
    public static DateTime GetStableServerTime() => useServerTime ? m_ServerTime.AddSeconds(Clock.RealTime - m_TimeSinceStartup) : Clock.UtcNow;

    /// <summary>Whether something begins only days from now by the server's time. What runs already can't: the server on this machine has told it while the clock was wrong.</summary>
    public static bool IsFarAhead(string start) => GameSetting.TryParseExactFormat(start, out var time) && time > GetStableServerTime().AddDays(1);

    public static DateTime GetStableLocalTime() => useServerTime ? Clock.Now + (GetStableServerTime() - Clock.UtcNow) : Clock.Now;

    [OnGameStart]
    private static void Reset()
    {
        useServerTime = false;
        m_TimeSinceStartup = 0;
        m_ServerTime = m_DeviceTime = DateTime.UnixEpoch;
    }
}
