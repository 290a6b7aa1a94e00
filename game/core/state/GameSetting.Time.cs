using System.Globalization;

namespace Talmoria;

public static partial class GameSetting
{
    private const string TimeFormat = "yyyy/MM/dd HH:mm:ss";

    /// <summary>A time as it is stored.</summary>
    public static string ConvertTimeToString(DateTime time) => time.ToString(TimeFormat, CultureInfo.InvariantCulture);

    /// <summary>Reads a stored time.</summary>
    public static bool TryParseExactFormat(string text, out DateTime time) => DateTime.TryParseExact(text, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);
}
