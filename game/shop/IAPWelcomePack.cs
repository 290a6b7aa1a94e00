namespace Talmoria;

/// <summary>Offers the welcome packs.</summary>
public sealed partial class IAPWelcomePack : PopupBase
{
    public static Dictionary<int, PackItem> dicItem { get; set; } = null!;

    [OnGameStart]
    private static void Reset() => dicItem = [];
}
