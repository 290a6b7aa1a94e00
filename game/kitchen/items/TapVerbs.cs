namespace Talmoria;

/// <summary>What taps do in every kitchen. Groups are places in the kitchen's lists, the first ones of which are in use.</summary>
public static class TapVerbs
{
    private const int Drink = 1;

    /// <summary>Tap on raw food: it goes into the first free pan.</summary>
    public static void TapRaw(int firstPan, int inUse)
    {
        AudioManage.instance.PlayFoodClick();
        StartFree(firstPan, inUse);
    }

    /// <summary>Tap on a topping: it goes onto the first dish that takes it.</summary>
    public static bool TapTopping(ToppingMap topping)
    {
        AudioManage.instance.PlayGetPlate();
        return AddTopping(topping);
    }

    /// <summary>Tap on a machine, or on what it is filled with.</summary>
    public static void TapMachine(ClockBase? machine)
    {
        AudioManage.instance.PlayGetPlate();
        StartMachine(machine);
    }

    /// <summary>Starts the first free one of some pans.</summary>
    public static ClockBase? StartFree(int firstPan, int inUse) => StartFree(ManageRestarant.Items.Skip(firstPan).Take(inUse));

    public static ClockBase? StartFree(IEnumerable<ItemClickBase> pans)
    {
        var free = FindFree(pans);
        free?.GameObject.SetActive(true);
        Answer(free != null, () => FindFree(pans) != null);
        if (free == null) ManageRestarant.PointOutBurnt(pans);
        return free;
    }

    /// <summary>Starts a machine, unless it works already.</summary>
    public static void StartMachine(ClockBase? machine)
    {
        if (machine is { GameObject.ActiveSelf: false }) machine.GameObject.SetActive(true);
        else if (machine != null) ManageRestarant.Await(() => !machine.GameObject.ActiveSelf);
    }

    /// <summary>There is nothing to take yet. A tap that comes only a moment too early waits for it.</summary>
    public static void WaitFor(params IEnumerable<ClockBase> stations)
    {
        var list = stations.ToArray();
        if (Array.Find(list, static station => station.IsAlmostReady) is { } next) ManageRestarant.Await(() => next.isComplete);
        else ManageRestarant.AnswerNotYet(Array.Exists(list, static station => station.IsCooking));
    }

    /// <summary>Tap on a pan: ready food goes onto a plate, burnt food away at a double tap.</summary>
    public static void TapPan(this ItemClickBase pan, Action takeOut)
    {
        if (pan._clock is not { } clock) return;
        if (clock.Burn) pan.CheckRemoveFood(() => ThrowAway(clock));
        else if (clock.isComplete) takeOut();
        else WaitFor(clock);
    }

    /// <summary>Puts the food of a pan on the first free plate; without one it stays in the pan.</summary>
    public static bool MoveToPlate(this ItemClickBase pan, int firstPlate, int inUse, int dish) => pan.MoveToPlate(Plates(firstPlate, inUse), dish);

    public static bool MoveToPlate(this ItemClickBase pan, IEnumerable<StorageBase> plates, int dish)
    {
        var free = plates.FirstOrDefault(static plate => !plate.isFull);
        ManageRestarant.Answer(free != null);
        if (free == null) return false;
        free.InitFoodStorage(dish);
        free.isFull = true;
        pan.EmptyOnto(free);
        return true;
    }

    /// <summary>Puts the food of a pan on the first dish that takes it; without one it stays in the pan.</summary>
    public static bool MoveOntoDish(this ItemClickBase pan, ToppingMap food, int firstPlate, int inUse)
    {
        if (AddTopping(food, Plates(firstPlate, inUse)) is not { } plate) return false;
        pan.EmptyOnto(plate);
        return true;
    }

    /// <summary>Puts a topping on the first dish that takes it, of whatever kind.</summary>
    public static bool AddTopping(ToppingMap topping) => AddTopping(topping, ManageRestarant.Plates) != null;

    public static StorageBase? AddTopping(ToppingMap topping, IEnumerable<StorageBase> plates)
    {
        var topped = FindFor(topping, plates);
        topped?.InitFoodStorage(topping.On(topped.IDFood));
        Answer(topped != null, () => FindFor(topping, plates) != null);
        return topped;
    }

    /// <summary>Offers the first ready drink to the guests; once taken, the next one is made.</summary>
    public static void ServeDrink(this ItemClickBase drinks, int inUse, Action<ClockBase>? taken = null)
    {
        if (drinks.FindDrink(inUse) is not { } clock)
        {
            WaitFor(drinks.Lstclock.Take(inUse));
            return;
        }
        Serve(Drink, clock.ObjProduct?.GameObject ?? clock.ImgProduct?.GameObject ?? clock.GameObject, () =>
        {
            AudioManage.instance.PlayGetDrink();
            clock.isComplete = false;
            taken?.Invoke(clock);
            clock.GameObject.SetActive(true);
        });
    }

    /// <summary>What <see cref="ServeDrink"/> offers now; 0 when nothing is ready.</summary>
    public static int ReadyDrink(this ItemClickBase drinks, int inUse) => drinks.FindDrink(inUse) != null ? Drink : 0;

    /// <summary>Somebody wants the drink of this station. Of several ready ones as many count as are wanted.</summary>
    public static bool IsAwaitedDrink(this ItemClickBase drinks, ClockBase station) =>
        station.isComplete && drinks.ReadyDish == Drink && drinks.CountReadyGlasses(station) < GameManage.Instance?.CountOrders(Drink);

    /// <summary>What <see cref="ServePortion"/> offers now; 0 when nothing is ready.</summary>
    public static int ReadyPortion(ClockBase? machine, int inUse, int dish) => machine != null && FindPortion(machine, inUse) >= 0 ? dish : 0;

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
    public static void FillPlates(int firstPlate, int inUse, int dish) => FillPlates(Plates(firstPlate, inUse), dish);

    public static void FillPlates(IEnumerable<StorageBase> plates, int dish)
    {
        foreach (var plate in plates.Where(static plate => !plate.isFull))
        {
            plate.InitFoodStorage(dish);
            plate.isFull = true;
        }
    }

    /// <summary>The place of the first ready portion of a machine; below 0 when there is none.</summary>
    public static int FindPortion(ClockBase machine, int inUse) => machine.LstCoffee.FindIndex(0, Math.Min(inUse, machine.LstCoffee.Count), static portion => portion != 0);

    /// <summary>
    /// Offers the first ready portion of a machine to the guests. What is left of it is hidden, unless the callback does something else with it.
    /// Where there is none and the machine stands still, the player's tap starts it.
    /// </summary>
    public static void ServePortion(ClockBase? machine, int inUse, int dish, Action<GameObject>? taken = null)
    {
        if (machine == null) return;
        if (FindPortion(machine, inUse) is not (>= 0 and var slot))
        {
            if (ManageRestarant.IsTapped && machine is { GameObject.ActiveSelf: false } and not ClockJuice) StartMachine(machine);
            else WaitFor(machine);
            return;
        }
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

    private static ClockBase? FindDrink(this ItemClickBase drinks, int inUse)
    {
        for (var i = 0; i < inUse && i < drinks.Lstclock.Length; i++)
        {
            if (drinks.Lstclock[i].isComplete) return drinks.Lstclock[i];
        }
        return null;
    }

    private static ClockBase? FindFree(IEnumerable<ItemClickBase> pans) => pans.Select(static pan => pan._clock).FirstOrDefault(static clock => clock is { isNull: false });

    private static StorageBase? FindFor(ToppingMap topping, IEnumerable<StorageBase> plates) => plates.FirstOrDefault(plate => plate.isFull && topping.On(plate.IDFood) > 0);

    private static void Answer(bool done, Func<bool> isPossible)
    {
        ManageRestarant.Answer(done);
        if (!done) ManageRestarant.Await(isPossible);
    }

    // What comes from a station is hot.
    private static void EmptyOnto(this ItemClickBase pan, StorageBase plate)
    {
        if (pan._clock == null) return;
        pan._clock.GetFood();
        plate.Steam();
    }

    private static void ThrowAway(ClockBase clock)
    {
        ManageRestarant.ThrowAway(clock.ObjProduct?.GameObject ?? clock.GameObject);
        clock.GetFood();
        clock.Burn = false;
    }

    private static IEnumerable<StorageBase> Plates(int first, int inUse) => ManageRestarant.Plates.Skip(first).Take(inUse);
}
