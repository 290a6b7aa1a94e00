using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>The forms that values have on the wire.</summary>
internal static class Texts
{
    private const string TimeForm = "yyyy/MM/dd HH:mm:ss";
    private const int LongestName = 40;

    // What begins a style, and letters that are drawn as nothing.
    private const string Unseen = "<>\u034F\u115F\u1160\u2800\u3164\uFFA0";

    public static string OfTime(DateTime time) => time.ToString(TimeForm, CultureInfo.InvariantCulture);

    public static bool TryTime(string text, out DateTime time) =>
        DateTime.TryParseExact(text, TimeForm, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out time);

    /// <summary>Reads an object; null for anything else.</summary>
    public static JsonObject? Object(string? text) => Parse(text) as JsonObject;

    /// <summary>Reads an array; null for anything else.</summary>
    public static JsonArray? Array(string? text) => Parse(text) as JsonArray;

    /// <summary>A whole number, also one written as text; the other value when there is none.</summary>
    public static int Number(JsonNode? node, int otherwise = 0) =>
        node is JsonValue value && int.TryParse(value.ToString(), CultureInfo.InvariantCulture, out var number) ? number : otherwise;

    /// <summary>A name as others see it, without what could be read as a style, breaks a line or can't be seen; null when nothing is left of it.</summary>
    public static string? Name(string text)
    {
        var name = string.Concat(text.EnumerateRunes().Where(IsVisible)).Trim();
        return name.Length is 0 or > LongestName ? null : name;
    }

    private static bool IsVisible(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned)
            && !Unseen.Contains(letter.ToString(), StringComparison.Ordinal);

    private static JsonNode? Parse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonNode.Parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
