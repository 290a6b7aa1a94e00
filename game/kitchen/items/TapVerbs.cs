namespace Talmoria;

/// <summary>What taps do in every kitchen. Groups are places in the kitchen's lists, the first ones of which are in use.</summary>
public static class TapVerbs
{
    /// <summary>Starts the first free one of some pans.</summary>
    public static ClockBase? StartFree(int firstPan, int inUse)
    {
        for (var i = 0; i < inUse; i++)
        {
            if (Pan(firstPan + i) is not { isNull: false } free) continue;
            free.GameObject.SetActive(true);
            return free;
        }
        return null;
    }

    /// <summary>Starts a machine, unless it works already.</summary>
    public static void StartMachine(ClockBase? machine)
    {
        if (machine is { GameObject.ActiveSelf: false }) machine.GameObject.SetActive(true);
    }

    /// <summary>Tap on a pan: ready food goes onto a plate, burnt food away at a double tap.</summary>
    public static void TapPan(this ItemClickBase pan, Action takeOut)
    {
        if (pan._clock is not { } clock) return;
        if (clock.Burn) pan.CheckRemoveFood(() => ThrowAway(clock));
        else if (clock.isComplete) takeOut();
    }

    /// <summary>Puts the food of a pan on the first free plate; without one it stays in the pan.</summary>
    public static bool MoveToPlate(this ItemClickBase pan, int firstPlate, int inUse, int dish)
    {
        for (var i = firstPlate; i < firstPlate + inUse; i++)
        {
            if (Plate(i) is not { isFull: false } plate) continue;
            pan._clock?.GetFood();
            plate.InitFoodStorage(dish);
            plate.isFull = true;
            return true;
        }
        return false;
    }

    /// <summary>Puts a topping on the first dish that takes it.</summary>
    public static bool AddTopping(ToppingMap topping, int firstPlate, int inUse)
    {
        for (var i = firstPlate; i < firstPlate + inUse; i++)
        {
            if (Plate(i) is not { isFull: true } plate || topping.On(plate.IDFood) is not (> 0 and var dish)) continue;
            plate.InitFoodStorage(dish);
            return true;
        }
        return false;
    }

    /// <summary>Offers the first ready drink to the guests; once taken, the next one is made.</summary>
    public static void ServeDrink(this ItemClickBase drinks, int inUse, Action<ClockBase> taken)
    {
        for (var i = 0; i < inUse && i < drinks.Lstclock.Length; i++)
        {
            var clock = drinks.Lstclock[i];
            if (!clock.isComplete) continue;
            Serve(1, clock.ObjProduct?.GameObject ?? clock.ImgProduct?.GameObject ?? clock.GameObject, () =>
            {
                AudioManage.instance.PlayGetDrink();
                clock.isComplete = false;
                taken(clock);
                clock.GameObject.SetActive(true);
            });
            return;
        }
    }

    /// <summary>Fills the portions of a machine that are in use with a new batch and empties the others.</summary>
    public static void FillPortions(ClockBase machine, int inUse, Action<GameObject> show)
    {
        for (var i = 0; i < machine.FriedFood.Length; i++)
        {
            machine.LstCoffee[i] = i < inUse ? 1 : 0;
            if (i < inUse) show(machine.FriedFood[i]);
            machine.FriedFood[i].SetActive(i < inUse);
        }
    }

    /// <summary>Puts a new dish on each free plate.</summary>
    public static void FillPlates(int firstPlate, int inUse, int dish)
    {
        for (var i = firstPlate; i < firstPlate + inUse; i++)
        {
            if (Plate(i) is not { } plate || (plate.isFull && Alive(plate._configFood))) continue;
            plate.InitFoodStorage(dish);
            plate.isFull = true;
        }
    }

    /// <summary>Offers the first ready portion of a machine to the guests. What is left of it is hidden, unless the callback does something else with it.</summary>
    public static void ServePortion(ClockBase machine, int inUse, int dish, Action<GameObject>? taken = null)
    {
        var slot = machine.LstCoffee.FindIndex(0, Math.Min(inUse, machine.LstCoffee.Count), static portion => portion != 0);
        if (slot < 0) return;
        var portion = machine.FriedFood[slot];
        portion.Get<ItemClickEffect>()?.OnClickScale(null);
        Serve(dish, portion, () =>
        {
            machine.LstCoffee[slot] = 0;
            machine.isComplete = false;
            AudioManage.instance.PlayGetDrink();
            if (taken != null) taken(portion);
            else portion.SetActive(false);
        });
    }

    /// <summary>Offers a dish that lies on no plate to the guests.</summary>
    public static void Serve(int dish, GameObject place, Action taken) => GameManage.Instance?.ServeCustomer(dish, place, taken, null, true, true, true, null);

    private static void ThrowAway(ClockBase clock)
    {
        ManageRestarant.ThrowAway(clock.ObjProduct?.GameObject ?? clock.GameObject);
        clock.GetFood();
        clock.Burn = false;
    }

    private static ClockBase? Pan(int index) => ManageRestarant.Items.ElementAtOrDefault(index)?._clock;

    private static StorageBase? Plate(int index) => ManageRestarant.Plates.ElementAtOrDefault(index);
}
