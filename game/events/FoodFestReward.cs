namespace Talmoria;

/// <summary>What a gift of the food fest brings, handed over on the map.</summary>
public sealed class FoodFestReward : BoxReward2020
{
    [Template("Prefabs/FoodFestReward")]
    private static GameObject Build() => Build<FoodFestReward>(EventSign.FoodFest);
}
