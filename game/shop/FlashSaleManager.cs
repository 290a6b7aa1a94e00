namespace Talmoria;

/// <summary>The short sale that may follow a level.</summary>
public static partial class FlashSaleManager
{
    /// <summary>The boosters that the level has seen, in the order of their use.</summary>
    public static List<int> lstBoostUse { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => lstBoostUse = [];
}
