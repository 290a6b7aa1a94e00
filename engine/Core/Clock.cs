namespace Talmoria.Engine;

/// <summary>All time that the game reads.</summary>
public static class Clock
{
    private const float LongestFrame = 1f / 3;

    private static ITimeSource source = new DeviceTime();
    private static double frameRealTime;

    /// <summary>Scaled seconds since the start.</summary>
    public static double Time { get; private set; }

    /// <summary>Unscaled seconds of all frames since the start; stands still while the game is halted.</summary>
    public static double UnscaledTime { get; private set; }

    /// <summary>Scaled seconds of this frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>Unscaled seconds of this frame.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>How fast scaled time runs; 0 stops it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>How many times faster than real all time of the game passes, scaled or not.</summary>
    public static float Haste { get; set; } = 1;

    /// <summary>Number of frames since the start.</summary>
    public static long Frame { get; private set; }

    /// <summary>Real seconds since the start, also while the game is in the background.</summary>
    public static double RealTime => source.RealTime;

    /// <summary>The device's date and time in UTC.</summary>
    public static DateTime UtcNow => source.UtcNow;

    /// <summary>The device's local date and time.</summary>
    public static DateTime Now => ToLocal(source.UtcNow);

    /// <summary>Seconds of this frame without haste, for what is heard.</summary>
    internal static float HeardDelta { get; private set; }

    internal static bool PassesByItself => source is DeviceTime;

    /// <summary>A moment in UTC as the device's clock shows it.</summary>
    public static DateTime ToLocal(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(utc, DateTimeKind.Utc), source.Zone);

    internal static void Start(ITimeSource newSource)
    {
        source = newSource;
        frameRealTime = source.RealTime;
        Time = UnscaledTime = 0;
        Delta = UnscaledDelta = HeardDelta = 0;
        Frame = 0;
        Scale = Haste = 1;
    }

    /// <summary>Lets the time since the last frame count for nothing, as after a while in the background.</summary>
    internal static void Skip() => frameRealTime = source.RealTime;

    internal static void NextFrame(bool halted)
    {
        var now = source.RealTime;
        HeardDelta = halted ? 0 : Math.Clamp((float)(now - frameRealTime), 0, LongestFrame);
        UnscaledDelta = Math.Min(HeardDelta * Haste, LongestFrame);
        frameRealTime = now;
        Delta = UnscaledDelta * Scale;
        UnscaledTime += UnscaledDelta;
        Time += Delta;
        Frame++;
    }
}
