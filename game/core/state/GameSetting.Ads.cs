namespace Talmoria;

// Ads between levels, and for rewards.
public static partial class GameSetting
{
    private const int AfterPause = 3;
    internal const int LastGroupWithAds = 7;
    private const string InterstitialCount = "NumAdsShowInter";
    private const string WatchedOnMap = "CountWatchAdsMap";

    private static Instance<LoadAds> overlay;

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

    /// <summary>The videos that are still to be had on the map today.</summary>
    public static int LeftWatchAds => Math.Max(0, MaxWatchAds - WatchAds);

    /// <summary>The time until there are new ones; none while some are left.</summary>
    public static TimeSpan TimeToNewWatchAds => LeftWatchAds > 0 ? TimeSpan.Zero : Clock.Now.Date.AddDays(1) - Clock.Now;

    /// <summary>All videos that the player has seen to their end.</summary>
    public static int Count_Ads
    {
        get => StoredSettings.GetInt("Count_ads");
        set => StoredSettings.SetInt("Count_ads", value);
    }

    /// <summary>The level of the first world from which ads may end a level.</summary>
    public static int LEVEL_UNLOCK_ADS_INTERTISAL
    {
        get => StoredSettings.GetInt("Lv_UnlockAdsInter", 6);
        set => StoredSettings.SetInt("Lv_UnlockAdsInter", value);
    }

    /// <summary>When the last interstitial was shown.</summary>
    public static string TimeShowAdsInter
    {
        get => StoredSettings.GetText("TimeShowAdsInterNew");
        set => StoredSettings.SetText("TimeShowAdsInterNew", value);
    }

    /// <summary>Other games of the house, and where each can be had.</summary>
    public static List<string> LstAppName { get; set; } = null!;

    public static List<string> LstLinkGoodglePlay { get; set; } = null!;

    /// <summary>What keeps the player waiting for an ad, or for the server.</summary>
    public static LoadAds? popupLoadAds => overlay.Value;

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
    public static void LoadAdsInter(int idPopup)
    {
        if (LoadTypeAds() is var group && (group > LastGroupWithAds || !dicAds.TryGetValue(group, out var rules))) return;
        var wait = (currentTypeAds, idPopup) switch
        {
            (0, _) => 0,
            (AfterPause, AfterPause) => rules.DelayshowPause,
            (AfterPause, _) or (_, AfterPause) => rules.Delayshow,
            _ => rules.DelayshowWinLose,
        };
        if (Moments.Left(TimeShowAdsInter, TimeSpan.FromSeconds(wait)) > TimeSpan.Zero) return;
        if (DataManager.GetInstance().m_DataCurrency.NoAds.Length > 0 || IDWorldMap == 1 && GameData.OnGetLevel(1) < rules.LevelUnlock) return;
        var shown = StoredSettings.GetInt(InterstitialCount);
        if (shown > rules.NumAds) return;
        var place = idPopup switch { 1 => "GameWin", 2 => "Gamelose", AfterPause => "GamePause", _ => "" };
        AllAdsController.ShowInterstitial(place, "");
        OnLogEvent(place, "1");
        StoredSettings.SetInt(InterstitialCount, shown + 1);
        TimeShowAdsInter = Moments.Now;
        (showNoAds, currentTypeAds) = (true, idPopup);
    }

    /// <summary>Shows an ad when enough levels have ended since the last one of these.</summary>
    public static void showAdsGameWin(string adplace, int levelActive)
    {
        if (IDWorldMap == 1 && levelActive < LEVEL_UNLOCK_ADS_INTERTISAL || DataManager.GetInstance().m_DataCurrency.NoAds.Length > 0) return;
        if (Ads_On == 0 || State_AdsWin == 0 || StoredSettings.GetInt("MaxAdsEndgameTemp") < Ads_Num) return;
        AllAdsController.ShowInterstitial(adplace, "");
        OnLogEvent("Ads GameWin", "1");
        StoredSettings.SetInt("MaxAdsEndgameTemp", 0);
        showNoAds = true;
    }

    /// <summary>Shows an ad after a big mission of the decoration.</summary>
    public static void showAdsMisionBigDecorate(string adplace)
    {
        if (DataManager.GetInstance().m_DataCurrency.NoAds.Length > 0) return;
        AllAdsController.ShowInterstitial(adplace, "");
        OnLogEvent("Ads MissionbigDecorate", "1");
    }

    /// <summary>Keeps the player waiting for some seconds at most.</summary>
    public static void InitLoadAds(float time)
    {
        if (popupLoadAds != null || Scenes.Find("Canvas") is not { } canvas) return;
        var made = Templates.Create<LoadAds>(canvas);
        overlay.Set(made);
        made.GameObject.SetActive(true);
        popupLoadAds?.SefDestroyLoad(time);
    }

    /// <summary>What the player waited for has come.</summary>
    public static void RemoveLoadAds() => popupLoadAds?.SefDestroyLoad(0.1f);

    [OnGameStart]
    private static void ResetAds()
    {
        State_AdsWin = CountPause = currentTypeAds = MaxWatchAds = BtnAdsMap = RewardAdsMapMin = RewardAdsMapMax = CoinADS = GemADS = PercentGemAds = 0;
        showNoAds = false;
        (Ads_Num, Ads_On, dicAds, dicTypeUser, NoAdsCount) = (3, 1, [], [], 10);
        (LstAppName, LstLinkGoodglePlay) = ([], []);
    }
}
