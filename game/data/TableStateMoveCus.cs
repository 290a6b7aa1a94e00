namespace Talmoria;

/// <summary>How guests come into all restaurants, as the table "ControllModeCus" tells.</summary>
public sealed class TableStateMoveCus
{
    public int StateMoveCus { get; set; }
}
