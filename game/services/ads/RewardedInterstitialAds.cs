namespace Talmoria;

/// <summary>Says that there is no ad with a reward between two levels.</summary>
public sealed class RewardedInterstitialAds : NoAdPopup
{
    public override NamePopups GetNamePopup() => NamePopups.RewardedInterstitialAds;

    [Template("Prefabs/RewardedInterstitialAds")]
    private static GameObject Build() => Build<RewardedInterstitialAds>("RewardedInterstitialAds");
}
