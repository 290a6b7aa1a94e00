/*
 * Builds the seafood restaurant from its template and wires up what the general builder leaves
 * open. After the bundle is loaded, the builder's callback gives each plate a lasting dish, each
 * juice station a glass that fills, and the ice machine its cups. StorageRes3 and FillingGlass
 * later work on the objects linked here. The component itself is added to the kitchen only to
 * offer OpenFood, which sets the level to playing.
 */
namespace Talmoria;

/// <summary>The seafood restaurant; lets its scene begin the level.</summary>
public sealed class ManageRes3 : Component
{
    public void OpenFood() => GameSetting.EnterLevelState(LevelState.Playing);

    [Template("Restaurant3")]
    private static GameObject Restaurant3()
    {
        Bundles.Load("res3");
        return new KitchenBuilder<ManageRestarant, ItemClickRes3, ClockRes3, StorageRes3>(3).Build(static (kitchen, _) =>
        {
            kitchen._idTrayFood = 4;
            kitchen.typeJuice = TypeJuice.Type2;
            kitchen.LstItemClickHelpingHand.Add(kitchen.LstItemClick[0]);
            // Dish 2 is just a starting picture for the plates that aren't STORAGE3;
            // StorageRes3.InitFoodStorage sets the real one through SetFood.
            foreach (var plate in kitchen.lstStorage.Cast<StorageRes3>()) PutDish(plate, plate._typeStorage == TypeStorage.STORAGE3 ? IDFOOD.ID10 : IDFOOD.ID2);
            foreach (var station in kitchen.ObjClockJuice) FillWhileWorking(station);
            kitchen.GameObject.Add<ManageRes3>();
            UseCups(kitchen.LstItemClick[ItemClickRes3.IceMachine]._clock!, kitchen.lstStorage.Skip(ItemClickRes3.FirstIcePlate));
        });
    }

    private static void PutDish(StorageRes3 plate, IDFOOD food)
    {
        var dish = ConfigFoodRes3.Create(food, false);
        dish.SetParent(plate._parentFood.Find("dish"));
        // Without this link StorageRes3.InitFoodStorage returns early and the plate shows no dish.
        plate._foodConfig = dish.Get<ConfigFoodRes3>();
    }

    // The glass fills in front of its empty picture.
    private static void FillWhileWorking(ClockJuice station)
    {
        if (station.item is not { } glass) return;
        // FillingGlass shows the glass again when it is enabled and hides it when it is disabled.
        glass.SetActive(false);
        var spine = glass.Add<ItemSpineRes3>(spine => (spine.itemType, spine.itemEffect) = (FoodType.JUICE, glass.Get<Rig>()));
        station.GameObject.Add<FillingGlass>(filling => filling.glass = spine);
    }

    // A plate that is emptied hides its cup, so that the machine fills it again.
    private static void UseCups(ClockBase iceMachine, IEnumerable<StorageBase> plates)
    {
        if (iceMachine.ObjProduct is { } figure) figure.GameObject.Add<ItemSpineRes3>(spine => (spine.itemType, spine.itemEffect) = (FoodType.SOUPPOT, figure));
        // The images have to be found before the next line reads them. Each of these plates needs
        // a "cup" child with an Image, or building the list fails.
        foreach (var plate in plates) plate.imgFood = plate.GameObject.Find("cup")?.Get<Image>();
        iceMachine.FriedFood = [.. plates.Select(static plate => plate.imgFood!.GameObject)];
        // One zero per cup keeps this list as long as FriedFood.
        iceMachine.LstCoffee = [.. plates.Select(static _ => 0)];
    }
}
