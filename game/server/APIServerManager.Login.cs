namespace Talmoria;

// Logging in, again and again until it works. The player notices nothing of it.
public sealed partial class APIServerManager
{
    private int loginRetryTimes;

    /// <summary>Counts the logins: only the last one is answered for the player of now.</summary>
    private int logins;

    /// <summary>A login has been tried in this game.</summary>
    public static bool isCallLogin { get; private set; }

    /// <summary>The server knows who plays.</summary>
    public bool isLogin { get; private set; }

    public bool CheckLogin() => isLogin;

    /// <summary>Logs in as soon as there is a server, while the title is shown or later.</summary>
    public void BeginLogin() => StartRoutine(LoginWhenServed());

    /// <summary>Logs in with the account of the player who has signed in, else with this device.</summary>
    public void DoLogin()
    {
        // Who plays is just being settled.
        if (AccountChange.IsUnderWay) return;
        if (DataLoginUtils.SyncLoginType == 1) SendAPILoginByFacebook();
        else LoginByDevice();
    }

    public void LoginByDevice() => LogIn("user_login_by_device_id",
        [("username", DataLoginUtils.GetDeviceID()), ("user_id", DataLoginUtils.SyncUserId), ("secret", DataLoginUtils.DeviceSecret), ("client_info", DataLoginUtils.ClientDataToJson()), ("basic_info", DataLoginUtils.BasicDataToJson())],
        AnswerDeviceLogin, DoRetryLogin);

    public void SendAPILoginByFacebook() => LogInAs(new SocialPlayer(Social.fbId, Social.fbName, Social.fbAvatarUrl, Social.fbToken), null, AnswerAccountLogin, DoRetryLogin);

    public void DoRetryLogin()
    {
        if (IsPending(DoLogin)) return;
        Delay(DoLogin, RetryAfter[Math.Min(loginRetryTimes++, RetryAfter.Length - 1)]);
    }

    // Tells of the present save, or of the one that this player has left here.
    private void LogInAs(SocialPlayer player, string? left, Action<APIResultBase> answer, Action failed) => LogIn("user_login_by_cloud_username",
        [("login_type", 1), ("username", player.Id), ("fullname", player.Name), ("token", player.Token), ("avatar_url", player.PictureAddress),
            ("user_id", left == null ? DataLoginUtils.SyncUserId : DataSyncUtils.UserOf(left)), ("secret", left == null ? DataLoginUtils.DeviceSecret : ""),
            ("client_info", DataLoginUtils.ClientDataToJson()), ("basic_info", left == null ? DataLoginUtils.BasicDataToJson() : DataSyncUtils.BasicsOf(left))],
        answer, failed, left == null ? null : "");

    private void LogIn(string protocol, IEnumerable<(string, object)> fields, Action<APIResultBase> answer, Action failed, string? session = null)
    {
        isCallLogin = true;
        var (login, device, asked) = (++logins, DataLoginUtils.GetDeviceID(), Clock.UtcNow);
        SendPostAPI(protocol, fields, reply =>
        {
            if (reply.Text("secret") is { Length: > 0 } secret && device == DataLoginUtils.GetDeviceID()) DataLoginUtils.DeviceSecret = secret;
            if (login != logins) return;
            TakeTime(reply.Text("server_time"), asked);
            answer(reply);
        }, _ =>
        {
            if (login == logins) failed();
        }, withPlayer: false, session);
    }

    private void AnswerDeviceLogin(APIResultBase reply)
    {
        // Whoever answers is there: a refused login is tried again soon.
        loginRetryTimes = 0;
        if (!IsLoggedIn(reply))
        {
            if (reply.Number("need_create_new_device") == 1)
            {
                DataLoginUtils.CreateNewDeviceID();
                DoLogin();
            }
            else
            {
                DoRetryLogin();
            }
            return;
        }
        Welcome(reply, 0);
    }

    private void AnswerAccountLogin(APIResultBase reply)
    {
        if (IsLoggedIn(reply))
        {
            Welcome(reply, 1);
            CheckSendFriendDataToServer();
        }
        else if (reply.status == "1")
        {
            // The server doesn't know the account any more. The save stays, and goes on with this device.
            Services.SocialNetwork.SignOut();
            Social.fbToken = "";
            DataLoginUtils.SyncLoginType = 0;
            DoLogin();
        }
        else
        {
            DoRetryLogin();
        }
    }

    private IEnumerator<Wait> LoginWhenServed()
    {
        yield return Wait.Until(static () => GameSetting.ServerAddress.Length > 0);
        GetCountry(() =>
        {
            if (!isCallLogin) DoLogin();
        });
    }

    private static bool IsLoggedIn(APIResultBase reply) => reply.IsSucessRequest() && reply.Number("user_id") > 0;

    private void Welcome(APIResultBase reply, int loginType)
    {
        isLogin = true;
        DataLoginUtils.Session = reply.Text("session");
        // The game may end while the player is asked which save to keep.
        DataLoginUtils.SyncLoginType = loginType;
        if (reply.Number("show_choice_popup") == 1 || reply.Number("need_pull") == 1)
        {
            DoChooseData(reply, isAfterPush: false, Introduce);
        }
        else
        {
            Introduce();
            if (reply.Number("need_force_push") == 1) DataLoginUtils.SyncAllDatas = 1;
            DoSyncAfterSeconds();
        }

        void Introduce()
        {
            // Another player's account has a team of its own.
            if (reply.Number("user_id") != DataLoginUtils.SyncUserId) SocialDataManager.Instance?.ResetData();
            DataLoginUtils.SyncUserId = reply.Number("user_id");
            if (reply.Text("fullname") is { Length: > 0 } name) DataLoginUtils.SyncFullName = name;
            var social = DataManager.GetInstance().m_DataSocial;
            if (reply.Number("avatar_id") is > 0 and var avatar) social.avatarId = avatar;
            if (reply.Number("avatar_frame") is > 0 and var frame) social.FrameId = frame;
            if (reply.Text("avatar_url") is { Length: > 0 } url) social.avatarUrl = url;
            EventManager.RaiseAfterLoginEvent();
            if (Services.SocialNetwork.Player != null) AppRequests.Load(static _ => { });
        }
    }

    [OnGameStart]
    private static void ResetLogin() => isCallLogin = false;
}
