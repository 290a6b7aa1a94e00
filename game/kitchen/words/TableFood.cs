namespace Talmoria;

/// <summary>The levels at which the dishes of a restaurant open, as the table "Food" tells them.</summary>
public sealed class TableFood
{
    public int IDRestaurant { get; set; }
    public int Food1 { get; set; }
    public int Food2 { get; set; }
    public int Food3 { get; set; }
    public int Food4 { get; set; }
    public int Food5 { get; set; }
    public int Food6 { get; set; }
    public int Food7 { get; set; }
    public int Food8 { get; set; }
    public int Food9 { get; set; }
    public int Food10 { get; set; }
    public int Food11 { get; set; }
    public int Food12 { get; set; }
    public int Food13 { get; set; }
    public int Food14 { get; set; }
    public int Food15 { get; set; }
    public int Food16 { get; set; }
    public int Food17 { get; set; }
    public int Food18 { get; set; }
}
