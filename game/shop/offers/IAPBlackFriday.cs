namespace Talmoria;

/// <summary>Offers a pack once, for some days from the moment in which it was first seen.</summary>
public sealed class IAPBlackFriday : IAPBase
{
    private static readonly SaleWindow Sale = new(static () => Wallet.IAPBlackFriday, static end => Wallet.IAPBlackFriday = end);

    protected override Offer Offered => Row.ToOffer(GameConstan.IAP_BlackFriday_Sale, "BLACK_FRIDAY");

    protected override TimeSpan Left => Sale.Left;

    private static IAP.IAPObject Row => IAP.Pack(3);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Offers it by itself while it lasts.</summary>
    [MapPopup(MapMoment.DrawnOffer, 8)]
    public static bool OfferToday() => GameData.OnGetLevel(1) >= Row.LevelUnlock && Begin() && OfferPause.Open("isShowBlackFriday", static popups => popups.InitIAPBlackFriday());

    // False when there is no sale, or when it is over.
    private static bool Begin()
    {
        if (!Row.IsOffered()) return false;
        if (Sale.End == null) Sale.OpenUntil(Clock.UtcNow.AddMinutes(Row.TimeCountDown));
        return Sale.IsOpen;
    }

    protected override void OnTaken() => Row.NoteTaken();

    [Template("Prefab/IAPPopup/IAPBlackFriday")]
    private static GameObject Build() => Build<IAPBlackFriday>("BigSale/Title", "big_sale", Tone.Purple, Tone.Orange);
}
