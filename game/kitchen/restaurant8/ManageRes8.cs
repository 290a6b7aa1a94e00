namespace Talmoria;

/// <summary>The kitchen of the pizzeria.</summary>
public sealed class ManageRes8 : ManageRestarant
{
    private const int Juice = 0;
    private const int PizzaPlates = 3;

    [Template("Restaurant8")]
    private static GameObject Restaurant8()
    {
        Bundles.Load("res8");
        return new KitchenBuilder<ManageRes8, ItemClickRes8, ClockRes8, StorageRes8>(8).Build(static (kitchen, parts) =>
        {
            (kitchen._idMachineJuice, kitchen._idPan1, kitchen._idStorage1, kitchen._idStorage2) = (1, 2, 5, 6);
            kitchen.typeJuice = TypeJuice.Type1;
            PlaceJug((ClockJuice)kitchen.LstItemClick[Juice]._clock!, parts);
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

    private static void PlaceJug(ClockJuice juice, Dictionary<string, GameObject> parts)
    {
        var over = Enumerable.Range(1, 3).Select(glass => parts[$"over glass {glass}"].LocalPosition).ToArray();
        juice.PosCup1_lv1 = juice.PosCup1_lv2 = juice.PosCup1_lv3 = over[0];
        juice.PosCup2_lv2 = juice.PosCup2_lv3 = over[1];
        juice.PosCup3_lv3 = over[2];
    }
}
