using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Talmoria.Engine;
using Talmoria.GameServer;

namespace Talmoria.Tests;

/// <summary>A real game server, and one device after the other that plays on it.</summary>
public sealed class ServerFixture : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-server-");
    private readonly string formerFolder = DataFolder.Path;
    private readonly Queue<Action> waiting = [];
    private HeadlessGame? game;
    private Server server;

    public ServerFixture(bool hasPeople = false)
    {
        HasPeople = hasPeople;
        server = Start("http://127.0.0.1:0");
    }

    public HeadlessGame Game => game!;

    /// <summary>The server's clock.</summary>
    public HandMovedTime Time { get; } = new();

    public string Address { get; private set; } = "";

    /// <summary>Where the server keeps everything.</summary>
    public string ServerFile => Path.Combine(folder.FullName, "server", "gameserver.db");

    /// <summary>Whether simulated players live on the server from its next start on.</summary>
    public bool HasPeople { get; set; }

    /// <summary>Changes or loses answers on their way to the game.</summary>
    public Func<WebRequest, WebReply, WebReply>? OnTheWay { get; set; }

    /// <summary>No question reaches the server.</summary>
    public bool IsCut { get; set; }

    /// <summary>Answers to these calls wait until the test lets them go.</summary>
    public string? Held { get; set; }

    /// <summary>Lets go of the answers that have waited.</summary>
    public void LetGo()
    {
        while (waiting.TryDequeue(out var answer)) answer();
    }

    /// <summary>Ends the game that runs and starts the one of another device, at its title or on a map.</summary>
    public HeadlessGame Play(string device, bool isKilled = false, int seed = 1)
    {
        if (game != null && !isKilled) GameLoop.Quit();
        game?.Dispose();
        return game = new HeadlessGame(
            seed, Time.GetUtcNow().UtcDateTime, Path.Combine(folder.FullName, device), () =>
            {
                // Nobody hears any more what a former game has asked.
                waiting.Clear();
                Connect(new ChangedWeb(this), Address);
            });
    }

    /// <summary>Starts the game of another player, who plays at the same time.</summary>
    public SecondGame PlayBeside(string device)
    {
        var other = new SecondGame(utcStart: Time.GetUtcNow().UtcDateTime, folder: Path.Combine(folder.FullName, device));
        other.Do(static (_, address) =>
        {
            Connect(new HttpWeb(waits: true), address);
            return "";
        }, Address);
        return other;
    }

    /// <summary>Logs the running game in.</summary>
    public void LogIn()
    {
        APIServerManager.Instance!.DoLogin();
        Assert.True(Game.RunUntil(static () => APIServerManager.Instance!.isLogin, 30));
    }

    /// <summary>Lets the game push what has changed.</summary>
    public void Push()
    {
        Time.Move(TimeSpan.FromMinutes(1));
        Assert.True(Game.RunUntil(static () => !DataSyncUtils.IsNeedSync() && DataLoginUtils.SyncAllDatas == 0, 60));
    }

    public void DeleteDevice(string device)
    {
        // Nothing is written any more.
        StoredSettings.Save();
        Directory.Delete(Path.Combine(folder.FullName, device), true);
    }

    /// <summary>Lets another device know the player's account of the network.</summary>
    public void CopyAccount(string from, string to)
    {
        Directory.CreateDirectory(Path.Combine(folder.FullName, $"{to}-server"));
        foreach (var account in Directory.GetFiles(Path.Combine(folder.FullName, $"{from}-server"), "account*"))
        {
            File.Copy(account, Path.Combine(folder.FullName, $"{to}-server", Path.GetFileName(account)));
        }
    }

    /// <summary>A number from the server's file; 0 when there is none.</summary>
    public int Read(string question)
    {
        using var file = new SqliteConnection($"Data Source={ServerFile};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar() is long number ? (int)number : 0;
    }

    /// <summary>Changes the file of a server that isn't asked at this moment.</summary>
    public void Write(string order) => Read(order);

    public void StopServer() => server.Dispose();

    public void StartServer() => server = Start(Address);

    /// <summary>Starts a server that has lost everything.</summary>
    public void StartEmptyServer()
    {
        server.Dispose();
        Directory.Delete(Path.Combine(folder.FullName, "server"), true);
        StartServer();
    }

    /// <summary>Goes on with the server in a process of its own, which the test ends.</summary>
    public Process StartProcess()
    {
        server.Dispose();
        string[] arguments =
        [
            Path.Combine(AppContext.BaseDirectory, "Talmoria.GameServer.dll"), "--urls", Address, "--data", Path.Combine(folder.FullName, "server"), "--people",
            "off",
        ];
        var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        process.StandardOutput.ReadLine();
        return process;
    }

    public void Dispose()
    {
        game?.Dispose();
        DataFolder.Path = formerFolder;
        server.Dispose();
        folder.Delete(true);
    }

    private static void Connect(IWeb web, string address)
    {
        Services.Web = web;
        Services.SocialNetwork = new HomeNetwork();
        StoredSettings.SetText("SERVER_API_BASE_URL", address);
        APIServerManager.Ensure();
    }

    private Server Start(string address)
    {
        var started = Server.Start(new ServerOptions { Address = address, DataFolder = Path.Combine(folder.FullName, "server"), HasPeople = HasPeople, Time = Time, Seed = 1 });
        Address = started.Address;
        return started;
    }

    private sealed class ChangedWeb(ServerFixture fixture) : IWeb
    {
        private const string Nowhere = "http://127.0.0.1:9/";

        private readonly HttpWeb web = new(waits: true);

        public WebCall Send(WebRequest request, Action<WebReply>? done = null)
        {
            var isHeld = fixture.Held is { } held && request.Address.EndsWith(held, StringComparison.Ordinal);
            return web.Send(fixture.IsCut ? request with { Address = Nowhere } : request, reply =>
            {
                if (isHeld) fixture.waiting.Enqueue(Answer);
                else Answer();

                void Answer() => done?.Invoke(fixture.OnTheWay?.Invoke(request, reply) ?? reply);
            });
        }
    }
}
