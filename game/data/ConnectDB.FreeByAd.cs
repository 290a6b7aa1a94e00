namespace Talmoria;

// What the player gets for watching ads.
public static partial class ConnectDB
{
    /// <summary>The offers by their number: 3 the second chance, 6 the double coins of a win.</summary>
    public static Dictionary<int, TableFreeBoostAds> _tableFreeBoostAds { get; private set; } = null!;

    public static void LoadFreeBoostAdsData() => _tableFreeBoostAds = Json.Read<Dictionary<int, TableFreeBoostAds>>(LoadFileJson("AdsTypeF0"), "AdsTypeF0");

    [OnGameStart]
    private static void ResetFreeByAd() => _tableFreeBoostAds = [];
}
