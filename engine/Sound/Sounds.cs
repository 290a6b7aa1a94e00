namespace Talmoria.Engine;

/// <summary>All sounds of the game by name.</summary>
public static class Sounds
{
    /// <summary>How the names of sound files end.</summary>
    public const string Extension = ".sound";

    private const string PathStart = "Sounds/";

    private static readonly Dictionary<string, SoundClip?> Known = new(StringComparer.Ordinal);

    private static string folder = "";

    /// <summary>Where the sound files are.</summary>
    public static string Folder
    {
        get => folder;
        set
        {
            folder = value;
            Known.Clear();
        }
    }

    /// <summary>The sound of this name, with or without "Sounds/" before it; null when there is none, which is logged once.</summary>
    public static SoundClip? Get(string name)
    {
        if (Known.TryGetValue(name, out var clip)) return clip;
        clip = Open(name.StartsWith(PathStart, StringComparison.Ordinal) ? name[PathStart.Length..] : name);
        Known[name] = clip;
        return clip;
    }

    private static SoundClip? Open(string name)
    {
        try
        {
            var path = Path.Combine(folder, name + Extension);
            var takes = new List<SoundTake>();
            while (File.Exists(path))
            {
                takes.Add(SoundTake.Open(path));
                path = Path.Combine(folder, $"{name}~{takes.Count + 1}{Extension}");
            }
            if (takes.Count > 0) return new SoundClip(name, [.. takes]);
            Log.Warning($"there is no sound \"{name}\"");
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"sound \"{name}\" can't be read", exception);
        }
        return null;
    }

    [OnGameStart]
    private static void Reset() => Folder = ContentFolder.File("sounds");
}
