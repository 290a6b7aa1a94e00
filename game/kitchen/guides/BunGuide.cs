namespace Talmoria;

/// <summary>A kitchen where a bun must lie on a plate before the food comes out of its pan.</summary>
public sealed class BunGuide : Guide
{
    /// <summary>The item of the buns for each plain dish.</summary>
    public required Dictionary<int, int> Buns { get; init; }

    protected override GameObject? Cook(Line line, int missing, bool ahead = true)
    {
        var plates = PlatesOf(line).ToArray();
        var needsBun = Array.Exists(plates, static plate => !plate.isFull) && !Array.Exists(plates, static plate => plate is { isFull: true, IDFood: <= 0 });
        return needsBun ? Items[Buns[line.Dish]].GameObject : base.Cook(line, missing, ahead);
    }

    // A bare bun is no dish yet.
    protected override bool TakesFood(StorageBase plate) => plate.IDFood <= 0;
}
