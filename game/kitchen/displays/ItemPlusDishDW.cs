namespace Talmoria;

/// <summary>A served dish that flies to the goal of the level.</summary>
public sealed class ItemPlusDishDW : Component
{
    public const string Path = "Prefab/PlusDish";

    public Image imgDish = null!;

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("PlusDish");
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableTop", 50));
        root.Add<ItemPlusDishDW>(dish => dish.imgDish = root.Icon("ui/level/goal_dishes", 0, 0, 52, 52));
        return root;
    }
}
