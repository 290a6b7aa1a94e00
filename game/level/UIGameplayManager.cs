namespace Talmoria;

/// <summary>The root of the scene in which levels are played: it brings the kitchen and keeps the guests.</summary>
public sealed partial class UIGameplayManager : Component
{
    private static Instance<UIGameplayManager> instance;

    private GameObject? kitchen;

    /// <summary>Holds the kitchen, the guests and what flies between them.</summary>
    public GameObject _parent = null!;

    /// <summary>Holds the popups of the level.</summary>
    public GameObject _canvasScaler = null!;

    /// <summary>The size of the kitchen: 1, and less on screens that are narrower than usual.</summary>
    public float _scaleRes = 1;

    /// <summary>The ring of guests.</summary>
    public List<CustomerObject> lstCustomer = [];

    /// <summary>Keeps all taps away while it is shown.</summary>
    public GameObject _lockClick = null!;

    /// <summary>Carries the lessons of the level.</summary>
    public GameObject ObjectTut = null!;

    public static UIGameplayManager? Instance => instance.Value;

    public void ShowLockClick(bool isActive) => _lockClick.SetActive(isActive);

    /// <summary>Makes the kitchen of the current restaurant, still hidden.</summary>
    public void PrepareRestaurant() => kitchen = KitchenContent.CreateKitchen(GameSetting.IDRestaurant, _parent);

    /// <summary>Puts the kitchen of the current restaurant into the scene.</summary>
    public void InitRestaurant()
    {
        if (kitchen == null) PrepareRestaurant();
        if (kitchen == null) return;
        kitchen.Index = 0;
        kitchen.SetActive(true);
        var background = $"Prefab/Restaurant/Background{GameSetting.IDRestaurant}";
        if (Templates.Exists(background)) Templates.Create(background, _parent)!.Add<GrowingRoom>().GameObject.SetActive(true);
        FitKitchen();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        GameSetting.EnterLevelState(LevelState.Opening);
        UIMapHandle.isPlayGame = true;
        Screen.Resized += FitKitchen;
        InitRestaurant();
    }

    protected override void OnDisable()
    {
        Screen.Resized -= FitKitchen;
        GameSetting.EnterLevelState(LevelState.None);
        instance.Clear(this);
    }

    // All of the kitchen is always seen. On narrow screens it stands at the lower edge, and the room goes on above it.
    private void FitKitchen()
    {
        _scaleRes = Math.Min(1, Screen.Size.X / Screen.NormalWidth);
        _parent.LocalScale = new Vector2(_scaleRes);
        _parent.LocalPosition = new Vector2(0, (_scaleRes - 1) * Screen.Height / 2);
    }
}
