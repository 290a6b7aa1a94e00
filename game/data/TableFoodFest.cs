namespace Talmoria;

/// <summary>The points that open the three boxes of a food fest.</summary>
public sealed class TableFoodFest
{
    public int Point1 { get; set; }
    public int Point2 { get; set; }
    public int Point3 { get; set; }
}
