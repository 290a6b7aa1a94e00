namespace Talmoria;

/// <summary>Plates that get a new dish from a template each time, instead of showing one that is always there.</summary>
public static class TemplatePlate
{
    /// <summary>Shows a dish. The plain ones come new from their templates, toppings are added to what lies there.</summary>
    public static void Show(StorageBase plate, int dish, Dictionary<int, string> plain)
    {
        plate.imgFood?.GameObject.SetActive(false);
        plate.ObjFood = null;
        var picture = DishNumber.ToPicture(dish);
        if (plain.TryGetValue(dish, out var template)) Put(plate, template, picture);
        else plate._configFood?.SetFood(picture);
    }

    /// <summary>Puts a new dish on a plate.</summary>
    public static void Put(StorageBase plate, string template, IDFOOD picture)
    {
        if (KitchenContent.Create(plate.Restaurant, template, plate._parentFood) is not { } dish) return;
        plate.ObjFood = dish;
        dish.SetActive(true);
        if (!Alive(plate._configFood))
        {
            plate._configFood = dish.Get<ConfigFoodBase>();
            plate._configFood?.SetFood(picture);
        }
        dish.Get<DisableDish>()?.OnActiveDish(false);
        plate._pos = Vector2.Zero;
        dish.LocalScale = new Vector2(plate._scale);
        dish.LocalPosition = plate._pos;
    }
}
