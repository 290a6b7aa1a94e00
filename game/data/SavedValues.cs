namespace Talmoria;

/// <summary>The values of one kind in a part of the save: one JSON object in the stored settings, read when it is first needed.</summary>
internal sealed class SavedValues<T>(Func<string> storageKey)
{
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

    /// <summary>Reads a text, or without one what is stored.</summary>
    public Dictionary<string, T> Load(string? text)
    {
        if (string.IsNullOrEmpty(text)) return SavedText.Read<string, T>(storageKey());
        SavedText.TryParse<string, T>(text, storageKey(), out var values);
        return values;
    }

    public void Take(string? text) => Values = Load(text);

    public void Clear()
    {
        StoredSettings.SetText(storageKey(), "");
        Values = null;
    }
}
