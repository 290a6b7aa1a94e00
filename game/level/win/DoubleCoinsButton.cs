/*
 * Offers to pay the coins of the dishes a second time in exchange for a video. Offer decides
 * whether the button is seen and writes the amount; Watch plays the ad, and DoubleCoins pays and
 * tells the listener in Doubled. The amount is read from GameSetting both when offered and when
 * paid, so it must not change in between.
 */
namespace Talmoria;

/// <summary>Offers the coins of the dishes once more, for watching an ad.</summary>
public sealed class DoubleCoinsButton : Component
{
    private const Tone Colour = Tone.Orange;

    private static readonly VideoOffer Free = new(6, PlayerPrefKey.ADS_GAMEWIN, PlayerPrefKey.ADS_GAMEWIN_TIME);

    /// <summary>Hears how many coins were added.</summary>
    public Action<int> Doubled = static _ => { };

    /// <summary>Says which coins it brings once more.</summary>
    private Label title = null!;

    private Label amount = null!;
    private Image coin = null!;

    public Button Button { get; private set; } = null!;

    public static DoubleCoinsButton AddTo(GameObject waysOn, Action click)
    {
        var button = waysOn.AddSideWay(Colour, click);
        var root = button.GameObject;
        return root.Add<DoubleCoinsButton>(offer =>
        {
            offer.Button = button;
            offer.coin = root.Icon("ui/reward/coin", 0, SideWay.BroughtY + 3, SideWay.BroughtSize, SideWay.BroughtSize);
            offer.amount = root.Text("", 22, SideWay.BroughtY + 3, 70, 67, 28, Theme.TextOn(Colour));
            offer.coin.GameObject.Add<IconBeforeText>(icon => (icon.Text, icon.Distance) = (offer.amount, SideWay.BroughtSize * 0.65f));
            offer.title = button.AddTitle(Colour);
            root.Icon("ui/button/video", -60, 44, 46, 46);
        });
    }

    /// <summary>Shows itself when there is something to double.</summary>
    public void Offer()
    {
        GameSetting.ChangeUICoin(coin);
        amount.Text = $"+{GameSetting.Coin_New_DW}";
        title.Text = $"{Localization.Translate("Result/Dishes")} x2";
        // All of these must hold: the level is reached, the coins are not doubled already, there
        // are coins to double, and the video offer is open.
        GameObject.SetActive(GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN && !GameSetting.isDoubleCoin && GameSetting.Coin_New_DW > 0 && Free.IsOpen);
    }

    /// <summary>Shows the ad, and says when it is over.</summary>
    public void Watch(Action over)
    {
        AudioManage.instance.PlayButtonNormalClick();
        // The first callback pays and then calls over, the second only calls over, so the screen
        // goes on either way.
        VideoOffer.Watch("Rw_Ads_Gamewin", "Ads_Gamewin", DoubleCoins + over, over);
    }

    private void DoubleCoins()
    {
        GameObject.SetActive(false);
        // Kept before the total is overwritten below: with 120 coins, 120 are paid and reported,
        // and Coin_New_DW becomes 240.
        var price = GameSetting.Coin_New_DW;
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsDoubleCoin(GameSetting.IDResTracking, GameSetting.LevelStartGroup, GameSetting.LevelEndGroup, GameSetting.isUserTest);
        Free.Use();
        GameSetting.CountWin = 0;
        GameConstan.AddCoin("ADS_DOUBLE_COIN", "earned", "DOUBLE COIN GAME WIN", price, true);
        // Must grow by the same sum as the purse, since GameWin subtracts it from the purse to
        // find where the counter starts.
        GameSetting.Current_Coins += price;
        GameSetting.Coin_New_DW = 2 * price;
        Doubled(price);
    }
}
