using Talmoria.GameServer;

namespace Talmoria;

/// <summary>The game server on this machine, for players who use no other.</summary>
public static class HomeServer
{
    private static Server? server;

    /// <summary>Where it answers; empty until it runs.</summary>
    public static string Address { get; private set; } = "";

    /// <summary>Its folder: beside that of the game, so that a game that begins anew finds its players again.</summary>
    public static string Folder => DataFolder.Path + "-server";

    /// <summary>Starts it in the background, but not before the first picture is on the screen, which it would delay. Without it the game plays on alone.</summary>
    public static void StartAfterPicture(bool hasPeople = true) => GameLoop.Post(() => GameLoop.Post(() => Start(hasPeople)));

    public static Task Start(bool hasPeople = true) => Task.Run(() =>
    {
        try
        {
            server = Server.Start(new ServerOptions { DataFolder = Folder, ContentFolder = ContentFolder.Path, HasPeople = hasPeople, Country = Services.Device.Country });
            Address = server.Address;
        }
        catch (Exception exception)
        {
            Log.Error("the game server on this machine doesn't start", exception);
        }
    });

    public static void Stop() => server?.Dispose();
}
