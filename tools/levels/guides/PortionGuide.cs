namespace Talmoria.Levels;

/// <summary>A kitchen where a topping is made by a machine, some portions at a time.</summary>
public sealed class PortionGuide : Guide
{
    /// <summary>The machine that makes portions of a topping.</summary>
    public required int Machine { get; init; }

    protected override GameObject? Add(int item) => Items[item]._itemClick == Items[Machine] ? Take(new Portion(item, Machine)) : base.Add(item);
}
