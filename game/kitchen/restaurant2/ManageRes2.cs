/*
 * Builds the pancake house from its template and wires up what is special to it. The builder makes
 * items and plates from the four types it is given; the callback then hands juice towers, cream
 * rigs and plate dishes to the components that use them.
 */
namespace Talmoria;

/// <summary>Builds the kitchen of the pancake house; it is managed as all kitchens are.</summary>
public static class ManageRes2
{
    private const int Juice = 0;
    private const int YogurtCups = 14;
    private const int EggPlates = 3;

    [Template("Restaurant2")]
    private static GameObject Restaurant2()
    {
        Bundles.Load("res2");
        return new KitchenBuilder<ManageRestarant, ItemClickRes2, ClockRes2, StorageRes2>(2).Build(static (kitchen, parts) =>
        {
            kitchen.typeJuice = TypeJuice.Type2;
            kitchen.LstItemClickHelpingHand.AddRange([kitchen.LstItemClick[Juice], kitchen.LstItemClick[YogurtCups]]);
            parts["juice"].Add<SetPosJuice>(juice => juice.lstSpine = RigsOf(parts, "tower"));
            foreach (var glass in kitchen.ObjClockJuice) glass.ObjProduct!.StartingAnimation = $"Lv{GameSetting.Res2_Machine_Juice_Up}{GameSetting.Res2_Juice_Up}_empty";
            var creams = RigsOf(parts, "cream");
            foreach (var cream in creams) cream.SetPicture("lever", $"res2/rig/ylever{GameSetting.Res2_Yogurt_Up}");
            ((ClockRes2)kitchen.LstItemClick[YogurtCups]._clock!).animCream = creams;
            for (var i = 0; i < kitchen.lstStorage.Count; i++)
            {
                var plate = kitchen.lstStorage[i];
                // The kind of a plate is settled here: 0 to 2 get an egg, later ones pancakes,
                // because Prepare arranges the images differently for the two.
                var dish = ConfigFoodRes2.Create(i < EggPlates ? IDFOOD.ID2 : IDFOOD.ID6, false);
                dish.SetParent(plate._parentFood);
                plate._configFood = dish.Get<ConfigFoodBase>();
            }
        });
    }

    /// <summary>
    /// Turns "tower" into the parts "tower 1" to "tower 3"; a name missing from the dictionary
    /// throws.
    /// </summary>
    private static Rig[] RigsOf(Dictionary<string, GameObject> parts, string name) => [.. Enumerable.Range(1, 3).Select(number => parts[$"{name} {number}"].Get<Rig>()!)];
}
