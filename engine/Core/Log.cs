namespace Talmoria.Engine;

/// <summary>The game's log: the error stream, a file where one is kept, and whoever listens.</summary>
public static class Log
{
    private static readonly HashSet<string> Said = [];

    private static LogFile? file;

    /// <summary>Receives every line; tests read what the game reported here.</summary>
    public static Action<string>? Written { get; set; }

    /// <summary>From now on all lines also go into "log.txt" in this folder, and what ends the program by a fault does, too.</summary>
    public static void KeepIn(string folder)
    {
        var kept = file = new LogFile(folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => kept.Dispose();
        AppDomain.CurrentDomain.UnhandledException += (_, fault) =>
        {
            kept.Write($"error: {fault.ExceptionObject}");
            kept.Dispose();
        };
    }

    [OnGameStart]
    private static void Reset()
    {
        lock (Said) Said.Clear();
    }

    /// <summary>Writes a warning.</summary>
    public static void Warning(string text) => Write("warning: " + text);

    /// <summary>Writes a warning the first time it is given in this run.</summary>
    public static void WarningOnce(string text)
    {
        lock (Said)
        {
            if (!Said.Add(text)) return;
        }
        Warning(text);
    }

    /// <summary>Writes an error.</summary>
    public static void Error(string text) => Write("error: " + text);

    /// <summary>Writes an error with its exception.</summary>
    public static void Error(string text, Exception exception) => Write($"error: {text}: {exception}");

    private static void Write(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (IOException)
        {
            // It may go into a file on a full disk.
        }
        file?.Write(line);
        Written?.Invoke(line);
    }
}
