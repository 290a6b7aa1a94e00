namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>The points that a level gives for the bonus pass as long as it wasn't lost.</summary>
    public static int PointBonusPass { get; set; }

    [OnGameStart]
    private static void ResetPasses() => PointBonusPass = 2;
}
