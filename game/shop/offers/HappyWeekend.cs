namespace Talmoria;

/// <summary>Offers a pack on Saturdays and Sundays.</summary>
public sealed class HappyWeekend : IAPBase
{
    private const int EveryWeekend = 2;

    private static readonly SaleWindow Weekend = new(static () => Wallet.TimeHappyWeekend, static end => Wallet.TimeHappyWeekend = end);

    protected override Offer Offered => Row.ToOffer(GameConstan.IAP_HappyWeekend_Sale, "HAPPY_WEEKEND");

    protected override TimeSpan Left => Weekend.Left;

    private static IAP.IAPObject Row => IAP.Pack(4);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Offers it by itself on its days.</summary>
    [MapPopup(MapMoment.DrawnOffer, 5)]
    [MapPopup(MapMoment.Offer, 60)]
    public static bool OfferToday() => GameData.OnGetLevel(1) >= Row.LevelUnlock && Begin() && OfferPause.Open("isShowHappy", static popups => popups.InitIAPHappyWeekend());

    // False when there is none this weekend, or when the pack was taken.
    private static bool Begin()
    {
        var today = Clock.UtcNow.Date;
        if (today.DayOfWeek is not (DayOfWeek.Saturday or DayOfWeek.Sunday)) return false;
        var end = today.AddDays(today.DayOfWeek == DayOfWeek.Saturday ? 2 : 1).AddSeconds(-1);
        if (Row.ShowPopup == EveryWeekend && Weekend.End is { } last && last != end)
        {
            Row.OfferAgain();
            Weekend.Forget();
        }
        if (!Row.IsOffered()) return false;
        if (Weekend.End == null) Weekend.OpenUntil(end);
        return Weekend.IsOpen;
    }

    protected override void OnTaken() => Row.NoteTaken();

    [Template("Prefab/IAPPopup/IAPHappyWeekend")]
    private static GameObject Build() => Build<HappyWeekend>("HappyWeekend/Title", "weekend_pack", Tone.Red, Tone.Blue);
}
