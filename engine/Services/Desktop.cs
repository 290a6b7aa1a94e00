using System.ComponentModel;
using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Talmoria.Engine;

/// <summary>The machine that the game runs on.</summary>
public sealed class Desktop : IDevice
{
    private const string IdFile = "device-id";

    private string? id;

    public string Id => id ??= DataFolder.ReadText(IdFile) is { Length: > 0 } known ? known : MakeId();

    public string Name => Environment.MachineName;

    public string OperatingSystem => RuntimeInformation.OSDescription;

    public string Language => Sdl.Locale.Language ?? "en";

    public string Country => Sdl.Locale.Country ?? "";

    public string AppVersion => Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "";

    public void OpenLink(string address)
    {
        if (!Link.IsSafe(address)) return;
        try
        {
            using var opened = Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Log.Warning($"{address} can't be opened: {exception.Message}");
        }
    }

    private static string MakeId()
    {
        var made = Guid.NewGuid().ToString("N");
        DataFolder.WriteText(IdFile, made);
        return made;
    }
}
