namespace Talmoria.GameServer;

/// <summary>What a game server needs to know when it starts.</summary>
public sealed class ServerOptions
{
    /// <summary>The address to listen on; port 0 takes a free one.</summary>
    public string Address { get; set; } = "http://127.0.0.1:0";

    /// <summary>Holds the file with everything that the server keeps.</summary>
    public string DataFolder { get; set; } = "gameserver-data";

    /// <summary>The game's built content: tables of passes and events, and the simulated people.</summary>
    public string ContentFolder { get; set; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Whether simulated players live on this server.</summary>
    public bool HasPeople { get; set; } = true;

    /// <summary>The clock of all seasons, events and messages.</summary>
    public TimeProvider Time { get; set; } = TimeProvider.System;

    public int Seed { get; set; } = Environment.TickCount;
}
