namespace Talmoria;

/// <summary>What a gift of the food fest brings, handed over on the map.</summary>
public sealed class FoodFestReward : BoxReward2020
{
    // Whoever hasn't seen the fest yet reads here what the gift is for.
    protected override void OnWake()
    {
        base.OnWake();
        About.Text = Localization.Translate("FoodFest/Info");
    }

    [Template("Prefabs/FoodFestReward")]
    private static GameObject Build() => Build<FoodFestReward>(EventSign.FoodFest);
}
