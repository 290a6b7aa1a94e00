namespace Talmoria;

/// <summary>Offers a pack to new players for some days. Whoever has come far and left it gets a better one.</summary>
public sealed class IAPStaterPack : IAPBase
{
    /// <summary>The level of world 1 from which on it is offered.</summary>
    public const int FirstLevel = 9;

    private const int BetterPackLevel = 21;
    private const string Shown = "isShowSP";

    private static readonly SaleWindow Period = new("COUNT_TIME_STARTER_PACK");

    public static Dictionary<int, PackItem> dicItem => ConnectDB.Table<Dictionary<int, PackItem>>("StarterPack");

    /// <summary>The time that is left to take it; none when it was taken.</summary>
    public static TimeSpan TimeToTake => Wallet.BUY_STARERPACK == 0 ? Period.Left : TimeSpan.Zero;

    protected override string Report => $"WELCOME_PACK_0{Row.ID}";

    protected override Offer Offered => Offer.Of(Row, $"STARTER_PACK_0{Row.ID}");

    protected override TimeSpan Left => TimeToTake;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static PackItem Row => dicItem.GetValueOrDefault(Math.Max(1, Wallet.ID_STARERPACK)) ?? new PackItem();

    /// <summary>Begins the time of the pack that the player gets now.</summary>
    public static void Begin()
    {
        if (GameData.OnGetLevel(1) < FirstLevel || Wallet.BUY_STARERPACK != 0) return;
        var isBetter = GameData.OnGetLevel(1) >= BetterPackLevel && Period.IsOver;
        if (!isBetter && Period.End != null) return;
        Wallet.ID_STARERPACK = isBetter ? 2 : Math.Max(1, Wallet.ID_STARERPACK);
        Period.Open(Row.TimeCountDown);
        OfferPause.Forget(Shown);
    }

    /// <summary>Shows the first pack when it comes; it has less time than other offers.</summary>
    [MapPopup(MapMoment.Novelty, 5)]
    public static bool Introduce()
    {
        Begin();
        return TimeToTake > TimeSpan.Zero && OfferPause.Introduce(Shown, FirstLevel, static popups => popups.InitIAPStaterPack());
    }

    [MapPopup(MapMoment.DrawnOffer, 1)]
    private static bool OfferToday()
    {
        Begin();
        return TimeToTake > TimeSpan.Zero && OfferPause.Open(Shown, static popups => popups.InitIAPStaterPack());
    }

    protected override void OnWake()
    {
        base.OnWake();
        Picture.PictureName = $"feature/offer/starter_pack_{Row.ID}";
    }

    protected override void OnTaken() => Wallet.BUY_STARERPACK = 1;

    [Template("Prefab/IAPPopup/IAPStaterPack")]
    private static GameObject Build() => Build<IAPStaterPack>("StaterPack/Title", "starter_pack_1", Tone.Green, Tone.Pink);
}
