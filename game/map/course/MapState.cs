namespace Talmoria;

/// <summary>Where the map is on its way to the next level.</summary>
public enum MapState
{
    /// <summary>The player sees the map, and what the last round has earned flies to its counters. Nothing opens before it was seen there.</summary>
    Arriving,

    /// <summary>What wants to open by itself does, one thing after the other.</summary>
    Showing,

    /// <summary>Nothing is left; the next level's window opens in a moment.</summary>
    LeadingOn,

    /// <summary>The map leaves everything to the player.</summary>
    AtRest,
}
