using System.Globalization;

namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>A time as it is stored.</summary>
    public static string ConvertTimeToString(DateTime time) => time.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);
}
