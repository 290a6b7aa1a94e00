namespace Talmoria;

// The account of the social network, which brings a save back on any device.
public sealed partial class APIServerManager
{
    private Action<bool>? onSignedIn;
    private bool isSigningIn;

    /// <summary>
    /// Lets the player sign in to the network, with a code to the account of another device, and logs in with that account. It is done once the server has answered: by
    /// then it is known whether another save waits to be taken.
    /// </summary>
    public void LoginByFacebook(Action<bool>? done = null, string code = "")
    {
        if (AccountWait.IsOpen)
        {
            done?.Invoke(false);
            return;
        }
        AccountWait.Open();
        StartRoutine(SignIn(done, code));
    }

    private IEnumerator<Wait> SignIn(Action<bool>? done, string code)
    {
        StopSyncAfterSeconds();
        // What is under way belongs to the player of now.
        yield return Wait.Until(() => !isPushing);
        Services.SocialNetwork.SignIn(player =>
        {
            if (player == null)
            {
                AccountWait.Close();
                DoSyncAfterSeconds();
                done?.Invoke(false);
                return;
            }
            EventManager.RaiseBeforeLoginEvent();
            var social = DataManager.GetInstance().m_DataSocial;
            (social.fbId, social.fbName, social.fbToken, social.fbAvatarUrl) = (player.Id, player.Name, player.Token, player.PictureAddress);
            (onSignedIn, isSigningIn) = (done, true);
            SendAPILoginByFacebook();
        }, code);
    }

    // Nobody has answered: all stays as it was.
    private void GiveUpSignIn()
    {
        Services.SocialNetwork.SignOut();
        DataManager.GetInstance().m_DataSocial.fbToken = "";
        EndSignIn(false);
        DoSyncAfterSeconds();
    }

    private void EndSignIn(bool isSignedIn)
    {
        if (isSigningIn) AccountWait.Close();
        isSigningIn = false;
        var done = onSignedIn;
        onSignedIn = null;
        // The question for a save waits until nothing is open, and the hub would only show the former player's friends.
        if (done != null && IsChooseData) UISocialHandle.instance?.Hide();
        done?.Invoke(isSignedIn);
    }

    /// <summary>Leaves the account: everything is pushed first, then this device begins anew with a player of its own.</summary>
    public void DoLogOut(Action<bool>? done = null)
    {
        if (AccountWait.IsOpen)
        {
            done?.Invoke(false);
            return;
        }
        AccountWait.Open();
        StartRoutine(LogOut(isDone =>
        {
            AccountWait.Close();
            done?.Invoke(isDone);
        }));
    }

    private IEnumerator<Wait> LogOut(Action<bool>? done)
    {
        StopSyncAfterSeconds();
        yield return Wait.Until(() => !isPushing);
        DataLoginUtils.SyncAllDatas = 1;
        Push(isSafe =>
        {
            // Before the server has answered the login, the save lies with the player of this device, to whom nothing leads back.
            if (!isSafe || DataLoginUtils.SyncLoginType != 1)
            {
                DoSyncAfterSeconds();
                done?.Invoke(false);
                return;
            }
            // Whoever has played on while the server was slow to answer takes that along, too.
            if (isPushing || DataSyncUtils.HasPlayed())
            {
                StartRoutine(LogOut(done));
                return;
            }
            Services.SocialNetwork.SignOut();
            var social = DataManager.GetInstance().m_DataSocial;
            (social.fbToken, social.fbAvatarUrl) = ("", "");
            StoredSettings.SetInt(FriendCount, 0);
            isLogin = false;
            DataSyncUtils.ClearSyncDatas();
            DataSyncUtils.DeleteAllKeyWithIgnore();
            DataLoginUtils.Forget();
            DataSyncUtils.ReloadGameDatas();
            EventManager.RaiseLogoutEvent();
            DoLogin();
            done?.Invoke(true);
        });
    }
}
