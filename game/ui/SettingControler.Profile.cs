namespace Talmoria;

// Who the player is, and how the player reaches us.
public sealed partial class SettingControler
{
    public void ClickbtnChangeprofile()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!UIController.RequireInternet()) return;
        Hide();
        UIController.Instance?.InitChangeProfile();
    }

    /// <summary>Opens a new mail to us that tells who writes and from which version.</summary>
    public void SendEmail()
    {
        AudioManage.instance.PlayButtonClick();
        if (UIController.RequireInternet()) FeedbackMail.Open();
    }

    // The question for a save waits until nothing is open any more.
    public void LoginFB()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Hide();
        UIController.Instance?.InitPopupFaceBook();
    }

    public void LogoutFB()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UIController.RequireInternet()) UIController.Instance?.InitWarningLogout();
    }

    /// <summary>Shows the code with which another device joins in.</summary>
    public void LinkDevice()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UIController.RequireInternet()) UIController.Instance?.InitOtherDevice();
    }

    private void ShowSocialButtons()
    {
        var isSignedIn = Services.SocialNetwork.Player != null;
        btnConnectFB.SetActive(GameSetting.OpenLoginFb != 0 && !isSignedIn);
        BtnSignOutFB.SetActive(GameSetting.OpenLoginFb != 0 && isSignedIn);
        btnOtherDevice.SetActive(BtnSignOutFB.ActiveSelf);
    }

    // Signing in leads here and back while the settings are open.
    private void ShowLogin()
    {
        ShowProfile();
        ShowSocialButtons();
    }

    private void ShowProfile()
    {
        var isKnown = DataLoginUtils.SyncUserId != 0;
        txtUserId.GameObject.SetActive(isKnown);
        txtUserId.ChangeContent($"UserID: {DataLoginUtils.SyncUserId}");
        btnChangeProfile.SetActive(isKnown && GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_EDIT);
        txtUserName.Text = DataLoginUtils.SyncFullName.Length == 0 && isKnown ? $"Chef{DataLoginUtils.SyncUserId}" : DataLoginUtils.SyncFullName;
        if (txtUserName.Text.Length == 0) txtUserId.GameObject.AnchoredPosition = txtUserId.GameObject.AnchoredPosition with { Y = 0 };
        avt.ShowOwn();
    }
}
