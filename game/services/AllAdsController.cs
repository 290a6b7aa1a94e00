namespace Talmoria;

/// <summary>Shows the ads that players ask for.</summary>
public static partial class AllAdsController
{
    /// <summary>Whether there is an ad to watch.</summary>
    public static bool IsRewardedReady => Services.Ads.IsRewardedReady;

    /// <summary>Shows an ad; the callback tells whether it was seen to its end.</summary>
    public static bool ShowRewardedVideo(Action<bool> onFinish, string AdPlace, string location)
    {
        DailyOfferController.TotalCountAds++;
        var isEarned = false;
        Services.Ads.ShowRewarded(notice =>
        {
            if (notice == AdNotice.Rewarded) isEarned = true;
            if (notice is AdNotice.Closed or AdNotice.Failed) onFinish(isEarned);
        });
        return true;
    }
}
