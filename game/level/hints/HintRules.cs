/*
 * Works out which object the player should tap next for a dish. Find chooses the plates and
 * stations by restaurant and plain dish. FindStep looks at the plates first, and only when it
 * returns null do FindOven or FindPan look for something finished to take or a free station to
 * fill. Nothing is stored: each answer is read from the level as it stands, and AutoTutorial turns
 * it into a hand.
 */
namespace Talmoria;

/// <summary>Finds what brings an ordered dish forward, in the kitchens that point at it.</summary>
public static class HintRules
{
    /// <summary>
    /// Like the other item numbers here, these are indexes into LstItemClick.
    /// </summary>
    private const int Drinks = 0;
    private const int Dough = 5;
    private const int YogurtMachine = 13;

    /// <summary>The middle of a drink, above its foot.</summary>
    private static readonly Vector2 Glass = new(0, 55);

    /// <summary>Where the hand goes; without a target there is none now, and none until the next tap unless it may come later.</summary>
    public readonly record struct Hint(GameObject? Target, ItemClickBase? Item = null, Vector2 Offset = default, bool ComesLater = false);

    /// <summary>
    /// AutoTutorial doesn't count this as shown and asks again in the next frame, while a default
    /// hint keeps it quiet.
    /// </summary>
    private static Hint Later => new(null, ComesLater: true);

    /// <summary>The next step for a dish in the current restaurant.</summary>
    public static Hint Find(GameManage level, int dish)
    {
        if (dish == 1) return FindDrink(level);
        var restaurant = GameSetting.IDRestaurant;
        if (!Recipes.IsKnown(restaurant, dish)) return default;
        if (restaurant == 1) return FindStep(level, dish, 0, 4) ?? FindOven(level);
        var plain = Recipes.PlainOf(restaurant, dish);
        if (plain == 10) return FindYogurt(level);
        var isEgg = plain == 2;
        // Both kinds of plates share lstStorage: those for plain dish 2 start at 0, the others at
        // 3. The setting tells how many of them are looked at.
        var firstPlate = isEgg ? 0 : 3;
        var plates = isEgg ? GameSetting.Res2_Storage1_Up : GameSetting.Res2_Storage2_Up;
        return FindStep(level, dish, firstPlate, plates)
            ?? (isEgg ? FindPan(level, firstPlate, plates, 1, GameSetting.Pan_Egg_Up, 7) : FindPan(level, firstPlate, plates, 4, GameSetting.Pan_Flour_Up, 10));
    }

    // The dish itself is served; else the one that lacks least gets its next topping.
    private static Hint? FindStep(GameManage level, int dish, int firstPlate, int plates)
    {
        var used = level.lstStorage.Skip(firstPlate).Take(plates).ToArray();
        if (Array.Find(used, plate => plate.IDFood == dish) is { } ready) return new Hint(ready.GameObject);
        var restaurant = GameSetting.IDRestaurant;
        // Only steps that start from something on a plate count. A start with two foods beats a
        // start with one, and equal ones go by the lower number.
        var next = Guides.Of(restaurant).Toppings
            .Where(step => Recipes.LeadsTo(restaurant, step.Dish, dish) && Array.Exists(used, plate => plate.IDFood == step.From))
            .OrderByDescending(step => Recipes.FoodsOf(restaurant, step.From).Length).ThenBy(static step => step.From)
            .FirstOrDefault();
        // Null sends the caller on to the stations. A missing item gives Later instead, which ends
        // the search.
        return next == null ? null : At(level, next.Item);
    }

    private static Hint FindOven(GameManage level)
    {
        // All four ovens are checked for finished ones, but below a setting of 2 only the first
        // two count as room for new dough.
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
        // Raw food is offered only when both a plate and a pan are free. With firstPan 4 and two
        // pans, items 4 and 5 are checked.
        return HasEmptyPlate(level, firstPlate, plates) && HasFree(level, firstPan, pans) ? At(level, raw) : Later;
    }

    private static Hint FindDrink(GameManage level)
    {
        if (level.LstItemClick.ElementAtOrDefault(Drinks) is not { } machine) return default;
        // Without a complete glass the answer is default, not Later, so no hand comes until showAT
        // is cleared.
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
        // The machine itself is offered only while its station is hidden and every cup entry is 0.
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
            // A station counts as free while isNull is false; a missing one doesn't count.
            if (StationOf(level, i) is { isNull: false }) return true;
        }
        return false;
    }

    /// <summary>
    /// Null for a missing item and for one without a station, so that the patterns of the callers
    /// simply don't match.
    /// </summary>
    private static ClockBase? StationOf(GameManage level, int item) => level.LstItemClick.ElementAtOrDefault(item)?._clock;

    private static Hint At(GameManage level, int item) => level.LstItemClick.ElementAtOrDefault(item) is { } thing ? new Hint(thing.GameObject, thing) : Later;
}
