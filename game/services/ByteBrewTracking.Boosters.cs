namespace Talmoria;

public static partial class ByteBrewTracking
{
    /// <summary>Where the player has chosen a booster last; boosters from the shop are noted with it.</summary>
    public static string DefintionBoost { get; set; } = null!;

    [OnGameStart]
    private static void ResetBoosters() => DefintionBoost = "";
}
