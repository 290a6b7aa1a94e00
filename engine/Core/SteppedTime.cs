namespace Talmoria.Engine;

/// <summary>A clock that only moves when it is told to, for tests.</summary>
public sealed class SteppedTime(DateTime utcStart, TimeZoneInfo? zone = null) : ITimeSource
{
    public double RealTime { get; private set; }

    public DateTime UtcNow { get; set; } = DateTime.SpecifyKind(utcStart, DateTimeKind.Utc);

    public TimeZoneInfo Zone { get; set; } = zone ?? TimeZoneInfo.Utc;

    /// <summary>Lets time pass.</summary>
    public void Advance(double seconds)
    {
        RealTime += seconds;
        UtcNow = UtcNow.AddSeconds(seconds);
    }
}
