using Microsoft.Data.Sqlite;
using Talmoria.Engine;
using Talmoria.GameServer;

namespace Talmoria.Tests;

/// <summary>A real game server, and one device after the other that plays on it.</summary>
public sealed class ServerFixture : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-server-");
    private readonly string formerFolder = DataFolder.Path;
    private HeadlessGame? game;
    private Server server;

    public ServerFixture() => server = Start("http://127.0.0.1:0");

    public HeadlessGame Game => game!;

    /// <summary>The server's clock.</summary>
    public SteppedServerTime Time { get; } = new();

    public string Address { get; private set; } = "";

    /// <summary>Changes or loses answers on their way to the game.</summary>
    public Func<WebRequest, WebReply, WebReply>? OnTheWay { get; set; }

    /// <summary>Ends the game that runs and starts the one of another device, at its title or on a map.</summary>
    public HeadlessGame Play(string device, bool isKilled = false)
    {
        if (game != null && !isKilled) GameLoop.Quit();
        game?.Dispose();
        game = new HeadlessGame(utcStart: Time.GetUtcNow().UtcDateTime, folder: Path.Combine(folder.FullName, device));
        Services.Web = new ChangedWeb(this);
        Services.SocialNetwork = new HomeNetwork();
        StoredSettings.SetText("SERVER_API_BASE_URL", Address);
        APIServerManager.Ensure();
        return game;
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

    public void DeleteDevice(string device) => Directory.Delete(Path.Combine(folder.FullName, device), true);

    /// <summary>A number from the server's file; 0 when there is none.</summary>
    public int Read(string question)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(folder.FullName, "server", "gameserver.db")};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar() is long number ? (int)number : 0;
    }

    public void StopServer() => server.Dispose();

    public void StartServer() => server = Start(Address);

    public void Dispose()
    {
        game?.Dispose();
        DataFolder.Path = formerFolder;
        server.Dispose();
        folder.Delete(true);
    }

    private Server Start(string address)
    {
        var started = Server.Start(new ServerOptions { Address = address, DataFolder = Path.Combine(folder.FullName, "server"), HasPeople = false, Time = Time, Seed = 1 });
        Address = started.Address;
        return started;
    }

    private sealed class ChangedWeb(ServerFixture fixture) : IWeb
    {
        private readonly HttpWeb web = new(waits: true);

        public WebCall Send(WebRequest request, Action<WebReply>? done = null) => web.Send(request, reply => done?.Invoke(fixture.OnTheWay?.Invoke(request, reply) ?? reply));
    }
}
