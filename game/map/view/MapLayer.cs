namespace Talmoria;

/// <summary>A part of the map that moves at its own speed.</summary>
public sealed class MapLayer
{
    /// <summary>Its speed against that of the ground.</summary>
    public float factor { get; set; } = 1;

    public List<string> tiles { get; set; } = [];

    public List<MapThing> items { get; set; } = [];
}
