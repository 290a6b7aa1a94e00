namespace Talmoria;

/// <summary>What the kitchens ask for by name alone; each restaurant has things of its own under the same names.</summary>
public static class KitchenContent
{
    public static Picture Picture(int restaurant, string name) => Pictures.Get(FolderOf(restaurant) + name);

    public static RigData Rig(int restaurant, string name) => Rigs.Get(FolderOf(restaurant) + name);

    /// <summary>A new, hidden object; null when the restaurant has no such template.</summary>
    public static GameObject? Create(int restaurant, string name, GameObject parent)
    {
        if (ManageRestarant.Instance is RestaurantHandle kitchen) return kitchen.CreateDish(name, parent);
        var path = FolderOf(restaurant) + name;
        return Templates.Exists(path) ? Templates.Create(path, parent) : null;
    }

    /// <summary>A dish as it lies in an order, hidden; null when the restaurant has no such dish.</summary>
    public static GameObject? CreateDish(int restaurant, int dish, GameObject parent)
    {
        if (restaurant != 1) return Create(restaurant, $"Food{dish}", parent);
        var path = $"Donut/MainFood/Prefab/Food{dish}";
        return Templates.Exists(path) ? Templates.Create(path, parent) : null;
    }

    /// <summary>The template of the kitchen of a restaurant that has one of its own.</summary>
    public static string PathOf(int restaurant) => restaurant == 1 ? Templates.PathOf(typeof(ManageRes1)) : $"Restaurant{restaurant}";

    /// <summary>The kitchen of a restaurant, hidden.</summary>
    public static GameObject? CreateKitchen(int restaurant, GameObject parent)
    {
        if (restaurant < RestaurantHandle.First) return Templates.Create(PathOf(restaurant), parent);
        var kitchen = new DataKitchenBuilder(restaurant).Build();
        kitchen.SetActive(false);
        kitchen.SetParent(parent);
        return kitchen;
    }

    private static string FolderOf(int restaurant) => restaurant == 1 ? "Donut/Skeleton/" : $"res{restaurant}/";
}
