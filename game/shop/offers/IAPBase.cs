namespace Talmoria;

/// <summary>
/// The window of one pack: what is in it, how long it is offered, and the button that gives it.
/// Each offer only tells what it offers, what it notes once that was taken, and how it looks:
/// <code>
/// public sealed class PicnicPack : IAPBase
/// {
///     protected override Offer Offered => new("com.dozadud.talmoria.picnic", "PICNIC", "IAPPicnic", [(REWARD_TYPE.Gems, 20), (REWARD_TYPE.Cupcake, 2)]);
///
///     protected override void OnTaken() => StoredSettings.SetText("BuyPicnic", "Ok");
///
///     [Template("Prefab/IAPPopup/PicnicPack")]
///     private static GameObject Build() => Build&lt;PicnicPack&gt;("PicnicPack/Title", "picnic", Tone.Green, Tone.Orange);
/// }
/// </code>
/// Its time is a <see cref="SaleWindow"/>, its button a method in ButtonMap.Offers.cs. A method of its own with <see cref="MapPopupAttribute"/> opens it by itself.
/// </summary>
public abstract partial class IAPBase : OfferPopup
{
    /// <summary>Where an offer opens by itself, a tap may still have been meant for what was expected there.</summary>
    private const float Grace = 0.5f;

    private Offer offer = null!;
    private double openFrom;

    protected override string Report => offer.Popup;

    /// <summary>What is offered now; asked when the window opens.</summary>
    protected abstract Offer Offered { get; }

    /// <summary>The time that is left to take it; nothing is shown when that has no end.</summary>
    protected virtual TimeSpan Left => TimeSpan.Zero;

    /// <summary>Notes that the pack was taken; what is noted is stored together with what was given.</summary>
    protected abstract void OnTaken();

    /// <summary>Gives the pack.</summary>
    public void buyIAPs() => OfferKit.Take(offer, () =>
    {
        OnTaken();
        StartRoutine(WaitForCelebration(RewardIAP2020.Instance));
    });

    /// <summary>What the window does when the celebration of its pack fades: it closes.</summary>
    protected virtual void OnCelebrated() => ClosePopup();

    /// <summary>What the close button does.</summary>
    protected virtual void ClickClose() => ClosePopup();

    // That of another pack may still fade; this one's follows it.
    private IEnumerator<Wait> WaitForCelebration(RewardIAP2020? former)
    {
        yield return Wait.Frame;
        yield return Wait.Until(() => former == null || RewardIAP2020.Instance != former);
        yield return Wait.Until(static () => RewardIAP2020.Instance is not { IsClosing: false });
        OnCelebrated();
    }

    private void ClickTake()
    {
        if (Clock.UnscaledTime >= openFrom) buyIAPs();
    }

    protected override void OnWake()
    {
        openFrom = Clock.UnscaledTime + Grace;
        ShowOffer();
        ShowUIReward();
    }

    /// <summary>Holds ready what is offered now.</summary>
    protected void ShowOffer()
    {
        offer = Offered;
        clock.SetActive(Left > TimeSpan.Zero);
    }
}
