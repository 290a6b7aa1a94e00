/*
 * Builds the burger corner from its template, then completes the kitchen in the builder's
 * callback. It picks the items for the helping hand, marks the grills as having a pan, which
 * ClockRes4 checks when food is taken, and links each plate to the child objects that StorageRes4
 * shows.
 */
namespace Talmoria;

/// <summary>The kitchen of the burger corner.</summary>
public sealed class ManageRes4 : ManageRestarant
{
    /// <summary>
    /// Positions in LstItemClick; Fries is 16 here, while ItemClickRes4 uses 10 for fries as a
    /// dish.
    /// </summary>
    private const int Coffee = 11;
    private const int Fries = 16;

    [Template("Restaurant4")]
    private static GameObject Restaurant4()
    {
        Bundles.Load("res4");
        return new KitchenBuilder<ManageRes4, ItemClickRes4, ClockRes4, StorageRes4>(4).Build(static (kitchen, _) =>
        {
            kitchen.typeJuice = TypeJuice.Type2;
            kitchen.LstItemClickHelpingHand.AddRange([kitchen.LstItemClick[Coffee], kitchen.LstItemClick[Fries]]);
            // Each item up to PAN6 must have a clock.
            foreach (var item in kitchen.LstItemClick.Where(static item => item.TypePos <= TypeMovePos.PAN6)) item._clock!.isHavePan = true;
            foreach (var plate in kitchen.lstStorage.Cast<StorageRes4>()) FindFood(plate);
        });
    }

    /// <summary>
    /// The paths must match the plate's object tree. A child that isn't found leaves its field
    /// null, and StorageRes4 then skips that part.
    /// </summary>
    private static void FindFood(StorageRes4 plate)
    {
        var food = plate._parentFood;
        plate.imgFood = food.Find("size/burger")?.Get<Image>();
        plate.ObjFood = food.Find("hot dog");
        plate.BunHotDog = food.Find("hot dog/bun");
        plate.BunHogDog1 = food.Find("hot dog/bun/bread")?.Get<Image>();
        plate.Sausage = food.Find("hot dog/sausage")?.Get<Image>();
        plate.Vege = food.Find("hot dog/vegetable");
        plate.Vege2 = food.Find("hot dog/vegetable/slices")?.Get<Image>();
        plate.Sauce = food.Find("hot dog/ketchup")?.Get<Image>();
    }
}
