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

    /// <summary>Starts it in the background. Without it the game plays on alone.</summary>
    public static Task Start() => Task.Run(static () =>
    {
        try
        {
            server = Server.Start(new ServerOptions { DataFolder = Folder, ContentFolder = ContentFolder.Path });
            Address = server.Address;
        }
        catch (Exception exception)
        {
            Log.Error("the game server on this machine doesn't start", exception);
        }
    });

    public static void Stop() => server?.Dispose();
}
