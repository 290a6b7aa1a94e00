namespace Talmoria;

/// <summary>The kitchen of the bakery.</summary>
public sealed class ManageRes6 : ManageRestarant
{
    private const int Juice = 7;

    /// <summary>The upgrade item that tells how many cake plates there are.</summary>
    private const int CakeOven = 4;

    [Template("Restaurant6")]
    private static GameObject Restaurant6()
    {
        Bundles.Load("res6");
        return new KitchenBuilder<ManageRes6, ItemClickRes6, ClockRes6, StorageRes6>(6).Build(static (kitchen, _) =>
        {
            kitchen._idTrayFood = CakeOven;
            kitchen.typeJuice = TypeJuice.Type3;
            kitchen.LstItemClickHelpingHand.Add(kitchen.LstItemClick[Juice]);
            foreach (var glass in kitchen.ObjClockJuice) glass.ObjProduct!.StartingAnimation = $"lv{GameSetting.Res6_Juice_Up}-empty";
            foreach (var plate in kitchen.lstStorage.Skip(ItemClickRes6.FirstCakePlate)) UseCake(plate);
        });
    }

    // The picture of a cake stays on its plate and is only shown or hidden.
    private static void UseCake(StorageBase plate)
    {
        plate.isDestroy = true;
        plate.imgFood = plate._parentFood.Find("cake")!.Get<Image>();
    }
}
