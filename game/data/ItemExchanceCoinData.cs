namespace Talmoria;

/// <summary>Something that coins buy in the exchange shop.</summary>
public sealed class ItemExchanceCoinData
{
    public int index { get; set; }

    public int ID { get; set; }

    public int Ads { get; set; }

    public int MaxValue { get; set; }

    public int CoinPrice { get; set; }
}
