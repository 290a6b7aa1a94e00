namespace Talmoria.ContentTool;

/// <summary>The user's folder for things that can be made again.</summary>
internal static class CacheFolder
{
    public static string Path { get; } = System.IO.Path.Combine(Root, "talmoria");

    private static string Root
    {
        get
        {
            if (Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } chosen) return chosen;
            if (OperatingSystem.IsWindows()) return Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
            return System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        }
    }
}
