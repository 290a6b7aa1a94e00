namespace Talmoria;

/// <summary>The ad icons of the shop.</summary>
public sealed partial class NoAdsABTest : Component
{
    /// <summary>1 when they are shown.</summary>
    public static int OpenIconAdsShop { get; set; }

    [OnGameStart]
    private static void Reset() => OpenIconAdsShop = 0;
}
