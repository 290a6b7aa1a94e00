namespace Talmoria;

/// <summary>Where the player improves a kitchen.</summary>
public sealed class UpgradeController : PopupBase
{
    private const int Columns = 5;
    private const float ColumnWidth = 120;
    private const float RowHeight = 222;

    private static Instance<UpgradeController> instance;

    private Image imgBlack = null!;
    private GameObject grid = null!;
    private ItemUpgradeHandlde? chosen;
    private int restaurant;

    public static UpgradeController? Instance => instance.Value;

    /// <summary>The tiles by the order of their things.</summary>
    public List<ItemUpgradeHandlde> LstItemUpgrade { get; } = [];

    /// <summary>The player came from the screen before a level and goes back there.</summary>
    public bool ReturnsToLevel { get; set; }

    public InfoUpgrade Info { get; private set; } = null!;

    public override NamePopups GetNamePopup() => NamePopups.Upgrade;

    /// <summary>Only hides, to be shown again.</summary>
    public override void Hide()
    {
        MiniTopbar.Instance?.onHide(true);
        GameObject.SetActive(false);
    }

    public void OnClickCloseButton()
    {
        AudioManage.instance.PlayButtonClose();
        EventDispatcher.Instance.Dispatch(EventName.TriggerUpgrade, true);
        EventDispatcher.Instance.Dispatch(EventName.ObjectUpgradeMap, null);
        Hide();
        if (UIMapHandle.Instance is not { } map) return;
        if (ReturnsToLevel) map.ReshowLevelSceen();
        else EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        ReturnsToLevel = false;
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        GameSetting.setAlphaBlack(imgBlack.GameObject, 0);
        if (UIMapHandle.Instance != null) EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
        UIController.Instance?.ShowStrip(true, true, false);
        ShowKitchen(OpenKitchen(GameSetting.IDRestaurant));
        Choose(Recommended());
        Repeat(CountTime, 1, 1);
    }

    protected override void OnDisable()
    {
        Cancel(CountTime);
        instance.Clear(this);
    }

    // A restaurant that isn't open yet has nothing to improve; the one before it has.
    private static int OpenKitchen(int restaurant)
    {
        while (restaurant > 1 && DataManager.GetInstance().GetDataRes(restaurant).UnlockRes.Length == 0) restaurant--;
        return Math.Max(1, restaurant);
    }

    private void ShowKitchen(int shown)
    {
        if (restaurant != shown)
        {
            restaurant = shown;
            foreach (var tile in LstItemUpgrade) tile.GameObject.Destroy();
            LstItemUpgrade.Clear();
            Pictures.Load($"res{restaurant}");
        }
        foreach (var (item, rows) in ConnectDB.GetUpgradeRes(restaurant).OrderBy(static item => item.Key))
        {
            if (LstItemUpgrade.Count < item) LstItemUpgrade.Add(ItemUpgradeHandlde.Create(grid, (item - 1) % Columns * ColumnWidth, -((item - 1) / Columns) * RowHeight, Tap));
            LstItemUpgrade[item - 1].Show(restaurant, item, rows);
        }
    }

    /// <summary>The thing whose next level helps most now.</summary>
    public ItemUpgradeHandlde Recommended() =>
        LstItemUpgrade.Where(static tile => tile is { IsLocked: false, IsFull: false } && tile.Next.Recomment > 0).MinBy(static tile => tile.Next.Recomment) ?? LstItemUpgrade[0];

    private void Tap(ItemUpgradeHandlde tile)
    {
        AudioManage.instance.PlayButtonNormalClick();
        Choose(tile);
    }

    private void Choose(ItemUpgradeHandlde tile)
    {
        chosen = tile;
        Info.SetUIItem(tile);
        Refresh();
    }

    private void Refresh()
    {
        foreach (var tile in LstItemUpgrade) tile.Refresh(tile == chosen);
        Info.Refresh();
    }

    private void CountTime()
    {
        while (Deliveries.TakeArrived() != null) AudioManage.instance.PlayUpgrade();
        Refresh();
    }

    [Template("Prefabs/UIUpgrade")]
    private static GameObject Build() => Popup.Window<UpgradeController>("UIUpgrade", 912, 540, (window, popup) =>
    {
        popup.imgBlack = window.Backdrop;
        window.Panel.AnchoredPosition = new Vector2(0, -45);
        window.Title("Result/Upgrade", Tone.Blue, 440);
        window.Close(popup.OnClickCloseButton);
        popup.Info = InfoUpgrade.Create(window.Panel, -303, -12);
        popup.Info.Upgraded = () => popup.Choose(popup.Recommended());
        popup.grid = window.Panel.Area("Things", -103, 98, 1, 1);
    });
}
