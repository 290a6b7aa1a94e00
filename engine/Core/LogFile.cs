using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;

namespace Talmoria.Engine;

/// <summary>The log of this run in a file, and that of the last one beside it. Other threads write it, so that no frame waits for the disk.</summary>
internal sealed class LogFile : IDisposable
{
    /// <summary>What repeats in every frame would fill the disk; how it began is what counts.</summary>
    public const int LargestSize = 1 << 20;

    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(1);

    private readonly Lock gate = new();
    private FileStream? file;
    private Task writing = Task.CompletedTask;

    public LogFile(string folder)
    {
        Add(() => Open(folder));
        var program = Assembly.GetEntryAssembly()?.GetName();
        Write($"{program?.Name} {program?.Version?.ToString(3)} on {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}");
    }

    public void Write(string line) => Add(() =>
    {
        var text = Encoding.UTF8.GetBytes(line + Environment.NewLine);
        if (file != null && file.Length + text.Length <= LargestSize) file.Write(text);
    });

    /// <summary>Ends the file once all lines are in it, unless the disk takes unreasonably long.</summary>
    public void Dispose()
    {
        Add(() =>
        {
            file?.Dispose();
            file = null;
        });
        writing.Wait(LongestFarewell);
    }

    private void Add(Action work)
    {
        lock (gate) writing = writing.ContinueWith(_ => Try(work), TaskScheduler.Default);
    }

    // Whoever can't write here still has the error stream.
    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
        }
    }

    private void Open(string folder)
    {
        var path = Path.Combine(folder, "log.txt");
        if (File.Exists(path)) File.Move(path, Path.Combine(folder, "log.last.txt"), true);
        file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, 0);
    }
}
