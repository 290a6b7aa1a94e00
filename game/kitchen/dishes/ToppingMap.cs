namespace Talmoria;

/// <summary>What a topping makes of each dish that it fits.</summary>
public sealed class ToppingMap(params (int From, int To)[] steps)
{
    public ToppingMap(int[] from, int[] to) : this([.. from.Zip(to)]) { }

    public IReadOnlyList<(int From, int To)> Steps => steps;

    /// <summary>The dish with the topping on it; 0 when it doesn't fit.</summary>
    public int On(int dish) => Array.Find(steps, step => step.From == dish).To;
}
