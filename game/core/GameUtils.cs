using System.Globalization;
using System.Text;

namespace Talmoria;

/// <summary>Times in words, and names without pictures.</summary>
public static class GameUtils
{
    private const int Day = 86400;
    private const int Hour = 3600;
    private const int Minute = 60;

    /// <summary>Fills a time into a format: %dd, %hh, %mm and %ss with two digits, %d, %h, %m and %s without, %ms for milliseconds.</summary>
    public static string GetTimeString(string format, int seconds)
    {
        var (text, hours, minutes, rest, milliseconds) = (format, seconds / Hour, seconds / Minute, seconds, seconds * 1000L);
        if (Fill(ref text, 'd', seconds / Day)) hours %= 24;
        if (Fill(ref text, 'h', hours)) minutes %= 60;
        if (Fill(ref text, 'm', minutes)) rest %= 60;
        if (Fill(ref text, 's', rest)) milliseconds %= 1000;
        return text.Replace("%ms", $"{milliseconds}", StringComparison.Ordinal);
    }

    /// <summary>How long ago something was, by the server's clock.</summary>
    public static string TimeAgo2(DateTime dateTime)
    {
        var ago = TimeUtils.StableServerTime - dateTime;
        return ago switch
        {
            { TotalSeconds: <= 60 } => "just now",
            { TotalMinutes: <= 60 } => ago.Minutes < 2 ? "a minute ago" : $"{ago.Minutes} minutes ago",
            { TotalHours: <= 24 } => ago.Hours < 2 ? "an hour ago" : $"{ago.Hours} hours ago",
            { TotalDays: <= 30 } => ago.Days < 2 ? "yesterday" : $"{ago.Days} days ago",
            { TotalDays: <= 365 } => ago.Days < 60 ? "a month ago" : $"{ago.Days / 30} months ago",
            _ => ago.Days < 730 ? "a year ago" : $"{ago.Days / 365} years ago",
        };
    }

    /// <summary>A text without emojis and other signs that are no writing.</summary>
    public static string RemoveEmoji(string text)
    {
        var kept = new StringBuilder();
        foreach (var letter in text.EnumerateRunes())
        {
            if (letter.IsBmp && letter.Value != 0x20e3 && Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate
                or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned or UnicodeCategory.OtherSymbol)) kept.Append(letter);
        }
        return kept.ToString();
    }

    // Only the first place is filled.
    private static bool Fill(ref string text, char unit, int value)
    {
        var (two, one) = ($"%{unit}{unit}", $"%{unit}");
        var isTwo = text.Contains(two, StringComparison.Ordinal);
        var at = text.IndexOf(isTwo ? two : one, StringComparison.Ordinal);
        if (at < 0) return false;
        text = string.Concat(text.AsSpan(0, at), value.ToString(isTwo ? "00" : "0", CultureInfo.InvariantCulture), text.AsSpan(at + (isTwo ? two : one).Length));
        return true;
    }
}
