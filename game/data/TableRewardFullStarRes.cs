namespace Talmoria;

/// <summary>What all stars of a restaurant bring.</summary>
public sealed class TableRewardFullStarRes
{
    public int ID { get; set; }

    public int Heart_intiny { get; set; }

    public int SupperCook { get; set; }

    public int CookDouble { get; set; }

    public int DoubleCoin { get; set; }

    public int FastSever { get; set; }

    public int Paitience { get; set; }

    public int FastDozadud { get; set; }

    public int NMC { get; set; }

    public int NMT { get; set; }

    public int SecondChance { get; set; }

    public int Cupcake { get; set; }

    public int EasyCombo { get; set; }

    public int LiveMusic { get; set; }

    public int HeartNomarl { get; set; }

    public int Coin { get; set; }

    public int Gem { get; set; }

    public int Key { get; set; }

    public int Card { get; set; }
}
