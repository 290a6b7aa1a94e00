namespace Talmoria;

/// <summary>The short sale that may follow a level.</summary>
public sealed partial class FlashSaleManager : PopupBase
{
    /// <summary>The packs by their number.</summary>
    public static Dictionary<int, FlashSaleItem> dicFlashSale { get; set; } = null!;

    /// <summary>The boosters that the level has seen, in the order of their use.</summary>
    public static List<int> lstBoostUse { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => (dicFlashSale, lstBoostUse) = ([], []);
}
