namespace Talmoria;

/// <summary>A pack of the shop; values with a 2 are those of its sale.</summary>
public sealed class TableShop
{
    public int ID { get; set; }

    public string Name { get; set; } = "";

    public int Coins { get; set; }

    public int Coins2 { get; set; }

    public int Gems { get; set; }

    public int Gems2 { get; set; }

    public int Bonus { get; set; }

    /// <summary>How many of each booster.</summary>
    public int AllBoost { get; set; }

    public List<int> IDBoost { get; set; } = [];

    /// <summary>Minutes of free hearts.</summary>
    public int IH { get; set; }
}
