/*
 * Draws seafood and ice cream, on plates as well as in guests' orders. Create makes the dish with
 * three images, and Config draws its layers from the table. An order takes a second path: Ordered
 * wraps the dish in a scaled holder, with a plate or glass under it where one is needed, and
 * OnStart draws it without waiting for a call to Config, using other pictures for ice cream.
 */
namespace Talmoria;

/// <summary>The picture of a crab or lobster with what belongs to it, or of ice cream.</summary>
public sealed class ConfigFoodRes3 : ConfigFoodBase
{
    private const float IcePartInOrders = 0.45f;

    // How large a dish is in an order, beside its own size.
    private const float JuiceInOrders = 0.81f;
    private const float SeafoodInOrders = 0.66f;

    private static readonly DishLayer Crab = new(0, static () => $"res3/Cua_lv{GameSetting.Crab_Up}");
    private static readonly DishLayer Vegetables = new(1, static () => "res3/Tp_Hungtay_Lv3");
    private static readonly DishLayer CrabSauce = new(2, static () => $"res3/Tp_sotbochay_lv{GameSetting.Crab_Sauce_Up}");
    private static readonly DishLayer Lobster = new(0, static () => $"res3/Tom_lv{GameSetting.Lobster_Up}");
    private static readonly DishLayer Lemon = new(1, static () => "res3/TP_chanh_lv3");
    private static readonly DishLayer LobsterSauce = new(2, static () => $"res3/Tp_sotxanh_lv{GameSetting.Lobster_Sauce_Up}");

    /// <summary>
    /// ID1 has no entry because juice has no layers: its whole glass is the picture that Ordered
    /// puts below.
    /// </summary>
    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.ID2] = [Crab],
        [IDFOOD.ID3] = [Crab, Vegetables],
        [IDFOOD.ID4] = [Crab, CrabSauce],
        [IDFOOD.ID5] = [Crab, CrabSauce, Vegetables],
        [IDFOOD.ID6] = [Lobster],
        [IDFOOD.ID7] = [Lobster, Lemon],
        [IDFOOD.ID8] = [Lobster, LobsterSauce],
        [IDFOOD.ID9] = [Lobster, LobsterSauce, Lemon],
        [IDFOOD.ID10] = [new(0, static () => $"res3/kemlv{GameSetting.Cream_Up}")],
        [IDFOOD.ID11] = [new(0, static () => $"res3/kemlv{GameSetting.Cream_Up}_top2")],
        [IDFOOD.ID12] = [new(0, static () => $"res3/kemlv{GameSetting.Cream_Up}_top1")],
    });

    // Guests order ice cream by smaller pictures of its own.
    private static readonly DishLayers OrderedIce = new(new()
    {
        [IDFOOD.ID10] = [new(0, static () => $"res3/Kem{GameSetting.Cream_Up}")],
        [IDFOOD.ID11] = [new(0, static () => $"res3/Kem{GameSetting.Cream_Up}1")],
        [IDFOOD.ID12] = [new(0, static () => $"res3/Kem{GameSetting.Cream_Up}2")],
    });

    /// <summary>What lies under the food of an order: its plate, or the whole glass of juice.</summary>
    public GameObject? objDish;

    /// <summary>The main food.</summary>
    public Image? img1;

    /// <summary>What lies beside it.</summary>
    public Image? img2;

    /// <summary>The sauce.</summary>
    public Image? img3;

    private Image?[] Layers => [img1, img2, img3];

    /// <summary>A dish without anything on it yet.</summary>
    public static GameObject Create(IDFOOD dish, bool isOrdered)
    {
        // Ice cream is one picture on a square canvas; seafood gets a wider one for what lies
        // beside it.
        var canvas = IsIce(dish) ? new Vector2(200) : new Vector2(240, 190);
        return DishLayers.Create<ConfigFoodRes3>("dish", 3, canvas, (food, layers) =>
        {
            (food._idFood, food.isFoodBubble) = (dish, isOrdered);
            // The sauce runs down behind what lies beside the food.
            (food.img1, food.img3, food.img2) = (layers[0], layers[1], layers[2]);
        });
    }

    public override void Config() => Dishes.Draw(_idFood, Layers);

    public override void ResetFood() => DishLayers.Clear(Layers);

    protected override void OnStart()
    {
        // Dishes on plates leave here and are drawn when Config is called.
        if (!isFoodBubble) return;
        objDish?.SetActive(true);
        if (!IsIce(_idFood))
        {
            Config();
            return;
        }
        OrderedIce.Draw(_idFood, Layers);
        // Multiplies the present size, so a picture 200 wide becomes 90, and a second run would
        // shrink it again.
        if (img1 is { } ice) ice.GameObject.Size *= IcePartInOrders;
    }

    /// <summary>
    /// Ice cream with a topping counts too, as 11 and 12 lead back to the plain dish 10.
    /// </summary>
    private static bool IsIce(IDFOOD dish) => Recipes.PlainOf(3, DishNumber.FromPicture(dish)) == 10;

    [NumberedTemplates("res3/Food", 12)]
    private static GameObject Ordered(int dish)
    {
        var order = new GameObject($"Food{dish}");
        // Chosen by the plain dish, so toppings make no difference: lobster with sauce, 8, leads
        // back to 6 and gets 0.66 and the lobster plate. Ice cream falls to the last case, with
        // full size and nothing below.
        var (scale, below) = Recipes.PlainOf(3, dish) switch
        {
            1 => (JuiceInOrders, $"res3/nuoc_lv{GameSetting.Res3_Juice_Up}"),
            2 => (SeafoodInOrders, $"res3/Dia_cua_lv{GameSetting.Res3_Storage1_Up}"),
            6 => (SeafoodInOrders, $"res3/Dia_tom_lv{GameSetting.Res3_Storage2_Up}"),
            _ => (1, null),
        };
        // The scale sits on an inner object, so the order itself is not scaled. A seafood canvas
        // of 240 by 190 shows at about 158 by 125.
        var place = new GameObject("place", order) { LocalScale = new Vector2(scale) };
        // Made before the food is attached, so that it lies behind it.
        var under = below == null ? null : place.Picture(below, 0, 0).GameObject;
        var food = Create(DishNumber.ToPicture(dish), true);
        food.SetParent(place);
        // Has to be set before OnStart runs, which shows this object; it stays null for ice cream.
        food.Get<ConfigFoodRes3>()!.objDish = under;
        return order;
    }
}
