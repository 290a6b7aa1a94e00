namespace Talmoria;

/// <summary>Something that is free for an ad: how often a day, and how long until the next time.</summary>
public sealed class TableFreeBoostAds
{
    public int ID { get; set; }
    public int Quantity { get; set; }
    public int Time { get; set; }
    public int Reward { get; set; }
}
