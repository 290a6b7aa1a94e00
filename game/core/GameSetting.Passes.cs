namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>The level of the first world from which season points count.</summary>
    public const int LEVEL_UNLOCK_SSP = 15;

    public const int LEVEL_UNLOCK_BONUSPASS = 16;

    /// <summary>The points that a level gives for the bonus pass as long as it wasn't lost.</summary>
    public static int PointBonusPass { get; set; }

    [OnGameStart]
    private static void ResetPasses() => PointBonusPass = 2;
}
