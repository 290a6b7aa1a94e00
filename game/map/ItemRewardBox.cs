namespace Talmoria;

/// <summary>A gift box on the path of levels.</summary>
public sealed class ItemRewardBox
{
    public int Level { get; set; }

    /// <summary>The kinds and amounts of the rewards, as JSON arrays.</summary>
    public string LstIDReward { get; set; } = "";

    public string LstReward { get; set; } = "";

    public int LevelUnlock { get; set; }

    public int GiftBoxx { get; set; }
}
