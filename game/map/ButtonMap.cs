namespace Talmoria;

/// <summary>The buttons around the map.</summary>
public sealed partial class ButtonMap : Component
{
    private static Instance<ButtonMap> instance;

    /// <summary>Leads to the social network.</summary>
    public GameObject? btnConnectFB;

    public static ButtonMap? Instance => instance.Value;

    /// <summary>1 when the button for ads is shown.</summary>
    public static int Open_Button_AdsMap { get; set; }

    /// <summary>Marks the button of the daily tasks when something there is done.</summary>
    public void CheckShowNoticeDailyTask() { }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [OnGameStart]
    private static void Reset() => Open_Button_AdsMap = 0;
}
