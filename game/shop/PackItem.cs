namespace Talmoria;

/// <summary>A pack: its contents, and how it is offered.</summary>
public sealed class PackItem
{
    public int ID { get; set; }

    public string Name { get; set; } = "";

    public float Price { get; set; }

    public List<int> LstID_Reward { get; set; } = [];

    public List<int> NumID_Reward { get; set; } = [];

    public int Offer { get; set; }

    public string Type { get; set; } = "";

    public string KeyBuy { get; set; } = "";

    public int TimeCountDown { get; set; }
}
