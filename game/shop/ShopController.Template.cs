namespace Talmoria;

public sealed partial class ShopController
{
    private const float GiftsWidth = 258;
    private const float ListWidth = 1120;
    private const float RowHeight = 242;

    private static readonly TAB_IAP[] Order = [TAB_IAP.GEM, TAB_IAP.BUNDLES, TAB_IAP.BOOST];

    private static readonly Tone[] GemTones = [Tone.Blue, Tone.Blue, Tone.Green, Tone.Green, Tone.Pink, Tone.Pink, Tone.Gold, Tone.Gold];

    private static readonly Tone[] PackTones = [Tone.Blue, Tone.Green, Tone.Gold, Tone.Green, Tone.Pink, Tone.Purple];

    private readonly List<GameObject> objTxtRmAds = [];
    private readonly List<EFPopupBtn> arrivals = [];
    private EFPopupBtn entrance = null!;
    private TabBar tabs = null!;

    /// <summary>The tabs in the order of <see cref="TAB_IAP"/>.</summary>
    public GameObject[] TabButtons { get; private set; } = [];

    /// <summary>The boosters on sale, the first one to learn about in front.</summary>
    public ItemShopBoost[] itemShopBoost { get; private set; } = [];

    /// <summary>The dot on the boosters' tab.</summary>
    public GameObject Notice { get; private set; } = null!;

    [Template("Prefabs/Shop")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<ShopController>("Shop", 1180, 530, static (window, shop) =>
        {
            window.Counters(true, true);
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -76);
            panel.Parent!.Add<AsideInLessons>(static window => window.Rises = true);
            shop.entrance = window.Entrance;
            shop.tabs = window.Tabs(-530);
            shop.tabs.Chosen = shop.Choose;
            var gems = shop.Tab("Shop/TabGem", 168, shop.BuildGems);
            var packs = shop.Tab("Shop/TabBundles", 168, shop.BuildPacks);
            var boosters = shop.Tab("Shop/TabBoost", 198, shop.BuildBoosters);
            shop.TabButtons = [packs, gems, boosters];
            shop.Notice = boosters.Picture("ui/button/notice", 81, 22, 30).GameObject;
            window.Title("Shop/Title", Tone.Blue, 373).GameObject.Parent!.AnchoredPosition = new Vector2(383, 295);
            window.Close(shop.Hide);
        });
    }

    // The cards of the first page arrive with the shop. Whoever turns to another one finds them there.
    private GameObject Tab(string term, float width, Func<GameObject, IEnumerable<Component>> build)
    {
        var page = entrance.GameObject.Area("Page", 0, 0, 1140, 490);
        var arrival = page.Add<EFPopupBtn>(static cards => cards.ScaleWhenShowPopup = false);
        arrival.OneByOne(0, build(page));
        arrivals.Add(arrival);
        return tabs.Add(term, width, page).GameObject;
    }

    private void Choose(int tab)
    {
        foreach (var arrival in arrivals) arrival.Enabled = false;
        AudioManage.instance.PlayButtonNormalClick();
        OnShowShop(Order[tab]);
    }

    private static Component OnTheHouse(GameObject page, string term) => page.Term(term, -240, 330, 600, 36, 27, "Plum");

    private IEnumerable<Component> BuildGems(GameObject page) =>
        [NoAdsNotice(page), OnTheHouse(page, "Shop/OnTheHouse"), .. dicGems.Values.Select((pack, i) => ItemShopGem.Create(page, pack, GemTones[i % GemTones.Length], (i % 4 - 1.5f) * 276, RowOf(i / 4)))];

    private IEnumerable<Component> BuildPacks(GameObject page) =>
        [NoAdsNotice(page), OnTheHouse(page, "Shop/CookForMore"), .. dicCombo.Values.Reverse().Select((pack, i) => ItemShopBundle.Create(page, pack, PackTones[i % PackTones.Length], (i % 3 - 1) * 368, RowOf(i / 3)))];

    private IEnumerable<Component> BuildBoosters(GameObject page)
    {
        var gifts = Templates.Create(DailyWeeklGift.BothPath, page)!;
        gifts.AnchoredPosition = new Vector2((GiftsWidth - ListWidth) / 2 - 7, 0);
        gifts.SetActive(true);
        var list = page.Scroll(GiftsWidth / 2, 0, ListWidth - GiftsWidth, 490, true);
        itemShopBoost = ItemShopBoost.CreateAll(list.Content);
        return [.. gifts.GetAll<DailyWeeklGift>(), .. itemShopBoost];
    }

    // Whoever sees ads between levels can leave them out, and finds the way there beside the packs.
    private Button NoAdsNotice(GameObject page)
    {
        var notice = page.WideButton("", 102, 282, 190, Tone.Purple, 56, static () =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            UIController.Instance?.InitNoAdsIAP();
        });
        notice.GameObject.Add<DisableNoAdsIcon>();
        notice.GameObject.Add<NoAdsABTest>(test =>
        {
            test.lstIconAds.Add(notice.GameObject.Picture("ui/reward/no_ads", 0, 2, 44).GameObject);
            test.txtAds = notice.GameObject.Term("NoAdsPopup/Title", 0, 3, 160, 44, 21, "Purple").GameObject;
        });
        objTxtRmAds.Add(notice.GameObject);
        return notice;
    }

    private static float RowOf(int row) => row == 0 ? RowHeight / 2 : -RowHeight / 2;
}
