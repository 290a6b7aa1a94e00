namespace Talmoria;

/// <summary>Offers coins for a video, beside the coins of the map.</summary>
public sealed class FreeCoins : VideoGift
{
    public static readonly VideoOffer Free = new(5, PlayerPrefKey.ADS_FREECOINS, PlayerPrefKey.ADS_FREECOINS_TIME);

    public override NamePopups GetNamePopup() => NamePopups.FreeCoins;

    protected override VideoOffer Offered => Free;

    protected override REWARD_TYPE Reward => REWARD_TYPE.Coins;

    protected override (string Place, string Location, string Source, string Detail) Names =>
        ("Rw_Ads_Topbarmap_Coin", "Ads_Topbarcoin", "ADS_MORE_COIN_TOPBAR", $"Map_{GameSetting.IDWorldMap}");

    protected override void Report()
    {
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsTopbarCoin(GameSetting.IDResTracking, GameSetting.LevelStartGroup, GameSetting.LevelEndGroup, GameSetting.isUserTest);
    }

    [Template("Prefabs/FreeCoins")]
    private static GameObject Build() =>
        Build<FreeCoins>("FreeCoins/Title", "Want_more_coin", GameSetting.IDWorldMap == 1 ? "ui/reward/coins_3" : RewardPictures.CoinOf(GameSetting.IDWorldMap), Tone.Orange);
}
