namespace Talmoria.Engine;

/// <summary>Video ads: rewarded ones that the player asks for, and interstitials between screens.</summary>
public interface IAds
{
    bool IsRewardedReady { get; }

    bool IsInterstitialReady { get; }

    /// <summary>Fetches the next interstitial and reports whether there is one.</summary>
    void LoadInterstitial(Action<bool> done);

    /// <summary>Shows a rewarded ad; the last notice is Closed or Failed.</summary>
    void ShowRewarded(Action<AdNotice> notice);

    /// <summary>Shows an interstitial; the last notice is Closed or Failed.</summary>
    void ShowInterstitial(Action<AdNotice> notice);
}
