namespace Talmoria;

/// <summary>Offers four packs one after the other, each for its own time.</summary>
public sealed class FeaturePackController : IAPBase
{
    private const int LastPassedOver = 2;
    private const string FirstVisit = "DayShow";

    private static readonly SaleWindow Period = new("COUNT_DOWN_TIME");

    /// <summary>The pack that is offered now.</summary>
    public static int IDPack
    {
        get => StoredSettings.GetInt("IDPack", 1);
        private set => StoredSettings.SetInt("IDPack", value);
    }

    protected override Offer Offered => new(Key, PackName, $"IAP_FeaturePack{IDPack}",
        [(REWARD_TYPE.Gems, Row.Gem), (REWARD_TYPE.Coins, Row.Coin), .. RewardList.Of(Row.LstIDBoost, Row.LstQuantityReward), (REWARD_TYPE.HeartIntiny, Row.IH)])
    {
        Source = $"BUY_{PackName}",
        Tap = $"BUY_{PackName}",
        Place = "LoginGame",
    };

    protected override TimeSpan Left => Period.Left;

    private static FeaturePackData.FeatureData Row => RowOf(IDPack);

    private static string PackName => $"FEATURE_PACK_0{IDPack}";

    private static string Mark => $"FeaturePackBuy{IDPack}";

    private static string Key => (IDPack, StoredSettings.Has(Mark)) switch
    {
        (1, _) => GameConstan.IAP_FEATURE_PACK1_SALE,
        (2, _) => GameConstan.IAP_FEATURE_PACK2_SALE,
        (3, false) => GameConstan.IAP_FEATURE_PACK3_SALE,
        (3, true) => GameConstan.IAP_FEATURE_PACK3,
        (_, false) => GameConstan.IAP_FEATURE_PACK4_SALE,
        _ => GameConstan.IAP_FEATURE_PACK4,
    };

    /// <summary>Offers each pack by itself, but not at the first visit of a day.</summary>
    [MapPopup(MapMoment.DrawnOffer, 6)]
    [MapPopup(MapMoment.Offer, 50)]
    public static bool OfferLater()
    {
        if (Moments.IsToday(StoredSettings.GetText(FirstVisit))) return Begin() && OfferPause.Open($"FeaturePack{IDPack}", static popups => popups.InitFeaturePack());
        StoredSettings.SetText(FirstVisit, Moments.Now);
        return false;
    }

    /// <summary>Begins the time of the next pack when that of the last one is over; false when the player hasn't come far enough.</summary>
    public static bool Begin()
    {
        if (GameData.OnGetLevel(1) < Row.LevelUnlock) return false;
        if (Period.IsOver && IDPack <= LastPassedOver && GameData.OnGetLevel(1) >= RowOf(IDPack + 1).LevelUnlock) IDPack++;
        // The last one comes again and again, but not on the day on which it was taken.
        if (!Helping.IsFull(PackName)) return false;
        if (!Period.IsOpen) Period.Open(Row.TimeCountDown);
        return Period.IsOpen;
    }

    protected override void OnWake()
    {
        base.OnWake();
        Picture.PictureName = $"feature/offer/feature_pack_{IDPack}";
    }

    protected override void OnTaken()
    {
        StoredSettings.SetText(Mark, "Ok");
        IDPack = IDPack switch { 1 => 2, 2 => 4, var last => last };
        Period.Forget();
    }

    private static FeaturePackData.FeatureData RowOf(int pack) => ConnectDB._dicFeatureData.GetValueOrDefault(pack) ?? new FeaturePackData.FeatureData();

    [Template("Prefab/IAPPopup/FeaturePack")]
    private static GameObject Build() => Build<FeaturePackController>("FeaturePack/Title", "feature_pack_1", Tone.Orange, Tone.Purple);
}
