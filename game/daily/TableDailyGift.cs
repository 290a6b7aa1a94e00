namespace Talmoria;

/// <summary>A gift of the day.</summary>
public sealed class TableDailyGift
{
    public int ID { get; set; }

    public int Reward { get; set; }

    public int Quantity { get; set; }

    /// <summary>Its price in gems, and the minutes from a free gift to the next; only the first row counts.</summary>
    public int GemBuy { get; set; }

    public int Time { get; set; }
}
