namespace Talmoria;

/// <summary>The dishes that one guest orders; 0 for none.</summary>
public sealed class TableCusOrder
{
    public int IdFood1 { get; set; }
    public int IdFood2 { get; set; }
    public int IdFood3 { get; set; }
}
