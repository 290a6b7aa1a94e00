namespace Talmoria;

/// <summary>A kitchen where a topping is made by a machine, some portions at a time.</summary>
public sealed class PortionGuide : Guide
{
    /// <summary>The machine that makes portions of a topping.</summary>
    public required int Machine { get; init; }

    public override GameObject? Next(IEnumerable<int> wanted, bool ahead = true) => base.Next(wanted, ahead) ?? (ahead ? MakeMore() : null);

    protected override GameObject? Add(int item) => Items[item]._itemClick == Items[Machine] ? Take(new Portion(item, Machine)) : base.Add(item);

    private GameObject? MakeMore()
    {
        var machine = Items[Machine];
        return IsOpen(machine) && !machine._clock!.GameObject.ActiveSelf && !machine._clock.LstCoffee.Contains(1) ? machine.GameObject : null;
    }
}
