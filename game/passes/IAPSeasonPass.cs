namespace Talmoria;

/// <summary>Offers the premium rewards of the season, and gems right away.</summary>
public sealed class IAPSeasonPass : PopupBase
{
    private const string Source = "BUY_SEASON_PASS";

    private static (string Picture, string Term, float X, float Y)[] Contents =>
    [
        (PassArt.Folder + "pu3-ic-dog", "IAPSeasonPass/Pet", -256, 76), ("ui/reward/gems_3", "IAPSeasonPass/Gem", 0, 76), ("ui/chest/gold_closed", "IAPSeasonPass/Box", 256, 76),
        ("ui/boost/boost_6", "IAPSeasonPass/Boost", -128, -94), (RewardPictures.Of((int)REWARD_TYPE.Coins), "IAPSeasonPass/Coin", 128, -94),
    ];

    /// <summary>Gives the pack: the premium rewards open, and each is taken at its own place.</summary>
    public void ClickbtnBuy()
    {
        // The window stays until the celebration has faded.
        if (DataManager.GetInstance().GetCurrentSeasonPass().SSP_PURCHASE == "OK") return;
        OfferKit.Take(
            new Offer(GameConstan.IAP_SeasonPassSale, "SEASON_PASS", "IAP_SeasonPass", [(REWARD_TYPE.Gems, GameSetting.GemsSeasonPass)]) { Source = Source, IsUnique = true },
            static () =>
            {
                DataManager.GetInstance().GetCurrentSeasonPass().SSP_PURCHASE = "OK";
                DataManager.GetInstance().m_DataCurrency.NoAds = "ok";
            },
            () =>
            {
                Hide();
                SeasonPassControl.Instance?.StartAnimPurchaseSSP();
            });
    }

    [Template("Prefabs/IAPSeasonPass")]
    private static GameObject Build() => Popup.Window<IAPSeasonPass>("IAPSeasonPass", 860, 500, (window, popup) =>
    {
        window.Title("IAPSeasonPass/Title", Tone.Purple, 700);
        window.Close(popup.Hide);
        window.FadeIn([.. Contents.Select(content => Card(window.Panel, content.Picture, content.Term, content.X, content.Y)),
            window.Panel.Term("IAPSeasonPass/SpecialBonus", 0, -200, 760, 34, 23, "Plum"),
            window.Panel.TakeButton(0, -262, 300, 88, click: popup.ClickbtnBuy)]);
    }, "ui/panel/offer_purple");

    private static Image Card(GameObject panel, string picture, string term, float x, float y)
    {
        var card = panel.Fill("ui/panel/inner", x, y, 236, 158);
        card.GameObject.Rays(0, 18, 150, 0.5f);
        card.GameObject.Icon(picture, 0, 20, 150, 108);
        card.GameObject.Term(term, 0, -54, 216, 34, 22);
        return card;
    }
}
