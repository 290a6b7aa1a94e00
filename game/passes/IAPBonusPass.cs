namespace Talmoria;

/// <summary>Offers the premium rewards of the bonus pass.</summary>
public sealed class IAPBonusPass : PopupBase
{
    /// <summary>Gives the pack: the premium rewards open, and each is taken at its own place.</summary>
    public void ClickBuy() => OfferKit.Take(
        new Offer(GameConstan.IAP_BonusPass, "BONUS_PASS", $"IAPBonusPass {DataManager.GetInstance().m_DataCurrency.IDBonusPass}", []) { IsUnique = true },
        static () =>
        {
            DataManager.GetInstance().GetCurrentBonusPass().BONUSPASS_PURCHASE = "OK";
            DataManager.GetInstance().m_DataCurrency.NoAds = "ok";
        },
        () =>
        {
            Hide();
            EventDispatcher.Instance.Dispatch(EventName.PurchaseBonusPass, null);
        });

    [Template("BonusPass/IAPBonus")]
    private static GameObject Build() => Popup.Window<IAPBonusPass>("IAPBonusPass", 700, 420, (window, popup) =>
    {
        window.Title("IAPBonusPass/Title", Tone.Blue, 640);
        window.Close(popup.Hide);
        window.Panel.Rays(0, 38, 480, 0.6f);
        var ticket = window.Panel.Breathing("feature/bonuspass/ticket_premium", 0, 44, 330);
        window.Panel.Term("IAPBonusPass/Info", 0, -94, 600, 66, 26, "Blue");
        window.PopIn(ticket, window.Panel.TakeButton(0, -206, 300, 88, click: popup.ClickBuy));
    }, "ui/panel/offer_blue");
}
