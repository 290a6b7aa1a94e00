namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>The shop was opened for a booster that is missing before a level.</summary>
    public static bool isBuyBosster { get; set; }

    [OnGameStart]
    private static void ResetShopping() => isBuyBosster = false;
}
