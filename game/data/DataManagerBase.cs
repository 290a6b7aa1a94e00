namespace Talmoria;

/// <summary>One part of the player's save: values under names of their own.</summary>
public partial class DataManagerBase
{
    private string prefix = "";

    public void SetPrefix(string prefix) => this.prefix = prefix;

    public int GetInt(string key, int defaultValue = 0) => StoredSettings.GetInt(KeyOf(key), defaultValue);

    public void SetInt(string key, int value) => StoredSettings.SetInt(KeyOf(key), value);

    public string GetString(string key, string defaultValue = "") => StoredSettings.GetText(KeyOf(key), defaultValue);

    public void SetString(string key, string value) => StoredSettings.SetText(KeyOf(key), value);

    private string KeyOf(string key) => $"{prefix}/{key}";
}
