namespace Talmoria;

/// <summary>Where a button stands around the map.</summary>
public enum MapEdge
{
    /// <summary>Events and offers.</summary>
    Left,

    /// <summary>What is new every day.</summary>
    Right,

    /// <summary>Beside the way into the next level.</summary>
    Lower,

    /// <summary>Beside the settings.</summary>
    Corner,
}
