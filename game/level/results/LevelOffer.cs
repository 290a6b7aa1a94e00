/*
 * Asks the player to pay for going on with a level. A derived class names the booster, price, text
 * and picture and says what Use and Decline do; Build lays out the window, and OnEnable fills it
 * at each opening. Take charges one booster, or gems if none is owned, and then continues the
 * level. Quit closes the offer and declines it.
 */
namespace Talmoria;

/// <summary>Offers that a level goes on, for a booster or for gems; who declines has lost it.</summary>
public abstract class LevelOffer : PopupBase
{
    private Label text = null!;
    private Label price = null!;
    private Image icon = null!;
    private Image currency = null!;

    /// <summary>What is offered, in words.</summary>
    protected abstract string Text { get; }

    protected abstract string Picture { get; }

    protected abstract BOOST_TYPE Booster { get; }

    /// <summary>The gems that it costs without a booster.</summary>
    protected abstract int Price { get; }

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>The level goes on.</summary>
    protected abstract void Use();

    /// <summary>The level is lost.</summary>
    protected abstract void Decline();

    protected override void OnEnable()
    {
        GameController.Instance?.CheckLastTimeLogin();
        GameSetting.StopAllAudio();
        // An owned booster is shown ahead of the gem price, in the same order in which Take
        // charges.
        var owned = Wallet.GetBooster(Booster);
        text.Text = Text;
        icon.PictureName = Picture;
        currency.PictureName = owned > 0 ? RewardPictures.Of((int)Booster + 1) : "ui/gem";
        price.Text = owned > 0 ? $"x{owned}" : $"{Price}";
    }

    protected static GameObject Build<T>(string name, string term) where T : LevelOffer, new() => Popup.Window<T>(name, 600, 320, (window, offer) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -40);
        window.Banner("stage/chance_banner", term, Tone.Blue);
        window.Close(offer.Quit);
        offer.icon = panel.Icon("ui/boost/boost_7", 0, 40, 112, 112);
        offer.text = panel.Text("", 0, -54, 520, 66, 26);
        var button = panel.IconButton("ui/gem", "", 0, -146, 270, click: offer.Take);
        offer.price = button.LabelOf();
        // The first child with an image is the currency sign; a button without one would make
        // First throw.
        offer.currency = button.GameObject.Children.Select(static child => child.Get<Image>()).First(static image => image != null)!;
    });

    private void Take()
    {
        AudioManage.instance.PlayButtonNormalClick();
        // Counts afresh instead of relying on what OnEnable displayed, so a booster gained
        // meanwhile is used before gems.
        if (Wallet.GetBooster(Booster) > 0)
        {
            Wallet.AddBooster(Booster, -1, "GAMEPLAY", "SPENT");
        }
        else if (GameConstan.GetGem() >= Price)
        {
            GameConstan.AddGem("GAMEPLAY", "BUY_BOOST", $"{Booster}", -Price, true);
        }
        else
        {
            // With too few gems the shop opens and the offer stays: nothing is charged, the pause
            // isn't lifted, and the player can tap again after buying.
            UIController.Instance?.InitPopupShop(TAB_IAP.GEM);
            return;
        }
        GameSetting.UnPauseGame();
        Use();
        // Counterpart to StopAllAudio in OnEnable; reached only once the price is paid.
        GameSetting.PlayAllAudio();
        Hide();
    }

    private void Quit()
    {
        // Closes first, so that whatever Decline does happens after the offer was told to hide.
        Hide();
        Decline();
    }
}
