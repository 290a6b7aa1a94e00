namespace Talmoria;

/// <summary>The gift box of the path: it lies on the table as it stood there, and opens.</summary>
public sealed class GiftBoxReward : BoxReward2020
{
    public const string Path = "Prefabs/GiftBoxReward";

    protected override (string Waits, string Opens) Moves => ("idle", "active");

    [Template(Path)]
    private static GameObject Build() => Build<GiftBoxReward>("Reward/Title", "map/gift");
}
