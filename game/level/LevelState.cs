namespace Talmoria;

/// <summary>How far the level that is on the screen has come.</summary>
public enum LevelState
{
    /// <summary>There is no level.</summary>
    None,

    /// <summary>The kitchen is shown, but doesn't work yet.</summary>
    Opening,

    /// <summary>Guests come, and the clock runs.</summary>
    Playing,

    /// <summary>The goal is reached; nothing takes the win away any more.</summary>
    Won,

    /// <summary>The level is lost, and its heart is taken.</summary>
    Lost,

    /// <summary>The player is on the way out, or into a new try.</summary>
    Left,
}
