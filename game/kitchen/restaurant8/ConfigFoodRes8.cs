/*
 * Draws the dishes of restaurant 8: pizzas with up to six layers, hams, drinks and cannoli. Config
 * clears the images, draws the layers that Dishes lists for _idFood and notes the number in id.
 * The dough is always drawn raw, so ShowBaked must come after Config to turn it golden; ClockRes8
 * calls it for a pizza in the oven and OnStart for an ordered one. Orders put the dish into an
 * outer object and scale it there.
 */
namespace Talmoria;

/// <summary>The picture of a pizza or a ham with its toppings, of a drink, or of cannoli.</summary>
public sealed class ConfigFoodRes8 : ConfigFoodBase
{
    // How large dishes are in orders, beside the size that is told there.
    private const float HamInOrders = 0.86f;
    private const float JuiceInOrders = 0.74f;
    private const float CannoliInOrders = 0.72f;

    private const int Pixels = 200;
    /// <summary>
    /// Numbers 2 to 17 are pizzas, 18 to 21 hams and 22 is cannoli. The range checks below rely on
    /// this order.
    /// </summary>
    private const int LastPizza = 17;
    private const int PlainHam = 18;
    private const int LastDish = 22;

    /// <summary>
    /// The number is the slot in Layers, so 0 is img1. Drink, cannoli, dough and ham share slot 0,
    /// since a dish has just one of them.
    /// </summary>
    private static readonly DishLayer Juice = new(0, static () => $"res8/Cup_lv{GameSetting.Res_Item7_Up}");
    private static readonly DishLayer Cannoli = new(0, static () => $"res8/Cannoli{GameSetting.Res_Item17_Up}");

    private static readonly DishLayer Dough = new(0, static () => "res8/B1_Song");
    private static readonly DishLayer Sauce = new(1, static () => "res8/B1_Sot");
    private static readonly DishLayer Arugula = new(2, static () => $"res8/T1lv{GameSetting.Res_Item10_Up}");
    private static readonly DishLayer Olives = new(3, static () => $"res8/T2lv{GameSetting.Res_Item11_Up}");
    private static readonly DishLayer Cheese = new(4, static () => $"res8/T3lv{GameSetting.Res_Item12_Up}");
    private static readonly DishLayer Salami = new(5, static () => $"res8/T4lv{GameSetting.Res_Item13_Up}");

    private static readonly DishLayer Ham = new(0, static () => $"res8/Baselv{GameSetting.Res_Item14_Up}");
    private static readonly DishLayer GreenOlives = new(1, static () => $"res8/Lv{GameSetting.Res_Item15_Up}_t1");
    private static readonly DishLayer BrownOlives = new(2, static () => $"res8/t1_lv{GameSetting.Res_Item16_Up}");

    /// <summary>
    /// NONE is the bare dough, which lets a new pizza be drawn before it has a number. Slots pick
    /// the image, not the list order: ID11 names Salami before Arugula, but they fill slots 5 and
    /// 2.
    /// </summary>
    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.NONE] = [Dough],
        [IDFOOD.ID1] = [Juice],
        [IDFOOD.ID2] = [Dough, Sauce],
        [IDFOOD.ID3] = [Dough, Sauce, Arugula],
        [IDFOOD.ID4] = [Dough, Sauce, Olives],
        [IDFOOD.ID5] = [Dough, Sauce, Arugula, Olives],
        [IDFOOD.ID6] = [Dough, Sauce, Cheese],
        [IDFOOD.ID7] = [Dough, Sauce, Arugula, Cheese],
        [IDFOOD.ID8] = [Dough, Sauce, Olives, Cheese],
        [IDFOOD.ID9] = [Dough, Sauce, Arugula, Olives, Cheese],
        [IDFOOD.ID10] = [Dough, Sauce, Salami],
        [IDFOOD.ID11] = [Dough, Sauce, Salami, Arugula],
        [IDFOOD.ID12] = [Dough, Sauce, Salami, Olives],
        [IDFOOD.ID13] = [Dough, Sauce, Salami, Cheese],
        [IDFOOD.ID14] = [Dough, Sauce, Salami, Arugula, Olives],
        [IDFOOD.ID15] = [Dough, Sauce, Salami, Arugula, Cheese],
        [IDFOOD.ID16] = [Dough, Sauce, Salami, Olives, Cheese],
        [IDFOOD.ID17] = [Dough, Sauce, Salami, Arugula, Olives, Cheese],
        [IDFOOD.ID18] = [Ham],
        [IDFOOD.ID19] = [Ham, GreenOlives],
        [IDFOOD.ID20] = [Ham, BrownOlives],
        [IDFOOD.ID21] = [Ham, GreenOlives, BrownOlives],
        [IDFOOD.ID22] = [Cannoli],
    });

    /// <summary>
    /// The numbers follow the slots, not the order of the created layers: img3 is created layer 5
    /// and img5 is layer 2. Create holds this mapping, so change it there and not in Layers.
    /// </summary>
    public Image img1 = null!;
    public Image img2 = null!;
    public Image img3 = null!;
    public Image img4 = null!;
    public Image img5 = null!;
    public Image img6 = null!;

    /// <summary>What burnt food has on it.</summary>
    public Image imgChay = null!;

    /// <summary>The dish that the picture shows.</summary>
    public int id;

    /// <summary>
    /// Index equals slot. The burnt layer comes last at 6, which no DishLayer uses; it is in the
    /// array so that Config clears it too.
    /// </summary>
    private Image[] Layers => [img1, img2, img3, img4, img5, img6, imgChay];

    /// <summary>A dish without anything on it yet.</summary>
    public static GameObject Create(IDFOOD dish, bool isOrdered) =>
        DishLayers.Create<ConfigFoodRes8>($"Food{DishNumber.FromPicture(dish)}", 7, new Vector2(Pixels), (food, layers) =>
        {
            (food._idFood, food.isFoodBubble) = (dish, isOrdered);
            (food.img1, food.img2, food.img5, food.img6, food.img4, food.img3, food.imgChay) = (layers[0], layers[1], layers[2], layers[3], layers[4], layers[5], layers[6]);
            // Set once here because no entry of Dishes draws this layer; afterwards it is only
            // shown or hidden.
            food.imgChay.PictureName = "res8/B1_Chay";
        });

    /// <summary>
    /// Clearing comes first, so toppings of the former dish don't stay when the new one has fewer.
    /// Slot 0 is then switched on again, as each dish has a base.
    /// </summary>
    public override void Config()
    {
        DishLayers.Clear(Layers);
        img1.GameObject.SetActive(true);
        Dishes.Draw(_idFood, Layers);
        // A number above 22 leaves id as it was.
        if (DishNumber.FromPicture(_idFood) is <= LastDish and var dish) id = dish;
    }

    /// <summary>The dough turns golden, also when it was burnt before.</summary>
    public void ShowBaked()
    {
        // Replaces the raw dough in slot 0 whatever the dish is, so it may be called only for
        // pizzas.
        img1.PictureName = "res8/B1_Chin";
        imgChay.GameObject.SetActive(false);
    }

    /// <summary>
    /// Only orders draw themselves at the start; a dish that is no bubble waits for a call to
    /// Config.
    /// </summary>
    protected override void OnStart()
    {
        if (!isFoodBubble) return;
        Config();
        // Id 0 and the pizzas 2 to 17 turn golden. Drink, hams and cannoli are left out, as their
        // own picture in slot 0 would be replaced by dough.
        if (id is 0 or (> 1 and <= LastPizza)) ShowBaked();
    }

    [NumberedTemplates("res8/Food", LastDish)]
    private static GameObject Ordered(int dish)
    {
        // The dish sits inside an outer object, so its scale here is kept apart from a size given
        // to the order.
        var order = new GameObject($"Order{dish}");
        var food = Create(DishNumber.ToPicture(dish), true);
        food.SetParent(order);
        // The first match counts: 1 gives 0.74, 2 to 18 give 1, 19 to 21 give 0.86 and 22 gives
        // 0.72. Plain ham thus keeps full size.
        food.LocalScale = new Vector2(dish switch { 1 => JuiceInOrders, <= PlainHam => 1, < LastDish => HamInOrders, _ => CannoliInOrders });
        return order;
    }

    /// <summary>
    /// Starts as bare dough without sauce.
    /// </summary>
    [Template("res8/Pizza")]
    private static GameObject Pizza() => Create(IDFOOD.NONE, false);

    /// <summary>
    /// Starts as plain ham, the dish that the ham oven puts on plates.
    /// </summary>
    [Template("res8/MeatFood")]
    private static GameObject MeatFood() => Create(IDFOOD.ID18, false);
}
