namespace Talmoria;

/// <summary>Says that an ad couldn't be shown.</summary>
public sealed class RewaredInterAdsError : NoAdPopup
{
    public override NamePopups GetNamePopup() => NamePopups.RewaredInterAdsError;

    [Template("Prefabs/RewardedInterError")]
    private static GameObject Build() => Build<RewaredInterAdsError>("RewardedInterError");
}
