namespace Talmoria;

/// <summary>Which things of a kitchen each dish needs, by their numbers in the upgrade tables.</summary>
public static class Recipes
{
    private static readonly Dictionary<int, int[]>[] Foods =
    [
        // Nuts or sprinkles alone make 7 and 8, which nobody orders yet.
        new() { [1] = [3], [2] = [4], [3] = [4, 5], [4] = [4, 7], [5] = [4, 5, 6], [6] = [4, 7, 8] },
        Of([(1, [5]), .. Topped(2, [6], 7, 8), .. Topped(6, [9], 10, 11), (10, [12])]),
        Of([(1, [14]), .. Topped(2, [5], 6, 7), .. Topped(6, [8], 9, 10), (10, [11]), (11, [11, 12]), (12, [11, 13])]),
        Of([(1, [5]), .. Topped(2, [6, 7], 9, 8), .. Topped(6, [10, 11], 12, 13), (10, [14])]),
        Of([(1, [7]), .. Topped(2, [8], 9, 10), .. Topped(6, [11], 12, 13), (10, [14])]),
        Of([(1, [8]), .. Topped(2, [12], 13, 14), .. Topped(6, [9], 10, 11), (10, [15]), (11, [15, 16]), (12, [15, 17])]),
        Of([(1, [8]), (2, [13]), .. Topped(3, [9], 10, 11, 12), (11, [14]), (12, [14, 15]), (13, [14, 16])]),
        Of([(1, [7]), .. Topped(2, [8, 9], 10, 11, 12), (10, [8, 9, 13]), (11, [8, 9, 10, 13]), (12, [8, 9, 11, 13]), (13, [8, 9, 12, 13]),
            (14, [8, 9, 10, 11, 13]), (15, [8, 9, 10, 12, 13]), (16, [8, 9, 11, 12, 13]), (17, [8, 9, 10, 11, 12, 13]), .. Topped(18, [14], 15, 16), (22, [17])]),
    ];

    /// <summary>The restaurants whose dishes are known here.</summary>
    public static IEnumerable<int> Restaurants => Enumerable.Range(1, Foods.Length);

    public static IReadOnlyCollection<int> DishesOf(int restaurant) => Foods[restaurant - 1].Keys;

    public static bool IsKnown(int restaurant, int dish) => restaurant <= Foods.Length && Foods[restaurant - 1].ContainsKey(dish);

    /// <summary>Whether a dish is another one already, or becomes that by more toppings.</summary>
    public static bool LeadsTo(int restaurant, int dish, int wanted) => FoodsOf(restaurant, dish).All(FoodsOf(restaurant, wanted).Contains);

    private static Dictionary<int, Dictionary<int, List<int>>> Told => ConnectDB.Table<Dictionary<int, Dictionary<int, List<int>>>>("GetPriceFood");

    /// <summary>What a dish is made from; each adds its price. From restaurant 9 on a table tells it.</summary>
    public static int[] FoodsOf(int restaurant, int dish)
    {
        if (restaurant <= Foods.Length && Foods[restaurant - 1].TryGetValue(dish, out var foods)) return foods;
        if (restaurant > Foods.Length && Told.GetValueOrDefault(restaurant)?.GetValueOrDefault(dish) is { } told) return [.. told];
        Log.Error($"restaurant {restaurant} has no recipe of dish {dish}");
        return [];
    }

    /// <summary>What a food makes of each dish on which it can be put.</summary>
    public static ToppingMap Topping(int restaurant, int food) =>
        new([.. from dish in Foods[restaurant - 1]
                where dish.Value.Contains(food)
                from plain in Foods[restaurant - 1]
                where plain.Value.Append(food).Order().SequenceEqual(dish.Value.Order())
                select (plain.Key, dish.Key)]);

    /// <summary>The taps from the raw dish to the guest; a drink takes one.</summary>
    public static int TapsFor(int restaurant, int dish) => dish == 1 ? 1 : FoodsOf(restaurant, dish).Length + 2;

    /// <summary>All that can be upgraded for a dish: what it is made from, its machines and its plates.</summary>
    public static IEnumerable<int> ThingsFor(int restaurant, int dish) => FoodsOf(restaurant, dish).Concat(StationsOf(restaurant, dish));

    /// <summary>The machines and plates that a dish needs.</summary>
    public static int[] StationsOf(int restaurant, int dish) => (restaurant, PlainOf(restaurant, dish)) switch
    {
        (_, 1) => [1],
        (1, _) => [2, 9],
        (7, 2) => [4],
        (7, > 10) => [5, 7],
        (7, _) => FoodsOf(7, dish).Contains(10) ? [2, 6, 3] : [2, 6],
        (8, < 18) => [2, 5],
        (8, < 22) => [3, 6],
        (8, _) => [4],
        (_, >= 10) => [4],
        (2, var plain) => plain > 5 ? [3, 14] : [2, 13],
        (3 or 4, var plain) => plain > 5 ? [3, 16] : [2, 15],
        (5, var plain) => plain > 5 ? [2, 6] : [3, 5],
        (_, var plain) => [.. plain > 5 ? (int[])[3, 7] : [2, 6], .. FoodsOf(6, dish).Contains(14) ? (int[])[5] : []],
    };

    /// <summary>The machine whose dishes come onto a plate; 0 when it isn't known.</summary>
    public static int MachineOf(int restaurant, int plate) => !Restaurants.Contains(restaurant)
        ? 0
        : DishesOf(restaurant).Select(dish => StationsOf(restaurant, dish)).Where(stations => stations.Contains(plate)).Min(static stations => (int?)stations[0]) ?? 0;

    /// <summary>The dish without its toppings, which is cooked alike: the first one that begins with the same food.</summary>
    public static int PlainOf(int restaurant, int dish)
    {
        var first = FoodsOf(restaurant, dish).FirstOrDefault();
        return DishesOf(restaurant).Where(other => FoodsOf(restaurant, other)[0] == first).DefaultIfEmpty(dish).Min();
    }

    private static Dictionary<int, int[]> Of(IEnumerable<(int Dish, int[] Foods)> recipes) => recipes.ToDictionary(static recipe => recipe.Dish, static recipe => recipe.Foods);

    // A dish alone, with the first topping, with the second one, with both, and so on.
    private static IEnumerable<(int Dish, int[] Foods)> Topped(int first, int[] plain, params int[] toppings) =>
        Enumerable.Range(0, 1 << toppings.Length).Select(which => (first + which, plain.Concat(toppings.Where((_, i) => (which >> i & 1) == 1)).ToArray()));
}
