namespace Talmoria.Engine;

/// <summary>The folder for all that the game stores. Names with folders use "/", and none leads out of the folder.</summary>
public static class DataFolder
{
    private const string Variable = "TALMORIA_DATA";

    private static string? path;
    private static FileStream? claim;

    /// <summary>The folder: the one given, else that of the environment variable TALMORIA_DATA, else the user's own. Set it only before the game starts.</summary>
    public static string Path
    {
        get => path ??= Plain(Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } given ? given : OfUser());
        set
        {
            path = Plain(value);
            claim?.Dispose();
            claim = null;
        }
    }

    // A whole drive has its separator already.
    private static string Inside => System.IO.Path.EndsInDirectorySeparator(Path) ? Path : Path + System.IO.Path.DirectorySeparatorChar;

    /// <summary>
    /// Keeps other games out of the folder until this program has ended, as two of them would mix what they store; false while another one has it.
    /// Where nothing can be written, there is nothing to keep them out of.
    /// </summary>
    internal static bool TryClaim()
    {
        try
        {
            Directory.CreateDirectory(Path);
            claim ??= new FileStream(File("settings.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return !IsInUse(exception);
        }
        return true;
    }

    /// <summary>The full path of a file or folder.</summary>
    public static string File(string name)
    {
        var full = System.IO.Path.GetFullPath(System.IO.Path.Combine(Path, name.TrimStart('/')));
        if (full == Path || full.StartsWith(Inside, StringComparison.Ordinal)) return full;
        Log.Error($"\"{name}\" leads out of the data folder");
        return System.IO.Path.Combine(Path, System.IO.Path.GetFileName(name));
    }

    public static bool Exists(string name) => System.IO.File.Exists(File(name));

    /// <summary>The text of a file; null when there is none, it can't be read, or it holds the zeros that a loss of power can leave.</summary>
    public static string? ReadText(string name) =>
        Try(name, static full => System.IO.File.Exists(full) && System.IO.File.ReadAllText(full) is var text && !text.Contains('\0') ? text : null);

    /// <summary>The content of a file; null when there is none or it can't be read.</summary>
    public static byte[]? Read(string name) => Try(name, static full => System.IO.File.Exists(full) ? System.IO.File.ReadAllBytes(full) : null);

    /// <summary>Writes a file whole or not at all, with the folders above it.</summary>
    public static bool WriteText(string name, string text) => Write(name, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Writes a file whole or not at all, with the folders above it.</summary>
    public static bool Write(string name, byte[] content) => Write(name, content, false);

    /// <summary>Writes a file; a secret one can only be read by the user.</summary>
    internal static bool Write(string name, byte[] content, bool isSecret) => Try(name, full =>
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(full)!);
        var half = full + ".new";
        System.IO.File.Delete(half);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(half, options))
        {
            file.Write(content);
            // Nothing else leads back to what a secret opens, so it is on the disk before it takes its name.
            file.Flush(isSecret);
        }
        System.IO.File.Move(half, full, true);
        return full;
    }) != null;

    /// <summary>Deletes a file, if it is there.</summary>
    public static void Delete(string name) => Try(name, static full =>
    {
        if (System.IO.File.Exists(full)) System.IO.File.Delete(full);
        return full;
    });

    private static T? Try<T>(string name, Func<string, T?> action) where T : class
    {
        try
        {
            return action(File(name));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"file \"{name}\" of the data folder: {exception.Message}");
            return null;
        }
    }

    private static bool IsInUse(Exception exception)
    {
        const int windowsSharingViolation = unchecked((int)0x80070020);
        const int linuxWouldBlock = 11;
        const int macWouldBlock = 35;
        return exception.HResult is windowsSharingViolation or linuxWouldBlock or macWouldBlock;
    }

    // "saves/", "./saves" and "/home/me/saves" name one folder.
    private static string Plain(string folder) => System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(folder));

    private static string OfUser()
    {
        var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return System.IO.Path.Combine(data.Length > 0 ? data : System.IO.Path.GetTempPath(), "Talmoria");
    }
}
