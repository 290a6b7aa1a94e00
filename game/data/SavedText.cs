using System.Globalization;
using System.Text.Json;

namespace Talmoria;

/// <summary>Reads parts of the save, which are JSON objects in the stored settings, so that as little as possible is lost when one is damaged.</summary>
internal static class SavedText
{
    private const string Unreadable = "_unreadable";

    /// <summary>Whether a text that couldn't be read was kept aside.</summary>
    public static bool WasDamaged(string storageKey) => StoredSettings.Has(storageKey + Unreadable);

    /// <summary>Reads what is stored under a name. A text that can't be read at all is kept aside, since the next change replaces it.</summary>
    public static Dictionary<TKey, T> Read<TKey, T>(string storageKey) where TKey : IParsable<TKey>
    {
        var stored = StoredSettings.GetText(storageKey);
        if (stored.Length == 0) return [];
        if (TryParse<TKey, T>(stored, storageKey, out var values)) return values;
        StoredSettings.SetText(storageKey + Unreadable, stored);
        return [];
    }

    /// <summary>Reads a list, in the same way.</summary>
    public static List<T> ReadList<T>(string stored, string name)
    {
        if (stored.Length == 0) return [];
        if (!Json.TryRead<List<JsonElement>>(stored, name, out var entries))
        {
            StoredSettings.SetText(name + Unreadable, stored);
            return [];
        }
        var values = new List<T>();
        foreach (var entry in entries)
        {
            if (Json.TryRead<T>(entry.GetRawText(), name, out var value)) values.Add(value);
        }
        return values;
    }

    /// <summary>Reads a text. An entry that can't be read is left out.</summary>
    public static bool TryParse<TKey, T>(string text, string source, out Dictionary<TKey, T> values) where TKey : IParsable<TKey>
    {
        values = [];
        if (!Json.TryRead<Dictionary<string, JsonElement>>(text, source, out var entries)) return false;
        foreach (var (name, entry) in entries)
        {
            if (TKey.TryParse(name, CultureInfo.InvariantCulture, out var key) && Json.TryRead<T>(entry.GetRawText(), $"{source}, {name}", out var value)) values[key] = value;
        }
        return true;
    }
}
