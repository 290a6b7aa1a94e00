namespace Talmoria;

/// <summary>Plates that get a new dish from a template each time, instead of showing one that is always there.</summary>
public static class TemplatePlate
{
    /// <summary>Puts a new dish on a plate.</summary>
    public static void Put(StorageBase plate, string template, IDFOOD picture)
    {
        if (KitchenContent.Create(template, plate._parentFood) is not { } dish) return;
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
