/*
 * Draws eggs and pancakes from three images whose roles depend on the kind of dish. Prepare
 * settles the kind when the object is created: it chooses which image lies in front and where the
 * toppings hang. Config then clears the toppings and draws the layers of the current dish, so a
 * plate may change its dish within its kind but not from egg to pancakes.
 */
namespace Talmoria;

/// <summary>The picture of a fried egg or of pancakes, with what lies on them.</summary>
public sealed class ConfigFoodRes2 : ConfigFoodBase
{
    private const float JuiceInOrders = 0.82f;
    private const float YogurtInOrders = 0.85f;
    private const int Pixels = 190;

    private static readonly Vector2 HighStack = new(0, 12);

    /// <summary>Brings what lies low in its picture to the middle.</summary>
    private static readonly Vector2 Raised = new(0, 12);

    /// <summary>
    /// Has no path, since Prepare sets the egg's picture, which is the same at every upgrade level.
    /// </summary>
    private static readonly DishLayer Egg = new(0);
    private static readonly DishLayer Bread = new(1, static () => $"res2/t1_lv{GameSetting.Res2_Bread_Up}");
    private static readonly DishLayer Meat = new(2, static () => $"res2/t2_lv{GameSetting.Res2_Meat_Up}");
    private static readonly DishLayer Pancakes = new(0, static () => $"res2/Base_lv{GameSetting.Res2_Flour_Up}");
    private static readonly DishLayer Sauce = new(1, static () => $"res2/t3_lv{GameSetting.Res2_Sauce_Up}");
    private static readonly DishLayer Fruit = new(2, static () => $"res2/t4_lv{GameSetting.Res2_Fruit_Up}");

    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.ID2] = [Egg],
        [IDFOOD.ID3] = [Egg, Bread],
        [IDFOOD.ID4] = [Egg, Meat],
        [IDFOOD.ID5] = [Egg, Meat, Bread],
        [IDFOOD.ID6] = [Pancakes],
        [IDFOOD.ID7] = [Pancakes, Sauce],
        [IDFOOD.ID8] = [Pancakes, Fruit],
        [IDFOOD.ID9] = [Pancakes, Fruit, Sauce],
    });

    /// <summary>The egg or the pancakes.</summary>
    public Image? _component1;

    /// <summary>Bread or sauce.</summary>
    public Image? _component2;

    /// <summary>Meat or fruit.</summary>
    public Image? _component3;

    /// <summary>Holds what lies on pancakes; what belongs to an egg lies behind it.</summary>
    public GameObject? parentTopping;

    /// <summary>
    /// Must stay in step with the layer numbers: 0 is the base, 1 bread or sauce, 2 meat or fruit.
    /// </summary>
    private Image?[] Layers => [_component1, _component2, _component3];

    /// <summary>A dish without anything on it yet.</summary>
    public static GameObject Create(IDFOOD dish, bool isOrdered) =>
        DishLayers.Create<ConfigFoodRes2>($"Food{DishNumber.FromPicture(dish)}", 3, new Vector2(Pixels), (food, layers) => food.Prepare(dish, isOrdered, layers));

    public override void Config()
    {
        // Empties the topping images first, so that a change from ID5 to ID2 does not keep the
        // meat and bread.
        DishLayers.Clear([_component2, _component3]);
        Dishes.Draw(_idFood, Layers);
    }

    public override void ResetFood() => DishLayers.Clear(Layers);

    protected override void OnStart()
    {
        // From flour level 2 on, the toppings rise from (0, 12) to (0, 24) to lie on the higher
        // stack. Egg dishes have no parentTopping and skip this.
        if (GameSetting.Res2_Flour_Up > 1 && parentTopping != null) parentTopping.AnchoredPosition = Raised + HighStack;
        base.OnStart();
    }

    [NumberedTemplates("res2/Food", 10)]
    private static GameObject Ordered(int dish) => dish switch
    {
        1 => FoodConfig.Create(2, "res2/Juice_", 5, JuiceInOrders),
        10 => FoodConfig.Create(2, "res2/kem_lv", 12, YogurtInOrders),
        _ => Create(DishNumber.ToPicture(dish), true),
    };

    private void Prepare(IDFOOD dish, bool isOrdered, Image[] layers)
    {
        (_idFood, isFoodBubble) = (dish, isOrdered);
        // Relies on the order of IDFOOD: ID2 to ID5 are eggs, ID6 to ID9 pancakes. For an egg the
        // last image becomes the base, so it lies in front of bread and meat.
        if (dish < IDFOOD.ID6)
        {
            foreach (var layer in layers) layer.GameObject.AnchoredPosition = Raised;
            (_component2, _component3, _component1) = (layers[0], layers[1], layers[2]);
            _component1.PictureName = "res2/Egg_base";
            return;
        }
        (_component1, _component2, _component3) = (layers[0], layers[1], layers[2]);
        _component1.GameObject.AnchoredPosition = Raised;
        // One holder carries the offset for both toppings, which lets OnStart lift them together.
        // They are not raised themselves, or the offset would count twice.
        parentTopping = new GameObject("topping", GameObject) { Size = GameObject.Size, AnchoredPosition = Raised };
        foreach (var topping in layers[1..]) topping.GameObject.SetParent(parentTopping);
    }
}
