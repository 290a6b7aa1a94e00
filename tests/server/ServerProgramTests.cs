using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Talmoria.Tests;

/// <summary>The server as a program of its own.</summary>
public sealed class ServerProgramTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-server-");
    private readonly TcpListener other = new(IPAddress.Loopback, 0);

    public ServerProgramTests() => other.Start();

    public void Dispose()
    {
        other.Dispose();
        folder.Delete(true);
    }

    [Theory]
    [InlineData(0, "--help")]
    [InlineData(2, "--data")]
    [InlineData(2, "--people", "of")]
    [InlineData(1, "--data", "PROGRAM")]
    [InlineData(1, "--people", "off", "--urls", "nowhere")]
    [InlineData(1, "--people", "off", "--urls", "http://127.0.0.1:80700")]
    [InlineData(1, "--people", "off", "--urls", "http://TAKEN")]
    public void What_it_cannot_do_is_told_in_one_line(int code, params string[] arguments)
    {
        var server = Path.Combine(AppContext.BaseDirectory, "Talmoria.GameServer.dll");
        arguments = Array.ConvertAll(arguments, argument => argument.Replace("TAKEN", $"{other.LocalEndpoint}", StringComparison.Ordinal).Replace("PROGRAM", server, StringComparison.Ordinal));
        var start = new ProcessStartInfo("dotnet", [server, .. arguments])
        {
            WorkingDirectory = folder.FullName,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var program = Process.Start(start)!;
        // One that listens all the same would never end.
        using var patience = new Timer(_ => program.Kill(), null, TimeSpan.FromMinutes(1), Timeout.InfiniteTimeSpan);
        var told = program.StandardOutput.ReadToEnd() + program.StandardError.ReadToEnd();
        program.WaitForExit();
        Assert.Equal(code, program.ExitCode);
        Assert.Single(told.Split('\n', StringSplitOptions.RemoveEmptyEntries));
        Assert.Empty(folder.GetFileSystemInfos());
    }
}
