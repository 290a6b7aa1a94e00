namespace Talmoria;

/// <summary>How the pizzeria is worked: pizzas are put together on a plate, then baked, and served from the oven.</summary>
public sealed class PizzaGuide : Guide
{
    private const int FirstOven = 1;
    private const int Ovens = 3;
    private const int Plain = 2;
    private const int LastPizza = 17;
    private const int Dough = 6;
    private const int Sauce = 7;
    private const int FirstTopping = 8;
    private const int ToppingCount = 4;

    // The pizzas with the last topping stand in an order of their own.
    private static readonly int[] WithSalami = [10, 11, 12, 14, 13, 15, 16, 17];

    /// <summary>The way from dough to every pizza.</summary>
    public static IEnumerable<Topping> Pizzas =>
        (from which in Enumerable.Range(1, (1 << ToppingCount) - 1)
         from topping in Enumerable.Range(0, ToppingCount)
         where (which >> topping & 1) == 1
         select new Topping(With(which), With(which - (1 << topping)), FirstTopping + topping)).Prepend(new Topping(Plain, 0, Sauce));

    /// <summary>Guests get their pizzas from the oven.</summary>
    public override bool HadNoPlate => true;

    public override GameObject? Next(IEnumerable<int> wanted, bool ahead = true)
    {
        var baking = Items.Skip(FirstOven).Take(Ovens).Where(static oven => IsOpen(oven) && oven._clock!.isNull).ToList();
        var plates = Plates.Take(Ovens).Where(IsOpen).ToList();
        var begun = plates.FindAll(static plate => plate.isFull);
        var empty = plates.Count - begun.Count;
        var waiting = new List<StorageBase>();
        foreach (var dish in wanted)
        {
            if ((dish is >= Plain and <= LastPizza ? Make(dish) : base.Next([dish], ahead)) is { } target) return target;
        }
        if (MayThrowAway && baking.Find(static oven => oven._clock!.Burn) is { } burnt) return burnt.GameObject;
        if (!ahead) return null;
        if (begun.Exists(static plate => plate.IDFood == 0)) return Items[Sauce].GameObject;
        return empty > 0 ? Items[Dough].GameObject : base.Next([]);

        GameObject? Make(int dish)
        {
            if (baking.Find(oven => oven._clock is ClockRes8 { Burn: false } clock && clock.ConfigFood.id == dish) is { } pizza)
            {
                baking.Remove(pizza);
                return pizza._clock!.isComplete ? pizza.GameObject : null;
            }
            if (begun.Find(plate => plate.IDFood == dish) is { } raw)
            {
                begun.Remove(raw);
                waiting.Add(raw);
                return Items.Skip(FirstOven).Take(Ovens).Any(static oven => IsOpen(oven) && !oven._clock!.isNull) ? raw.GameObject : null;
            }
            if (StepTowards(dish, begun) is { } topping) return Spoils(topping) ? null : topping;
            return empty-- > 0 ? Items[Dough].GameObject : null;
        }

        // A topping falls on the first pizza that takes it, even if that one only waits for an oven.
        bool Spoils(GameObject topping) =>
            plates.Find(plate => plate.isFull && Array.Exists(Toppings, step => step.From == plate.IDFood && Items[step.Item].GameObject == topping)) is { } first
            && waiting.Contains(first);
    }

    private static int With(int toppings) => toppings < WithSalami.Length ? Plain + toppings : WithSalami[toppings - WithSalami.Length];
}
