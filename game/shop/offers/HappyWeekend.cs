namespace Talmoria;

/// <summary>Offers a pack on Saturdays and Sundays.</summary>
public sealed class HappyWeekend : IAPBase
{
    private const int EveryWeekend = 2;

    private static readonly SaleWindow Weekend = new(static () => Wallet.TimeHappyWeekend, static end => Wallet.TimeHappyWeekend = end);

    public static int FirstLevel => Row.LevelUnlock;

    protected override Offer Offered => Row.ToOffer(GameConstan.IAP_HappyWeekend_Sale, "HAPPY_WEEKEND");

    protected override TimeSpan Left => Weekend.Left;

    private static IAP.IAPObject Row => IAP.Pack(4);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Begins the offer of this weekend; false when there is none, or when the pack was taken.</summary>
    public static bool Begin()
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
