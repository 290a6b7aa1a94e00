namespace Talmoria;

public sealed partial class InfoUpgrade
{
    private const float Width = 640;
    private const float Height = 540;
    private const float PictureDistance = 150;
    private const float PicturesY = 124;
    private const float ValuesTop = 27;
    private const float ValueHeight = 46;
    private const float FreeLine = 56;
    private const float ButtonDistance = 136;
    private const float ButtonY = -204;
    private const float RoadY = -146;
    private const float ButtonWidth = 256;

    private Image imgBlack = null!;
    private Label txtName = null!;
    private GameObject ObjLock = null!;
    private Image imgLocked = null!;
    private Label txtLock = null!;
    private GameObject ObjUnlock = null!;
    private ThingLook current = null!;
    private ThingLook next = null!;
    private GameObject objArrow = null!;
    private GameObject objmax = null!;
    private ValueRow[] values = [];
    private GameObject ObjCoins = null!;
    private Image imgCoins = null!;
    private Label txtCoins = null!;
    private GameObject ObjGems = null!;
    private Label txtGems = null!;
    private Label txtEnoughCoins = null!;
    private Button btnWatchAds = null!;
    private GameObject groupInfoTime = null!;
    private Label txtTimeInfo = null!;

    /// <summary>Says that nothing is missing while the van is on its way; what the player lacks to pay takes its place.</summary>
    private GameObject txtUntilThen = null!;
    private GameObject groupCountTime = null!;
    private ProgressView progress = null!;
    private Label txtGemSpeed = null!;
    private Localize txtGetAds = null!;

    /// <summary>What lessons point at.</summary>
    public GameObject LstInfo { get; private set; } = null!;

    public Rig imgCar { get; private set; } = null!;

    public Button btnUpgrade { get; private set; } = null!;

    public Button btnGetnowGem { get; private set; } = null!;

    public Button btnGetNowAds { get; private set; } = null!;

    /// <summary>Makes a hidden one over the upgrade screen.</summary>
    public static InfoUpgrade Create(GameObject screen, Action close)
    {
        var root = Popup.Window<InfoUpgrade>("Info", Width, Height, (window, info) =>
        {
            window.Dimmer.Enabled = false;
            info.imgBlack = window.Backdrop;
            window.Backdrop.GameObject.Get<CanvasGroup>()!.Alpha = 1;
            window.Panel.AnchoredPosition = new Vector2(0, -52);
            info.txtName = window.Title("", Tone.Purple);
            window.Close(close);
            info.BuildLocked(window.Panel);
            info.ObjUnlock = window.Panel.Area("Open", 0, 0, Width, Height);
            info.BuildThing(info.ObjUnlock);
            info.BuildPrice(info.ObjUnlock);
            info.BuildDelivery(info.ObjUnlock);
        });
        root.SetActive(false);
        root.SetParent(screen);
        return root.Get<InfoUpgrade>()!;
    }

    private static ThingLook BuildLook(GameObject parent, float x, string back, float size)
    {
        var root = parent.Area("Thing", x, PicturesY, 190, 190);
        root.Fill(back, 0, 0, size, size);
        root.Fill("ui/upgrade/shelf", 0, -64, 184, 52);
        var picture = root.Icon("ui/gift", 0, 18, 150, 112);
        picture.GameObject.Add<UIEffectItem>();
        return new ThingLook(root, picture, [.. Enumerable.Range(-1, 3).Select(place => root.Picture("ui/star_empty", place * 39, -64, 38))]);
    }

    private static ValueRow BuildValue(GameObject parent)
    {
        var root = parent.Fill("ui/panel/inner", 0, 0, 540, ValueHeight - 5, 0.6f).GameObject;
        var title = root.Term("Up10", -82, 1, 230, 32, 24, align: HorizontalAlign.Left);
        return new ValueRow(
            root, root.Icon("ui/clock", -232, 0, 36, 36), title.GameObject.Get<Localize>()!, root.Text("", 96, 1, 80, 36, 29),
            root.Picture("ui/button/arrow_right", 156, 0, 30).GameObject, root.Text("", 214, 2, 80, 42, 35, "Green"));
    }

    private void BuildLocked(GameObject panel)
    {
        ObjLock = panel.Area("Closed", 0, 0, Width, Height);
        const float size = 270;
        const float middle = 36;
        ObjLock.Fill("ui/upgrade/niche", 0, middle, size, size);
        ObjLock.Fill("ui/upgrade/shelf", 0, middle - 84, size - 8, 60);
        imgLocked = ObjLock.Icon("ui/gift", 0, middle + 26, size - 50, 170);
        ObjLock.Icon("ui/lock", size / 2 - 12, middle - size / 2 + 18, 58, 68);
        txtLock = ObjLock.Text("", 0, -160, 520, 60, 34);
    }

    private void BuildThing(GameObject panel)
    {
        current = BuildLook(panel, -PictureDistance, "ui/upgrade/niche", 190);
        next = BuildLook(panel, PictureDistance, "ui/panel/cell_shining", 214);
        objArrow = panel.Picture("ui/button/arrow_right", 0, PicturesY, 74).GameObject;
        LstInfo = panel.Area("Values", 0, ValuesTop - ValueHeight, 560, 2 * ValueHeight);
        values = [BuildValue(LstInfo), BuildValue(LstInfo)];
        objmax = panel.Fill("ui/button/wide_gold", 0, ButtonY, 200, 70).GameObject;
        objmax.Term("Upgrade/Max", 0, 3, 170, 50, 36, "Orange");
    }

    private void BuildPrice(GameObject panel)
    {
        txtEnoughCoins = panel.Text("", 0, -146, 560, 30, 23);
        btnUpgrade = panel.WideButton("", 0, ButtonY, ButtonWidth, click: OnClickUpgradeButton);
        (ObjCoins, imgCoins, txtCoins) = BuildAmount("ui/reward/coin", 0);
        (ObjGems, _, txtGems) = BuildAmount("ui/reward/gem", 60);
        btnWatchAds = panel.IconButton("ui/icon/video", "+0", ButtonDistance, ButtonY, ButtonWidth - 50, Tone.Orange, click: WatchAds);
        groupInfoTime = panel.Area("Time", 0, -116, 560, 30);
        txtTimeInfo = groupInfoTime.Text("", 0, 0, 520, 30, 24);
        txtUntilThen = groupInfoTime.Term("Upgrade/UntilThen", 0, -28, 560, 30, 22).GameObject;
    }

    private (GameObject Root, Image Icon, Label Text) BuildAmount(string icon, float x)
    {
        var root = btnUpgrade.GameObject.Area("Amount", x, 3, 1, 1);
        return (root, root.Icon(icon, -34, 0, 44, 44), root.Text("", 28, 0, 72, 46, 33, "Green"));
    }

    private void BuildDelivery(GameObject panel)
    {
        groupCountTime = panel.Area("Delivery", 0, 0, Width, Height);
        groupCountTime.Term("Upgrade/UntilThen", 0, -77, 560, 26, 20);
        progress = groupCountTime.Progress(0, RoadY, 2 * TrackEnd + 70, Tone.Green);
        var van = groupCountTime.Area("Van", 0, RoadY + 10, 240, 150);
        van.Pivot = new Vector2(0.5f, 0);
        van.LocalScale = new Vector2(0.34f);
        imgCar = van.Add<Rig>(static van => (van.DataName, van.StartingAnimation, van.TakesTaps) = ("rigs/car", "van", false));
        btnGetnowGem = groupCountTime.WideButton("", 0, ButtonY, ButtonWidth, click: () => WhenSettled(GetNowGem));
        var button = btnGetnowGem.GameObject;
        button.Term("Upgrade/btn_GetNow", -42, 3, 142, 46, 28, "Green");
        button.Icon("ui/reward/gem", 50, 3, 38, 38);
        txtGemSpeed = button.Text("", 92, 3, 44, 44, 29, "Green");
        btnGetNowAds = groupCountTime.IconButton("ui/icon/video", "", ButtonDistance, ButtonY, ButtonWidth, Tone.Orange, click: () => WhenSettled(GetNowAds));
        var video = btnGetNowAds.LabelOf();
        video.Size = 28;
        txtGetAds = video.Bind("Upgrade/btn_watchvideo").GameObject.Get<Localize>()!;
    }
}
