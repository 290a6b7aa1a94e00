namespace Talmoria;

// The coins of the dishes once more, for watching an ad.
public sealed partial class GameWin
{
    private const int OfferRow = 6;

    /// <summary>The badge on the coins: the booster, and what it does.</summary>
    public GameObject boostx2 = null!;

    public Button btnAdsX2Coin = null!;

    private bool isWatching;

    private static TableFreeBoostAds? Offer => ConnectDB._tableFreeBoostAds.GetValueOrDefault(OfferRow);

    public void WatchAdsGamewin()
    {
        if (isWatching || isclick) return;
        if (!GameConstan.HasInternet())
        {
            UIGameplayManager.Instance?.OnInitNoInternet();
            return;
        }
        AudioManage.instance.PlayButtonNormalClick();
        LetWatch(true);
        AllAdsController.ShowRewardedVideo(isEarned =>
        {
            if (isEarned) StartRoutine(DoubleCoins());
            else LetWatch(false);
        }, "Rw_Ads_Gamewin", "Ads_Gamewin");
    }

    /// <summary>The coins of the level once more, after the coin animation of a video.</summary>
    public void PlayTextDoubleCoins() => GameConstan.AddCoin("DOUBLE_COIN", "Watch_double_coin", "Double_coin", GameSetting.Current_Coins, true);

    private static void CheckTimeWatchAds()
    {
        if (GameSetting.TryParseExactFormat(StoredSettings.GetText(PlayerPrefKey.ADS_GAMEWIN_TIME), out var last) && last.AddSeconds(Offer?.Time ?? 0) < Clock.Now) StoredSettings.Delete(PlayerPrefKey.ADS_GAMEWIN_TIME);
    }

    private void ActivebtnAdsX2Coin()
    {
        var isOffered = GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN && !GameSetting.isDoubleCoin && GameSetting.Coin_New_DW > 0
            && !StoredSettings.Has(PlayerPrefKey.ADS_GAMEWIN_TIME) && StoredSettings.GetInt(PlayerPrefKey.ADS_GAMEWIN) < (Offer?.Quantity ?? 0) && AllAdsController.IsRewardedReady;
        OfferDoubleCoins(isOffered);
        if (isOffered) EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
    }

    // While an ad runs nobody can leave without its reward.
    private void LetWatch(bool isRunning)
    {
        isWatching = isRunning;
        btnTaptpContinue.Interactable = btnAdsX2Coin.Interactable = !isRunning;
    }

    private IEnumerator<Wait> DoubleCoins()
    {
        yield return Wait.FrameEnd;
        LetWatch(false);
        OfferDoubleCoins(false);
        var (before, price) = (GameSetting.Current_Coins, GameSetting.Coin_New_DW);
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsDoubleCoin(GameSetting.IDResTracking, GameSetting.LevelStartGroup, GameSetting.LevelEndGroup, GameSetting.isUserTest);
        StoredSettings.SetText(PlayerPrefKey.ADS_GAMEWIN_TIME, GameSetting.ConvertTimeToString(Clock.Now));
        StoredSettings.SetInt(PlayerPrefKey.ADS_GAMEWIN, StoredSettings.GetInt(PlayerPrefKey.ADS_GAMEWIN) + 1);
        GameSetting.CountWin = 0;
        GameConstan.AddCoin("ADS_DOUBLE_COIN", "earned", "DOUBLE COIN GAME WIN", price, true);
        GameSetting.Current_Coins = before + price;
        boostx2.SetActive(true);
        Fade(1, 1, 0.1f);
        AudioManage.instance.PlayRunCoin();
        CountNumcoin(before, before + price, () => Fade(1, 0, 0.1f).Delay(0.2f));
        ByteBrewTracking.TrackAdsRewardComplete(null, "Ads_Gamewin");
    }

    private Tween Fade(int child, float alpha, float seconds) => boostx2.Children[child].Get<CanvasGroup>()!.TweenAlpha(alpha, seconds).Ease(Ease.Linear);
}
