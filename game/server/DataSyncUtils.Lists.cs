using System.Globalization;
using System.Text.Json;

namespace Talmoria;

// Upgrades and achievements travel as lists of numbers and are stored as objects.
public static partial class DataSyncUtils
{
    /// <summary>The stored form of a restaurant's upgrades that came from the cloud; null when they can't be read. What is damaged is left out.</summary>
    public static string? GetUpgradeNewDataJson(string key, string rawJson)
    {
        if (!SavedText.TryParse<string, JsonElement>(rawJson, key, out var received)) return null;
        var items = new SortedDictionary<int, ModelUpgradeData>();
        foreach (var value in received.Values)
        {
            if (ReadUpgrade(key, value) is { } item) items[item.id] = item;
        }
        return Json.Write(items);
    }

    /// <summary>The stored form of the achievements that came from the cloud; null when they can't be read.</summary>
    public static string? GetAchievementNewDataJson(string key, string rawJson)
    {
        if (!SavedText.TryParse<string, JsonElement>(rawJson, key, out var received)) return null;
        var records = new SortedDictionary<int, ModelAchievement>();
        foreach (var value in received.Values)
        {
            var record = value.ValueKind == JsonValueKind.Object ? Json.TryRead<ModelAchievement>(value.GetRawText(), key, out var whole) ? whole : null
                : ReadNumbers(value, 3) is [var id, var score, var levelDone] ? new ModelAchievement { id = id, score = score, levelDone = levelDone } : null;
            if (record != null) records[record.id] = record;
        }
        return Json.Write(records);
    }

    private static ModelUpgradeData? ReadUpgrade(string key, JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.Object) return Json.TryRead<ModelUpgradeData>(value.GetRawText(), key, out var item) ? item : null;
        return ReadNumbers(value, 4) is [var id, var lvl, var eff, var effgp] ? new ModelUpgradeData { id = id, lvl = lvl, eff = eff, effgp = effgp } : null;
    }

    private static int[]? ReadNumbers(JsonElement value, int count)
    {
        if (value.ValueKind != JsonValueKind.Array || value.GetArrayLength() < count) return null;
        var numbers = new int[count];
        for (var i = 0; i < count; i++)
        {
            if (!int.TryParse(value[i].ToString(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out numbers[i])) return null;
        }
        return numbers;
    }
}
