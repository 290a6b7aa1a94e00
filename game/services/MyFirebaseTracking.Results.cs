namespace Talmoria;

public static partial class MyFirebaseTracking
{
    /// <summary>Notes a won level and where its coins came from.</summary>
    public static void TrackLevelGamewin(int coinFood, int coinCombo, int coinTip) => Services.Analytics.Send("LevelWin",
        ("level", GameSetting.Num_Levels),
        ("goal", GameSetting.GOAL),
        ("coinFood", coinFood),
        ("coinCombo", coinCombo),
        ("coinTip", coinTip));

    /// <summary>Notes that the coins of a win were doubled for an ad.</summary>
    public static void TrackAdsDoubleCoin(int IDRes, int levelFirstGroup, int levelEndGroup, bool is_tester) =>
        Services.Analytics.Send($"AdsDoubleCoin_{IDRes}_Lv{levelFirstGroup}_lv{levelEndGroup}", ("is_tester", is_tester));

    /// <summary>Notes that the player goes to rate the game, or writes to us instead.</summary>
    public static void TrackRate45() => Services.Analytics.Send("Rate_4_5");

    public static void TrackRate13() => Services.Analytics.Send("Rate_1_3");

    /// <summary>The restaurant to which the next events belong.</summary>
    public static void SetCurrentRes(int restaurant) => Services.Analytics.SetProperty("CurrentRes", $"{restaurant}");

    /// <summary>Counts an ad that was seen to its end.</summary>
    public static void CoundAds()
    {
        StoredSettings.SetInt("Count_Ads", StoredSettings.GetInt("Count_Ads") + 1);
        Services.Analytics.SetProperty("COUND_ADS", $"{StoredSettings.GetInt("Count_Ads")}");
    }

    /// <summary>Notes that an object of the decoration has got another look, and how that was paid.</summary>
    public static void TrackChangeMission(string detail, bool isTester) => Services.Analytics.Send("Change_Mission_" + detail, ("is_tester", isTester));

    public static void TrackAdsDecorate() => Services.Analytics.Send("Watch_ads_inbox_decorate");
}
