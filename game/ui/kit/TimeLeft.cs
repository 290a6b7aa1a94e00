using System.Globalization;

namespace Talmoria;

/// <summary>The forms in which screens tell how much time is left.</summary>
public static class TimeLeft
{
    /// <summary>"2 d", and a clock for the last day.</summary>
    public static string InDays(TimeSpan left) => left < TimeSpan.FromDays(1) ? Clock(left) : Days((int)left.TotalDays);

    /// <summary>The same with the day that has begun: "3 d" for two days and an hour.</summary>
    public static string InBegunDays(TimeSpan left) => left < TimeSpan.FromDays(1) ? Clock(left) : Days((int)left.TotalDays + 1);

    /// <summary>Hours, minutes and seconds; more than a day has more than 24 hours, and what is over reads 00:00:00.</summary>
    public static string Clock(TimeSpan left)
    {
        var shown = left < TimeSpan.Zero ? TimeSpan.Zero : left;
        return string.Create(CultureInfo.InvariantCulture, $"{(int)shown.TotalHours:00}:{shown:mm\\:ss}");
    }

    /// <summary>Minutes and seconds, and the hours once there are any.</summary>
    public static string ShortClock(TimeSpan left) => left < TimeSpan.FromHours(1) ? Minutes(left) : Clock(left);

    /// <summary>Minutes and seconds; more than an hour has more than 60 minutes.</summary>
    public static string Minutes(TimeSpan left) => string.Create(CultureInfo.InvariantCulture, $"{(int)left.TotalMinutes:00}:{left:ss}");

    /// <summary>A time to wait, in whole minutes: "2 min".</summary>
    public static string InMinutes(int seconds) => $"{(seconds + 59) / 60} {Localization.Translate("Min")}";

    private static string Days(int days) => $"{days} {Localization.Translate("SSP/main_days")}";
}
