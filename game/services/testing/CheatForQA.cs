namespace Talmoria;

/// <summary>
/// A small window above every screen with which testers change the save: a button turns its pages. In debug builds it shows itself on the devices of the table "TestButton"
/// and after a press of F9; a release never shows it.
/// </summary>
public sealed partial class CheatForQA : Singleton<CheatForQA>
{
    private const Key Opener = Key.F9;
    private const int AboveAll = 3000;
    private const float ButtonDistance = 60;
    private const int LastPage = 5;

    private static readonly string[] Titles = ["None", "GameVar", "Map", "Card", "Navigation"];

    private GameObject panel = null!;
    private Label title = null!;
    private GameObject? page;

    /// <summary>What the version file tells about the testers' button. Their window doesn't ask for it: the table names their devices.</summary>
    public static int isFlagTestbtn { get; set; }

    /// <summary>The window is drawn.</summary>
    public bool isDebugAndroid { get; set; }

    /// <summary>The title of the page; the last two have none of their own.</summary>
    public string currentAds { get; private set; } = Titles[0];

    /// <summary>The page that is open; -1 for none.</summary>
    public int toggleAds { get; private set; } = -1;

    protected override void OnWake()
    {
        GameObject.Stretch();
        GameObject.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("Tutorial", AboveAll));
        panel = GameObject.Area("Window", 0, 0, 0, 0);
        panel.Anchor = new Vector2(0, 1);
        panel.AnchoredPosition = new Vector2(62, -150);
        title = panel.WideButton("", 0, 0, 110, Tone.Purple, 44, TurnPage).GameObject.Text(currentAds, 0, 1, 100, 40, 20, "Purple");
        panel.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (Keys.IsDeveloperKeyPressed(Opener)) isDebugAndroid = !isDebugAndroid;
        if (panel.ActiveSelf != isDebugAndroid) panel.SetActive(isDebugAndroid);
    }

    [OnGameStart]
    private static void Reset() => isFlagTestbtn = 0;

    private void TurnPage()
    {
        toggleAds = toggleAds == LastPage ? -1 : toggleAds + 1;
        currentAds = Titles[Math.Min(toggleAds + 1, Titles.Length - 1)];
        title.Text = currentAds;
        page?.Destroy();
        page = toggleAds < 0 ? null : panel.Area("Page", 40, -60, 0, 0);
        if (page == null) return;
        var buttons = Pages[toggleAds];
        page.Fill("ui/panel/inner", 0, -(buttons.Length - 1) * ButtonDistance / 2, 200, buttons.Length * ButtonDistance + 20).TakesTaps = true;
        for (var i = 0; i < buttons.Length; i++)
        {
            var (label, act) = buttons[i];
            page.WideButton("", 0, -i * ButtonDistance, 180, Tone.Blue, 50, act).GameObject.Text(label, 0, 1, 165, 44, 18, "Blue");
        }
    }
}
