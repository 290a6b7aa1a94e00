namespace Talmoria;

/// <summary>Something that old coins buy, with the amount that the player chooses.</summary>
public sealed class ItemExchanceCoin : Component
{
    private const int MinutesOfHearts = 30;
    private const float timeHold = 0.5f;
    private const float StepsGained = 3;
    private const float RowWidth = 240;
    private const float BuyWidth = 152;
    private const float BuyX = -38;

    private ItemExchanceCoinData row = null!;
    private Image card = null!;
    private Image imgIcon = null!;
    private Image btnCong = null!;
    private Image btnTru = null!;
    private Image imgPrice = null!;
    private Button btnBuy = null!;
    private Button btnMost = null!;
    private Label txtLimit = null!;
    private Label txtHave = null!;
    private Label txtAmount = null!;
    private int held;
    private float heldTime;

    public REWARD_TYPE Type => (REWARD_TYPE)row.ID;

    /// <summary>How many the next tap buys.</summary>
    public int ValueAmount { get; private set; } = 1;

    public int ValuePrice => ValueAmount * row.CoinPrice;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private int Taken
    {
        get
        {
            DataKey.CurrencyKey.change_key = $"{GameSetting.IDWorldMap}_{Type}";
            return Wallet.ExChanged;
        }
        set
        {
            DataKey.CurrencyKey.change_key = $"{GameSetting.IDWorldMap}_{Type}";
            Wallet.ExChanged = value;
        }
    }

    // A video unlocks it for good.
    private bool NeedsVideo
    {
        get
        {
            DataKey.CurrencyKey.change_key = $"{Type}";
            return row.Ads != 0 && Wallet.ExChangeAds == 0;
        }
    }

    private int Left => Math.Max(0, row.MaxValue - Taken);

    private int? Owned => Type switch
    {
        REWARD_TYPE.HeartIntiny or REWARD_TYPE.Coins => null,
        REWARD_TYPE.Card => Wallet.TotalCard,
        _ => Wallet.GetBooster(DataCurrency.SlotOf(row.ID)),
    };

    public void ClickCong()
    {
        if (ValueAmount >= Left) return;
        if (ExchanceCoinShop.OldCoins < ValuePrice + row.CoinPrice)
        {
            held = 0;
            if (!ErrorChance.Showing) UIController.Instance?.InitErrorChanceCoin();
            return;
        }
        ValueAmount++;
        UpdateUI();
    }

    public void ClickTru()
    {
        if (ValueAmount <= 1) return;
        ValueAmount--;
        UpdateUI();
    }

    /// <summary>Chooses as many as there are left and as the old coins suffice for.</summary>
    public void TakeMost()
    {
        AudioManage.instance.PlayButtonNormalClick();
        ValueAmount = Math.Min(Left, ExchanceCoinShop.OldCoins / row.CoinPrice);
        UpdateUI();
    }

    /// <summary>Buys the chosen amount; what a video unlocks shows that first.</summary>
    public void ClickBuy()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (Left < ValueAmount) return;
        if (NeedsVideo)
        {
            VideoOffer.Watch("Rw_ExchanceCoin", "ChangeCoin", Unlock);
            return;
        }
        if (ExchanceCoinShop.OldCoins < ValuePrice)
        {
            if (!ErrorChance.Showing) UIController.Instance?.InitErrorChanceCoin();
            return;
        }
        GameConstan.AddCoin("EXCHANGE_SHOP", "Spent", "ExchanceShop", -ValuePrice, false, true, ExchanceCoinShop.OldWorld);
        new RewardGrant("EXCHANGE_SHOP", "ExchanceShop", "EXCHANGECOIN").Give(Type, Type == REWARD_TYPE.HeartIntiny ? ValueAmount * MinutesOfHearts : ValueAmount);
        Taken += ValueAmount;
        ValueAmount = 1;
        AudioManage.instance.PlaySoundSpendCoin();
        EventDispatcher.Instance.Dispatch(EventName.BuyExchanceShop, null);
        SingleFlight.Fly(imgIcon.GameObject, Type, GameLoop.Find<ExchanceCoinShop>()!.GameObject);
    }

    public static ItemExchanceCoin Create(GameObject parent, ItemExchanceCoinData row, float x, float y)
    {
        var root = parent.Card(Tone.Blue, "", x, y, 272, 222);
        root.Anchor = new Vector2(0.5f, 1);
        root.AnchoredPosition = new Vector2(x, y);
        root.GetInChildren<Label>()!.Bind((REWARD_TYPE)row.ID switch
        {
            REWARD_TYPE.HeartIntiny => "ExChanceCoinShop/Exchance4",
            REWARD_TYPE.Coins => "ExChanceCoinShop/Exchance6",
            REWARD_TYPE.Card => "ExChanceCoinShop/Exchance5",
            _ => $"Boost_{row.ID}",
        });
        return root.Add<ItemExchanceCoin>(item =>
        {
            (item.row, item.card) = (row, root.Get<Image>()!);
            item.imgIcon = root.Icon(PictureOf(row.ID), -74, 12, 104, row.ID == (int)REWARD_TYPE.Coins ? 82 : 104);
            item.txtLimit = root.Text("", 47, 50, 132, 26, 18);
            item.btnTru = item.Holding("minus", -1, -1);
            item.btnCong = item.Holding("plus", 95, 1);
            item.txtAmount = root.Text("", 47, 7, 46, 36, 25, "Brown");
            item.txtHave = root.Text("", 47, -32, 132, 22, 16);
            item.btnBuy = root.IconButton(RewardPictures.CoinOf(ExchanceCoinShop.OldWorld), "", BuyX, -74, BuyWidth, Tone.Orange, 56, item.ClickBuy);
            item.imgPrice = item.btnBuy.GameObject.GetInChildren<IconBeforeText>()!.Get<Image>()!;
            item.btnMost = root.WideButton("Upgrade/Max", 82, -74, 84, Tone.Green, 56, item.TakeMost);
        });
    }

    protected override void OnEnable() => UpdateUI();

    // Holding a button down repeats it, faster and faster.
    protected override void OnFrame()
    {
        if (held == 0) return;
        heldTime += Clock.UnscaledDelta;
        for (var steps = (int)(1 + StepsGained * (heldTime - timeHold)); heldTime >= timeHold && held != 0 && steps > 0; steps--) Step(held);
    }

    private static string PictureOf(int item) =>
        item == (int)REWARD_TYPE.Coins ? RewardPictures.Of(item) : $"feature/exchange/item_{(item == (int)REWARD_TYPE.Card ? (int)REWARD_TYPE.Coins : item)}";

    private Image Holding(string picture, float x, int way)
    {
        var button = GameObject.Picture("feature/exchange/" + picture, x, 6, 42);
        button.TakesTaps = true;
        button.GameObject.Add<UIButtonHandle>();
        button.GameObject.Add<PressArea>(area =>
        {
            area.Down = () =>
            {
                (held, heldTime) = (way, 0);
                AudioManage.instance.PlayButtonNormalClick();
                Step(way);
            };
            area.Up = () => held = 0;
        });
        return button;
    }

    private void Step(int way)
    {
        if (way > 0) ClickCong();
        else ClickTru();
    }

    internal void UpdateUI()
    {
        ValueAmount = Math.Max(1, Math.Min(ValueAmount, Left));
        card.PictureName = Left > 0 ? "ui/panel/card_blue" : "ui/panel/card_grey";
        var coins = ExchanceCoinShop.OldCoins;
        btnBuy.Interactable = Left > 0;
        btnMost.Interactable = Left > 0 && coins >= row.CoinPrice;
        btnBuy.ShowReady(NeedsVideo || coins >= ValuePrice, Tone.Orange);
        imgPrice.PictureName = NeedsVideo ? "ui/icon/video" : RewardPictures.CoinOf(ExchanceCoinShop.OldWorld);
        // What a video opens has the whole row for its words.
        btnMost.GameObject.SetActive(!NeedsVideo);
        btnBuy.GameObject.Size = btnBuy.GameObject.Size with { X = NeedsVideo ? RowWidth : BuyWidth };
        btnBuy.GameObject.AnchoredPosition = btnBuy.GameObject.AnchoredPosition with { X = NeedsVideo ? BuyX + (RowWidth - BuyWidth) / 2 : BuyX };
        btnBuy.LabelOf().Text = NeedsVideo ? Localization.Translate("Unlock") : $"{ValuePrice}";
        btnTru.PictureName = "feature/exchange/minus" + (ValueAmount > 1 ? "" : "_off");
        btnCong.PictureName = "feature/exchange/plus" + (ValueAmount < Left && coins >= ValuePrice + row.CoinPrice ? "" : "_off");
        txtAmount.Text = $"{ValueAmount}";
        txtLimit.Text = $"{Localization.Translate("ExChanceCoinShop/Exchance3")} {Taken}/{row.MaxValue}";
        txtHave.Text = Owned is > 0 and var owned ? $"{Localization.Translate("ExChanceCoinShop/Exchance2")} {owned}" : "";
    }

    private void Unlock()
    {
        DataKey.CurrencyKey.change_key = $"{Type}";
        Wallet.ExChangeAds = 1;
        UpdateUI();
    }
}
