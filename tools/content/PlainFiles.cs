namespace Talmoria.ContentTool;

/// <summary>Sources that the game reads as they are.</summary>
internal static class PlainFiles
{
    /// <summary>Makes the target folder equal to the source folder.</summary>
    public static void Copy(string source, string target)
    {
        if (Directory.Exists(target)) Directory.Delete(target, true);
        if (!Directory.Exists(source)) return;
        foreach (var path in Directory.EnumerateFiles(source, "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(target, Path.GetRelativePath(source, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy);
        }
    }
}
