using System.Text.Json;

namespace Talmoria;

/// <summary>The values of one kind in a part of the save: one JSON object in the stored settings, read when it is first needed.</summary>
internal sealed class SavedValues<T>(Func<string> storageKey)
{
    private const string Unreadable = "_unreadable";

    public Dictionary<string, T>? Values { get; private set; }

    private Dictionary<string, T> Loaded => Values ??= Load(null);

    public bool TryGet(string key, out T value) => Loaded.TryGetValue(key, out value!);

    public void Set(string key, T value)
    {
        Loaded[key] = value;
        Save();
    }

    public bool Remove(string key)
    {
        if (!Loaded.Remove(key)) return false;
        Save();
        return true;
    }

    public void Save() => StoredSettings.SetText(storageKey(), ToJson());

    public string ToJson() => Json.Write(Loaded);

    /// <summary>Reads a text, or without one what is stored. An entry that can't be read is left out; a text that can't be read at all is kept aside.</summary>
    public Dictionary<string, T> Load(string? text)
    {
        var stored = string.IsNullOrEmpty(text) ? StoredSettings.GetText(storageKey()) : text;
        var values = new Dictionary<string, T>(StringComparer.Ordinal);
        if (stored.Length == 0) return values;
        if (!Json.TryRead<Dictionary<string, JsonElement>>(stored, storageKey(), out var entries))
        {
            if (string.IsNullOrEmpty(text)) StoredSettings.SetText(storageKey() + Unreadable, stored);
            return values;
        }
        foreach (var (key, entry) in entries)
        {
            if (Json.TryRead<T>(entry.GetRawText(), $"{storageKey()}, {key}", out var value)) values[key] = value;
        }
        return values;
    }

    public void Take(string? text) => Values = Load(text);

    public void Clear()
    {
        StoredSettings.SetText(storageKey(), "");
        Values = null;
    }
}
