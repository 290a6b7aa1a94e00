namespace Talmoria.ContentTool;

/// <summary>Tells faults to the build, and progress to the terminal itself, because a build that "dotnet run" starts shows no output.</summary>
internal sealed class Terminal : IDisposable
{
    private readonly TextWriter? screen = OpenScreen();
    private readonly Lock gate = new();
    private bool isLineOpen;

    public void Say(string line)
    {
        lock (gate)
        {
            if (line.Contains(": error: ")) Console.WriteLine(line);
            if (screen == null) return;
            screen.Write($"\r\e[K{line}");
            isLineOpen = true;
        }
    }

    public void Dispose()
    {
        if (isLineOpen) screen!.Write("\r\e[K");
        screen?.Dispose();
    }

    private static StreamWriter? OpenScreen()
    {
        if (OperatingSystem.IsWindows()) return null;
        try
        {
            return new StreamWriter(new FileStream("/dev/tty", FileMode.Open, FileAccess.Write)) { AutoFlush = true };
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
