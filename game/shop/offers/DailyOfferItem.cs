namespace Talmoria;

/// <summary>A pack of the daily offer.</summary>
public sealed class DailyOfferItem
{
    public int ID { get; set; }

    public string Name { get; set; } = "";

    public List<int> LstID_Reward { get; set; } = [];

    public List<int> NumID_Reward { get; set; } = [];

    public string Offer { get; set; } = "";

    public string KeysBuy { get; set; } = "";
}
