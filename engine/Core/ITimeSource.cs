namespace Talmoria.Engine;

/// <summary>Where the clock takes real time and the device's date from.</summary>
public interface ITimeSource
{
    /// <summary>Seconds since the start, never moved by the device's date.</summary>
    double RealTime { get; }

    /// <summary>The device's date and time in UTC.</summary>
    DateTime UtcNow { get; }

    /// <summary>The device's time zone.</summary>
    TimeZoneInfo Zone { get; }
}
