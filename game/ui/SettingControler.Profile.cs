namespace Talmoria;

// Who the player is, and how the player reaches us.
public sealed partial class SettingControler
{
    private const string Subject = "Talmoria_Feedback.";

    public void ClickbtnChangeprofile()
    {
        if (DataLoginUtils.SyncUserId == 0)
        {
            UIController.Instance?.InitPopupWarning(3, btnChangeProfile, Localization.Translate("Social/UNEXPECTED_ERROR_MSG"), new Vector2(0, 75), 2);
            return;
        }
        AudioManage.instance.PlayButtonNormalClick();
        if (!IsOnline()) return;
        UIController.Instance?.InitChangeProfile();
        ClosedPopup();
    }

    /// <summary>Opens a new mail to us that tells who writes and from which version.</summary>
    public void SendEmail()
    {
        AudioManage.instance.PlayButtonClick();
        if (!IsOnline()) return;
        if (GameConstan.MailSupport.Length == 0) ThankAndClose();
        else Services.Device.OpenLink($"mailto:{GameConstan.MailSupport}?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(MailBody())}");
    }

    public void LoginFB()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitPopupFaceBook();
    }

    public void LogoutFB()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Services.SocialNetwork.SignOut();
        BtnSignOutFB.SetActive(false);
        btnConnectFB.SetActive(true);
    }

    private void ShowSocialButtons()
    {
        var isSignedIn = Services.SocialNetwork.Player != null;
        btnConnectFB.SetActive(GameSetting.OpenLoginFb != 0 && !isSignedIn);
        BtnSignOutFB.SetActive(GameSetting.OpenLoginFb != 0 && isSignedIn);
    }

    private static string MailBody() => string.Join('\n',
        string.Concat(Enumerable.Repeat(" \n", 10)) + "Please tell us what we can improve in the game",
        new string('-', 81),
        "Please keep this user information: ",
        $"[UserID:]{DataLoginUtils.SyncUserId} -- {DataLoginUtils.SyncUserName} -- {DataLoginUtils.SyncFullName}",
        $"[Version:]{Services.Device.AppVersion}",
        $"[Platform:]{Services.Device.OperatingSystem}",
        $"[DeviceID:] {Services.Device.Id}",
        new string('-', 82) + "\n\n\n\n\n");

    private void ShowProfile()
    {
        txtUserName.Text = DataLoginUtils.SyncFullName;
        if (txtUserName.Text.Length == 0) txtUserId.GameObject.AnchoredPosition = txtUserId.GameObject.AnchoredPosition with { Y = 0 };
        avt.SetUI(DataLoginUtils.SyncUserId, 0, 0);
    }
}
