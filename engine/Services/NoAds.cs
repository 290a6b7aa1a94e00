namespace Talmoria.Engine;

/// <summary>Never has an ad.</summary>
public sealed class NoAds : IAds
{
    public bool IsRewardedReady => false;

    public bool IsInterstitialReady => false;

    public void LoadInterstitial(Action<bool> done) => done(false);

    public void ShowRewarded(Action<AdNotice> notice) => notice(AdNotice.Failed);

    public void ShowInterstitial(Action<AdNotice> notice) => notice(AdNotice.Failed);
}
