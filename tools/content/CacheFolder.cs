namespace Talmoria.ContentTool;

/// <summary>The user's folder for things that can be made again.</summary>
internal static class CacheFolder
{
    public static string Path { get; } = Find();

    private static string Find()
    {
        // On Windows the game's own data lie beside it, and names there don't tell small letters from capitals.
        if (OperatingSystem.IsWindows()) return System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Talmoria build");
        var root = Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } chosen
            ? chosen
            : System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        return System.IO.Path.Combine(root, "talmoria");
    }
}
