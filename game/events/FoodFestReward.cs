namespace Talmoria;

/// <summary>What a gift of the food fest brings, handed over on the map.</summary>
public sealed class FoodFestReward : BoxReward2020
{
    [Template("Prefabs/FoodFestReward")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = Build<FoodFestReward>("FoodFest/Title", "ui/chest/chest");
        var title = root.Find("Title")!;
        title.Picture("ui/button/food_fest", -400, 0, 96);
        title.Picture("ui/button/food_fest", 400, 0, 96);
        return root;
    }
}
