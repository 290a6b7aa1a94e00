namespace Talmoria;

/// <summary>Where everything stands on the map of a world, in pixels of its joined pictures with y downwards.</summary>
public sealed class MapLand
{
    public float width { get; set; }

    public float height { get; set; }

    /// <summary>How far the map's own origin lies from its left end, in canvas units.</summary>
    public float origin { get; set; }

    public float nodeScale { get; set; } = 1;

    /// <summary>The ground from left to right.</summary>
    public List<string> tiles { get; set; } = [];

    /// <summary>What lies behind the ground and moves more slowly.</summary>
    public MapLayer back { get; set; } = new();

    /// <summary>What stands before the ground and moves faster.</summary>
    public MapLayer front { get; set; } = new();

    public List<MapPlace> levels { get; set; } = [];

    public List<MapThing> restaurants { get; set; } = [];

    public List<MapThing> landmarks { get; set; } = [];

    public List<MapThing> gifts { get; set; } = [];

    /// <summary>Houses, trees, people and animals, those behind first.</summary>
    public List<MapThing> props { get; set; } = [];

    /// <summary>The middle of the quarter in which it snows.</summary>
    public MapPlace? snow { get; set; }

    /// <summary>What waits at the end of the path to take the player on.</summary>
    public MapThing car { get; set; } = new();

    public MapThing nextWorld { get; set; } = new();

    /// <summary>The way back; the first world has none.</summary>
    public MapPlace? previousWorld { get; set; }

    public MapThing comingSoon { get; set; } = new();

    /// <summary>The land in the map's own space.</summary>
    public Rect Area => new(-origin, Screen.Height / 2 - height / Picture.PixelsPerUnit, width / Picture.PixelsPerUnit, height / Picture.PixelsPerUnit);

    /// <summary>Reads the land of a world; an empty one when there is none.</summary>
    public static MapLand Of(int world)
    {
        var file = $"map/world{world}.json";
        return Json.Read<MapLand>(ContentFolder.ReadText(file), file);
    }

    /// <summary>From a pixel of the joined pictures to the map's own space.</summary>
    public Vector2 At(float x, float y) => new(x / Picture.PixelsPerUnit - origin, Screen.Height / 2 - y / Picture.PixelsPerUnit);

    public Vector2 At(MapPlace place) => At(place.x, place.y);
}
