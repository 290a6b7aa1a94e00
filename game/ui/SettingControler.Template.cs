namespace Talmoria;

public sealed partial class SettingControler
{
    private const float SwitchX = -163;
    private const float SwitchWidth = 380;
    private const float LinkX = 197;
    private const float LinkWidth = 312;
    private const float RowHeight = 74;
    private const float ToggleScale = 0.85f;

    [Template("Prefabs/Setting")]
    private static GameObject Build() => Popup.Window<SettingControler>("Setting", 800, 556, (window, setting) =>
    {
        window.Title("Setting/Title");
        window.Close(setting.ClosedPopup);
        setting.BuildProfile(window.Panel);
        setting.BuildSwitches(window.Panel);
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
        var panel = window.Panel;
        var language = Link(panel, LinkX, RowY(0), "ui/icon/language", "Setting/Language", Tone.Blue, OnSelectLanguage);
        var help = Link(panel, LinkX, RowY(1), "ui/button/help", "Setting/Help", Tone.Blue, OnClickHelp);
        var last = panel.Area("Last", 0, RowY(3), 706, RowHeight);
        last.Add<HorizontalGroup>(group => group.Spacing = new Vector2(14, 0));
        // Where nobody can write to us, the privacy notice stands beside the switches.
        var feedback = FeedbackMail.IsOn ? Link(panel, LinkX, RowY(2), "ui/icon/mail", "Setting/Feedback", Tone.Orange, SendEmail) : null;
        var policy = Link(feedback == null ? panel : last, feedback == null ? LinkX : 0, feedback == null ? RowY(2) : 0, "ui/button/info", "Setting/Privacy", Tone.Grey, open_policy);
        var rate = Link(last, 0, 0, "ui/star", "Setting/Rate", Tone.Green, RateUs);
        btnHelp = help.GameObject;
        btnRateUs = rate.GameObject;
        btnPolicy = policy.GameObject;
        window.PopIn(language, help, feedback ?? policy);
    }

    private static float RowY(int row) => 54 - row * 82;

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

    private static Button Link(GameObject parent, float x, float y, string icon, string term, Tone tone, Action click)
    {
        var button = parent.IconButton(icon, "", x, y, LinkWidth, tone, RowHeight, click);
        button.LabelOf().Bind(term);
        return button;
    }
}
