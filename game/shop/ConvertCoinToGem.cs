namespace Talmoria;

/// <summary>Lets gems take the place of coins that are missing for an upgrade or a spin of the lucky wheel.</summary>
public sealed class ConvertCoinToGem : PopupBase
{
    private const int Spin = 3;

    private static readonly VideoOffer Free = new(4, PlayerPrefKey.CONVERT_ADS_QUANTITY);

    private static Instance<ConvertCoinToGem> instance;

    private Image imgCoins = null!;
    private Label txtCoin = null!;
    private Label txtGem = null!;
    private Button btnUpgrade = null!;
    private Button btnWatchAds = null!;
    private int coinsNeeded;
    private int kind;

    public static ConvertCoinToGem? Instance => instance.Value;

    /// <summary>The gems that the missing coins cost.</summary>
    public int Gem { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.ConvertCoinToGem;

    public void OpenWith(int coins, int kind)
    {
        (coinsNeeded, this.kind) = (coins, kind);
        Refresh();
    }

    /// <summary>Pays with all coins that are there and the gems.</summary>
    public void Pay()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!UIController.HasGems(Gem)) return;
        if (kind == Spin) OnDoSpin();
        else OnUpgrade();
    }

    /// <summary>Gives coins for a video, a few times a day.</summary>
    public void WatchAds()
    {
        AudioManage.instance.PlayButtonNormalClick();
        VideoOffer.Watch("Rw_Ads_Convert", "Ads_ConvertCoinToGem", RewardAds);
    }

    public void OnHide() => Hide();

    protected override void OnEnable()
    {
        instance.Set(this);
        InfoUpgrade.Instance?.SetUIBlur(false);
    }

    protected override void OnDisable()
    {
        instance.Clear(this);
        InfoUpgrade.Instance?.SetUIBlur(true);
    }

    private void OnUpgrade()
    {
        InfoUpgrade.Instance?.UpgradeRes(Math.Min(coinsNeeded, GameConstan.GetCoin()), Gem);
        Hide();
    }

    private void OnDoSpin()
    {
        SpinWheel.Instance?.DoSpinConvert(Gem);
        Hide();
    }

    private void Refresh()
    {
        var (owned, coinsPerGem) = (GameConstan.GetCoin(), Math.Max(1, ConnectDB.GetGemRestConvert(GameSetting.IDRestaurant)));
        Gem = (Math.Max(0, coinsNeeded - owned) + coinsPerGem - 1) / coinsPerGem;
        (txtCoin.Text, txtGem.Text) = ($"{Math.Min(coinsNeeded, owned)}", $"{Gem}");
        GameSetting.ChangeUICoin(imgCoins);
        btnWatchAds.GameObject.SetActive(Free.IsOpen);
        btnUpgrade.GameObject.AnchoredPosition = btnUpgrade.GameObject.AnchoredPosition with { X = Free.IsOpen ? -115 : 0 };
    }

    private void RewardAds()
    {
        if (GameSetting.STATUSGAME == STATUSGAME.SceneMap) VideoOffer.CountForTasks();
        var grant = new RewardGrant("Convert_Ads", $"Upgrade_Res{GameSetting.IDRestaurant}");
        grant.Give(REWARD_TYPE.Coins, Free.Terms.Reward);
        Free.Use();
        BoxReward2020.Present(grant.Given);
        Hide();
    }

    private static (Image, Label) Amount(GameObject price, string picture, float x, string style)
    {
        const float size = 64;
        var icon = price.Icon(picture, x, 2, size, size);
        var text = price.Text("", x + size / 2, 4, 100, 50, 36, style);
        icon.GameObject.Add<IconBeforeText>(follower => (follower.Text, follower.Distance) = (text, size * 0.6f));
        return (icon, text);
    }

    [Template("Prefabs/BGConvertGem")]
    private static GameObject Build() => Popup.Window<ConvertCoinToGem>("ConvertGem", 560, 380, static (window, popup) =>
    {
        window.Counters(true, true);
        var panel = window.Panel;
        window.Title("ConvertGem/Title", Tone.Orange);
        window.Head("feature/title/exchange", 270);
        panel.AnchoredPosition = new Vector2(0, -72);
        var price = panel.Fill("ui/panel/inner", 0, 40, 420, 120).GameObject;
        (popup.imgCoins, popup.txtCoin) = Amount(price, "ui/reward/coin", -105, "Brown");
        price.Text("+", 0, 4, 40, 50, 40, "Brown");
        (_, popup.txtGem) = Amount(price, "ui/reward/gem", 105, "Purple");
        popup.btnUpgrade = panel.WideButton("OK", -115, -108, 200, click: popup.Pay);
        popup.btnWatchAds = panel.IconButton("ui/icon/video", $"+{Free.Terms.Reward}", 115, -108, 200, Tone.Orange, click: popup.WatchAds);
        window.PopIn(popup.btnUpgrade, popup.btnWatchAds);
        window.Close(popup.OnHide);
    });
}
