namespace Talmoria;

/// <summary>All restaurants of all worlds in one list, through which the player goes from one to the other.</summary>
public sealed class WorldMap : PopupOnMap
{
    private const float Gap = 16;
    private const float Edge = 40;
    private const float CheckEvery = 0.2f;

    private static Instance<WorldMap> instance;

    private readonly SortedDictionary<int, float> starts = [];
    private Image land = null!;
    private Label txtIDWorld = null!;
    private Button btnNext = null!;
    private Button btnBack = null!;
    private ScrollView viewPort = null!;
    private GameObject obPopupNoticeLock = null!;
    private Image noticeFace = null!;
    private Label txtHeaderNotice = null!;
    private Label txtcontentNotice = null!;
    private Button btnPlay = null!;

    public static WorldMap? Instance => instance.Value;

    public List<ItemWorldMap> ItemsWorldMap { get; } = [];

    /// <summary>The world in view.</summary>
    public int idWorldMap { get; private set; } = 1;

    /// <summary>It tells why a restaurant can't be entered.</summary>
    public bool IsNoticeOpen => obPopupNoticeLock.ActiveSelf;

    public override NamePopups GetNamePopup() => NamePopups.WorldMap;

    /// <summary>The term with a world's name.</summary>
    public static string TermOf(int world) => $"Map{world + 4}";

    public void NextWorld() => Turn(1);

    public void BackWorld() => Turn(-1);

    public override void Hide()
    {
        ReviewRewardMSB.Instance?.Hide();
        base.Hide();
    }

    protected override void OnWake()
    {
        instance.Set(this);
        EventDispatcher.Instance.AddListener(EventName.ClickItemLockRes, ShowNoticeLock);
        idWorldMap = GameSetting.IDWorldMap;
        InitItemWorld();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        UpdateUI();
        Repeat(CheckcurrentWorld, CheckEvery, CheckEvery);
    }

    protected override void OnStart()
    {
        var here = ItemsWorldMap.FindAll(static item => item.idMap == GameSetting.IDWorldMap);
        var current = here.Find(static item => item.status == StatusRes.Unlock) ?? here.FirstOrDefault();
        if (current != null) viewPort.JumpTo(new Vector2(current.GameObject.AnchoredPosition.X - viewPort.GameObject.Rect.Width / 2, 0));
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.ClickItemLockRes, ShowNoticeLock);
    }

    [Template("Prefabs/WorldMap")]
    private static GameObject Build()
    {
        var root = new GameObject("WorldMap");
        root.Stretch();
        var popup = root.Add<WorldMap>();
        root.Backdrop().GameObject.Add<Dimmer>();
        popup.land = root.Picture("feature/map/world_back_1", 0, 0);
        popup.land.GameObject.Add<FillsScreen>();
        var title = root.Fill("ui/panel/ribbon_blue", 0, 262, 470, 96, 1.2f);
        popup.txtIDWorld = title.GameObject.Text("", 0, 9, 280, 58, Theme.TitleSize, "Blue");
        popup.btnBack = root.RoundButton("ui/button/arrow_left", -290, 268, 68, popup.BackWorld);
        popup.btnNext = root.RoundButton("ui/button/arrow_right", 290, 268, 68, popup.NextWorld);
        popup.viewPort = root.Scroll(0, -34, 0, 420, true);
        var view = popup.viewPort.GameObject;
        (view.AnchorMin, view.AnchorMax, view.SizeDelta) = (new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0, 420));
        var close = root.CloseButton(0, 0, popup.Hide);
        (close.GameObject.Anchor, close.GameObject.AnchoredPosition) = (Vector2.One, new Vector2(-58, -58));
        popup.BuildNotice(root);
        var entrance = root.Add<EFPopupBtn>(static entrance => entrance.ScaleWhenShowPopup = false);
        entrance.OneByOne(0, title);
        entrance.Page.Add(new GameObjectEF { page = view, MoveType = MoveType.PageScrollRighttL });
        return root;
    }

    private void BuildNotice(GameObject root)
    {
        obPopupNoticeLock = new GameObject("Notice", root);
        obPopupNoticeLock.Stretch();
        var window = new PopupWindow(obPopupNoticeLock, obPopupNoticeLock.Backdrop(), obPopupNoticeLock.Area("Panel", 0, 0, 560, 330), "ui/panel/popup");
        txtHeaderNotice = window.Title("");
        noticeFace = window.Face("coming_soon");
        var close = window.Close(CloseNoticeLock);
        close.GameObject.Name = "CloseNotice";
        txtcontentNotice = window.Panel.Text("", 0, 28, 470, 130, 28);
        btnPlay = window.Panel.WideButton("OK", 0, -100, 230);
        obPopupNoticeLock.SetActive(false);
    }

    private void InitItemWorld()
    {
        var left = Edge;
        foreach (var restaurant in ResMap.dicRestaurant.Values.OrderBy(static restaurant => restaurant.id))
        {
            if (MapData.map.Values.FirstOrDefault(world => world.ResStart == restaurant.id) is { } world)
            {
                if (world.id > 1)
                {
                    ItemSeparateWorld.Create(viewPort.Content, world.id, left);
                    left += ItemSeparateWorld.Width + Gap;
                }
                starts[world.id] = left;
            }
            ItemsWorldMap.Add(ItemWorldMap.Create(viewPort.Content, restaurant, left));
            left += ItemWorldMap.Width + Gap;
        }
        var content = viewPort.Content;
        content.Size = new Vector2(left + Edge - Gap, 420);
        foreach (var child in content.Children) child.Anchor = new Vector2(0, 0.5f);
    }

    private void UpdateUI()
    {
        land.PictureName = $"feature/map/world_back_{Math.Min(idWorldMap, 2)}";
        txtIDWorld.Text = Localization.Translate(TermOf(idWorldMap));
        btnBack.GameObject.SetActive(starts.ContainsKey(idWorldMap - 1));
        btnNext.GameObject.SetActive(starts.ContainsKey(idWorldMap + 1));
    }

    private void Turn(int step)
    {
        if (!starts.TryGetValue(idWorldMap + step, out var start)) return;
        AudioManage.instance.PlayButtonNormalClick();
        viewPort.GlideTo(new Vector2(start - ItemSeparateWorld.Width - Edge, 0));
    }

    private void CheckcurrentWorld()
    {
        var middle = viewPort.Offset.X + viewPort.GameObject.Rect.Width / 2;
        foreach (var (world, start) in starts)
        {
            if (start <= middle) idWorldMap = world;
        }
        UpdateUI();
    }

    // A locked restaurant leads to the next level, one that isn't there yet only asks for patience.
    private void ShowNoticeLock(EventName eventName, object? payload)
    {
        ReviewRewardMSB.Instance?.Hide();
        var isLocked = payload is true;
        noticeFace.PictureName = isLocked ? "feature/popup/keys" : "feature/popup/coming_soon";
        txtHeaderNotice.Bind(isLocked ? "RestaurantLocked1" : "Coming soon");
        txtcontentNotice.Bind(isLocked ? "RestaurantLocked2" : "ContentComingsoon");
        btnPlay.LabelOf().Bind(isLocked ? "Play" : "OK");
        btnPlay.Click = isLocked ? ClickPlayNotice : Kit.Closing(CloseNoticeLock);
        obPopupNoticeLock.SetActive(true);
    }

    private void ClickPlayNotice()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        ManageLevel.Instance?.AutoShowLevelKey();
    }

    private void CloseNoticeLock() => obPopupNoticeLock.SetActive(false);
}
