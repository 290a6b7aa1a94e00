/*
 * Draws the dishes of the bistro, both in orders and on plates, as up to three images on top of
 * each other. The templates build an object through Create, which sets the dish number and links
 * the images. Config then looks up the layers of that dish and draws them with the pictures of the
 * current upgrades.
 */
namespace Talmoria;

/// <summary>The picture of a duck or fish with its toppings, of macarons or of a juice.</summary>
public sealed class ConfigFoodRes5 : ConfigFoodBase
{
    private const int OnPlate = 200;

    /// <summary>
    /// The first number of a layer is its place in the array that Config passes. Beans and avocado
    /// can share place 1, and potatoes and caviar place 2, because no dish has both.
    /// </summary>
    private static readonly DishLayer Juice = new(0, static () => $"res5/coc{GameSetting.Res5_Juice_Up}");
    private static readonly DishLayer Duck = new(0, static () => $"res5/duck_lv{GameSetting.Res5_Duck_Up}");
    private static readonly DishLayer Beans = new(1, static () => $"res5/beanfood{GameSetting.Res5_Bean_Up}");
    private static readonly DishLayer Potatoes = new(2, static () => $"res5/potato{GameSetting.Res5_Potatoes_Up}");
    private static readonly DishLayer Fish = new(0, static () => "res5/tuna");
    private static readonly DishLayer Avocado = new(1, static () => $"res5/avocado_{GameSetting.Res5_Avocado_Up}");
    private static readonly DishLayer Caviar = new(2, static () => $"res5/cava_{GameSetting.Res5_Caviar_Up}");
    private static readonly DishLayer Macarons = new(0, static () => $"res5/banh-macaron{GameSetting.Res5_Macaron_Up}");

    /// <summary>
    /// Dish 3 is duck with potatoes and dish 4 duck with beans; dish 5 has both.
    /// </summary>
    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.ID1] = [Juice],
        [IDFOOD.ID2] = [Duck],
        [IDFOOD.ID3] = [Duck, Potatoes],
        [IDFOOD.ID4] = [Duck, Beans],
        [IDFOOD.ID5] = [Duck, Beans, Potatoes],
        [IDFOOD.ID6] = [Fish],
        [IDFOOD.ID7] = [Fish, Avocado],
        [IDFOOD.ID8] = [Fish, Caviar],
        [IDFOOD.ID9] = [Fish, Avocado, Caviar],
        [IDFOOD.ID10] = [Macarons],
    });

    /// <summary>The dish itself.</summary>
    public Image? img1;

    /// <summary>Beans or avocado.</summary>
    public Image? img2;

    /// <summary>Potatoes or caviar.</summary>
    public Image? img3;

    /// <summary>
    /// The order of the images must follow the layer numbers 0, 1 and 2.
    /// </summary>
    public override void Config() => Dishes.Draw(_idFood, [img1, img2, img3]);

    /// <summary>
    /// Juice is drawn at 160 pixels, macarons at 130 and the rest at 180.
    /// </summary>
    [NumberedTemplates("res5/Food", 10)]
    private static GameObject Ordered(int dish) => Create($"Food{dish}", dish switch { 1 => 160, 10 => 130, _ => 180 }, DishNumber.ToPicture(dish), true);

    /// <summary>
    /// Starts as the bare duck, dish 2, and isn't marked as part of an order bubble.
    /// </summary>
    [Template("res5/Duck")]
    private static GameObject DuckOnPlate() => Create("Duck", OnPlate, IDFOOD.ID2, false);

    [Template("res5/Fish")]
    private static GameObject FishOnPlate() => Create("Fish", OnPlate, IDFOOD.ID6, false);

    /// <summary>
    /// The 3 is the number of layers asked for and must cover the highest index read below,
    /// layers[2].
    /// </summary>
    private static GameObject Create(string name, int pixels, IDFOOD dish, bool isOrdered) =>
        DishLayers.Create<ConfigFoodRes5>(name, 3, new Vector2(pixels), (food, layers) =>
        {
            (food._idFood, food.isFoodBubble) = (dish, isOrdered);
            (food.img1, food.img2, food.img3) = (layers[0], layers[1], layers[2]);
        });
}
