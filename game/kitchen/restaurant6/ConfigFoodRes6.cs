/*
 * Draws the dishes of restaurant 6 as up to three pictures on top of one base object. The table
 * Dishes lists the layers of each dish, and Config passes it the current _idFood with the images
 * to fill. Objects come from the template methods, which share Create: ordered dishes are marked
 * as food bubbles, while bread and egg for the plates are not and start without toppings.
 */
namespace Talmoria;

/// <summary>The picture of a bread or an egg with its toppings, of a juice or of a cake.</summary>
public sealed class ConfigFoodRes6 : ConfigFoodBase
{
    private const int OnPlate = 200;
    private const float EggBounce = -0.015f;

    /// <summary>
    /// The number is the slot in the image array that Config passes, so 0 is img1 and 2 is img3.
    /// The path is a lambda, so a drawing shows the upgrade level of that moment.
    /// </summary>
    private static readonly DishLayer Juice = new(0, static () => $"res6/cocnuoc{GameSetting.Res6_Juice_Up}");
    private static readonly DishLayer Bread = new(0, static () => $"res6/banhmy{GameSetting.Res6_Bread_Up}");
    private static readonly DishLayer Cheese = new(2, static () => $"res6/cheese{GameSetting.Res6_Cheese_Up}");
    private static readonly DishLayer Ham = new(1, static () => $"res6/Thit{GameSetting.Res6_Meat_Up}");
    private static readonly DishLayer Egg = new(0, static () => $"res6/banh{GameSetting.Res6_Egg_Up}");
    private static readonly DishLayer Olives = new(1, static () => "res6/olive");
    private static readonly DishLayer Tomatoes = new(2, static () => "res6/tomato");

    /// <summary>
    /// The slot decides which image is used, not the place in the list: ID5 names Cheese before
    /// Ham, yet Cheese goes to img3 and Ham to img2.
    /// </summary>
    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.ID1] = [Juice],
        [IDFOOD.ID2] = [Bread],
        [IDFOOD.ID3] = [Bread, Cheese],
        [IDFOOD.ID4] = [Bread, Ham],
        [IDFOOD.ID5] = [Bread, Cheese, Ham],
        [IDFOOD.ID6] = [Egg],
        [IDFOOD.ID7] = [Egg, Olives],
        [IDFOOD.ID8] = [Egg, Tomatoes],
        [IDFOOD.ID9] = [Egg, Olives, Tomatoes],
        [IDFOOD.ID10] = [new(0, static () => CakePicture(10))],
        [IDFOOD.ID11] = [new(0, static () => CakePicture(11))],
        [IDFOOD.ID12] = [new(0, static () => CakePicture(12))],
    });

    /// <summary>The dish itself.</summary>
    public Image? img1;

    /// <summary>Ham or olives.</summary>
    public Image? img2;

    /// <summary>Cheese, which melts over the ham, or tomatoes.</summary>
    public Image? img3;

    /// <summary>A cake alone, with strawberry cream or with chocolate.</summary>
    public static string CakePicture(int dish) => dish switch
    {
        11 => $"res6/catalan-cream{GameSetting.Res6_Cake_Up}_b{GameSetting.Res6_kemdau_Up}",
        12 => $"res6/kem{GameSetting.Res6_Cake_Up}-OQ{GameSetting.Res6_Socola_Up}",
        _ => $"res6/icream2_{GameSetting.Res6_Cake_Up}",
    };

    /// <summary>
    /// Bubbles and dishes without img1 are only drawn. On a plate, a plain egg (ID6) animates its
    /// own object, but an egg with toppings (ID7 to ID9) animates the parent; bread, juice and
    /// cakes get no animation here.
    /// </summary>
    public override void Config()
    {
        Dishes.Draw(_idFood, [img1, img2, img3]);
        if (isFoodBubble || img1 is not { } dish) return;
        if (_idFood == IDFOOD.ID6) GameSetting.AnimFood(dish.GameObject, EggBounce);
        else if (_idFood is > IDFOOD.ID6 and <= IDFOOD.ID9) GameSetting.AnimFood(dish.GameObject.Parent!, EggBounce);
    }

    /// <summary>
    /// The juice is 160 pixels, dishes 2 to 9 are 155 and the cakes 10 to 12 are 150.
    /// </summary>
    [NumberedTemplates("res6/Food", 12)]
    private static GameObject Ordered(int dish) => Create($"Food{dish}", dish switch { 1 => 160, < 10 => 155, _ => 150 }, DishNumber.ToPicture(dish), true);

    [Template("res6/Bread")]
    private static GameObject BreadOnPlate() => Create("Bread", OnPlate, IDFOOD.ID2, false);

    [Template("res6/Egg")]
    private static GameObject EggOnPlate() => Create("Egg", OnPlate, IDFOOD.ID6, false);

    /// <summary>
    /// The images are assigned in slot order; another order would put toppings into the wrong image
    /// when Config draws.
    /// </summary>
    private static GameObject Create(string name, int pixels, IDFOOD dish, bool isOrdered) =>
        DishLayers.Create<ConfigFoodRes6>(name, 3, new Vector2(pixels), (food, layers) =>
        {
            (food._idFood, food.isFoodBubble) = (dish, isOrdered);
            (food.img1, food.img2, food.img3) = (layers[0], layers[1], layers[2]);
        });
}
