namespace Talmoria;

/// <summary>Tells that a delivery has arrived.</summary>
public sealed class ItemUpgradeDone : PopupBase
{
    private const float ArriveTime = 0.35f;
    private const float GainScale = 1.35f;

    private static Instance<ItemUpgradeDone> present;

    private CanvasGroup gains = null!;
    private ControlStar stars = null!;
    public Image imgItem { get; private set; } = null!;
    private Label txtName = null!;
    private bool isShowLevelScreen;

    public static ItemUpgradeDone? instance => present.Value;

    public Button btnOK { get; private set; } = null!;

    /// <summary>Shows a thing as it is now.</summary>
    public void SetInfo(int id, int idRes, bool isShowLevelScreen)
    {
        this.isShowLevelScreen = isShowLevelScreen;
        txtName.Text = Localization.Translate(ItemUpgradeHandlde.TermOf(idRes, id));
        if (!ConnectDB.GetUpgradeRes(idRes).TryGetValue(id, out var rows)) return;
        var level = DataManager.GetInstance().GetItemUpgradeData(idRes, id);
        imgItem.PictureName = ItemUpgradeHandlde.PictureOf(idRes, rows[0], level);
        stars.numberStar = level;
        gains.GameObject.DestroyChildren();
        if (level > 1) GainSign.Show(gains.GameObject, rows[level - 2], rows[level - 1], 0, 0, GainScale);
    }

    /// <summary>Closes it; the map leads on.</summary>
    public void onClose()
    {
        AudioManage.instance.PlayButtonClick();
        Hide();
        if (!isShowLevelScreen) UIMapHandle.Instance?.RefreshShowPopup();
    }

    protected override void OnEnable()
    {
        present.Set(this);
        AudioManage.instance.PlayUpgrade();
        Delay(() => Effects.Play("upgrade_done", imgItem.GameObject.Position, GameObject), ArriveTime);
    }

    protected override void OnDisable() => present.Clear(this);

    [Template("Prefab/ItemUpgradeDone")]
    private static GameObject Build() => Popup.Window<ItemUpgradeDone>("ItemUpgradeDone", 500, 440, (window, done) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -92);
        done.txtName = window.Title("", Tone.Purple);
        window.Head("feature/popup/cook", 176, -40);
        var rays = window.Panel.Picture("fx/rays", 0, 48, 330);
        rays.Color = Color.Parse("#FFC848");
        rays.GameObject.Add<Turning>();
        done.imgItem = window.Panel.Icon("ui/gift", 0, 48, 240, 170);
        done.gains = window.Panel.Area("Gains", -212, 116, 1, 1).Add<CanvasGroup>();
        var row = window.Panel.Area("Stars", 0, -76, 1, 1);
        Image[] places = [.. new[] { -1, 0, 1 }.Select(place => row.Picture("ui/star_empty", place * 66, 0, 62))];
        done.stars = row.Add<ControlStar>(stars => stars.starIcon = [.. places.Select(Star)]);
        done.btnOK = window.Panel.WideButton("OK", 0, -154, 230, click: done.onClose);
        done.btnOK.GameObject.Name = Kit.CloseName;
        done.btnOK.GameObject.Add<BackButton>();
        window.PopIn([done.imgItem, done.gains, .. places, done.btnOK]);
    });

    private static GameObject Star(Image place)
    {
        var star = place.GameObject.Picture("ui/star", 0, 0, 62).GameObject;
        star.Add<ZoomStar>();
        star.LocalScale = Vector2.Zero;
        star.SetActive(false);
        return star;
    }
}
