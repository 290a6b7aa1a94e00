namespace Talmoria;

/// <summary>One upgrade level of one thing in a kitchen.</summary>
public sealed class ItemUpgrade
{
    public int Rank { get; set; }

    /// <summary>Seconds that cooking takes.</summary>
    public int Time { get; set; }

    /// <summary>What it adds to the price of a dish.</summary>
    public int CostCoin { get; set; }

    public int PriceCoin { get; set; }
    public int levelUnlock { get; set; }
    public string NameItem { get; set; } = "";
    public int PriceGem { get; set; }
    public int Recomment { get; set; }

    /// <summary>Seconds until ready food burns.</summary>
    public int TimeBurn { get; set; }

    /// <summary>How many of it there are.</summary>
    public int Slot { get; set; }

    public int Type { get; set; }
    public int TypeOp1 { get; set; }
    public int TypeOp2 { get; set; }
    public string ImageName { get; set; } = "";
    public int TimeWait { get; set; }
    public int GemSpeed { get; set; }
    public int Double_Speed_ad { get; set; }
}
