/*
 * Offers a video on the result screen that pays the coins of the dishes a second time.
 * BuildDoubleCoins makes the button, ActivebtnAdsX2Coin decides during the reveal whether it is
 * shown, and a click passes DoubleCoins to VideoOffer.Watch together with a callback that unlocks
 * the buttons again. isWatching is shared with PlayNextStar, which does nothing while it is set.
 * DoubleCoins overwrites the totals in GameSetting that the reveal reads for its numbers.
 */
namespace Talmoria;

// The coins of the dishes once more, for watching an ad.
public sealed partial class GameWin
{
    private const float AmountSize = 28;

    private static readonly VideoOffer Free = new(6, PlayerPrefKey.ADS_GAMEWIN, PlayerPrefKey.ADS_GAMEWIN_TIME);

    /// <summary>The badge on the coins: the booster, and what it does.</summary>
    public GameObject boostx2 = null!;

    public Button btnAdsX2Coin = null!;

    private Label txtAdded = null!;

    /// <summary>Says on the offer which coins it brings once more.</summary>
    private Label txtDoubled = null!;
    private Image imgCoinOfVideo = null!;
    private bool isWatching;

    public void WatchAdsGamewin()
    {
        // Ignores a second click while a video runs, and a click after the player has gone on.
        if (isWatching || isclick) return;
        AudioManage.instance.PlayButtonNormalClick();
        // Locks before Watch is called: if its callback came at once, a later lock would leave
        // both buttons dead.
        LetWatch(true);
        VideoOffer.Watch("Rw_Ads_Gamewin", "Ads_Gamewin", DoubleCoins, () => LetWatch(false));
    }

    /// <summary>The coins of the level once more, after the coin animation of a video.</summary>
    public void PlayTextDoubleCoins() => GameConstan.AddCoin("DOUBLE_COIN", "Watch_double_coin", "Double_coin", GameSetting.Current_Coins, true);

    private void BuildDoubleCoins()
    {
        btnAdsX2Coin = waysOn.IconButton("ui/reward/coin", "", -SideWayX, WaysOnY, SideWayWidth, Tone.Orange, SideWayHeight, WatchAdsGamewin);
        var button = btnAdsX2Coin.GameObject;
        imgCoinOfVideo = button.Find("coin")!.Get<Image>()!;
        // Number and coin move down by 15 to leave the upper part of the button to the title.
        foreach (var amount in new[] { btnAdsX2Coin.LabelOf().GameObject, imgCoinOfVideo.GameObject }) amount.AnchoredPosition += new Vector2(0, BroughtY);
        btnAdsX2Coin.LabelOf().Size = AmountSize;
        imgCoinOfVideo.GameObject.Size = new Vector2(BroughtSize);
        imgCoinOfVideo.GameObject.Get<IconBeforeText>()!.Distance = BroughtSize * 0.65f;
        txtDoubled = button.Text("", 0, SideTitleY, SideTitleWidth, 26, 19, Theme.TextOn(Tone.Orange));
        button.Icon("ui/button/video", -60, 44, 46, 46);
    }

    private void ActivebtnAdsX2Coin()
    {
        // With the booster the dishes are doubled already, and with no coins from dishes there is
        // nothing to double.
        var isOffered = GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN && !GameSetting.isDoubleCoin && GameSetting.Coin_New_DW > 0 && Free.IsOpen;
        GameSetting.ChangeUICoin(imgCoinOfVideo);
        btnAdsX2Coin.LabelOf().Text = $"+{GameSetting.Coin_New_DW}";
        txtDoubled.Text = $"{Localization.Translate("Result/Dishes")} x2";
        btnAdsX2Coin.GameObject.SetActive(isOffered);
        if (isOffered) EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
    }

    // While an ad runs nobody can leave without its reward.
    private void LetWatch(bool isRunning)
    {
        isWatching = isRunning;
        btnTaptpContinue.Interactable = btnAdsX2Coin.Interactable = !isRunning;
    }

    private void DoubleCoins()
    {
        LetWatch(false);
        btnAdsX2Coin.GameObject.SetActive(false);
        // Read before anything is booked, because both values are overwritten below. With 150
        // coins in all and 100 from dishes, the total becomes 250 and the dishes 200.
        var (before, price) = (GameSetting.Current_Coins, GameSetting.Coin_New_DW);
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsDoubleCoin(GameSetting.IDResTracking, GameSetting.LevelStartGroup, GameSetting.LevelEndGroup, GameSetting.isUserTest);
        Free.Use();
        GameSetting.CountWin = 0;
        GameConstan.AddCoin("ADS_DOUBLE_COIN", "earned", "DOUBLE COIN GAME WIN", price, true);
        GameSetting.Current_Coins = before + price;
        GameSetting.Coin_New_DW = 2 * price;
        boostx2.SetActive(true);
        txtAdded.Text = $"+{price}";
        Fade(1, 1, 0.1f);
        AudioManage.instance.PlayRunCoin();
        CountNumcoin(before, before + price, () => Fade(1, 0, 0.1f).Delay(0.2f));
        Count(txtCombo_tipTMP[Dishes], "+", price, 2 * price, null);
    }

    /// <summary>
    /// Child 0 holds the booster picture and child 1 the text, in the order in which BuildBoard
    /// adds them.
    /// </summary>
    private Tween Fade(int child, float alpha, float seconds) => boostx2.Children[child].Get<CanvasGroup>()!.TweenAlpha(alpha, seconds).Ease(Ease.Linear);
}
