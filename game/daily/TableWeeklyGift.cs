namespace Talmoria;

/// <summary>A gift of the week.</summary>
public sealed class TableWeeklyGift
{
    public int ID { get; set; }

    public List<int> Reward { get; set; } = [];

    public List<int> Quantity { get; set; } = [];

    /// <summary>Its price in gems, and the minutes from a free gift to the next; only the first row counts.</summary>
    public int GemBuy { get; set; }

    public int Time { get; set; }
}
