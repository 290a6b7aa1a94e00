namespace Talmoria;

/// <summary>A kitchen where a topping is cooked itself: it comes out of pots.</summary>
public sealed class PotGuide : Guide
{
    /// <summary>The raw topping and its pots.</summary>
    public required (int Raw, int FirstPot, int Pots) Cooked { get; init; }

    private ItemClickBase[] Pots => [.. Items.Skip(Cooked.FirstPot).Take(Cooked.Pots).Where(IsOpen)];

    public override GameObject? Next(IEnumerable<int> wanted, bool ahead = true)
    {
        var orders = wanted.ToArray();
        if (MayThrowAway && Array.Find(Pots, static pot => pot._clock!.Burn) is { } burnt) return burnt.GameObject;
        // It cooks while the rest is made.
        var needed = orders.Count(dish => Array.Exists(Toppings, step => step.Dish == dish && step.Item == Cooked.Raw));
        var cooking = Pots.Count(static pot => pot._clock!.isNull);
        return needed > cooking && cooking < Pots.Length ? Items[Cooked.Raw].GameObject : base.Next(orders, ahead);
    }

    protected override GameObject? Add(int item) => item == Cooked.Raw ? Array.Find(Pots, static pot => pot._clock!.isComplete)?.GameObject : base.Add(item);
}
