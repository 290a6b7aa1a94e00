namespace Talmoria;

/// <summary>A gift box on the path of levels.</summary>
public sealed class ItemRewardBox : RewardRow
{
    /// <summary>The gate at which it stands.</summary>
    public int Level { get; set; }

    /// <summary>The gate that follows once it is open.</summary>
    public int LevelUnlock { get; set; }

    /// <summary>Other than 0 when mystery gifts take the place of its own.</summary>
    public int GiftBoxx { get; set; }
}
