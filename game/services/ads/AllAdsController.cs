namespace Talmoria;

/// <summary>What features ask for ads.</summary>
public static class AllAdsController
{
    /// <summary>An interstitial is on the screen.</summary>
    public static bool isShowInterAds { get; set; }

    /// <summary>Whether there is an ad to watch.</summary>
    public static bool IsRewardedReady => Services.Ads.IsRewardedReady;

    /// <summary>Shows an ad; the callback tells whether it was seen to its end. False, and no callback, while a reward box is open.</summary>
    public static bool ShowRewardedVideo(Action<bool> onFinish, string AdPlace, string location)
    {
        ByteBrewTracking.TrackClickAdsReward(null, location);
        if (BoxReward2020.Instance is { HoldsUp: true }) return false;
        DailyOfferController.TotalCountAds++;
        IronSourceController.Instance?.showRewardVideo(onFinish, AdPlace, location);
        return true;
    }

    /// <summary>Shows an ad between two screens, if one is ready.</summary>
    public static void ShowInterstitial(string AdPlace, string location, Action? onFinish = null)
    {
        ByteBrewTracking.TrackClickAdsInter(null, location);
        IronSourceController.Instance?.ShowInterstitial(onFinish, AdPlace);
    }

    [OnGameStart]
    private static void Reset() => isShowInterAds = false;
}
