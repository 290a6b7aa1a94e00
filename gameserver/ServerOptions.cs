namespace Talmoria.GameServer;

/// <summary>What a game server needs to know when it starts.</summary>
public sealed class ServerOptions
{
    /// <summary>The address to listen on; port 0 takes a free one.</summary>
    public string Address { get; set; } = "http://127.0.0.1:0";

    /// <summary>Holds the file with everything that the server keeps.</summary>
    public string DataFolder { get; set; } = "gameserver-data";

    /// <summary>The game's built content: tables of passes and events, and the simulated people.</summary>
    public string ContentFolder { get; set; } = FindContent();

    /// <summary>Whether simulated players live on this server.</summary>
    public bool HasPeople { get; set; } = true;

    /// <summary>The code of the country where its players are ("GB"); empty when they may be anywhere.</summary>
    public string Country { get; set; } = "";

    /// <summary>The clock of all seasons, events and messages.</summary>
    public TimeProvider Time { get; set; } = TimeProvider.System;

    public int Seed { get; set; } = Environment.TickCount;

    // Beside the program when it is published, else where the content build puts it.
    private static string FindContent()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside)) return beside;
        for (var folder = Path.GetDirectoryName(beside); folder != null; folder = Path.GetDirectoryName(folder))
        {
            if (Path.Combine(folder, "artifacts", "content") is var built && Directory.Exists(built)) return built;
        }
        return beside;
    }
}
