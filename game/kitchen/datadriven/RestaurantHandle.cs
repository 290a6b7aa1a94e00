namespace Talmoria;

/// <summary>A kitchen that is described by data alone.</summary>
public sealed class RestaurantHandle : ManageRestarant
{
    /// <summary>From this restaurant on kitchens have no classes of their own.</summary>
    public const int First = 9;

    private readonly Dictionary<string, Func<GameObject>> templates = [];

    /// <summary>Learns to make the pictures of some dishes, for plates and for orders.</summary>
    public void Learn(string name, KitchenDish kind)
    {
        templates[name] = () => ConfigFood.Create(name, kind);
        for (var i = kind.first; i <= kind.last; i++)
        {
            var dish = i;
            templates[$"Food{dish}"] = () => ConfigFood.CreateOrdered(dish, kind);
        }
    }

    /// <summary>A new, hidden picture of a dish; null when the kitchen doesn't know it.</summary>
    public GameObject? CreateDish(string name, GameObject parent)
    {
        if (!templates.TryGetValue(name, out var build)) return null;
        var made = build();
        made.SetActive(false);
        made.Get<ConfigFood>()!.Restaurant = Restaurant;
        made.SetParent(parent);
        return made;
    }
}
