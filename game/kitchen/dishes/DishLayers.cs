namespace Talmoria;

/// <summary>Tells for each dish of a kitchen which layers make it up.</summary>
public sealed class DishLayers(Dictionary<IDFOOD, DishLayer[]> dishes)
{
    /// <summary>Makes the object of a dish, with all its layers "img1", "img2" and so on hidden; they share one canvas of this many pixels.</summary>
    public static GameObject Create<TFood>(string name, int count, Vector2 pixels, Action<TFood, Image[]> prepare) where TFood : ConfigFoodBase, new()
    {
        var made = new GameObject(name) { Size = pixels / Picture.PixelsPerUnit };
        var layers = Enumerable.Range(1, count).Select(number =>
        {
            var layer = new GameObject($"img{number}", made) { Size = made.Size };
            layer.SetActive(false);
            return layer.Add<Image>(static image => image.TakesTaps = false);
        }).ToArray();
        made.Add<TFood>(food => prepare(food, layers));
        return made;
    }

    /// <summary>Shows the layers of a dish; others stay as they are.</summary>
    public void Draw(IDFOOD dish, IReadOnlyList<Image?> layers)
    {
        foreach (var layer in dishes.GetValueOrDefault(dish) ?? [])
        {
            if (layers[layer.Index] is not { } image) continue;
            if (layer.Picture != null) image.PictureName = layer.Picture();
            if (layer.HasNaturalSize) image.SetNativeSize();
            image.GameObject.SetActive(true);
        }
    }

    /// <summary>Hides all layers.</summary>
    public static void Clear(IEnumerable<Image?> layers)
    {
        foreach (var layer in layers) layer?.GameObject.SetActive(false);
    }
}
