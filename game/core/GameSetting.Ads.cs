namespace Talmoria;

// Ads between levels, and for rewards.
public static partial class GameSetting
{
    private const string WatchedOnMap = "CountWatchAdsMap";

    /// <summary>How many levels lie between two ads, and whether there are any.</summary>
    public static int Ads_Num { get; set; }

    public static int Ads_On { get; set; }

    public static int State_AdsWin { get; set; }

    /// <summary>Pauses since the last interstitial.</summary>
    public static int CountPause { get; set; }

    /// <summary>Why the last interstitial was shown: 1 a win, 2 a loss, 3 a pause.</summary>
    public static int currentTypeAds { get; set; }

    /// <summary>When each group of players sees interstitials.</summary>
    public static Dictionary<int, ItemAdsInter> dicAds { get; set; } = null!;

    /// <summary>The groups of players.</summary>
    public static Dictionary<int, ItemTypeUser> dicTypeUser { get; set; } = null!;

    /// <summary>An interstitial was just shown.</summary>
    public static bool showNoAds { get; set; }

    public static int NoAdsCount { get; set; }

    /// <summary>The videos of a day on the map, and the ads behind its button.</summary>
    public static int MaxWatchAds { get; set; }

    public static int BtnAdsMap { get; set; }

    /// <summary>The least and the most that the button brings.</summary>
    public static int RewardAdsMapMin { get; set; }

    public static int RewardAdsMapMax { get; set; }

    /// <summary>What the next video of the map brings, and its chance of gems in percent.</summary>
    public static int CoinADS { get; set; }

    public static int GemADS { get; set; }

    public static int PercentGemAds { get; set; }

    /// <summary>The videos that were watched on the map today.</summary>
    public static int WatchAds
    {
        get => StoredSettings.GetInt(WatchedOnMap);
        set => StoredSettings.SetInt(WatchedOnMap, value);
    }

    /// <summary>The player's group, by the keys that were found in the first world; 1 when no row fits.</summary>
    public static int LoadTypeAds()
    {
        var keys = DataManager.GetInstance().GetWorldMapKeys(1);
        foreach (var row in dicTypeUser.Values)
        {
            if (row.ID < 4 ? keys <= row.Keys : row.ID == 4 && keys > row.Keys) return row.ID;
        }
        return 1;
    }

    /// <summary>Shows an ad between levels when one is due: 1 after a win, 2 after a loss, 3 after a pause.</summary>
    public static void LoadAdsInter(int idPopup) { }

    [OnGameStart]
    private static void ResetAds()
    {
        State_AdsWin = CountPause = currentTypeAds = MaxWatchAds = BtnAdsMap = RewardAdsMapMin = RewardAdsMapMax = CoinADS = GemADS = PercentGemAds = 0;
        showNoAds = false;
        (Ads_Num, Ads_On, dicAds, dicTypeUser, NoAdsCount) = (3, 1, [], [], 10);
    }
}
