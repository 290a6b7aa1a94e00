namespace Talmoria;

/// <summary>A kit for new players.</summary>
public sealed class TableStarterKit
{
    public int ID { get; set; }

    public string Lable { get; set; } = "";

    public int Gem { get; set; }

    public int Coin { get; set; }

    public int AllBoost { get; set; }

    public List<int> IDBoost { get; set; } = [];

    public int Offer { get; set; }

    public int Times { get; set; }
}
