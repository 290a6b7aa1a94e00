namespace Talmoria;

/// <summary>An achievement as the player sees it.</summary>
public sealed class AchievementObj
{
    public int archivnetType { get; set; }

    public string name { get; set; } = "";

    public List<string> content { get; set; } = [];

    public int level1 { get; set; }

    public int level2 { get; set; }

    public int level3 { get; set; }

    public int level4 { get; set; }

    public int level5 { get; set; }

    public int reward1 { get; set; }

    public int reward2 { get; set; }

    public int reward3 { get; set; }

    public int reward4 { get; set; }

    public int reward5 { get; set; }

    public int scoreCurrent { get; set; }

    public int levelDone { get; set; }

    public int numberAchie { get; set; }

    /// <summary>How much of the next tier is done; -1 when all tiers are.</summary>
    public float percentDone { get; set; }
}
