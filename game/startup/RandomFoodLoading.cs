namespace Talmoria;

/// <summary>Shows a dish of the restaurant that the player works in; new dishes are shown as soon as they are known.</summary>
public sealed class RandomFoodLoading : Component
{
    private static readonly string[] ListIconFood =
        ["food/donut_strawberry", "food/egg_fried", "food/burger", "food/fries", "food/coffee", "food/juice", "food/pizza", "food/fish_plate", "food/cupcake"];

    private static readonly int[] FirstBurgers = [2, 3, 6, 7];

    public Image icon { get; set; } = null!;

    protected override void OnStart()
    {
        icon.PictureName = ListIconFood[GameSetting.IDRestaurant switch
        {
            2 => DishOfSecond(),
            4 => DishOfFourth(GameData.OnGetLevel(0)),
            _ => 0,
        }];
    }

    // The map announces each new dish once, at the level where it opens; from then on it is one of the dishes to choose from.
    private static int DishOfSecond()
    {
        if (StoredSettings.Has("key3")) return Chance.Range(0, 5);
        var known = StoredSettings.Has("key2") ? 2 : StoredSettings.Has("key1") ? 1 : 0;
        if (UIMapHandle.Instance == null || GameData.OnGetLevel(0) != known switch { 0 => 4, 1 => 18, _ => 25 }) return Chance.Range(0, known + 1);
        StoredSettings.SetInt($"key{known + 1}", 1);
        return known + 1;
    }

    private static int DishOfFourth(int level) => level switch
    {
        >= 44 => Chance.Range(2, 9),
        >= 42 => Chance.Range(2, 8),
        >= 34 => FirstBurgers[Chance.Range(0, FirstBurgers.Length)],
        _ => 2,
    };
}
