namespace Talmoria;

/// <summary>What a chest of the daily tasks holds; kind -1 for nothing.</summary>
public sealed class GiftBoxDaily
{
    public int GifBox { get; set; }

    public int Type1 { get; set; }

    public int Num1 { get; set; }

    public int TypeBoost1 { get; set; }

    public int Numboost1 { get; set; }

    public int TypeBoost2 { get; set; }

    public int Numboost2 { get; set; }
}
