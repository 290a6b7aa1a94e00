namespace Talmoria;

/// <summary>Offers the kitchen bundle. Its time begins anew until it was taken once; then it stays.</summary>
public sealed class IAPLimitedOffer : IAPBase
{
    private const int Hours = 75;
    private const string Mark = "BuyBundle1_Sale";

    private static readonly SaleWindow Period = new(PlayerPrefKey.COUNT_DOWN_TIMER_LIMITED_OFFER);

    protected override Offer Offered => new(IsTaken ? GameConstan.IAP_Bundle1 : GameConstan.IAP_LimatedSale, "LIMITED_OFFER", IsTaken ? "IAP_Bundle1" : "IAP_Bundle1_Sale",
        Offer.Contents(ConnectDB._tableBundle.GetValueOrDefault(1) ?? new TableBundle()));

    protected override TimeSpan Left => IsTaken ? TimeSpan.Zero : Period.Left;

    private static bool IsTaken => StoredSettings.Has(Mark);

    public override NamePopups GetNamePopup() => NamePopups.LimitedOffer;

    protected override void OnWake()
    {
        if (!Period.IsOpen) Period.Open(Hours);
        base.OnWake();
    }

    protected override void OnCelebrated()
    {
        if (Alive(this)) ShowOffer();
    }

    protected override void OnTaken() => StoredSettings.SetText(Mark, "Ok");

    [Template("Prefabs/LimitedOffer")]
    private static GameObject Build() => Build<IAPLimitedOffer>("LimitedOffer/Title", "limited_offer", Tone.Pink, Tone.Purple);
}
