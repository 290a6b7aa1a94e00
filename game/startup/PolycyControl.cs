namespace Talmoria;

/// <summary>Greets a new player once before the game begins, and asks for the terms of use where they can be read.</summary>
public sealed class PolycyControl : Component
{
    /// <summary>The stored setting that tells that the terms were accepted.</summary>
    public const string Accepted = "FirstInteraction";

    private Image imgBlack = null!;

    /// <summary>Whether there is a page with the privacy policy. Nobody can accept what can't be read.</summary>
    public static bool HasPage => url.Length > 0;

    private static string url => GameConstan.WebPage("privacy");

    /// <summary>Answers the buttons: 1 accepts, 0 opens the privacy policy.</summary>
    public void clickButtonPolycy(int acept)
    {
        AudioManage.instance.PlayButtonClose();
        if (acept == 0) Services.Device.OpenLink(url);
        if (acept == 1) Begin();
    }

    private void Begin()
    {
        if (!Alive(this)) return;
        StoredSettings.SetInt(Accepted, 1);
        GameObject.Destroy();
        DataController.Instance?.StartGame();
    }

    // Who has played elsewhere needn't win the first level again.
    private void EnterCode()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var code = Templates.Create<OtherDevice>(GameObject);
        code.SignedIn = Begin;
        code.GameObject.SetActive(true);
    }

    protected override void OnEnable()
    {
        imgBlack.Alpha = 0;
        imgBlack.TweenAlpha(GameSupportUI.valueAlphaBlack, GameSupportUI.timeChangeAlphaBlack);
    }

    protected override void OnStart() => Services.Analytics.Send("terms_dialog_displayed", ("terms_dialog_displayed", 1));

    [Template("Startup/Terms")]
    private static GameObject Build()
    {
        Bundles.Load("common");
        var root = new GameObject("Terms");
        root.Stretch();
        root.Add<Sorting>(static sorting => sorting.Layer = "Popup");
        return root.Add<PolycyControl>(terms =>
        {
            terms.imgBlack = root.Backdrop();
            var panel = root.Area("Panel", 0, -125, 620, 420);
            panel.Picture(HasPage ? "feature/popup/terms" : "feature/popup/cheer", 0, 342, 400);
            panel.Fill("ui/panel/popup", 0, 0, 620, 420, 1.1f).TakesTaps = true;
            var ribbon = panel.Fill("ui/panel/ribbon_pink", 0, 199, 700, 100, 1.25f).GameObject;
            ribbon.Term("Terms/Title", 0, 9, 500, 60, Theme.TitleSize, "Pink");
            if (HasPage)
            {
                panel.Term("Terms/Text", 0, 74, 520, 130, 28);
                panel.WideButton("Setting/Privacy", -140, -44, 240, Tone.Blue, click: () => terms.clickButtonPolycy(0));
            }
            var (goOn, code) = HasPage
                ? (panel.WideButton("Terms/Accept", 140, -44, 240), panel.WideButton("Device/Code", 0, -134, 300, Tone.Purple, 66))
                : (panel.WideButton("WhoPlays/New", 0, 42, 420, height: 88), panel.WideButton("Device/Code", 0, -78, 420, Tone.Purple, 88));
            (goOn.GameObject.Name, goOn.Click) = ("Accept", () => terms.clickButtonPolycy(1));
            (code.GameObject.Name, code.Click) = ("Code", terms.EnterCode);
        }).GameObject;
    }
}
