namespace Talmoria;

/// <summary>A world as the table "Map" describes it.</summary>
public sealed class MapData
{
    /// <summary>The worlds by their number.</summary>
    public static Dictionary<int, MapData> map => ConnectDB.Table<Dictionary<int, MapData>>("Map");

    public int id { get; set; }

    public int ResStart { get; set; }

    public string keyDown { get; set; } = "";

    public string UrlDownload { get; set; } = "";

    /// <summary>How many levels it has.</summary>
    public int maxLevelMap { get; set; }

    public int ResEnd { get; set; }

    public int versionDown { get; set; }

    /// <summary>The world in which a restaurant stands; the last one for restaurants that no world has.</summary>
    public static int WorldOf(int restaurant) => map.Values.FirstOrDefault(world => world.ResStart <= restaurant && restaurant <= world.ResEnd)?.id ?? map.Keys.Max() + 1;

    /// <summary>How many levels lie in the worlds before a world. Lessons and boosters count their levels through all of them.</summary>
    public static int LevelsBefore(int world) => map.Values.Where(earlier => earlier.id < world).Sum(static earlier => earlier.maxLevelMap);

    /// <summary>The restaurants of a world in their order.</summary>
    public static IEnumerable<Restaurant> RestaurantsOf(int world) =>
        map.TryGetValue(world, out var row)
            ? Enumerable.Range(row.ResStart, row.ResEnd - row.ResStart + 1).Select(static id => ResMap.dicRestaurant.GetValueOrDefault(id)).OfType<Restaurant>()
            : [];

    /// <summary>The restaurant to which a level of a world belongs; its first one before all levels.</summary>
    public static int RestaurantAt(int world, int level) =>
        RestaurantsOf(world).LastOrDefault(restaurant => restaurant.LevelStart <= level)?.id ?? map.GetValueOrDefault(world)?.ResStart ?? 1;
}
