/*
 * Draws a donut shop dish as a stack of up to five pictures. Create builds the object with its
 * images and notes the dish; Config then looks the dish up in one shared table and draws its
 * layers, and ResetFood clears the images again. The same class serves dishes on plates and those
 * in guests' orders, told apart by isFoodBubble.
 */
namespace Talmoria;

/// <summary>The picture of a donut with its toppings, or of a drink.</summary>
public sealed class ConfigFoodRes1 : ConfigFoodBase
{
    private const string Folder = "Donut/MainFood/";
    private const int Pixels = 200;

    /// <summary>
    /// Paths are built by delegates, so a picture follows the upgrade level at the moment of
    /// drawing, not the one at class loading.
    /// </summary>
    private static readonly DishLayer Drink = new(0, static () => $"Donut/Up{GameSetting.DonutJuice_Up}/Juice");
    private static readonly DishLayer Donut = new(0, static () => Folder + "base");
    private static readonly DishLayer Strawberry = new(1, static () => $"{Folder}Top1_lv{GameSetting.Kemdau_Up}");
    private static readonly DishLayer Sprinkles = new(2, static () => $"{Folder}Top2_lv{GameSetting.Hat2_Up}");
    private static readonly DishLayer Chocolate = new(3, static () => $"{Folder}Top3_lv{GameSetting.Socola_Up}");
    private static readonly DishLayer Nuts = new(4, static () => $"{Folder}kem{GameSetting.Hat1_Up}");

    /// <summary>
    /// Layer numbers pick the image, so ID5 fills img1, img4 and img5 and has nothing for img2 and
    /// img3. ID7 and ID8 are steps on the way, with nuts or sprinkles but neither strawberry nor
    /// chocolate yet.
    /// </summary>
    private static readonly DishLayers Dishes = new(new()
    {
        [IDFOOD.ID1] = [Drink],
        [IDFOOD.ID2] = [Donut],
        [IDFOOD.ID3] = [Donut, Chocolate],
        [IDFOOD.ID4] = [Donut, Strawberry],
        [IDFOOD.ID5] = [Donut, Chocolate, Nuts],
        [IDFOOD.ID6] = [Donut, Strawberry, Sprinkles],
        [IDFOOD.ID7] = [Donut, Nuts],
        [IDFOOD.ID8] = [Donut, Sprinkles],
    });

    public Image? img1;
    public Image? img2;
    public Image? img3;
    public Image? img4;
    public Image? img5;

    private Image?[] Layers => [img1, img2, img3, img4, img5];

    /// <summary>A dish without anything on it yet.</summary>
    public static GameObject Create(IDFOOD dish, bool isOrdered) =>
        DishLayers.Create<ConfigFoodRes1>($"Food{DishNumber.FromPicture(dish)}", 5, new Vector2(Pixels), (food, layers) =>
        {
            (food._idFood, food.isFoodBubble) = (dish, isOrdered);
            (food.img1, food.img2, food.img3, food.img4, food.img5) = (layers[0], layers[1], layers[2], layers[3], layers[4]);
        });

    public override void Config() => Dishes.Draw(_idFood, Layers);

    public override void ResetFood() => DishLayers.Clear(Layers);

    [NumberedTemplates("Donut/MainFood/Prefab/Food", 6)]
    private static GameObject Ordered(int dish) => Create(DishNumber.ToPicture(dish), true);
}
