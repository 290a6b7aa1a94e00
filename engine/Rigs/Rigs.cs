using System.Text.Json;

namespace Talmoria.Engine;

/// <summary>All loaded rigs by name.</summary>
public static class Rigs
{
    private static readonly Dictionary<string, RigData> Known = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, ReadOnlyMemory<byte>> Sources = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, Dictionary<string, ReadOnlyMemory<byte>>> Bundles = [];

    /// <summary>Files that were read once, by their paths; they don't change while the program runs, however often the game starts in it.</summary>
    private static readonly Dictionary<string, Dictionary<string, ReadOnlyMemory<byte>>> Files = new(StringComparer.Ordinal);

    /// <summary>The names of all loaded rigs.</summary>
    public static IEnumerable<string> Names => Sources.Keys;

    /// <summary>The rig of this name; an empty one and a log line when there is none.</summary>
    public static RigData Get(string name)
    {
        if (Find(name) is { } rig) return rig;
        Log.WarningOnce($"there is no rig \"{name}\"");
        return new RigData(name, [], [], []);
    }

    /// <summary>The rig of this name, or null. It is read when it is first asked for.</summary>
    public static RigData? Find(string name)
    {
        if (Known.TryGetValue(name, out var known)) return known;
        if (!Sources.ContainsKey(name) && Pictures.BundleOf?.Invoke(name) is { } bundle) Engine.Bundles.Load(bundle);
        return Sources.TryGetValue(name, out var source) ? Known[name] = RigReader.Read(name, JsonDocument.Parse(source).RootElement) : null;
    }

    /// <summary>Has another thread read rigs with all their animations, so that no frame has to. Without a window there is nobody who would wait.</summary>
    public static void Prepare(IEnumerable<string> names)
    {
        if (TexturePage.Device == null) return;
        var missing = names.Where(static name => !Known.ContainsKey(name) && Sources.ContainsKey(name)).Select(static name => (Name: name, Source: Sources[name])).ToArray();
        if (missing.Length == 0) return;
        GameLoop.Work(() => Array.ConvertAll(missing, static rig => RigReader.Read(rig.Name, JsonDocument.Parse(rig.Source).RootElement).Prepare()), static rigs =>
        {
            foreach (var rig in rigs ?? [])
            {
                if (Sources.ContainsKey(rig.Name)) Known.TryAdd(rig.Name, rig);
            }
        });
    }

    /// <summary>Makes the rigs of a content bundle known; not every bundle has some.</summary>
    public static void Load(string bundle)
    {
        var file = ContentFolder.File(bundle + ".rigs.json");
        if (Bundles.ContainsKey(bundle) || !File.Exists(file)) return;
        try
        {
            if (!Files.TryGetValue(file, out var rigs)) Files[file] = rigs = Split(File.ReadAllBytes(file));
            Bundles[bundle] = rigs;
            Learn(rigs);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"{file} can't be read: {exception.Message}");
        }
    }

    /// <summary>Forgets the rigs of a content bundle.</summary>
    public static void Unload(string bundle)
    {
        if (!Bundles.Remove(bundle, out var rigs)) return;
        Files.Remove(ContentFolder.File(bundle + ".rigs.json"));
        foreach (var name in rigs.Keys)
        {
            Sources.Remove(name);
            Known.Remove(name);
        }
    }

    internal static void Learn(byte[] file) => Learn(Split(file));

    private static void Learn(Dictionary<string, ReadOnlyMemory<byte>> rigs)
    {
        foreach (var (name, rig) in rigs) Sources[name] = rig;
    }

    // Only finds where each rig stands: a scene needs few of them, and to read them all takes longer than a frame.
    private static Dictionary<string, ReadOnlyMemory<byte>> Split(byte[] file)
    {
        var rigs = new Dictionary<string, ReadOnlyMemory<byte>>(StringComparer.Ordinal);
        var reader = new Utf8JsonReader(file);
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString()!;
            reader.Read();
            var start = (int)reader.TokenStartIndex;
            reader.Skip();
            rigs[name] = file.AsMemory(start..(int)reader.BytesConsumed);
        }
        return rigs;
    }

    [OnGameStart]
    private static void Reset()
    {
        Known.Clear();
        Sources.Clear();
        Bundles.Clear();
    }
}
