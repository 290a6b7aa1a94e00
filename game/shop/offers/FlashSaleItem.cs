namespace Talmoria;

/// <summary>A pack of the flash sale.</summary>
public sealed class FlashSaleItem
{
    public int ID { get; set; }

    public string Name { get; set; } = "";

    public float Price { get; set; }

    public List<int> LstID_Reward { get; set; } = [];

    public List<int> NumID_Reward { get; set; } = [];

    public int Offer { get; set; }

    public string Type { get; set; } = "";

    public string TypeOfUser { get; set; } = "";

    public string KeyBuy { get; set; } = "";

    public int TimeBuy { get; set; }

    public int TimeShow { get; set; }
}
