namespace Talmoria.GameServer;

/// <summary>When two saves of one player meet.</summary>
public enum SaveMoment
{
    /// <summary>The game logs in while its title is shown.</summary>
    Start,

    /// <summary>The game logs in while the map is open.</summary>
    Map,

    /// <summary>The game has pushed, and the server has heard of another device meanwhile.</summary>
    Push,
}
