namespace Talmoria;

/// <summary>The picture of a dish in a kitchen that is described by data alone: the table "ConfigFood" tells its layers.</summary>
public sealed class ConfigFood : ConfigFoodBase
{
    /// <summary>From below, in the order in which the table counts them.</summary>
    public ModelFood[] modelFoods = [];

    public SetPosItemMainFood? setPos;

    /// <summary>The picture for a plate, without anything on it yet.</summary>
    public static GameObject Create(string name, KitchenDish kind) =>
        DishLayers.Create<ConfigFood>(name, kind.layers.Count, new Vector2(kind.w, kind.h), (food, images) =>
        {
            food.modelFoods = [.. images.Zip(kind.layers, static (image, layer) => image.GameObject.Add<ModelFood>(model =>
                (model.Image, model.name, model.indexUpgrade, model.scale) = (image, layer.picture, layer.upgradeItem, layer.scale)))];
            if (kind.moves) food.setPos = food.GameObject.Add<SetPosItemMainFood>(moved => moved.objFood = [.. images.Take(3).Select(static image => image.GameObject)]);
        });

    /// <summary>The picture for orders.</summary>
    public static GameObject CreateOrdered(int dish, KitchenDish kind)
    {
        var made = Create($"Food{dish}", kind);
        var food = made.Get<ConfigFood>()!;
        (food._idFood, food.isFoodBubble) = (DishNumber.ToPicture(dish), true);
        food.modelFoods = [.. LayersOf(dish).Select(food.modelFoods.ElementAtOrDefault).OfType<ModelFood>()];
        food.setPos?.SetPos(dish);
        return made;
    }

    public int GetIndexUpgrade(int index) => LevelOf(index);

    public override void Config()
    {
        var dish = DishNumber.FromPicture(_idFood);
        foreach (var layer in LayersOf(dish)) ConfigItemFood(layer);
        setPos?.SetPos(dish);
    }

    /// <summary>Shows one layer.</summary>
    public void ConfigItemFood(int id)
    {
        if (id < modelFoods.Length) Show(modelFoods[id]);
    }

    protected override void OnStart()
    {
        if (!isFoodBubble) return;
        foreach (var layer in modelFoods)
        {
            Show(layer);
            layer.Image.SetNativeSize();
            layer.GameObject.Size *= layer.scale;
        }
    }

    private void Show(ModelFood layer)
    {
        layer.Image.PictureName = $"{layer.name}{GetIndexUpgrade(layer.indexUpgrade)}";
        layer.Image.GameObject.SetActive(true);
    }

    private static List<int> LayersOf(int dish) => ManageRestarant.dicFood.GetValueOrDefault(dish) ?? [];
}
