namespace Talmoria;

/// <summary>How far a save has come.</summary>
public sealed class StorageData
{
    /// <summary>The newest open world.</summary>
    public int mapId { get; init; } = 1;

    /// <summary>The highest open level there.</summary>
    public int levelId { get; init; } = 1;

    public int coins { get; init; }

    public int playerGem { get; init; }

    /// <summary>World counts before level, level before gems, gems before coins.</summary>
    public bool IsAheadOf(StorageData other) => (mapId, levelId, playerGem, coins).CompareTo((other.mapId, other.levelId, other.playerGem, other.coins)) > 0;
}
