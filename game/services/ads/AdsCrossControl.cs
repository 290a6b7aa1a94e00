using System.Globalization;

namespace Talmoria;

/// <summary>Shows another game of the house.</summary>
public sealed class AdsCrossControl : PopupBase
{
    private const string LastCheckedDate = "LastCheckedDate";

    private static Instance<AdsCrossControl> instance;

    private Button btnClose = null!;
    private Button btnPlayFree = null!;

    public static AdsCrossControl? intance => instance.Value;

    /// <summary>Whether this run of the game has counted.</summary>
    private static bool hasCounted;

    // Now and then, until the player has gone there.
    [MapPopup(MapMoment.Greeting, 40)]
    private static bool ShowItself()
    {
        if (ConnectDB.showPopupAdsCross <= 0 || hasCounted) return false;
        var save = DataManager.GetInstance().m_DataAdsCross;
        if (IsNewDay()) save.numShowInDayCross = save.numOpenGameAndShow = 0;
        if (save.numShowInDayCross >= ConnectDB.numShowInDayCross || save.showPopupAfterClick >= 1) return false;
        save.numOpenGameAndShow++;
        hasCounted = true;
        if (save.numOpenGameAndShow < ConnectDB.numOpenGameAndShow) return false;
        UIController.Instance?.InitAdsCross();
        save.numShowInDayCross++;
        save.numOpenGameAndShow = 0;
        return true;
    }

    // Whether the player's date is another one than at the last call.
    private static bool IsNewDay()
    {
        var today = Clock.Now.Date.ToString(CultureInfo.InvariantCulture);
        if (StoredSettings.GetText(LastCheckedDate) == today) return false;
        StoredSettings.SetText(LastCheckedDate, today);
        return true;
    }

    [OnGameStart]
    private static void Reset() => hasCounted = false;

    /// <summary>Closes it; it may come again another day.</summary>
    public void OnClose() => Hide();

    /// <summary>Leads to the other game, which is shown no more from then on.</summary>
    public void OnClickPlayFree()
    {
        AudioManage.instance.PlayButtonClick();
        if (!UIController.RequireInternet()) return;
        Services.Device.OpenLink(ConnectDB.linkGameConfig);
        DataManager.GetInstance().m_DataAdsCross.showPopupAfterClick = 1;
        Hide();
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnStart() => btnPlayFree.Click = OnClickPlayFree;

    protected override void OnDestroy() => instance.Clear(this);

    [Template("Prefabs/AdsCross")]
    private static GameObject Build() => Popup.Window<AdsCrossControl>("AdsCross", 640, 440, static (window, popup) =>
    {
        window.Panel.Rays(0, 50, 420);
        window.Panel.Breathing("dish/burger", 0, 52, 330);
        window.Title("AdsCross/Title", Tone.Orange);
        popup.btnClose = window.Close(popup.OnClose);
        window.Panel.Term("AdsCross/Text", 0, -96, 540, 66, 27);
        popup.btnPlayFree = window.Panel.WideButton("AdsCross/Play", 0, -184, 280, click: popup.OnClickPlayFree);
        window.PopIn(popup.btnPlayFree);
    });
}
