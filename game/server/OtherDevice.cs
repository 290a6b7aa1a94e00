namespace Talmoria;

/// <summary>Lets a player go on with another device: the one that is signed in shows a code, the other one asks for it.</summary>
public sealed class OtherDevice : PopupBase
{
    private const int CodeLength = 8;

    private Label text = null!;
    private Label code = null!;
    private InputField entry = null!;
    private Button btnOK = null!;

    /// <summary>What follows when the code was right, also when this window was closed meanwhile.</summary>
    public Action? SignedIn { get; set; }

    /// <summary>Signs in with the code that the player has entered.</summary>
    public void SignIn()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!btnOK.Interactable || entry.Text.Trim().Length == 0) return;
        // The server may take a while, and what was said of the last code doesn't hold for this one.
        btnOK.Interactable = false;
        text.Bind("Device/Enter");
        APIServerManager.Instance?.LoginByFacebook(result =>
        {
            if (result == SignInResult.Done) SignedIn?.Invoke();
            if (!Alive(this)) return;
            btnOK.Interactable = true;
            if (result == SignInResult.Done)
            {
                Hide();
            }
            else
            {
                text.Bind(result == SignInResult.Refused ? "Device/Wrong" : "EventNoInternet");
                // Perhaps only one letter is wrong, and Enter tries once more.
                entry.Focus();
            }
        }, entry.Text);
    }

    public void Close() => Hide();

    protected override void OnEnable()
    {
        var isKnown = Services.SocialNetwork.Player != null;
        text.Bind(isKnown ? "Device/Show" : "Device/Enter");
        entry.GameObject.SetActive(!isKnown);
        btnOK.GameObject.SetActive(!isKnown);
        entry.Focus();
        if (!isKnown) return;
        Services.SocialNetwork.MakeCode(made =>
        {
            if (!Alive(this)) return;
            if (made is { Length: CodeLength }) code.Text = $"{made[..(CodeLength / 2)]} {made[(CodeLength / 2)..]}";
            else text.Bind("Social/UNEXPECTED_ERROR_MSG");
        });
    }

    [Template("Prefabs/OtherDevice")]
    private static GameObject Build() => Popup.Window<OtherDevice>("OtherDevice", 620, 400, static (window, popup) =>
    {
        window.Panel.AnchoredPosition = new Vector2(0, -40);
        window.Head("feature/popup/devices", 240, 24);
        window.Title("Device/Title", Tone.Blue);
        window.Close(popup.Close);
        popup.text = window.Panel.Term("Device/Enter", 0, 76, 520, 100, 28);
        popup.code = window.Panel.Text("", 0, -62, 520, 100, 68, "Plum");
        popup.entry = window.Panel.Input("", 0, -26, 380, 72, CodeLength + 2);
        popup.entry.Submitted = _ => popup.SignIn();
        popup.btnOK = window.Panel.WideButton("Setting/Login", 0, -126, 260, Tone.Blue, click: popup.SignIn);
    });
}
