namespace Talmoria;

/// <summary>Something that stands on the map: a picture or a figure, with its foot at its place.</summary>
public sealed class MapThing : MapPlace
{
    public int id { get; set; }

    public string svg { get; set; } = "";

    public string rig { get; set; } = "";

    public string anim { get; set; } = "idle";

    /// <summary>Its size against the picture's own.</summary>
    public float s { get; set; } = 1;

    /// <summary>The foot as a part of the picture, from its upper left corner.</summary>
    public float px { get; set; } = 0.5f;

    public float py { get; set; } = 0.5f;

    /// <summary>Whether it looks the other way.</summary>
    public bool flip { get; set; }

    public string open { get; set; } = "";

    public string build { get; set; } = "";

    public string ribbon { get; set; } = "";

    public string starred { get; set; } = "";

    public string closed { get; set; } = "";

    /// <summary>The name under which the game knows a file of the art.</summary>
    public static string NameOf(string file) => Path.ChangeExtension(file, null);
}
