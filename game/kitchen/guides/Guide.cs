namespace Talmoria;

/// <summary>How a kitchen is worked: which tap comes next for what the guests want. Numbers of items, pans and plates are places in the kitchen's lists.</summary>
public class Guide
{
    /// <summary>What is cooked in pans, or made by a machine, and put on plates.</summary>
    public required Line[] Lines { get; init; }

    /// <summary>What each topping makes of a dish.</summary>
    public Topping[] Toppings { get; init; } = [];

    /// <summary>What guests get straight from a machine.</summary>
    public required Dictionary<int, Portion> Portions { get; init; }

    protected static List<ItemClickBase> Items => GameManage.Instance!.LstItemClick;

    protected static List<StorageBase> Plates => GameManage.Instance!.lstStorage;

    /// <summary>Whether no rule of the level forbids to throw food away.</summary>
    protected static bool MayThrowAway => GameSetting.Condition_Level != LevelRule.NoTrash;

    /// <summary>All that toppings make of the dishes of a restaurant. Each is told by its number in the upgrade table and the item that puts it on.</summary>
    public static Topping[] Topped(int restaurant, params (int Food, int Item)[] toppings) =>
        [.. from topping in toppings
            from step in Recipes.Topping(restaurant, topping.Food).Steps
            select new Topping(step.To, step.From, topping.Item)];

    /// <summary>Whether what has burnt had no place on a plate. Where it was thrown away already, any kind of dish that fills all its plates tells so.</summary>
    public virtual bool HadNoPlate
    {
        get
        {
            var cooked = Array.FindAll(Lines, static line => line.Raw != line.FirstPan && PlatesOf(line).Any());
            var burnt = Array.FindAll(cooked, static line => Pans(line).Any(static pan => pan._clock!.Burn));
            return Array.Exists(burnt.Length > 0 ? burnt : cooked, line => PlatesOf(line).All(plate => plate.isFull && !TakesFood(plate)));
        }
    }

    /// <summary>
    /// What to tap for the dishes that are wanted, the most urgent first; null when there is nothing to do but wait. With nothing else to do, who works
    /// ahead makes what may be ordered next.
    /// </summary>
    public virtual GameObject? Next(IEnumerable<int> wanted, bool ahead = true)
    {
        if (Lines.Select(SaveFromBurning).FirstOrDefault(static pan => pan != null) is { } smoking) return smoking;
        if (Lines.Select(line => Refill(line, wanted)).FirstOrDefault(static raw => raw != null) is { } refilled) return refilled;
        var free = Plates.Where(IsOpen).ToList();
        var missing = Lines.ToDictionary(static line => line.Dish, static _ => 0);
        foreach (var dish in wanted)
        {
            if (Portions.TryGetValue(dish, out var portion))
            {
                if (Take(portion) is { } taken) return taken;
                continue;
            }
            if (free.Find(plate => plate.IDFood == dish) is { } ready) return ready.GameObject;
            if (StepTowards(dish, free) is { } topping) return topping;
            missing[PlainOf(dish)]++;
        }
        return (MayThrowAway ? Lines.SelectMany(Pans).FirstOrDefault(static pan => pan._clock!.Burn)?.GameObject : null)
            ?? Lines.OrderByDescending(line => missing[line.Dish]).Select(Make).FirstOrDefault(static target => target != null);

        GameObject? Make(Line line) => missing[line.Dish] > 0 ? Cook(line, missing[line.Dish], ahead) ?? ClearPlate(line, free) : ahead ? Cook(line, 0, true) : null;
    }

    /// <summary>What to tap to put a topping on a dish; null when it isn't ready yet.</summary>
    protected virtual GameObject? Add(int item) => Items[item].GameObject;

    /// <summary>What to tap to serve a portion, or to have some made; null when one has to wait for it.</summary>
    protected static GameObject? Take(Portion portion)
    {
        var served = Items[portion.Item];
        if (portion.Machine is not { } number) return served.Lstclock.Any(static cup => cup.isComplete) ? served.GameObject : null;
        var machine = Items[number]._clock!;
        if (machine.LstCoffee.Any(static cup => cup != 0)) return served.GameObject;
        return machine.GameObject.ActiveSelf ? null : Items[number].GameObject;
    }

    /// <summary>What to tap to get more of a dish out of its pans or into them.</summary>
    protected virtual GameObject? Cook(Line line, int missing, bool ahead = true)
    {
        var pans = Pans(line).ToArray();
        var freePlates = PlatesOf(line).Count(TakesFood);
        if (freePlates > 0 && Array.Find(pans, static pan => pan._clock!.isComplete) is { } done) return done.GameObject;
        var cooking = pans.Count(IsBusy);
        return cooking < pans.Length && cooking < missing + (ahead ? freePlates : 0) ? Items[line.Raw].GameObject : null;
    }

    private GameObject? SaveFromBurning(Line line) => Pans(line).Any(static pan => pan._clock is { isComplete: true, OpenEffectBurn: true }) ? Cook(line, 0) : null;

    // An empty pan comes first: it cooks while the rest is done.
    private GameObject? Refill(Line line, IEnumerable<int> wanted)
    {
        var pans = Pans(line).ToArray();
        var cooking = pans.Count(IsBusy);
        var cooked = PlatesOf(line).Count(plate => !TakesFood(plate));
        return cooking < pans.Length && cooking + cooked < wanted.Count(dish => PlainOf(dish) == line.Dish) ? Items[line.Raw].GameObject : null;
    }

    private static bool IsBusy(ItemClickBase pan) => pan._clock!.isNull || pan._clock.GameObject.ActiveSelf;

    /// <summary>The pans of a line that are there.</summary>
    protected static IEnumerable<ItemClickBase> Pans(Line line) => Items.Skip(line.FirstPan).Take(line.Pans).Where(IsOpen);

    /// <summary>The plates of a line that are there.</summary>
    protected static IEnumerable<StorageBase> PlatesOf(Line line) => Plates.Skip(line.FirstPlate).Take(line.Plates).Where(IsOpen);

    /// <summary>Whether food from a pan can come onto a plate.</summary>
    protected virtual bool TakesFood(StorageBase plate) => !plate.isFull;

    /// <summary>Whether the player has something already.</summary>
    protected static bool IsOpen(Component thing) => thing.GameObject.ActiveInHierarchy;

    /// <summary>The next topping on the way to a dish; null when no plate is on that way. The plate is taken out of the free ones: it is kept for this dish.</summary>
    protected GameObject? StepTowards(int dish, List<StorageBase> free)
    {
        foreach (var step in Toppings.Where(step => step.Dish == dish))
        {
            if (free.Find(plate => plate.IDFood == step.From) is { } plate && plate == FirstTaking(step.Item))
            {
                free.Remove(plate);
                return Add(step.Item);
            }
            if (StepTowards(step.From, free) is { } earlier) return earlier;
        }
        return null;
    }

    // A topping falls on the first dish that takes it, whoever wants that one.
    private StorageBase? FirstTaking(int item) =>
        Plates.Find(plate => IsOpen(plate) && plate.isFull && Array.Exists(Toppings, step => step.Item == item && step.From == plate.IDFood));

    // A dish that nobody wants any more is thrown away when all plates are full, unless a rule forbids that.
    private GameObject? ClearPlate(Line line, List<StorageBase> unwanted) =>
        !MayThrowAway || PlatesOf(line).Any(TakesFood) ? null : PlatesOf(line).FirstOrDefault(unwanted.Contains)?.GameObject;

    private int PlainOf(int dish) => Array.Find(Toppings, step => step.Dish == dish) is { } step ? PlainOf(step.From) : dish;
}
