namespace Talmoria;

/// <summary>Loads what the server has for the player each time a map is entered.</summary>
public sealed class UserDataLogin : Component
{
    private const float AskAgain = 1;
    private const float LookForNext = 30;

    /// <summary>Counts the player's mails for the mail button.</summary>
    public static void CheckEmail() => APIServerManager.Instance?.SendPostAPI("email_user_get", reply =>
    {
        if (!reply.IsSucessRequest()) return;
        GameSetting.datas = reply.Read<List<EmailData>>() ?? [];
        var _numMail = GameSetting.NumMail;
        EventDispatcher.Instance.Dispatch(EventName.ChangeActiveObjectnumMail, _numMail > 0);
        if (_numMail > 0) EventDispatcher.Instance.Dispatch(EventName.ChangeTextNumMail, $"{_numMail}");
    });

    protected override void OnStart()
    {
        DataSyncUtils.ByItself(SaveRepairs.Run);
        Repeat(LoadNext, LookForNext, LookForNext);
        if (APIServerManager.Instance is not { isLogin: true })
        {
            Repeat(CheckLogin, 0, AskAgain);
            EventManager.onAfterLoginEvent += Load;
            return;
        }
        Load();
    }

    protected override void OnDestroy() => EventManager.onAfterLoginEvent -= Load;

    private void CheckLogin()
    {
        if (APIServerManager.Instance is not { } server || APIServerManager.isCallLogin) Cancel(CheckLogin);
        else if (GameConstan.HasInternet()) server.DoLogin();
    }

    private void Load()
    {
        if (APIServerManager.Instance is not { } server) return;
        server.AskTime();
        SeasonPassControl.LoadSSP();
        BonusPassController.ConnectSever();
        FoodFestController.CheckEvent();
        Tournament.Load();
        CheckUpdateAvailable(server);
        CheckEmail();
    }

    // A map that stays open over the end of a week or a season asks for what the next one brings.
    private void LoadNext()
    {
        if (APIServerManager.Instance is not { isLogin: true }) return;
        if (FoodFestController.IsOn) SeasonPassControl.LoadSSP();
        else Load();
    }

    // The notice comes with the next visit of the map, where nothing else is open yet.
    private static void CheckUpdateAvailable(APIServerManager server)
    {
        if (StoredSettings.Has(UpdateAvailable.Answered)) return;
        server.SendPostAPI("user_get_update_version", static reply =>
        {
            GameSetting.isUpdateAvailable = reply.Text("status").Equals("yes", StringComparison.OrdinalIgnoreCase)
                && GameConstan.compareString(Services.Device.AppVersion, reply.Text("version"));
        });
    }
}
