namespace Talmoria;

/// <summary>The five tiers of an achievement: their targets and their gems.</summary>
public sealed class TableAchievement
{
    private int[]? targets;
    private int[]? rewards;

    public int ID { get; set; }

    public string Title { get; set; } = "";

    public string Content { get; set; } = "";

    public int Level1 { get; set; }

    public int Level2 { get; set; }

    public int Level3 { get; set; }

    public int Level4 { get; set; }

    public int Level5 { get; set; }

    public int Reward1 { get; set; }

    public int Reward2 { get; set; }

    public int Reward3 { get; set; }

    public int Reward4 { get; set; }

    public int Reward5 { get; set; }

    /// <summary>What each tier asks for.</summary>
    public int[] Targets => targets ??= [Level1, Level2, Level3, Level4, Level5];

    /// <summary>The gems that each tier brings.</summary>
    public int[] Rewards => rewards ??= [Reward1, Reward2, Reward3, Reward4, Reward5];

    /// <summary>How many of the tiers there are.</summary>
    public int NumAchivement { get; set; }
}
