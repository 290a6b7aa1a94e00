namespace Talmoria;

/// <summary>Tells for each dish of a kitchen which layers make it up.</summary>
public sealed class DishLayers(Dictionary<IDFOOD, DishLayer[]> dishes)
{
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
