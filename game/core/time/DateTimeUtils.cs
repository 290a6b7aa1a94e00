namespace Talmoria;

/// <summary>Small helpers for stored times.</summary>
public static class DateTimeUtils
{
    /// <summary>Reads a stored time; what is no time leaves the given one as it is.</summary>
    public static void TryParseExact(string text, ref DateTime time)
    {
        if (GameSetting.TryParseExactFormat(text, out var read)) time = read;
    }

    /// <summary>The last second of this day, in local time.</summary>
    public static DateTime GetTomorrowTimeStamp() => Clock.Now.Date.AddDays(1).AddSeconds(-1);
}
