namespace Talmoria;

/// <summary>The coins that combos bring, as the table "CoinCombo" tells them.</summary>
public sealed class TableCoinCombo
{
    public int ID { get; set; }
    public int Combo3 { get; set; }
    public int Combo4 { get; set; }
    public int Combo5 { get; set; }
    public int Combo6 { get; set; }
    public int Combo7 { get; set; }
    public int Combo8 { get; set; }
    public float timeAddCoin { get; set; }
}
