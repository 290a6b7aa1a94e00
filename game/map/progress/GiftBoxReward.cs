namespace Talmoria;

/// <summary>A gift box of the path or the garden: it lies on the table as it stood there, and opens.</summary>
public sealed class GiftBoxReward : BoxReward2020
{
    protected override (string Waits, string Opens) Moves => ("idle", "active");

    [Template("Prefabs/GiftBoxReward")]
    private static GameObject Build() => Build<GiftBoxReward>("Reward/Title", "map/gift");
}
