using System.Globalization;
using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>
/// The layout file of a restaurant. A part may be "like" one of the file's "shapes" and has its own fields besides. With "upgradeItem"
/// it, and all in it, follows the level of that item: "{n}" is the level, and "level2" holds what is different at level 2.
/// </summary>
public sealed class KitchenLayout
{
    private const int Levels = 3;

    private readonly int restaurant;
    private readonly JsonObject shapes;

    private KitchenLayout(int restaurant, JsonObject shapes)
    {
        this.restaurant = restaurant;
        this.shapes = shapes;
    }

    /// <summary>The parts of a kitchen as the player has upgraded it.</summary>
    public static List<KitchenPart> Read(int restaurant)
    {
        var file = $"layouts/res{restaurant}.json";
        if (!Json.TryRead<JsonObject>(ContentFolder.ReadText(file), file, out var data)) return [];
        var layout = new KitchenLayout(restaurant, data["shapes"] as JsonObject ?? []);
        var parts = layout.Resolve(data["kitchen"] as JsonArray ?? [], 1);
        return Json.Read<List<KitchenPart>>(parts.ToJsonString(), file);
    }

    private JsonArray Resolve(JsonArray parts, int level) => [.. parts.OfType<JsonObject>().Select(part => Resolve(part, level))];

    private JsonObject Resolve(JsonObject part, int level)
    {
        var whole = part["like"]?.GetValue<string>() is { } shape && shapes[shape] is JsonObject like ? Over(like, part) : (JsonObject)part.DeepClone();
        if (whole["upgradeItem"]?.GetValue<int>() is { } item) level = DataManager.GetInstance().GetItemUpgradeData(restaurant, item);
        if (whole[$"level{level}"] is JsonObject change) whole = Over(whole, change);
        for (var i = 1; i <= Levels; i++) whole.Remove($"level{i}");
        foreach (var (key, value) in whole.ToArray())
        {
            if (value is JsonArray parts) whole[key] = Resolve(parts, level);
            else if (value is JsonObject inner) whole[key] = Resolve(inner, level);
            else if (value is JsonValue text && text.TryGetValue<string>(out var name)) whole[key] = name.Replace("{n}", level.ToString(CultureInfo.InvariantCulture));
        }
        return whole;
    }

    private static JsonObject Over(JsonObject below, JsonObject above)
    {
        var whole = (JsonObject)below.DeepClone();
        foreach (var (key, value) in above) whole[key] = value?.DeepClone();
        return whole;
    }
}
