using System.Globalization;
using System.Text.Json;

namespace Talmoria;

// Upgrades travel as lists of numbers and are stored as objects.
public static partial class DataSyncUtils
{
    private const int Numbers = 4;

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

    private static ModelUpgradeData? ReadUpgrade(string key, JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.Object) return Json.TryRead<ModelUpgradeData>(value.GetRawText(), key, out var item) ? item : null;
        if (value.ValueKind != JsonValueKind.Array || value.GetArrayLength() < Numbers) return null;
        var numbers = new int[Numbers];
        for (var i = 0; i < Numbers; i++)
        {
            if (!int.TryParse(value[i].ToString(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out numbers[i])) return null;
        }
        return new ModelUpgradeData { id = numbers[0], lvl = numbers[1], eff = numbers[2], effgp = numbers[3] };
    }
}
