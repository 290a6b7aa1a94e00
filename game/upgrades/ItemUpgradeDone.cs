namespace Talmoria;

/// <summary>Tells that a delivery has arrived.</summary>
public sealed class ItemUpgradeDone : PopupBase, IOpenedWith<(int Item, int Restaurant, bool IsLevelScreen)>
{
    private const float ArriveTime = 0.35f;

    private static Instance<ItemUpgradeDone> present;

    private readonly List<Image> stars = [];
    private Image imgBlack = null!;
    private Image imgItem = null!;
    private Label txtName = null!;
    private bool isShowLevelScreen;

    public static ItemUpgradeDone? instance => present.Value;

    public Button btnOK { get; private set; } = null!;

    public void OpenWith((int Item, int Restaurant, bool IsLevelScreen) data) => SetInfo(data.Item, data.Restaurant, data.IsLevelScreen);

    /// <summary>Shows a thing as it is now.</summary>
    public void SetInfo(int id, int idRes, bool isShowLevelScreen)
    {
        this.isShowLevelScreen = isShowLevelScreen;
        txtName.Text = Localization.Translate(ItemUpgradeHandlde.TermOf(idRes, id));
        if (!ConnectDB.GetUpgradeRes(idRes).TryGetValue(id, out var rows)) return;
        var level = DataManager.GetInstance().GetItemUpgradeData(idRes, id);
        imgItem.PictureName = ItemUpgradeHandlde.PictureOf(idRes, rows[0], level);
        for (var i = 0; i < stars.Count; i++) stars[i].PictureName = i < level ? "ui/star" : "ui/star_empty";
    }

    /// <summary>Closes it. The map goes on with the next delivery.</summary>
    public void onClose()
    {
        AudioManage.instance.PlayButtonClick();
        Hide();
        if (!isShowLevelScreen && UIMapHandle.Instance != null) UIMapHandle.CheckCompleteUpgrade();
    }

    protected override void OnEnable()
    {
        present.Set(this);
        GameSetting.setAlphaBlack(imgBlack.GameObject, 0);
        AudioManage.instance.PlayUpgrade();
        Delay(() => Effects.Play("upgrade_done", imgItem.GameObject.Position, GameObject), ArriveTime);
    }

    protected override void OnDisable() => present.Clear(this);

    [Template("Prefab/ItemUpgradeDone")]
    private static GameObject Build() => Popup.Window<ItemUpgradeDone>("ItemUpgradeDone", 500, 470, (window, done) =>
    {
        done.imgBlack = window.Backdrop;
        window.Panel.AnchoredPosition = new Vector2(0, -15);
        done.txtName = window.Title("", Tone.Purple);
        var rays = window.Panel.Picture("fx/rays", 0, 55, 330);
        rays.Color = Color.Parse("#FFC848");
        rays.GameObject.Add<Turning>();
        done.imgItem = window.Panel.Icon("ui/gift", 0, 55, 240, 180);
        var row = window.Panel.Area("Stars", 0, -80, 1, 1);
        for (var i = -1; i <= 1; i++) done.stars.Add(row.Picture("ui/star_empty", i * 66, 0, 62));
        done.btnOK = window.Panel.WideButton("OK", 0, -164, 230, click: done.onClose);
        done.btnOK.GameObject.Name = Kit.CloseName;
        done.btnOK.GameObject.Add<BackButton>();
        window.PopIn(done.imgItem, done.stars[0], done.stars[1], done.stars[2], done.btnOK);
    });
}
