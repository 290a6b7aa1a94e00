namespace Talmoria;

/// <summary>A pack whose contents wheels decide.</summary>
public sealed class ItemSpinPack
{
    public int ID { get; set; }

    /// <summary>The keys of the pack, and of the first one of each week.</summary>
    public string keyIAP { get; set; } = "";

    public string keySale { get; set; } = "";

    public float Price { get; set; }

    public float PriceSale { get; set; }

    public int GemReward { get; set; }

    /// <summary>How much more is in it than usual, in percent.</summary>
    public int More { get; set; }

    public List<SpinBoostData> Spin { get; set; } = [];
}
