namespace Talmoria;

/// <summary>The picture of a donut with its toppings, or of a drink.</summary>
public sealed class ConfigFoodRes1 : ConfigFoodBase
{
    private const string Folder = "Donut/MainFood/";
    private const int Pixels = 200;

    private static readonly DishLayer Drink = new(0, static () => $"Donut/Up{GameSetting.DonutJuice_Up}/Juice");
    private static readonly DishLayer Donut = new(0, static () => Folder + "base");
    private static readonly DishLayer Strawberry = new(1, static () => $"{Folder}Top1_lv{GameSetting.Kemdau_Up}");
    private static readonly DishLayer Sprinkles = new(2, static () => $"{Folder}Top2_lv{GameSetting.Hat2_Up}");
    private static readonly DishLayer Chocolate = new(3, static () => $"{Folder}Top3_lv{GameSetting.Socola_Up}");
    private static readonly DishLayer Nuts = new(4, static () => $"{Folder}kem{GameSetting.Hat1_Up}");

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

    /// <summary>The picture belongs to an order: it shows its dish by itself.</summary>
    public bool isFoodBubble;

    public Image? img1;
    public Image? img2;
    public Image? img3;
    public Image? img4;
    public Image? img5;

    private Image?[] Layers => [img1, img2, img3, img4, img5];

    /// <summary>A dish without anything on it yet.</summary>
    public static GameObject Create(IDFOOD dish, bool isOrdered)
    {
        var made = new GameObject($"Food{DishNumber.FromPicture(dish)}") { Size = new Vector2(Pixels / Picture.PixelsPerUnit) };
        var layers = Enumerable.Range(1, 5).Select(number => AddLayer(made, number)).ToArray();
        made.Add<ConfigFoodRes1>(food =>
        {
            (food._idFood, food.isFoodBubble) = (dish, isOrdered);
            (food.img1, food.img2, food.img3, food.img4, food.img5) = (layers[0], layers[1], layers[2], layers[3], layers[4]);
        });
        return made;
    }

    public override void Config() => Dishes.Draw(_idFood, Layers);

    public override void ResetFood() => DishLayers.Clear(Layers);

    protected override void OnStart()
    {
        if (isFoodBubble) Config();
    }

    private static Image AddLayer(GameObject dish, int number)
    {
        var layer = new GameObject($"img{number}", dish) { Size = dish.Size };
        layer.SetActive(false);
        return layer.Add<Image>(image => image.TakesTaps = false);
    }

    [Template("Donut/MainFood/Prefab/Food1")]
    private static GameObject Food1() => Create(IDFOOD.ID1, true);

    [Template("Donut/MainFood/Prefab/Food2")]
    private static GameObject Food2() => Create(IDFOOD.ID2, true);

    [Template("Donut/MainFood/Prefab/Food3")]
    private static GameObject Food3() => Create(IDFOOD.ID3, true);

    [Template("Donut/MainFood/Prefab/Food4")]
    private static GameObject Food4() => Create(IDFOOD.ID4, true);

    [Template("Donut/MainFood/Prefab/Food5")]
    private static GameObject Food5() => Create(IDFOOD.ID5, true);

    [Template("Donut/MainFood/Prefab/Food6")]
    private static GameObject Food6() => Create(IDFOOD.ID6, true);
}
