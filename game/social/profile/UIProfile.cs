namespace Talmoria;

/// <summary>Asks new players for a name and an avatar.</summary>
public sealed class UIProfile : PopupBase
{
    private const int ShortestName = 3;

    private InputField txtName = null!;
    private Button btnContinue = null!;
    private GameObject btnConnectFb = null!;
    private ProfilePicks avatars = null!;

    public override NamePopups GetNamePopup() => NamePopups.UIProfile;

    /// <summary>Takes over name and avatar. Without a connection they stay on this device until the editor sends them.</summary>
    public void ChangeProfile()
    {
        var name = Talmoria.ChangeProfile.CleanName(txtName.Text) is { Length: > 0 } written ? written : DefaultName;
        var social = DataManager.GetInstance().m_DataSocial;
        if (GameConstan.HasInternet()) GameSetting.SendProfile(new ChangeProfileParam { avatar_id = avatars.Chosen, fullname = name, avatar_frame = Math.Max(1, social.FrameId) });
        else (social.avatarId, DataLoginUtils.SyncFullName) = (avatars.Chosen, name);
        Hide();
    }

    public void ConnectFB()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UIController.RequireInternet()) UIMapHandle.Instance?.ShowPopupFB();
    }

    protected override void OnWake() => avatars.Fill("avatar/AvatarPreview", [1, 2], DataManager.GetInstance().m_DataSocial.avatarId);

    protected override void OnEnable()
    {
        txtName.Placeholder!.Get<Label>()!.Text = DefaultName;
        btnConnectFb.SetActive(GameSetting.OpenLoginFb != 0);
        ShowContinue("");
        txtName.Focus();
    }

    private static string DefaultName => $"Chef{DataLoginUtils.SyncUserId}";

    // A short name looks as if it weren't ready, but whoever likes it may keep it.
    private void ShowContinue(string name) => btnContinue.ShowReady(name.Length is 0 or >= ShortestName);

    [Template("Prefabs/UIProfile")]
    private static GameObject Build() => Popup.Window<UIProfile>("UIProfile", 760, 440, static (window, popup) =>
    {
        Pictures.Load("social");
        Pictures.Load("feature");
        var panel = window.Panel;
        window.Face("name", 320);
        window.Title("Network/Name", Tone.Pink, 600);
        popup.txtName = panel.Input("", 0, 124, 420, 66, Talmoria.ChangeProfile.LongestName);
        popup.txtName.Changed = popup.ShowContinue;
        popup.avatars = new ProfilePicks(panel, 156, -140, "", static () => { });
        popup.btnContinue = panel.WideButton("OK", 0, -160, 260, click: Kit.Closing(popup.ChangeProfile));
        popup.btnConnectFb = panel.IconButton("ui/icon/login", "", 268, -160, 180, Tone.Blue, 64, popup.ConnectFB).GameObject;
        popup.btnConnectFb.GetInChildren<Label>()!.Bind("Setting/Login");
        window.Close(popup.ChangeProfile);
    });
}
