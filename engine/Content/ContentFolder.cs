namespace Talmoria.Engine;

/// <summary>The folder that the content build has filled: "content" beside the program, else "artifacts/content" in the nearest folder above it. What it lacks may have been downloaded.</summary>
public static class ContentFolder
{
    /// <summary>The folder; when there is none, the place beside the program where it should be.</summary>
    public static string Path { get; set; } = Find(AppContext.BaseDirectory);

    /// <summary>The folder for content that was downloaded. What came with the game is never older, so it is asked first.</summary>
    public static string Downloaded => DataFolder.File("content");

    /// <summary>A second folder, for content that isn't part of the game: its files come before those of the first.</summary>
    public static string? Added { get; set; }

    /// <summary>The full path of a file in the content folder.</summary>
    public static string File(string name)
    {
        var added = Added == null ? null : System.IO.Path.Combine(Added, name);
        if (System.IO.File.Exists(added)) return added;
        var (shipped, downloaded) = (System.IO.Path.Combine(Path, name), System.IO.Path.Combine(Downloaded, name));
        return !System.IO.File.Exists(shipped) && System.IO.File.Exists(downloaded) ? downloaded : shipped;
    }

    /// <summary>The text of a file in the content folder ("tables/Map.json"); null and a log line when it can't be read.</summary>
    public static string? ReadText(string name)
    {
        try
        {
            return System.IO.File.ReadAllText(File(name));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"content \"{name}\" can't be read: {exception.Message}");
            return null;
        }
    }

    [OnGameStart(First = true)]
    internal static void Reset() => (Path, Added) = (Find(AppContext.BaseDirectory), null);

    /// <summary>The content folder of a program that lies in this folder.</summary>
    public static string Find(string programFolder)
    {
        var beside = System.IO.Path.Combine(programFolder, "content");
        if (Directory.Exists(beside)) return beside;
        for (var folder = new DirectoryInfo(programFolder); folder != null; folder = folder.Parent)
        {
            var built = System.IO.Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built)) return built;
        }

        return beside;
    }
}
