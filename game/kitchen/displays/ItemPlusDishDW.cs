namespace Talmoria;

/// <summary>A served dish that flies to the goal of the level.</summary>
public sealed class ItemPlusDishDW : Component
{
    public const string Path = "Prefab/PlusDish";

    public Image imgDish = null!;

    /// <summary>How many dishes it stands for; it doesn't fly with them.</summary>
    public Label txtNumDish = null!;

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("PlusDish");
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableTop", 50));
        root.Add<ItemPlusDishDW>(dish =>
            (dish.imgDish, dish.txtNumDish) = (root.Icon(GoalLine.Dishes, 0, 7, 42, 42), root.Text("+1", 36, 7, 40, 32, 26, "Orange")));
        return root;
    }
}
