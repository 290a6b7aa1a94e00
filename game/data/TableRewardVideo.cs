namespace Talmoria;

/// <summary>What the next video of the map brings.</summary>
public sealed class TableRewardVideo
{
    public int ID { get; set; }

    public int Coins { get; set; }

    public int Gems { get; set; }

    /// <summary>The chance of gems in percent.</summary>
    public int percent1 { get; set; }
}
