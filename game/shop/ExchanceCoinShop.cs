namespace Talmoria;

/// <summary>The market at the entrance of a new world: it takes the coins of the last one, for an hour.</summary>
public sealed class ExchanceCoinShop : PopupOnMap
{
    private const float CountTime = 0.2f;

    private Label txtCurrentCoin = null!;
    private EventAnswers answers = null!;
    private int shownCoins;

    /// <summary>The time that is left of the hour.</summary>
    public static TimeSpan Left => Moments.Left(DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap).MarketOpened, TimeSpan.FromHours(1));

    /// <summary>The world whose coins are taken.</summary>
    internal static int OldWorld => Math.Max(1, GameSetting.IDWorldMap - 1);

    internal static int OldCoins => GameConstan.GetCoin(true, OldWorld);

    public override NamePopups GetNamePopup() => NamePopups.ExchanceCoinShop;

    public override void Hide()
    {
        if (!GameObject.ActiveInHierarchy) return;
        base.Hide();
    }

    protected override void OnWake() => answers = new EventAnswers((EventName.BuyExchanceShop, CountCurrentCoin));

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowCoins(OldCoins);
        // Whoever has found the way needs no lesson that leads here.
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_NEW_COIN, 1);
        answers.Listen();
    }

    protected override void OnDisable() => answers.Stop();

    private void CountCurrentCoin()
    {
        GameObject.TweenInt(shownCoins, OldCoins, CountTime, ShowCoins).RealTime();
        foreach (var item in GameObject.GetAll<ItemExchanceCoin>()) item.UpdateUI();
    }

    private void ShowCoins(int coins) => txtCurrentCoin.Text = $"{shownCoins = coins}";

    [Template("Prefabs/ExchangeCoinShop")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        ConnectDB.LoadExchanceCoin();
        return Popup.Window<ExchanceCoinShop>("Exchange", 1180, 530, static (window, popup) =>
        {
            window.Counters(true, false, true);
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -72);
            window.Title("ExchanceCoinShop/Title", Tone.Orange, 620).GameObject.Parent!.AnchoredPosition += new Vector2(0, 20);
            popup.BuildSide(panel.Card(Tone.Green, "", -420, -5, 288, 454));
            var list = panel.Scroll(150, -5, 832, 460);
            window.Entrance.OneByOne(0, GameSetting.itemExchanceCoinDatas.Select((item, i) => ItemExchanceCoin.Create(list.Content, item, (i % 3 - 1) * 278, -114 - i / 3 * 232)));
            window.Close(popup.Hide);
        });
    }

    private void BuildSide(GameObject side)
    {
        side.GetInChildren<Label>()!.Bind("ExchanceCoinShop/Old");
        side.Picture("feature/title/exchange", -4, 92, 252);
        txtCurrentCoin = side.Counter(RewardPictures.CoinOf(OldWorld), 0, -12, 206, height: 58).Text;
        side.Term("ExchanceCoinShop/Info", 0, -84, 236, 76, 21);
        side.Time(static () => Left, 0, -164, 206, 54).Ended = null;
    }
}
