namespace Talmoria;

/// <summary>A booster on its card: what it is for, how many there are, and some more of it for gems. The first ones are a gift.</summary>
public sealed class ItemShopBoost : Component
{
    private const float TipHeight = 58;
    private const float TipWidth = 260;
    private const float Width = 198;
    private const float Height = 222;
    private const float IconX = -16;
    private const float IconSize = 98;
    private const float ButtonY = -76;
    private const float RowHeight = 116;

    // In the order in which players meet them.
    private static readonly REWARD_TYPE[] Boosters =
    [
        REWARD_TYPE.SupperCook, REWARD_TYPE.Cupcake, REWARD_TYPE.Patiance, REWARD_TYPE.DoubleCoins, REWARD_TYPE.FastDozadud, REWARD_TYPE.HelpingHand,
        REWARD_TYPE.EasyCombo, REWARD_TYPE.NMC, REWARD_TYPE.NMT, REWARD_TYPE.ndChance, REWARD_TYPE.FastServe,
    ];

    private GameObject locked = null!;
    private GameObject open = null!;
    private Label txtUnlock = null!;
    private Label txtBuyQuantity = null!;
    private Label txtCurrentQuantity = null!;
    private Label txtPrice = null!;
    private Button btnFree = null!;
    private Button btnBuy = null!;
    private EventAnswers answers = null!;

    public REWARD_TYPE id { get; private set; }

    /// <summary>The gems that a pack of it costs.</summary>
    public int priceBoost => GameSetting.PriceBoost[(int)id] * GetQuantityBoost() - GameSetting.BonusX3Boost[(int)id];

    /// <summary>The button that gives or sells it.</summary>
    public GameObject Buy => IsGift ? btnFree.GameObject : btnBuy.GameObject;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private BOOST_TYPE Slot => DataCurrency.SlotOf((int)id);

    private int UnlockLevel => GameSetting.LevelUnlockBoost[(int)id];

    private bool IsOpen => GameSetting.HasTutorial($"{PlayerPrefKey.TUTORIAL_BOOST}{(int)id}") || GameData.CheckUnlockLevel(UnlockLevel);

    private bool IsGift => id == REWARD_TYPE.SupperCook && !GameSetting.HasTutorial(PlayerPrefKey.FREEBOOST_X2_COINS);

    /// <summary>How many are in a pack.</summary>
    public int GetQuantityBoost() => GameSetting.QuantityBoost[(int)id];

    /// <summary>Gives the gift, or a pack for gems.</summary>
    public void OnclickBuyBoost()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!IsOpen) return;
        GameSetting.Current_Gems_Temp = GameConstan.GetGem();
        if (IsGift)
        {
            GameSetting.SetTutorial(PlayerPrefKey.FREEBOOST_X2_COINS, 1);
            Give(DataCurrency.FirstGift);
            return;
        }
        if (!UIController.HasGems(priceBoost)) return;
        GameConstan.AddGem("BUY_BOOST", "spent", $"Buy_boost_{id}", -priceBoost, false);
        Give(GetQuantityBoost());
        Report();
    }

    /// <summary>Tells what the booster does, or when it can be had. The bubble is wider than the card: it lies over the neighbours and keeps within the strip.</summary>
    public void OnclickBtnInfo()
    {
        AudioManage.instance.PlayButtonNormalClick();
        GameObject.Index = GameObject.Parent!.Children.Count;
        var place = new Vector2(Math.Max(0, TipWidth / 2 - GameObject.AnchoredPosition.X), TipHeight);
        UIController.Instance?.InitPopupWarning(1, GameObject, IsOpen ? Localization.Translate(ItemBoostInfor.TermOf(id)) : BoostGameplay.OpensAt(UnlockLevel), place, 1);
    }

    /// <summary>All boosters on sale in two rows.</summary>
    public static ItemShopBoost[] CreateAll(GameObject parent) =>
        [.. Boosters.Select((booster, i) => Create(parent, booster, 101 + i / 2 * 206, i % 2 == 0 ? RowHeight : -RowHeight))];

    private static ItemShopBoost Create(GameObject parent, REWARD_TYPE booster, float x, float y)
    {
        var root = parent.Area("Booster", x, y, Width, Height);
        root.Anchor = new Vector2(0, 0.5f);
        root.AnchoredPosition = new Vector2(x, y);
        var item = root.Add<ItemShopBoost>(item => item.id = booster);
        item.locked = Card(root, Tone.Grey, booster);
        item.locked.Picture("ui/boost/lock", 0, 20, 84);
        item.txtUnlock = item.locked.Text("", 0, -62, 164, 62, 19, "Plum");
        item.open = Card(root, Tone.Blue, booster);
        item.open.Picture(RewardPictures.Of((int)booster), IconX, 18, IconSize);
        item.txtBuyQuantity = item.open.Text("", 60, -8, 60, 34, 28, "Brown");
        item.open.RoundButton("ui/button/info", 72, 56, 34, item.OnclickBtnInfo);
        item.txtCurrentQuantity = item.open.Text("", 0, -38, 170, 22, 17);
        item.btnFree = item.open.WideButton("Free", 0, ButtonY, 158, height: 52, click: item.OnclickBuyBoost);
        item.btnBuy = item.open.IconButton("ui/reward/gem", "", 0, ButtonY, 158, Tone.Orange, 52, item.OnclickBuyBoost);
        item.txtPrice = item.btnBuy.LabelOf();
        return item;
    }

    protected override void OnWake() => answers = new EventAnswers((EventName.UpdateQuatinyBoost, Refresh));

    protected override void OnEnable()
    {
        answers.Listen();
        Refresh();
    }

    protected override void OnDisable() => answers.Stop();

    private static GameObject Card(GameObject root, Tone tone, REWARD_TYPE booster)
    {
        var card = root.Card(tone, "", 0, 0, Width, Height);
        card.GetInChildren<Label>()!.Bind($"Boost_{(int)booster}");
        return card;
    }

    private void Refresh()
    {
        locked.SetActive(!IsOpen);
        open.SetActive(IsOpen);
        btnFree.GameObject.SetActive(IsGift);
        btnBuy.GameObject.SetActive(!IsGift);
        open.Get<Image>()!.PictureName = "ui/panel/card_" + (IsGift ? "gold" : "blue");
        open.GetInChildren<Label>()!.Style = Theme.TextOn(IsGift ? Tone.Gold : Tone.Blue);
        txtUnlock.Text = BoostGameplay.OpensAt(UnlockLevel);
        txtBuyQuantity.Text = $"x{(IsGift ? DataCurrency.FirstGift : GetQuantityBoost())}";
        txtPrice.Text = $"{priceBoost}";
        txtCurrentQuantity.Text = Localization.Translate("YouhaveBoost").Replace("{0}", $"{Wallet.GetBooster(Slot)}", StringComparison.Ordinal);
    }

    private void Give(int quantity)
    {
        Wallet.AddBooster(Slot, quantity, "Shop", "Bought");
        BoostGameplay.Instance?.CheckShowBoost();
        RewardFlight.RefreshCounters();
        EventDispatcher.Instance.Dispatch(EventName.UpdateQuatinyBoost, null);
        Templates.Create<ItemEffectBuyBooster>(open).Fly(id, quantity, new Vector2(IconX, 18));
    }

    // Outside a level it counts for the level that comes next.
    private void Report()
    {
        var isBefore = GameSetting.Num_LevelsTmp == 0;
        if (isBefore) GameSetting.SetLevelStartEndGroup(0);
        var level = isBefore ? GameSetting.LevelFindKey : GameSetting.Num_LevelsTmp;
        var stage = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, level);
        var place = isBefore ? $"Res{GameSetting.IDResTracking}_{stage}_{level}" : $"Res{GameSetting.IDRestaurant}_{stage + 1}_{level}";
        var (owned, quantity, gems) = (Wallet.GetBooster(Slot), GetQuantityBoost(), GameConstan.GetGem());
        MyFirebaseTracking.SpendCurrencyBoost(GameSetting.STATUSGAME == STATUSGAME.SceneGamePlay ? "GameLose" : $"{GameSetting.STATUSGAME}", place, $"{id}",
            owned - quantity, quantity, owned, gems + priceBoost, -priceBoost, gems, $"{DataLoginUtils.SyncUserId}", GameSetting.isUserTest, false);
        MyFirebaseTracking.ClickBuyItem($"boost_pack_{(int)id}", $"Boost_{id}", false);
    }
}
