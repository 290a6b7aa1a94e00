using System.Diagnostics;

namespace Talmoria.Engine;

/// <summary>The machine's own clock.</summary>
public sealed class DeviceTime : ITimeSource
{
    private readonly long start = Stopwatch.GetTimestamp();

    public double RealTime => Stopwatch.GetElapsedTime(start).TotalSeconds;

    public DateTime UtcNow => DateTime.UtcNow;

    public TimeZoneInfo Zone => TimeZoneInfo.Local;
}
