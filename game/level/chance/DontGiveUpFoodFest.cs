namespace Talmoria;

/// <summary>Warns that the points of the food fest fall back.</summary>
public sealed class DontGiveUpFoodFest : DontGiveUp
{
    protected override void UpdateUI() { }

    [Template("Prefabs/DontGiveUpFF")]
    private static GameObject Build() =>
        Build<DontGiveUpFoodFest>("DontGiveUpFF", "DontGiveUp/FoodFest", static (panel, _) => panel.Icon(EventSign.FoodFest.Picture, 0, 54, 112, 112));
}
