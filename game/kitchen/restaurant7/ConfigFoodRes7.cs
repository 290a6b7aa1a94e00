/*
 * Draws the dishes of restaurant 7 from up to four layers. Dishes tells which layers belong to
 * each number, each layer knows its slot and its picture path, and Config draws the current
 * _idFood into the four images. Templates make the objects through Create: numbered ones for
 * orders, marked as food bubbles, and plain meat and bread for the plates, where another _idFood
 * later brings the toppings.
 */
namespace Talmoria;

/// <summary>The picture of meat or toast with what lies on it, of a juice or of a cup of fruit.</summary>
public sealed class ConfigFoodRes7 : ConfigFoodBase
{
    private const int OnPlate = 200;

    /// <summary>
    /// The number is the slot in the array that Config passes. Paths are lambdas so that each
    /// drawing reads the current upgrade level.
    /// </summary>
    private static readonly DishLayer Juice = new(0, static () => $"res7/coclv{GameSetting.Res7_Juice_Up}");
    private static readonly DishLayer Fruit = new(0, static () => $"res7/Sdlv{GameSetting.Res7_Fruits_Up}");
    private static readonly DishLayer Meat = new(0, static () => $"res7/B1_lv{GameSetting.Res7_Meat_Up}");
    private static readonly DishLayer RedCabbage = new(1, static () => $"res7/B2_lv{GameSetting.Res7_RedCabbage_Up}");
    private static readonly DishLayer Broccoli = new(2, static () => $"res7/T2_lv{GameSetting.Res7_Broccoli_Up}");
    private static readonly DishLayer Dumplings = new(3, static () => $"res7/T1_lv{GameSetting.Res7_Dumplings_Up}");
    /// <summary>
    /// Toast uses the same slots as meat: bread takes 0, sausage 1 and cheese 2. This works because
    /// no dish in the table mixes the two groups.
    /// </summary>
    private static readonly DishLayer Bread = new(0, static () => $"res7/B_lv{GameSetting.Res7_Bread_Up}");
    private static readonly DishLayer Sausage = new(1, static () => $"res7/Top1_lv{GameSetting.Res7_Sausage_Up}");
    private static readonly DishLayer Cheese = new(2, static () => $"res7/Top2_lv{GameSetting.Res7_Cheese_Up}");

    /// <summary>
    /// Slots may be left out: ID7 fills 0 and 3 only, so dumplings stay in img4 without cabbage or
    /// broccoli. Sausage and cheese have no entry together.
    /// </summary>
    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.ID1] = [Juice],
        [IDFOOD.ID2] = [Fruit],
        [IDFOOD.ID3] = [Meat],
        [IDFOOD.ID4] = [Meat, RedCabbage],
        [IDFOOD.ID5] = [Meat, Broccoli],
        [IDFOOD.ID6] = [Meat, RedCabbage, Broccoli],
        [IDFOOD.ID7] = [Meat, Dumplings],
        [IDFOOD.ID8] = [Meat, RedCabbage, Dumplings],
        [IDFOOD.ID9] = [Meat, Broccoli, Dumplings],
        [IDFOOD.ID10] = [Meat, RedCabbage, Broccoli, Dumplings],
        [IDFOOD.ID11] = [Bread],
        [IDFOOD.ID12] = [Bread, Sausage],
        [IDFOOD.ID13] = [Bread, Cheese],
    });

    /// <summary>The meat or bread.</summary>
    public Image? img1;

    /// <summary>Red cabbage or sausage.</summary>
    public Image? img2;

    /// <summary>Broccoli or cheese.</summary>
    public Image? img3;

    /// <summary>Dumplings.</summary>
    public Image? img4;

    /// <summary>
    /// The array must keep this order, as the layers find their image by its index.
    /// </summary>
    public override void Config() => Dishes.Draw(_idFood, [img1, img2, img3, img4]);

    /// <summary>
    /// A juice is 150 pixels and a cup of fruit 125; dishes from 3 on are as large as on a plate.
    /// </summary>
    [NumberedTemplates("res7/Food", 13)]
    private static GameObject Ordered(int dish) => Create($"Food{dish}", dish switch { 1 => 150, 2 => 125, _ => OnPlate }, DishNumber.ToPicture(dish), true);

    /// <summary>
    /// Starts as ID3, meat alone, and is no bubble.
    /// </summary>
    [Template("res7/Meat")]
    private static GameObject MeatOnPlate() => Create("Meat", OnPlate, IDFOOD.ID3, false);

    [Template("res7/Bread")]
    private static GameObject BreadOnPlate() => Create("Bread", OnPlate, IDFOOD.ID11, false);

    /// <summary>
    /// Makes four layers, one for each slot, and sets the dish and the bubble mark before the
    /// object is handed out.
    /// </summary>
    private static GameObject Create(string name, int pixels, IDFOOD dish, bool isOrdered) =>
        DishLayers.Create<ConfigFoodRes7>(name, 4, new Vector2(pixels), (food, layers) =>
        {
            (food._idFood, food.isFoodBubble) = (dish, isOrdered);
            (food.img1, food.img2, food.img3, food.img4) = (layers[0], layers[1], layers[2], layers[3]);
        });
}
