namespace Talmoria;

/// <summary>Needs no advertisers: every video is a card of the house. Between levels there are none unless they are asked for.</summary>
public sealed class HouseAds : IAds
{
    private const float InterstitialLength = 3;
    private const float InterstitialClosableAfter = 1;

    private bool isLoaded;

    /// <summary>How long a rewarded card is shown, in seconds.</summary>
    public float Length { get; set; } = 5;

    /// <summary>Whether there are cards between levels too.</summary>
    public bool HasInterstitials { get; set; }

    public bool IsRewardedReady => !GameLoop.Halted;

    public bool IsInterstitialReady => isLoaded && !GameLoop.Halted;

    public void LoadInterstitial(Action<bool> done) => done(isLoaded = HasInterstitials);

    public void ShowRewarded(Action<AdNotice> notice) => Show(notice, Length, 0, true);

    public void ShowInterstitial(Action<AdNotice> notice)
    {
        isLoaded = false;
        Show(notice, InterstitialLength, InterstitialClosableAfter, false);
    }

    private static void Show(Action<AdNotice> notice, float length, float closableAfter, bool bringsReward)
    {
        if (GameLoop.Halted)
        {
            notice(AdNotice.Failed);
            return;
        }
        notice(AdNotice.Opened);
        notice(AdNotice.Started);
        HouseCard.Show(length, closableAfter, bringsReward, isSeen =>
        {
            if (isSeen) notice(AdNotice.Ended);
            if (isSeen && bringsReward) notice(AdNotice.Rewarded);
            notice(AdNotice.Closed);
        });
    }
}
