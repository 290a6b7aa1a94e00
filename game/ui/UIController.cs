namespace Talmoria;

/// <summary>
/// Opens the popups of a scene. There is no queue: a popup is there when the call returns, above the ones that were opened before.
/// </summary>
public sealed partial class UIController : Component
{
    private const float TimeToNotice = 0.3f;

    private static Instance<UIController> instance;

    private bool isMapCleared;

    /// <summary>The one of the present scene.</summary>
    public static UIController? Instance => instance.Value;

    /// <summary>Holds all popups.</summary>
    public GameObject _parent { get; set; } = null!;

    /// <summary>Holds the pictures of popups that are leaving, below all that are open. Who leaves an open one behind leaves its picture on that.</summary>
    public GameObject? _leaving { get; set; }

    /// <summary>The kind of this scene.</summary>
    public STATUSGAME _statusGame { get; set; }

    /// <summary>The scene's own level screen, if it has one.</summary>
    public PopupBase? _objLevelScreen { get; set; }

    /// <summary>An upgrade screen that stands in the scene.</summary>
    public UpgradeController? _upgradeController { get; set; }

    /// <summary>Gives a scene its popup layer, above everything else in it.</summary>
    public static UIController AddTo(GameObject canvas, STATUSGAME statusGame)
    {
        var leaving = new GameObject("Leaving", canvas);
        leaving.Stretch();
        leaving.Add<Sorting>(sorting => sorting.Layer = "Popup");
        var layer = new GameObject("Popups", canvas);
        layer.Stretch();
        layer.Add<Sorting>(sorting => sorting.Layer = "Popup");
        return canvas.Add<UIController>(controller =>
        {
            controller._parent = layer;
            controller._leaving = leaving;
            controller._statusGame = statusGame;
        });
    }

    /// <summary>Whether the player is online; who isn't is told.</summary>
    public static bool RequireInternet()
    {
        if (GameConstan.HasInternet()) return true;
        Instance?.InitNoInternet();
        return false;
    }

    /// <summary>Lets the first taps on what has just opened by itself do nothing: they were aimed at what lay there before.</summary>
    public void IgnoreLateTaps()
    {
        var windows = _parent.GetOrAdd<CanvasGroup>();
        windows.Interactable = false;
        Delay(() => windows.Interactable = true, TimeToNotice);
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        GameSetting.STATUSGAME = _statusGame;
    }

    // The next scene's controller may already have taken over.
    protected override void OnDisable() => instance.Clear(this);

    // Testers can look at two popups from everywhere, but not while they write.
    protected override void OnFrame()
    {
        if (!GameSetting.isUserTest || InputField.Focused != null) return;
        if (Keys.IsDeveloperKeyPressed(Key.D1)) InitSuperWelcomePack();
        if (Keys.IsDeveloperKeyPressed(Key.D2)) InitWelcomeBack();
    }

    // One popup may close and another one open in the same frame.
    protected override void OnLateFrame()
    {
        var clearsMap = false;
        for (var i = 0; i < _parent.Children.Count; i++) clearsMap |= _parent.Children[i] is { ActiveSelf: true } popup && popup.Get<PopupBase>() is { ClearsMap: true };
        if (clearsMap == isMapCleared) return;
        isMapCleared = clearsMap;
        EventDispatcher.Instance.Dispatch(clearsMap ? EventName.HideNavi : EventName.ShowNavi, null);
    }

    /// <summary>Opens a popup anew. What it shows when it wakes can be filled in before.</summary>
    public T Open<T>(Action<T>? fill = null) where T : Component
    {
        var popup = Templates.Create<T>(_parent);
        fill?.Invoke(popup);
        popup.GameObject.SetActive(true);
        return popup;
    }
}
