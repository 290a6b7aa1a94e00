namespace Talmoria;

/// <summary>A tray whose portions are served or put on dishes, in a kitchen that is described by data alone.</summary>
public sealed class TrayFood : ItemClickBase
{
    public StorageBase[] _storage = [];

    /// <summary>The upgrade item that tells how many portions and plates are in use.</summary>
    public int idItemCheckUpgrade;

    /// <summary>The dishes that a portion fits, and what it makes of each.</summary>
    public int[] lstIDFoodCheck = [];
    public int[] lstIDFoodConfig = [];

    public int idFoodServe;
    public string NameSound = "snd_zq_GetPlate";
    public TypeClickTrayFood typeClick;

    public override int ReadyDish => typeClick == TypeClickTrayFood.Serve ? TapVerbs.ReadyPortion(_itemClick?._clock, LevelOf(idItemCheckUpgrade), idFoodServe) : 0;

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        var inUse = LevelOf(idItemCheckUpgrade);
        if (_itemClick?._clock is not { } machine) return;
        if (TapVerbs.FindPortion(machine, inUse) is not (>= 0 and var portion)) TapVerbs.WaitFor(machine);
        else if (typeClick == TypeClickTrayFood.Serve) TapVerbs.Serve(idFoodServe, machine.FriedFood[portion], () => Take(machine, portion));
        else if (TapVerbs.AddTopping(new ToppingMap(lstIDFoodCheck, lstIDFoodConfig), _storage.Take(inUse)) != null) Take(machine, portion);
    }

    private void Take(ClockBase machine, int portion)
    {
        machine.FriedFood[portion].SetActive(false);
        machine.LstCoffee[portion] = 0;
        machine.isComplete = false;
        AudioManage.instance._sound.PlayOneShot(Sounds.Get("Sounds/" + NameSound));
    }
}
