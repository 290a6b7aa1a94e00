namespace Talmoria.Engine;

/// <summary>Content that is loaded and dropped together: the pictures and rigs of a kitchen, a map or a part of the game.</summary>
public static class Bundles
{
    private static readonly HashSet<string> Loaded = new(StringComparer.Ordinal);

    /// <summary>Whether there is such a bundle.</summary>
    public static bool Exists(string name) => File.Exists(ContentFolder.File(name + ".atlas"));

    public static bool IsLoaded(string name) => Loaded.Contains(name);

    /// <summary>Loads a bundle, unless it is there already; false when there is none of this name, or a damaged one.</summary>
    public static bool Load(string name)
    {
        if (Loaded.Contains(name)) return true;
        if (!Exists(name))
        {
            Log.Error($"there is no content bundle \"{name}\"");
            return false;
        }
        if (!Pictures.Load(name)) return false;
        Rigs.Load(name);
        return Loaded.Add(name);
    }

    /// <summary>Drops a bundle with all that came with it.</summary>
    public static void Unload(string name)
    {
        if (!Loaded.Remove(name)) return;
        Pictures.Unload(name);
        Rigs.Unload(name);
    }

    [OnGameStart]
    private static void Reset() => Loaded.Clear();
}
