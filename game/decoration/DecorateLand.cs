namespace Talmoria;

/// <summary>Where everything stands in a decoration area, in canvas units from its middle.</summary>
public sealed class DecorateLand
{
    public float width { get; set; }

    public float height { get; set; }

    public List<DecorateGround> ground { get; set; } = [];

    /// <summary>The objects in the order of their missions.</summary>
    public List<DecorateObject> objects { get; set; } = [];

    public List<DecoratePhase> phases { get; set; } = [];

    /// <summary>Reads an area; an empty one when there is none.</summary>
    public static DecorateLand Of(int area)
    {
        var file = $"deco/area{area}.json";
        return Json.Read<DecorateLand>(ContentFolder.ReadText(file), file);
    }

    /// <summary>The picture of an object in one of its three looks; look 0 is the plan of what isn't built yet.</summary>
    public static string PictureOf(int area, int mission, int look) => $"deco/area{area}/{NameOf(area, mission, look)}";

    /// <summary>The small picture of a look, to choose from.</summary>
    public static string ChoiceOf(int area, int mission, int look) => $"deco/area{area}_options/{NameOf(area, mission, look)}_avar";

    private static string NameOf(int area, int mission, int look) => $"{mission}_Decorate_{(area == 2 ? "D2_" : "")}{look}";
}
