namespace Talmoria;

/// <summary>The small social network of the game server. The machine stays signed in to it, even when the game begins anew.</summary>
public sealed class HomeNetwork : ISocialNetwork
{
    private const int Refused = 403;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private string token = "";
    private SocialPlayer? player;
    private bool isRemembered;

    public SocialPlayer? Player
    {
        get
        {
            if (!isRemembered) Remember();
            return player;
        }
    }

    // Each server has accounts of its own.
    private static string AccountFile =>
        Path.Combine(HomeServer.Folder, GameSetting.NamedServer is { Length: > 0 } named ? $"account-{new Uri(named).Authority.Replace(':', '-')}" : "account");

    public void SignIn(Action<SocialPlayer?> done, string code = "")
    {
        var name = DataLoginUtils.SyncFullName is { Length: > 0 } chosen ? chosen : $"Chef{DataLoginUtils.SyncUserId}";
        if (code.Length > 0) Enter([new("code", code)], () => done(null));
        else if (APIResultBase.ParseObject(ReadAccount()) is { } account) Enter([new("id", $"{account["id"]}"), new("token", $"{account["token"]}")], BeginAccount);
        else BeginAccount();

        // The machine's account may be one that the server doesn't know any more.
        void BeginAccount() => Enter([new("name", name)], () => done(null));

        void Enter(KeyValuePair<string, string>[] fields, Action refused) => Request("sign-in", WebMethod.Post, fields, reply =>
        {
            if (reply.Status == Refused) refused();
            else if (APIResultBase.ParseObject(reply.IsSuccess ? reply.Text : null) is not { } me) done(null);
            else
            {
                (isRemembered, player) = (true, new SocialPlayer($"{me["id"]}", $"{me["name"]}", $"{me["picture"]}", token = $"{me["token"]}"));
                // Whoever came by a code can get another one. The account that began on this machine has no other way back.
                if (code.Length == 0 || ReadAccount().Length == 0) WriteAccount(reply.Text);
                done(player);
            }
        });
    }

    public void MakeCode(Action<string?> done) => Send("code", WebMethod.Post, [], answer => done(APIResultBase.ParseObject(answer) is { } reply ? $"{reply["code"]}" : null));

    public void SignOut() => (isRemembered, player, token) = (true, null, "");

    public void Query(string path, Action<string?> done) => Send(path, WebMethod.Get, [], done);

    public void Delete(string id, Action<bool?> done) =>
        Send(id, WebMethod.Delete, [], answer => done(APIResultBase.ParseObject(answer) is { } reply ? $"{reply["success"]}" == "true" : null));

    public void Ask(IReadOnlyCollection<string> recipients, string data, Action<IReadOnlyList<string>> done) =>
        Send(
            "ask", WebMethod.Post, [new("to", string.Join(',', recipients)), new("data", data)],
            answer => done($"{APIResultBase.ParseObject(answer)?["to"]}".Split(',', StringSplitOptions.RemoveEmptyEntries)));

    // Who was signed in when the game ended still is.
    private void Remember()
    {
        isRemembered = true;
        var social = DataManager.GetInstance().m_DataSocial;
        if (DataLoginUtils.SyncLoginType != 1 || social.fbToken is not { Length: > 0 } kept) return;
        (player, token) = (new SocialPlayer(social.fbId, social.fbName, social.fbAvatarUrl, kept), kept);
    }

    private void Send(string path, WebMethod method, KeyValuePair<string, string>[] fields, Action<string?> done) =>
        Request(path, method, fields, reply => done(reply.IsSuccess ? reply.Text : null));

    private void Request(string path, WebMethod method, KeyValuePair<string, string>[] fields, Action<WebReply> done) =>
        Services.Web.Send(
            new WebRequest($"{GameSetting.ServerAddress}/net/{path}") { Method = method, Fields = fields, Headers = [new("X-Token", token)], Timeout = Patience },
            done);

    private static string ReadAccount()
    {
        try
        {
            return File.ReadAllText(AccountFile);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    private static void WriteAccount(string account)
    {
        try
        {
            Directory.CreateDirectory(HomeServer.Folder);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using var file = new StreamWriter(AccountFile, options);
            file.Write(account);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"the account can't be kept on this machine: {exception.Message}");
        }
    }
}
