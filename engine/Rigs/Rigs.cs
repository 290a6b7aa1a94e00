using System.Text.Json;

namespace Talmoria.Engine;

/// <summary>All loaded rigs by name.</summary>
public static class Rigs
{
    private static readonly Dictionary<string, RigData> Known = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, string[]> Bundles = [];

    /// <summary>The names of all loaded rigs.</summary>
    public static IEnumerable<string> Names => Known.Keys;

    /// <summary>The rig of this name; an empty one and a log line when there is none.</summary>
    public static RigData Get(string name)
    {
        if (Find(name) is { } rig) return rig;
        Log.WarningOnce($"there is no rig \"{name}\"");
        return new RigData(name, [], [], []);
    }

    /// <summary>The rig of this name, or null.</summary>
    public static RigData? Find(string name) => Known.GetValueOrDefault(name);

    /// <summary>Reads the rigs of a content bundle; not every bundle has some.</summary>
    public static void Load(string bundle)
    {
        var file = bundle + ".rigs.json";
        if (Bundles.ContainsKey(bundle) || !File.Exists(ContentFolder.File(file))) return;
        try
        {
            using var stream = File.OpenRead(ContentFolder.File(file));
            using var document = JsonDocument.Parse(stream);
            Bundles[bundle] = [.. document.RootElement.EnumerateObject().Select(static rig => Learn(rig.Name, rig.Value))];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Error($"{file} can't be read: {exception.Message}");
        }
    }

    /// <summary>Forgets the rigs of a content bundle.</summary>
    public static void Unload(string bundle)
    {
        if (!Bundles.Remove(bundle, out var names)) return;
        foreach (var name in names) Known.Remove(name);
    }

    internal static string Learn(string name, JsonElement source)
    {
        Known[name] = RigReader.Read(name, source);
        return name;
    }

    [OnGameStart]
    private static void Reset()
    {
        Known.Clear();
        Bundles.Clear();
    }
}
