namespace Talmoria;

/// <summary>What a booster costs and does, and from which level on it is there.</summary>
public sealed class TableBoostShop
{
    public int ID { get; set; }
    public string NameBoost { get; set; } = "";
    public int PriceBoost { get; set; }
    public float Infor { get; set; }
    public int LevelUnlock { get; set; }
    public int BonusX3 { get; set; }
    public int Quantity { get; set; }
}
