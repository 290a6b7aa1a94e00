namespace Talmoria;

/// <summary>The shop.</summary>
public sealed partial class ShopController : PopupBase
{
    /// <summary>The packs of coins, gems and boosters.</summary>
    public static Dictionary<int, PackItem> dicCombo { get; set; } = null!;

    /// <summary>The packs of gems.</summary>
    public static Dictionary<int, PackItem> dicGems { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => (dicCombo, dicGems) = ([], []);
}
