namespace Talmoria;

/// <summary>Offers the coins of the dishes once more, for watching an ad.</summary>
public sealed class DoubleCoinsButton : Component
{
    private const float AmountSize = 28;

    private static readonly VideoOffer Free = new(6, PlayerPrefKey.ADS_GAMEWIN, PlayerPrefKey.ADS_GAMEWIN_TIME);

    /// <summary>Hears how many coins were added.</summary>
    public Action<int> Doubled = static _ => { };

    /// <summary>Hears when an ad begins and ends. While it runs nobody can leave without its reward.</summary>
    public Action<bool> Watching = static _ => { };

    public Button Button { get; private set; } = null!;

    public bool IsWatching { get; private set; }

    /// <summary>Says which coins it brings once more.</summary>
    private Label title = null!;

    private Image coin = null!;

    public static DoubleCoinsButton AddTo(GameObject waysOn, Action click)
    {
        var button = waysOn.IconButton("ui/reward/coin", "", 0, SideWay.Y, SideWay.Width, Tone.Orange, SideWay.Height, click);
        return button.GameObject.Add<DoubleCoinsButton>(offer =>
        {
            offer.Button = button;
            offer.coin = button.GameObject.Find("coin")!.Get<Image>()!;
            foreach (var amount in new[] { button.LabelOf().GameObject, offer.coin.GameObject }) amount.AnchoredPosition += new Vector2(0, SideWay.BroughtY);
            button.LabelOf().Size = AmountSize;
            offer.coin.GameObject.Size = new Vector2(SideWay.BroughtSize);
            offer.coin.GameObject.Get<IconBeforeText>()!.Distance = SideWay.BroughtSize * 0.65f;
            offer.title = button.GameObject.Text("", 0, SideWay.TitleY, SideWay.TitleWidth, 26, 19, Theme.TextOn(Tone.Orange));
            button.GameObject.Icon("ui/button/video", -60, 44, 46, 46);
        });
    }

    /// <summary>Shows itself when there is something to double.</summary>
    public void Offer()
    {
        var isOffered = GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_X2COIN_GAMEWIN && !GameSetting.isDoubleCoin && GameSetting.Coin_New_DW > 0 && Free.IsOpen;
        GameSetting.ChangeUICoin(coin);
        Button.LabelOf().Text = $"+{GameSetting.Coin_New_DW}";
        title.Text = $"{Localization.Translate("Result/Dishes")} x2";
        GameObject.SetActive(isOffered);
        if (isOffered) EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
    }

    public void Watch()
    {
        if (IsWatching) return;
        AudioManage.instance.PlayButtonNormalClick();
        LetWatch(true);
        VideoOffer.Watch("Rw_Ads_Gamewin", "Ads_Gamewin", DoubleCoins, () => LetWatch(false));
    }

    private void LetWatch(bool isRunning)
    {
        IsWatching = isRunning;
        Button.Interactable = !isRunning;
        Watching(isRunning);
    }

    private void DoubleCoins()
    {
        LetWatch(false);
        GameObject.SetActive(false);
        var price = GameSetting.Coin_New_DW;
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackAdsDoubleCoin(GameSetting.IDResTracking, GameSetting.LevelStartGroup, GameSetting.LevelEndGroup, GameSetting.isUserTest);
        Free.Use();
        GameSetting.CountWin = 0;
        GameConstan.AddCoin("ADS_DOUBLE_COIN", "earned", "DOUBLE COIN GAME WIN", price, true);
        GameSetting.Current_Coins += price;
        GameSetting.Coin_New_DW = 2 * price;
        Doubled(price);
    }
}
