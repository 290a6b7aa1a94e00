namespace Talmoria;

/// <summary>Offers gems for a video to players who leave the shop.</summary>
public sealed class IAPAds : VideoGift
{
    public static readonly VideoOffer Free = new(9, PlayerPrefKey.Num_IAPAds, PlayerPrefKey.DAY_IAPADS);

    public override NamePopups GetNamePopup() => NamePopups.PopupIAPAds;

    protected override bool ComesByItself => true;

    protected override VideoOffer Offered => Free;

    protected override REWARD_TYPE Reward => REWARD_TYPE.Gems;

    protected override (string Place, string Location, string Source, string Detail) Names => ("Rw_WantMoreDiamond", "Ads_MoreIAP", "ADS_MORE_GEM", "Reward_IAPAds");

    protected override void GoOn() => AchievementControl.CheckShowAchievement();

    [Template("Prefabs/IAPAds")]
    private static GameObject Build() => Build<IAPAds>("IAPAds/Title", "Want_more_diamond", "ui/reward/gems_3", Tone.Purple);
}
