namespace Talmoria;

/// <summary>The bonus for coming back every day.</summary>
public sealed partial class DailyBonusController : PopupBase
{
    /// <summary>What each of the seven days brings.</summary>
    public static int[] CoinDaily { get; set; } = null!;

    public static int[] GemDaily { get; set; } = null!;

    public static int[] intHeartDaily { get; set; } = null!;

    public static int[] BoostDaily { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => (CoinDaily, GemDaily, intHeartDaily, BoostDaily) = (new int[7], new int[7], new int[7], new int[7]);
}
