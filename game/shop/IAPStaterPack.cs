namespace Talmoria;

/// <summary>Offers the pack for new players.</summary>
public sealed partial class IAPStaterPack : PopupBase
{
    public static Dictionary<int, PackItem> dicItem { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => dicItem = [];
}
