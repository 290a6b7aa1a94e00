namespace Talmoria;

/// <summary>The guides of all kitchens.</summary>
public static class Guides
{
    private static readonly Dictionary<int, Guide> Known = new()
    {
        [1] = new()
        {
            Lines = [new(Dish: 2, Raw: 5, FirstPan: 1, Pans: 4, FirstPlate: 0, Plates: 4)],
            Toppings = Guide.Topped(1, (5, 8), (7, 6), (6, 9), (8, 7)),
            Portions = new() { [1] = new(0) },
        },
        [2] = new()
        {
            Lines = [new(Dish: 2, Raw: 7, FirstPan: 1, Pans: 3, FirstPlate: 0, Plates: 3), new(Dish: 6, Raw: 10, FirstPan: 4, Pans: 3, FirstPlate: 3, Plates: 3)],
            Toppings = Guide.Topped(2, (7, 8), (8, 9), (10, 11), (11, 12)),
            Portions = new() { [1] = new(0), [10] = new(14, Machine: 13) },
        },
        [3] = new()
        {
            Lines =
            [
                new(Dish: 2, Raw: 7, FirstPan: 1, Pans: 3, FirstPlate: 0, Plates: 3),
                new(Dish: 6, Raw: 10, FirstPan: 4, Pans: 3, FirstPlate: 3, Plates: 3),
                new(Dish: 10, Raw: 13, FirstPan: 13, Pans: 1, FirstPlate: 6, Plates: 3),
            ],
            Toppings = Guide.Topped(3, (6, 8), (7, 9), (9, 11), (10, 12), (12, 14), (13, 15)),
            Portions = new() { [1] = new(0) },
        },
        [4] = new BunGuide
        {
            Lines = [new(Dish: 2, Raw: 6, FirstPan: 0, Pans: 3, FirstPlate: 3, Plates: 3), new(Dish: 6, Raw: 9, FirstPan: 3, Pans: 3, FirstPlate: 0, Plates: 3)],
            Buns = new() { [2] = 13, [6] = 14 },
            Toppings = Guide.Topped(4, (9, 7), (8, 8), (12, 10), (13, 15)),
            Portions = new() { [1] = new(11), [10] = new(16, Machine: 12) },
        },
        [5] = new()
        {
            Lines = [new(Dish: 2, Raw: 0, FirstPan: 8, Pans: 3, FirstPlate: 0, Plates: 3), new(Dish: 6, Raw: 3, FirstPan: 11, Pans: 3, FirstPlate: 3, Plates: 3)],
            Toppings = Guide.Topped(5, (9, 1), (10, 2), (12, 4), (13, 5)),
            Portions = new() { [1] = new(7), [10] = new(14, Machine: 6) },
        },
        [6] = new PortionGuide
        {
            Lines =
            [
                new(Dish: 2, Raw: 0, FirstPan: 8, Pans: 3, FirstPlate: 0, Plates: 3),
                new(Dish: 6, Raw: 4, FirstPan: 11, Pans: 3, FirstPlate: 3, Plates: 3),
                new(Dish: 10, Raw: 14, FirstPan: 14, Pans: 1, FirstPlate: 6, Plates: 3),
            ],
            Toppings = Guide.Topped(6, (13, 1), (14, 2), (10, 5), (11, 6), (16, 15), (17, 16)),
            Machine = 3,
            Portions = new() { [1] = new(7) },
        },
        [7] = new PotGuide
        {
            Lines = [new(Dish: 3, Raw: 0, FirstPan: 9, Pans: 3, FirstPlate: 0, Plates: 3), new(Dish: 11, Raw: 1, FirstPan: 1, Pans: 1, FirstPlate: 3, Plates: 3)],
            Cooked = (Raw: 2, FirstPot: 12, Pots: 3),
            Toppings = Guide.Topped(7, (10, 2), (11, 3), (12, 4), (15, 5), (16, 6)),
            Portions = new() { [1] = new(8), [2] = new(15, Machine: 7) },
        },
        [8] = new PizzaGuide
        {
            Lines = [new(Dish: 18, Raw: 4, FirstPan: 4, Pans: 1, FirstPlate: 3, Plates: 3)],
            Toppings = [.. PizzaGuide.Pizzas, .. Guide.Topped(8, (15, 12), (16, 13))],
            Portions = new() { [1] = new(0, Machine: 0), [22] = new(14, Machine: 5) },
        },
    };

    /// <summary>The guide of a restaurant.</summary>
    public static Guide Of(int restaurant) => Known[restaurant];
}
