namespace Talmoria;

/// <summary>Finds what brings an ordered dish forward, in the kitchens that point at it.</summary>
public static class HintRules
{
    private const int Drinks = 0;
    private const int Dough = 5;
    private const int YogurtMachine = 13;

    /// <summary>Says that the dish stands on the plate and only has to be served.</summary>
    private const int Serve = -1;

    /// <summary>The middle of a drink, above its foot.</summary>
    private static readonly Vector2 Glass = new(0, 55);

    /// <summary>For each dish: with this on a plate, tap that item. The first match counts.</summary>
    private static readonly Dictionary<int, (int OnPlate, int Item)[]> Donuts = new()
    {
        [2] = [(2, Serve)],
        [3] = [(3, Serve), (2, 8)],
        [4] = [(4, Serve), (2, 6)],
        [5] = [(5, Serve), (3, 9), (2, 8)],
        [6] = [(6, Serve), (4, 7), (2, 6)],
    };

    private static readonly Dictionary<int, (int OnPlate, int Item)[]> Breakfast = new()
    {
        [2] = [(2, Serve)],
        [3] = [(3, Serve), (2, 8)],
        [4] = [(4, Serve), (2, 9)],
        [5] = [(5, Serve), (3, 9), (4, 8), (2, 8)],
        [6] = [(6, Serve)],
        [7] = [(7, Serve), (6, 11)],
        [8] = [(8, Serve), (6, 12)],
        [9] = [(9, Serve), (7, 12), (8, 11), (6, 11)],
    };

    /// <summary>Where the hand goes; without a target there is none now, and none until the next tap unless it may come later.</summary>
    public readonly record struct Hint(GameObject? Target, ItemClickBase? Item = null, Vector2 Offset = default, bool ComesLater = false);

    private static Hint Later => new(null, ComesLater: true);

    /// <summary>The next step for a dish in the current restaurant.</summary>
    public static Hint Find(GameManage level, int dish)
    {
        if (dish == 1) return FindDrink(level);
        if (GameSetting.IDRestaurant == 1) return Donuts.TryGetValue(dish, out var steps) ? FindStep(level, steps, 0, 4) ?? FindOven(level) : default;
        if (dish == 10) return FindYogurt(level);
        if (!Breakfast.TryGetValue(dish, out var ways)) return default;
        var isEgg = dish < 6;
        var firstPlate = isEgg ? 0 : 3;
        var plates = isEgg ? GameSetting.Res2_Storage1_Up : GameSetting.Res2_Storage2_Up;
        return FindStep(level, ways, firstPlate, plates)
            ?? (isEgg ? FindPan(level, firstPlate, plates, 1, GameSetting.Pan_Egg_Up, 7) : FindPan(level, firstPlate, plates, 4, GameSetting.Pan_Flour_Up, 10));
    }

    private static Hint? FindStep(GameManage level, (int OnPlate, int Item)[] steps, int firstPlate, int plates)
    {
        foreach (var (onPlate, item) in steps)
        {
            for (var i = firstPlate; i < firstPlate + plates && i < level.lstStorage.Count; i++)
            {
                if (level.lstStorage[i].IDFood != onPlate) continue;
                return item == Serve ? new Hint(level.lstStorage[i].GameObject) : At(level, item);
            }
        }
        return null;
    }

    private static Hint FindOven(GameManage level)
    {
        for (var oven = 1; oven <= 4; oven++)
        {
            if (StationOf(level, oven) is { isComplete: true }) return At(level, oven);
        }
        return HasFree(level, 1, GameSetting.Pan_Donut_Up >= 2 ? 4 : 2) ? At(level, Dough) : Later;
    }

    private static Hint FindPan(GameManage level, int firstPlate, int plates, int firstPan, int pans, int raw)
    {
        for (var pan = firstPan; pan < firstPan + pans; pan++)
        {
            if (StationOf(level, pan) is { isComplete: true }) return At(level, pan);
        }
        return HasEmptyPlate(level, firstPlate, plates) && HasFree(level, firstPan, pans) ? At(level, raw) : Later;
    }

    private static Hint FindDrink(GameManage level)
    {
        if (level.LstItemClick.ElementAtOrDefault(Drinks) is not { } machine) return default;
        var ready = machine.Lstclock.Take(3).FirstOrDefault(static glass => glass.isComplete);
        return ready?.ObjProduct == null ? default : new Hint(ready.ObjProduct.GameObject, machine, Glass);
    }

    private static Hint FindYogurt(GameManage level)
    {
        if (level.LstItemClick.ElementAtOrDefault(YogurtMachine) is not { _clock: { } station } machine) return Later;
        for (var cup = 0; cup < Math.Min(GameSetting.Res2_MachineYogurt_Up, station.LstCoffee.Count); cup++)
        {
            if (station.LstCoffee[cup] != 0 && cup < station.FriedFood.Length) return new Hint(station.FriedFood[cup], machine);
        }
        return !station.GameObject.ActiveInHierarchy && station.LstCoffee.TrueForAll(static cup => cup == 0) ? At(level, YogurtMachine) : Later;
    }

    private static bool HasEmptyPlate(GameManage level, int first, int count)
    {
        for (var i = first; i < first + count && i < level.lstStorage.Count; i++)
        {
            if (!level.lstStorage[i].isFull) return true;
        }
        return false;
    }

    private static bool HasFree(GameManage level, int first, int count)
    {
        for (var i = first; i < first + count; i++)
        {
            if (StationOf(level, i) is { isNull: false }) return true;
        }
        return false;
    }

    private static ClockBase? StationOf(GameManage level, int item) => level.LstItemClick.ElementAtOrDefault(item)?._clock;

    private static Hint At(GameManage level, int item) => level.LstItemClick.ElementAtOrDefault(item) is { } thing ? new Hint(thing.GameObject, thing) : Later;
}
