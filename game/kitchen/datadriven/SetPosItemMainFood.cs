/*
 * Looks a dish number up in a fixed table and moves the layers in objFood to the places of its
 * row.
 */
namespace Talmoria;

/// <summary>Moves the first three layers of a dish to where they lie in it.</summary>
public sealed class SetPosItemMainFood : Component
{
    /// <summary>
    /// Dishes of a row share one arrangement. A place belongs to the layer with the same index, and
    /// null leaves that layer alone: dish 7 moves layers 0 and 2 but not 1.
    /// </summary>
    private static readonly (int[] Dishes, Vector2?[] Places)[] Known =
    [
        ([2, 6, 10], [new(-5, -5), new(0, -5), null]),
        ([3, 7, 11], [new(-5, -5), null, new(25, 10)]),
        ([4, 8, 12], [null, new(0, -5), new(-30, 10)]),
        ([5, 9, 13], [Vector2.Zero, Vector2.Zero, Vector2.Zero]),
        ([14, 18, 22], [new(-29, 40), new(-29, 70), null]),
        ([15, 19, 23], [new(-29, 40), null, new(-29, 70)]),
        ([16, 20, 24], [null, new(-29, 38), new(-29, 70)]),
        ([17, 21, 25], [new(-5, 35), new(-50, 35), new(-29, 70)]),
        ([28], [new(20, -5), null, null]),
        ([29], [null, new(-30, -5), null]),
        ([30], [null, null, new(-5, 10)]),
        ([37], [new(-29, 40), null, null]),
        ([38], [null, new(-29, 38), null]),
        ([39], [null, null, new(-29, 39)]),
    ];

    public GameObject[] objFood = [];

    /// <summary>Layers of which nothing is known stay where they are.</summary>
    public void SetPos(int idFood)
    {
        // An unlisted dish such as 26 yields the default tuple, whose Places is null, so nothing
        // moves.
        var places = Array.Find(Known, row => row.Dishes.Contains(idFood)).Places ?? [];
        foreach (var (layer, place) in objFood.Zip(places)) layer.LocalPosition = place ?? layer.LocalPosition;
    }
}
