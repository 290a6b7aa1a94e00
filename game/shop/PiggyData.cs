namespace Talmoria;

/// <summary>The piggy bank of a group of players.</summary>
public sealed class PiggyData
{
    public int ID { get; set; }

    public string Type { get; set; } = "";

    public int Level { get; set; }

    /// <summary>The gems from which it can be opened, and those with which it is full.</summary>
    public int Rank1 { get; set; }

    public int Rank2 { get; set; }

    /// <summary>The gems that a won level adds.</summary>
    public int GemLevel { get; set; }

    public string KeysBuy { get; set; } = "";

    public int TimeCountDown1 { get; set; }

    public int TimeCountDown2 { get; set; }
}
