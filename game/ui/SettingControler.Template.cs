namespace Talmoria;

public sealed partial class SettingControler
{
    private const float SwitchX = -163;
    private const float SwitchWidth = 380;
    private const float LinkX = 197;
    private const float LinkWidth = 312;
    private const float RowHeight = 74;
    private const float ToggleScale = 0.85f;
    private const float RowStep = 82;
    private const int Switches = 3;

    private GameObject content = null!;
    private GameObject[] links = [];
    private GameObject btnFeedback = null!;

    [Template("Prefabs/Setting")]
    private static GameObject Build() => Popup.Window<SettingControler>("Setting", 800, FeedbackMail.IsOn || Poicy_link.Length > 0 ? 556 : 480, (window, setting) =>
    {
        window.Title("Setting/Title");
        window.Close(setting.ClosedPopup);
        setting.content = window.Panel.Area("Content", 0, 0, 1, 1);
        setting.BuildProfile(setting.content);
        setting.BuildSwitches(setting.content);
        setting.BuildButtons(window);
    });

    private void BuildProfile(GameObject panel)
    {
        var strip = panel.Fill("ui/panel/inner", 0, 150, 706, 104).GameObject;
        var place = strip.Area("Avatar", -290, 0, 104, 104);
        avt = place.Add<AvatarController>(view => view.parent = place);
        txtUserName = strip.Said("", -122, 18, 196, 40, align: HorizontalAlign.Left);
        var number = strip.Text("", -122, -20, 196, 30, Theme.SmallTextSize, align: HorizontalAlign.Left);
        txtUserId = number.GameObject.Add<TextStyle>(style => style.text = number);
        btnConnectFB = strip.WideButton("Setting/Login", 155, 0, 190, Tone.Blue, 60, LoginFB).GameObject;
        BtnSignOutFB = strip.WideButton("Setting/Logout", 155, 0, 190, Tone.Grey, 60, LogoutFB).GameObject;
        btnOtherDevice = strip.RoundButton("ui/button/device", 18, 0, 70, LinkDevice).GameObject;
        btnChangeProfile = strip.RoundButton("ui/button/edit", 295, 0, 70, ClickbtnChangeprofile).GameObject;
    }

    private void BuildSwitches(GameObject panel)
    {
        sprSoundOn = sprMusicOn = sprNotiOn = Pictures.Get("ui/button/toggle_on");
        sprSoundOff = sprMusicOff = sprNotiOff = Pictures.Get("ui/button/toggle_off");
        btnSound = Switch(panel, 0, "ui/button/sound_on", "Setting/Sound", SettingSound);
        btnMusic = Switch(panel, 1, "ui/button/music_on", "Setting/Music", SettingMusic);
        imgNotifi = Switch(panel, 2, "ui/button/news", "Setting/Notification", SettingNotifi);
    }

    private void BuildButtons(PopupWindow window)
    {
        links =
        [
            Link("ui/icon/language", "Setting/Language", Tone.Blue, OnSelectLanguage), Link("ui/button/help", "Setting/Help", Tone.Blue, OnClickHelp),
            Link("ui/icon/mail", "Setting/Feedback", Tone.Orange, SendEmail), Link("ui/button/info", "Setting/Privacy", Tone.Grey, open_policy), Link("ui/star", "Setting/Rate", Tone.Green, RateUs),
        ];
        (btnHelp, btnFeedback, btnPolicy, btnRateUs) = (links[1], links[2], links[3], links[4]);
        window.PopIn([.. links.Select(static link => link.Get<Button>()!)]);

        GameObject Link(string icon, string term, Tone tone, Action click)
        {
            var button = content.IconButton(icon, "", 0, 0, LinkWidth, tone, RowHeight, click);
            button.LabelOf().Bind(term);
            return button.GameObject;
        }
    }

    // Up to three links stand beside the switches, the others below; without any there, everything stands lower.
    private void PlaceLinks()
    {
        var shown = links.Where(static link => link.ActiveSelf).ToArray();
        var (beside, below) = (Math.Min(Switches, shown.Length), Math.Max(0, shown.Length - Switches));
        for (var i = 0; i < shown.Length; i++)
        {
            shown[i].AnchoredPosition = i < Switches
                ? new Vector2(LinkX, RowY(1) + ((beside - 1) / 2f - i) * RowStep)
                : new Vector2((i - Switches - (below - 1) / 2f) * (LinkWidth + 14), RowY(Switches));
        }
        content.AnchoredPosition = new Vector2(0, below > 0 ? 0 : -RowStep / 2 + 6);
    }

    private static float RowY(int row) => 54 - row * RowStep;

    private static Image Switch(GameObject panel, int row, string icon, string term, Action click)
    {
        var line = panel.Fill("ui/panel/row", SwitchX, RowY(row), SwitchWidth, RowHeight).GameObject;
        line.Icon(icon, -SwitchWidth / 2 + 46, 1, 58, 58);
        line.Term(term, -20, 2, 176, 50, 26, align: HorizontalAlign.Left);
        var toggle = line.Picture("ui/button/toggle_on", SwitchWidth / 2 - 62, 2);
        toggle.GameObject.LocalScale = new Vector2(ToggleScale);
        toggle.MakeButton(click);
        return toggle;
    }
}
