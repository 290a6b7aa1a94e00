namespace Talmoria;

/// <summary>The kitchen of the pizzeria.</summary>
public sealed class ManageRes8 : ManageRestarant
{
    private const int PizzaPlates = 3;

    [Template("Restaurant8")]
    private static GameObject Restaurant8()
    {
        Bundles.Load("res8");
        return new KitchenBuilder<ManageRes8, ItemClickRes8, ClockRes8, StorageRes8>(8).Build(static (kitchen, parts) =>
        {
            kitchen.typeJuice = TypeJuice.Type1;
            kitchen.ObjClockJuice[0].StandOver(parts);
            foreach (var item in kitchen.LstItemClick)
            {
                if (item._clock is ClockRes8 { _typeClock: TypeClock.PAN1 } oven) PutPizza(oven);
            }
            foreach (var plate in kitchen.lstStorage.Take(PizzaPlates).Cast<StorageRes8>())
            {
                // Raw pizzas are no dishes yet.
                plate.isDontServe = true;
                plate.Get<TriggerStorage>()!.Tapped = plate.CookPizza;
            }
        });
    }

    private static void PutPizza(ClockRes8 oven)
    {
        var pizza = ConfigFoodRes8.Create(IDFOOD.ID1, false);
        pizza.Add<ItemClickEffect>();
        pizza.SetParent(oven.item!);
        oven.ConfigFood = pizza.Get<ConfigFoodRes8>()!;
        oven.ObjPan = oven.GameObject.Parent!.Find("door")!.Get<Rig>()!;
    }
}
