namespace Talmoria.Engine;

/// <summary>What has changed since the last writing.</summary>
internal sealed class SettingChanges
{
    /// <summary>Whether everything stored before goes first.</summary>
    public bool DeletesAll { get; private set; }

    /// <summary>The new values; null for a deleted one.</summary>
    public Dictionary<string, SettingValue?> Values { get; } = new(StringComparer.Ordinal);

    public bool IsEmpty => !DeletesAll && Values.Count == 0;

    public void DeleteAll()
    {
        DeletesAll = true;
        Values.Clear();
    }

    public void ApplyTo(Dictionary<string, SettingValue> all)
    {
        if (DeletesAll) all.Clear();
        foreach (var (key, value) in Values)
        {
            if (value is { } present) all[key] = present;
            else all.Remove(key);
        }
    }
}
