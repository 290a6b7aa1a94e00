namespace Talmoria;

// Videos, how far players come, and what they think of the game.
public static partial class MyFirebaseTracking
{
    private const int LastRestaurantOfWorld = 4;
    private const int LongPlay = 10;

    /// <summary>Notes a step of a rewarded video: asked for, rewarded, closed.</summary>
    public static void ClickViewRewardAds(string ad_name) => MyFirebase.TrackEvent("RewardAds_" + Joined(ad_name), [.. LevelBlock, ("ad_name", Joined(ad_name))]);

    /// <summary>Counts a video that was seen to its end.</summary>
    public static void CoundAds()
    {
        var count = StoredSettings.GetInt("Count_Ads") + 1;
        GameSetting.Count_Ads = count;
        StoredSettings.SetInt("Count_Ads", count);
        SetUserProperties("COUND_ADS", $"{count}");
    }

    public static void TrackAdsDoubleCoin(int IDRes, int levelFirstGroup, int levelEndGroup, bool is_tester) =>
        SendVideo("x2coin", IDRes, levelFirstGroup, levelEndGroup, is_tester);

    public static void TrackAdsMap(int IDRes, int levelFirstGroup, int levelEndGroup, bool is_tester) => SendVideo("btnAds", IDRes, levelFirstGroup, levelEndGroup, is_tester);

    public static void TrackAdsTopbarCoin(int IDRes, int levelFirstGroup, int levelEndGroup, bool is_tester) =>
        SendVideo("CoinTopbar", IDRes, levelFirstGroup, levelEndGroup, is_tester);

    public static void TrackAdsLandMark(int IDMap, int levelFirstGroup) =>
        MyFirebase.TrackEvent($"Watch_ads_Mysteryboxes_Map{IDMap}_Lv{levelFirstGroup}", ("Map_id", IDMap), ("LevelFirs", levelFirstGroup));

    public static void TrackAdsDecorate() => MyFirebase.TrackEvent("Watch_ads_inbox_decorate");

    public static void TrackAdsSpinWheel() => MyFirebase.TrackEvent("Watch_ads_spinwheel");

    /// <summary>Notes that an object of the decoration has got another look, and how that was paid.</summary>
    public static void TrackChangeMission(string details, bool is_tester) => MyFirebase.TrackEvent("Change_Mission_" + details, ("is_tester", is_tester));

    public static void TrackAdsInterSuccess(int ID) => MyFirebase.TrackEvent($"IRw_Success{ID}", ("IRw_Success", ID));

    public static void TrackShowPopupInterRew(int ID) => MyFirebase.TrackEvent($"IRw_CallAds{ID}", ("IRw_CallAds", ID));

    public static void TrackClickSkipInterRew(int ID) => MyFirebase.TrackEvent($"IRw_NoThank{ID}", ("IRw_NoThank", ID));

    public static void TrackCountAdsInterRewDismiss(int ID) => MyFirebase.TrackEvent($"IRw_CloseAds{ID}", ("IRw_CloseAds", ID));

    /// <summary>Notes that the first level of a restaurant begins.</summary>
    public static void TrackStartRes(int IDRes) => MyFirebase.TrackEvent($"Start_Rest{IDRes}", ("Start_Rest", IDRes));

    /// <summary>Notes that all keys of a restaurant were found.</summary>
    public static void TrackCompleteRes(int IDRes, bool is_tester)
    {
        StoredSettings.SetInt($"Finish_Res{IDRes}", 1);
        MyFirebase.TrackEvent($"Complete_Res{IDRes}", ("is_tester", is_tester));
    }

    /// <summary>Tells those who brought the player here the same.</summary>
    public static void TrackAttribution(int IDRes) => Services.Analytics.Send(StoredSettings.GetText("ATTRIBUTION_COMPLETE_RES", "tq7wz2"), ("IDRes", $"{IDRes}"));

    /// <summary>Notes that all keys of a group of levels were found.</summary>
    public static void TrackGetFullKeyGroup(int IDRes, int LevelStartGroup, int LevelEndGroup, bool is_tester) =>
        MyFirebase.TrackEvent($"Complete_Rest{IDRes}_Lv{LevelStartGroup}_lv{LevelEndGroup}", ("is_tester", is_tester));

    /// <summary>Notes for each restaurant whether much time has passed since the last look, until it is complete.</summary>
    public static void TrackingTimePlay()
    {
        for (var restaurant = 1; restaurant <= LastRestaurantOfWorld; restaurant++)
        {
            var key = $"TimePlayingRes{restaurant}";
            if (Moments.Since(StoredSettings.GetText(key)) is { } since) MyFirebase.TrackEvent($"{key}{(since.TotalMinutes >= LongPlay ? ">=" : "<")}{LongPlay}Min");
            if (StoredSettings.Has($"Finish_Res{restaurant}")) StoredSettings.Delete(key);
            else StoredSettings.SetText(key, Moments.Now);
        }
    }

    /// <summary>Notes that the player writes to us, or goes to rate the game.</summary>
    public static void TrackRate13() => MyFirebase.TrackEvent("Click_Rate_13");

    public static void TrackRate45() => MyFirebase.TrackEvent("Click_Rate_45");

    /// <summary>An event for testers, to see whether notes arrive.</summary>
    public static void OnABTest()
    {
        MyFirebase.TrackEvent("OnABTest", ("is_tester", GameSetting.isUserTest), ("Server_user_id", $"{DataLoginUtils.SyncUserId}"));
        StoredSettings.SetInt("OnABTest", 1);
    }

    private static void SendVideo(string what, int restaurant, int first, int last, bool isTester)
    {
        MyFirebase.TrackEvent(
            $"Watch_ads_{what}_Rest{restaurant}_Lv{first}_to_Lv{last}", ("res_id", restaurant), ("LevelFirst", first), ("LevelEnd", last),
            ("is_tester", isTester));
        if (restaurant == LastRestaurantOfWorld) TrackwatchAdsRes4(isTester);
    }

    private static void TrackwatchAdsRes4(bool is_tester) => MyFirebase.TrackEvent("Watch_ADS_Rest4", ("is_tester", is_tester));
}
