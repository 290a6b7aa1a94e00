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
        var data = Open(restaurant);
        var layout = new KitchenLayout(restaurant, data["shapes"] as JsonObject ?? []);
        return Json.Read<List<KitchenPart>>(layout.Resolve(data["kitchen"] as JsonArray ?? [], 1).ToJsonString(), FileOf(restaurant));
    }

    /// <summary>The dishes of a kitchen without classes of its own.</summary>
    public static Dictionary<string, KitchenDish> ReadDishes(int restaurant) => ReadSection<Dictionary<string, KitchenDish>>(restaurant, "dishes");

    /// <summary>What else is placed or shown by rules in such a kitchen.</summary>
    public static List<KitchenRule> ReadRules(int restaurant) => ReadSection<List<KitchenRule>>(restaurant, "rules");

    private static T ReadSection<T>(int restaurant, string name) where T : new() =>
        Open(restaurant)[name] is { } section ? Json.Read<T>(section.ToJsonString(), FileOf(restaurant)) : new T();

    private static JsonObject Open(int restaurant) =>
        Json.TryRead<JsonObject>(ContentFolder.ReadText(FileOf(restaurant)), FileOf(restaurant), out var data) ? data : [];

    private static string FileOf(int restaurant) => $"layouts/res{restaurant}.json";

    private JsonArray Resolve(JsonArray parts, int level) => [.. parts.Select(part => part is JsonObject whole ? Resolve(whole, level) : part?.DeepClone())];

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
