namespace Talmoria;

/// <summary>The picture of a dish in an order of the burger corner.</summary>
public sealed class ConfigFoodRes4 : ConfigFoodBase
{
    private const string Folder = "res4/";
    private const int HotDogPixels = 200;

    /// <summary>The others are higher; two of them have to fit into a bubble.</summary>
    private const int Pixels = 170;

    // Orders show drinks up and to the right of their place, but this one is as high as the place.
    private static readonly Vector2 DrinkPlace = new(-8, -16);

    private static readonly DishLayer Bun = new(0, static () => $"{Folder}bm_{GameSetting.Res4_BunHot_Up}");
    private static readonly DishLayer Sausage = new(1, static () => $"{Folder}xx_lv{GameSetting.Res4_HotDog_Up}");
    private static readonly DishLayer Ketchup = new(3, static () => Folder + "hotdog_ketchup");

    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.ID1] = [new(0, static () => $"{Folder}cocnuoc{GameSetting.Res4_Juice_Up}")],
        [IDFOOD.ID2] = [Burger(1)],
        [IDFOOD.ID3] = [Burger(2)],
        [IDFOOD.ID4] = [Burger(3)],
        [IDFOOD.ID5] = [Burger(4)],
        [IDFOOD.ID6] = [Bun, Sausage],
        [IDFOOD.ID7] = [Bun, Sausage, Cucumber(2)],
        [IDFOOD.ID8] = [Bun, Sausage, Ketchup],
        [IDFOOD.ID9] = [Bun, Sausage, Cucumber(1), Ketchup],
        [IDFOOD.ID10] = [new(0, static () => $"{Folder}potato{GameSetting.Res4_Potato_Up}")],
    });

    public Image? img1;
    public Image? img2;

    /// <summary>What lies on a hot dog.</summary>
    public Image? imgVege;

    public Image? imgSauce;

    public override void Config() => Dishes.Draw(_idFood, [img1, img2, imgVege, imgSauce]);

    private static DishLayer Burger(int filling) => new(0, () => $"{Folder}burgers_{GameSetting.Res4_BunBurrger_Up}{filling}");

    private static DishLayer Cucumber(int picture) => new(2, () => $"{Folder}rau{picture}");

    [NumberedTemplates("res4/Food", 10)]
    private static GameObject Ordered(int dish) => DishLayers.Create<ConfigFoodRes4>($"Food{dish}", 4, new Vector2(dish is >= 6 and <= 9 ? HotDogPixels : Pixels), (food, layers) =>
    {
        (food._idFood, food.isFoodBubble) = (DishNumber.ToPicture(dish), true);
        (food.img1, food.img2, food.imgVege, food.imgSauce) = (layers[0], layers[1], layers[2], layers[3]);
        if (dish == 1) layers[0].GameObject.LocalPosition = DrinkPlace;
    });
}
