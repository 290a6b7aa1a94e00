namespace Talmoria;

/// <summary>The buttons around the map.</summary>
public sealed partial class ButtonMap : Component
{
    private static Instance<ButtonMap> instance;

    /// <summary>Leads to the social network.</summary>
    public GameObject? btnConnectFB;

    /// <summary>The button that opens the menu.</summary>
    public Button btnMenu { get; set; } = null!;

    /// <summary>Whether the buttons are in view.</summary>
    public bool Showing { get; private set; } = true;

    public static ButtonMap? Instance => instance.Value;

    /// <summary>1 when the button for ads is shown.</summary>
    public static int Open_Button_AdsMap { get; set; }

    /// <summary>Where things go that have no counter of their own; null while the buttons are out of view.</summary>
    public static Vector2? PlaceOfMenu => Instance is { Showing: true } panel ? panel.btnMenu.GameObject.Position : null;

    /// <summary>Marks the button of the daily tasks when something there is done.</summary>
    public void CheckShowNoticeDailyTask() { }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [OnGameStart]
    private static void Reset() => Open_Button_AdsMap = 0;
}
