namespace Talmoria.Engine;

/// <summary>Ads for tests: over in the next frame, seen to the end or closed early, and counted.</summary>
public sealed class RecordedAds : IAds
{
    public bool IsRewardedReady { get; set; } = true;

    public bool IsInterstitialReady { get; set; }

    /// <summary>Whether the player sees the next rewarded ads to their end.</summary>
    public bool IsSeenToTheEnd { get; set; } = true;

    public int RewardedShown { get; private set; }

    public int InterstitialsShown { get; private set; }

    public void LoadInterstitial(Action<bool> done) => done(IsInterstitialReady);

    public void ShowRewarded(Action<AdNotice> notice)
    {
        RewardedShown++;
        Play(
            notice, IsRewardedReady,
            IsSeenToTheEnd ? [AdNotice.Opened, AdNotice.Started, AdNotice.Ended, AdNotice.Rewarded, AdNotice.Closed] : [AdNotice.Opened, AdNotice.Started, AdNotice.Closed]);
    }

    public void ShowInterstitial(Action<AdNotice> notice)
    {
        InterstitialsShown++;
        Play(notice, IsInterstitialReady, [AdNotice.Opened, AdNotice.Started, AdNotice.Ended, AdNotice.Closed]);
    }

    private static void Play(Action<AdNotice> notice, bool isReady, AdNotice[] notices) => GameLoop.Post(() =>
    {
        foreach (var each in isReady ? notices : [AdNotice.Failed]) notice(each);
    });
}
