namespace Talmoria.Engine;

/// <summary>All loaded rigs by name.</summary>
public static class Rigs
{
    private static readonly Dictionary<string, RigData> Known = new(StringComparer.Ordinal);

    /// <summary>The names of all loaded rigs.</summary>
    public static IEnumerable<string> Names => Known.Keys;

    /// <summary>The rig of this name; an empty one and a log line when there is none.</summary>
    public static RigData Get(string name)
    {
        if (Find(name) is { } rig) return rig;
        Log.WarningOnce($"there is no rig \"{name}\"");
        return new RigData { Name = name };
    }

    /// <summary>The rig of this name, or null.</summary>
    public static RigData? Find(string name) => Known.GetValueOrDefault(name);

    /// <summary>Reads the rigs of a content bundle, "bundle.rigs.json".</summary>
    public static void Load(string bundle) { }

    /// <summary>Forgets the rigs of a content bundle.</summary>
    public static void Unload(string bundle) { }
}
