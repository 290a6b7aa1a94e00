namespace Talmoria;

/// <summary>A bundle that is offered for a limited time.</summary>
public sealed class TableBundle
{
    public int ID { get; set; }

    public string Lable { get; set; } = "";

    public int Gem { get; set; }

    public int AllBoost { get; set; }

    /// <summary>The boosters, separated by commas.</summary>
    public string IDBoost { get; set; } = "";

    public int Extra { get; set; }

    public int price { get; set; }
}
