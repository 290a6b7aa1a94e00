namespace Talmoria;

/// <summary>A place on the map.</summary>
public class MapPlace
{
    public float x { get; set; }

    public float y { get; set; }

    /// <summary>The level that belongs to it.</summary>
    public int level { get; set; }
}
