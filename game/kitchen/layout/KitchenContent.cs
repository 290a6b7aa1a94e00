namespace Talmoria;

/// <summary>What the kitchens ask for by name alone; each restaurant has things of its own under the same names.</summary>
public static class KitchenContent
{
    private static string Folder => GameSetting.IDRestaurant == 1 ? "Donut/Skeleton/" : $"res{GameSetting.IDRestaurant}/";

    public static Picture Picture(string name) => Pictures.Get(Folder + name);

    public static RigData Rig(string name) => Rigs.Get(Folder + name);

    /// <summary>A new, hidden object; null when the restaurant has no such template.</summary>
    public static GameObject? Create(string name, GameObject parent)
    {
        if (ManageRestarant.Instance is RestaurantHandle kitchen) return kitchen.CreateDish(name, parent);
        return Templates.Exists(Folder + name) ? Templates.Create(Folder + name, parent) : null;
    }

    /// <summary>The template of the kitchen of a restaurant that has one of its own.</summary>
    public static string PathOf(int restaurant) => restaurant == 1 ? Templates.PathOf(typeof(ManageRes1)) : $"Restaurant{restaurant}";

    /// <summary>The kitchen of the current restaurant, hidden.</summary>
    public static GameObject? CreateKitchen(GameObject parent)
    {
        if (GameSetting.IDRestaurant < RestaurantHandle.First) return Templates.Create(PathOf(GameSetting.IDRestaurant), parent);
        var kitchen = new DataKitchenBuilder(GameSetting.IDRestaurant).Build();
        kitchen.SetActive(false);
        kitchen.SetParent(parent);
        return kitchen;
    }
}
