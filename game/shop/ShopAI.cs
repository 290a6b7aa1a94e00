namespace Talmoria;

/// <summary>Tells how many gems are missing for what the player wants, and offers some.</summary>
public sealed class ShopAI : PopupBase
{
    private static readonly Tone[] Tones = [Tone.Blue, Tone.Green, Tone.Pink];

    // In this order those come first that are still whole today.
    private static readonly int[] Packs = [2, 4, 6, 8, 7, 5, 3, 1];

    private static Instance<ShopAI> instance;

    private GameObject objMc = null!;
    private Label txt2 = null!;
    private GameObject btnMore = null!;
    private GameObject packs = null!;
    private Label title = null!;
    private int price;

    // Its counters stand where the decoration has its own.
    public override bool ClearsMap => GameSetting.STATUSGAME == STATUSGAME.SceneDecorate;

    public static ShopAI? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.ShopAI;

    public void OpenWith(int gems)
    {
        price = GameConstan.GetGem() + gems;
        txt2.Text = $"{gems}";
    }

    /// <summary>What was missing may be there now, or some of it.</summary>
    public void BuySuccess()
    {
        if (!objMc.ActiveSelf) return;
        var missing = price - GameConstan.GetGem();
        txt2.Text = $"{missing}";
        if (missing > 0) return;
        objMc.SetActive(false);
        title.Bind("Shop/TabGem");
        packs.AnchoredPosition += new Vector2(0, 30);
    }

    /// <summary>Leads to everything that the shop has.</summary>
    public void ClickMoreOffer()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        UIController.Instance?.InitPopupShop(TAB_IAP.GEM);
    }

    public void Close() => Hide();

    protected override void OnEnable()
    {
        instance.Set(this);
        btnMore.SetActive(GameSetting.STATUSGAME == STATUSGAME.SceneMap && ShopController.Instance == null && DailyTaskController.intance == null);
    }

    protected override void OnDisable() => instance.Clear(this);

    private static void FitWidth(SizeFitter words) => (words.FitsWidth, words.FitsHeight) = (true, false);

    [Template("Prefabs/ShopAI")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<ShopAI>("ShopAI", 880, 400, static (window, popup) =>
        {
            window.Counters(false, true);
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -50);
            popup.objMc = panel.Fill("ui/panel/inner", 0, 116, 780, 64).GameObject;
            popup.objMc.Add<HorizontalGroup>(static row => row.Spacing = new Vector2(10, 0));
            popup.objMc.Term("IAP/YouNeed", 0, 0, 300, 40, 25).GameObject.Add<SizeFitter>(FitWidth);
            popup.objMc.Picture("ui/reward/gem", 0, 0, 44);
            popup.txt2 = popup.objMc.Text("", 0, 0, 76, 44, 34, "Purple");
            popup.txt2.GameObject.Add<SizeFitter>(FitWidth);
            popup.objMc.Term("IAP/Tobuythisitem", 0, 0, 300, 40, 25).GameObject.Add<SizeFitter>(FitWidth);
            popup.packs = panel.Area("Packs", 0, 0, 1, 1);
            var packs = Packs.Where(ShopController.dicGems.ContainsKey).OrderByDescending(static pack => Helping.IsFull(ItemShopGem.NameOf(pack))).Take(Tones.Length);
            var cards = packs.Select((pack, i) => ItemShopGem.Create(popup.packs, ShopController.dicGems[pack], Tones[i], (i - 1) * 276, -46));
            window.Entrance.OneByOne(0, cards);
            popup.btnMore = panel.WideButton("Shop/MoreOffers", 0, -200, 270, Tone.Blue, 70, popup.ClickMoreOffer).GameObject;
            popup.title = window.Title("Upgrade/NotEnoughGems", Tone.Purple, 640);
            window.Close(popup.Close);
        });
    }
}
