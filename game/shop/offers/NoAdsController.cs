namespace Talmoria;

/// <summary>Offers to leave out the ads between levels, alone or with a pack.</summary>
public sealed class NoAdsController : IAPBase
{
    private const int ExitsBetween = 11;
    private const string Source = "NO_ADS_PACK";

    protected override Offer Offered
    {
        get
        {
            var pack = Row.ToOffer(GameConstan.IAP_REMOVE_ADS_SALE, Source);
            return pack with { Rewards = [(REWARD_TYPE.NoAds, 1), .. pack.Rewards] };
        }
    }

    private static IAP.IAPObject Row => IAP.Pack(1);

    /// <summary>The player sees ads between levels and can still leave them out.</summary>
    public static bool IsWanted => GameSetting.showNoAds && DataManager.GetInstance().m_DataCurrency.NoAds.Length == 0;

    /// <summary>Counts a way out of a level; after ten of them the offer may open again.</summary>
    public static void CountExit()
    {
        if (GameSetting.showNoAds && GameSetting.NoAdsCount > 0) GameSetting.NoAdsCount = (GameSetting.NoAdsCount + 1) % ExitsBetween;
    }

    /// <summary>Offers it by itself after some ads.</summary>
    [MapPopup(MapMoment.Offer, 10)]
    public static bool OfferAfterAds()
    {
        if (GameData.OnGetLevel(1) < Row.LevelUnlock) GameSetting.showNoAds = false;
        if (!IsWanted || GameSetting.NoAdsCount != 0) return false;
        GameSetting.NoAdsCount = 1;
        UIController.Instance?.InitNoAdsIAP();
        return true;
    }

    /// <summary>Leaves out the ads and gives nothing else.</summary>
    public void buyNoAds() => OfferKit.Take(new Offer(GameConstan.IAP_REMOVE_ADS_NORMAL, Source, $"IAP{Row.Lable}", [(REWARD_TYPE.NoAds, 1)]), OnTaken, ClosePopup);

    protected override void OnTaken() => Row.NoteTaken();

    [Template("Prefab/IAPPopup/NoAdsPopup")]
    private static GameObject Build() => Build<NoAdsController>("NoAdsPopup/Title", "no_ads", Tone.Blue, Tone.Pink, static (window, popup) =>
    {
        window.Panel.IconButton("ui/reward/no_ads", "", -206, -192, 240, Tone.Orange, 76, popup.buyNoAds).TagFree().LabelOf().Bind("Buy");
    });
}
