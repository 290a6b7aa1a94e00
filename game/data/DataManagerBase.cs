namespace Talmoria;

/// <summary>One part of the player's save: numbers and texts under names of their own. Every change is stored at once and told to the cloud save; a first value that every device finds by itself isn't one.</summary>
public partial class DataManagerBase
{
    private readonly SavedValues<int> ints;
    private readonly SavedValues<float> floats;
    private readonly SavedValues<string> strings;

    public DataManagerBase()
    {
        ints = new SavedValues<int>(() => IntStorageKey);
        floats = new SavedValues<float>(() => FloatStorageKey);
        strings = new SavedValues<string>(() => StringStorageKey);
    }

    public DataManagerBase(string prefix) : this() => m_StorageKeyPrefix = prefix;

    /// <summary>The prefix that was given to this part.</summary>
    public string m_StorageKeyPrefix { get; private set; } = "";

    /// <summary>The prefix under which this part is stored.</summary>
    public virtual string StorageKeyPrefix => m_StorageKeyPrefix;

    public string IntStorageKey => StorageKeyPrefix + "_i";

    public string FloatStorageKey => StorageKeyPrefix + "_f";

    public string StringStorageKey => StorageKeyPrefix + "_s";

    public virtual void SetPrefix(string prefix) => m_StorageKeyPrefix = prefix;

    public string GetPrefix() => m_StorageKeyPrefix;

    public string GetIntStorageKey() => IntStorageKey;

    public string GetFloatStorageKey() => FloatStorageKey;

    public string GetStringStorageKey() => StringStorageKey;

    /// <summary>A number; 0 when there is none.</summary>
    public int GetInt(string key) => ints.TryGet(key, out var value) ? value : 0;

    /// <summary>A number; when there is none, the given one is stored.</summary>
    public int GetInt(string key, int defaultValue)
    {
        if (ints.TryGet(key, out var value)) return value;
        ints.Set(key, defaultValue);
        return defaultValue;
    }

    public void SetInt(string key, int value)
    {
        if (ints.TryGet(key, out var old) && old == value) return;
        ints.Set(key, value);
        DataUtils.SetIntSync(this, key, value);
    }

    public float GetFloat(string key) => floats.TryGet(key, out var value) ? value : 0;

    public float GetFloat(string key, float defaultValue)
    {
        if (floats.TryGet(key, out var value)) return value;
        floats.Set(key, defaultValue);
        return defaultValue;
    }

    public void SetFloat(string key, float value)
    {
        if (floats.TryGet(key, out var old) && old == value) return;
        floats.Set(key, value);
        DataUtils.SetFloatSync(this, key, value);
    }

    public string GetString(string key) => strings.TryGet(key, out var value) ? value : "";

    public string GetString(string key, string defaultValue)
    {
        if (strings.TryGet(key, out var value)) return value;
        strings.Set(key, defaultValue);
        return defaultValue;
    }

    public void SetString(string key, string value)
    {
        if (strings.TryGet(key, out var old) && old == value) return;
        strings.Set(key, value);
        DataUtils.SetStringSync(this, key, value);
    }

    public bool HasKey(string key) => ints.TryGet(key, out _) || floats.TryGet(key, out _) || strings.TryGet(key, out _);

    public void Delete(string key)
    {
        if (ints.Remove(key)) DataUtils.DeleteIntSync(this, key);
        if (floats.Remove(key)) DataUtils.DeleteFloatSync(this, key);
        if (strings.Remove(key)) DataUtils.DeleteStringSync(this, key);
    }

    public virtual void DeleteAll()
    {
        ClearIntValues();
        ClearStringValues();
        ClearFloatValues();
    }

    public void ClearIntValues() => ints.Clear();

    public void ClearFloatValues() => floats.Clear();

    public void ClearStringValues() => strings.Clear();

    public void SaveIntValues() => ints.Save();

    public void SaveFloatValues() => floats.Save();

    public void SaveStringValues() => strings.Save();

    public string IntValuesToJson() => ints.ToJson();

    public string FloatValuesToJson() => floats.ToJson();

    public string StringValuesToJson() => strings.ToJson();

    /// <summary>The numbers of a JSON text, or without one of the stored settings.</summary>
    public Dictionary<string, int> LoadIntValues(string? text = null) => ints.Load(text);

    public Dictionary<string, float> LoadFloatValues(string? text = null) => floats.Load(text);

    public Dictionary<string, string> LoadStringValues(string? text = null) => strings.Load(text);

    /// <summary>Takes over other values without storing them; for each kind without a text those of the stored settings.</summary>
    public void LoadAllDatas(string? intDatas = null, string? floatDatas = null, string? stringDatas = null)
    {
        ints.Take(intDatas);
        floats.Take(floatDatas);
        strings.Take(stringDatas);
    }

    /// <summary>The numbers themselves; null as long as nobody has asked for one.</summary>
    public Dictionary<string, int>? GetIntDicts() => ints.Values;
}
