using System.Text;
using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>The small social network of the game server. The machine stays signed in to it, even when the game begins anew.</summary>
public sealed class HomeNetwork : ISocialNetwork
{
    private const int Refused = 403;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private SocialPlayer? player;

    public SocialPlayer? Player
    {
        get
        {
            if (DataLoginUtils.SyncLoginType != 1) return null;
            if (player?.Id != DataManager.GetInstance().m_DataSocial.fbId) player = Remember();
            return player;
        }
    }

    // Each server has accounts of its own.
    private static string AccountFile =>
        Path.Combine(HomeServer.Folder, GameSetting.NamedServer is { Length: > 0 } named ? $"account-{new Uri(named).Authority.Replace(':', '-')}" : "account");

    public IReadOnlyList<SocialPlayer> Known => [.. ReadAccounts().Select(Read)];

    public void SignIn(Action<SignInResult, SocialPlayer?> done, string code = "", string? id = null)
    {
        player = null;
        var asker = AccountChange.Instance;
        var account = code.Length > 0 ? null : Known.FirstOrDefault(known => id == null || known.Id == id);
        var name = account?.Name ?? (DataLoginUtils.SyncFullName is { Length: > 0 } chosen ? chosen : CookName.Of(DataLoginUtils.SyncUserId, ""));
        if (code.Length > 0) Enter([new("code", code), new("device", DataLoginUtils.GetDeviceID())], null);
        else if (account != null) Enter([new("id", account.Id), new("token", account.Token)], BeginAccount);
        else BeginAccount();

        // The account may be one that the server doesn't know any more.
        void BeginAccount() => Enter([new("name", name)], null);

        void Enter(KeyValuePair<string, string>[] fields, Action? refused) => Request("sign-in", WebMethod.Post, fields, reply =>
        {
            // An account that nobody waits for any more leads to no game.
            if (asker != AccountChange.Instance) return;
            if (reply.Status == Refused && refused != null) refused();
            else if (APIResultBase.ParseObject(reply.IsSuccess ? reply.Text : null) is not { } me) done(reply.Status == Refused ? SignInResult.Refused : SignInResult.NoAnswer, null);
            else
            {
                var found = Read(me);
                var accounts = ReadAccounts().ToList();
                // Everybody keeps the own place in the list. An account that was refused leads nowhere any more.
                var place = accounts.FindIndex(IsReplaced);
                accounts.RemoveAll(IsReplaced);
                accounts.Insert(place < 0 ? accounts.Count : place, me);
                WriteAccounts([.. accounts]);
                done(SignInResult.Done, found);

                bool IsReplaced(JsonObject other) => $"{other["id"]}" == found.Id || $"{other["id"]}" == account?.Id;
            }
        });
    }

    public void MakeCode(Action<string?> done) => Send("code", WebMethod.Post, [], answer => done(APIResultBase.ParseObject(answer) is { } reply ? $"{reply["code"]}" : null));

    public void SignOut() => player = null;

    public void Query(string path, Action<string?> done) => Send(path, WebMethod.Get, [], done);

    public void Delete(string id, Action<bool?> done) =>
        Send(id, WebMethod.Delete, [], answer => done(APIResultBase.ParseObject(answer) is { } reply ? $"{reply["success"]}" == "true" : null));

    public void Ask(IReadOnlyCollection<string> recipients, string data, Action<IReadOnlyList<string>> done) =>
        Send(
            "ask", WebMethod.Post, [new("to", string.Join(',', recipients)), new("data", data)],
            answer => done($"{APIResultBase.ParseObject(answer)?["to"]}".Split(',', StringSplitOptions.RemoveEmptyEntries)));

    private static SocialPlayer? Remember() =>
        DataManager.GetInstance().m_DataSocial is { fbToken: { Length: > 0 } token } social ? new SocialPlayer(social.fbId, social.fbName, social.fbAvatarUrl, token) : null;

    // What comes too late for one player isn't the next one's.
    private void Send(string path, WebMethod method, KeyValuePair<string, string>[] fields, Action<string?> done)
    {
        var asker = Player?.Id;
        Request(path, method, fields, reply => done(reply.IsSuccess && asker == Player?.Id ? reply.Text : null));
    }

    private void Request(string path, WebMethod method, KeyValuePair<string, string>[] fields, Action<WebReply> done) =>
        Services.Web.Send(
            new WebRequest($"{GameSetting.ServerAddress}/net/{path}") { Method = method, Fields = fields, Headers = [new("X-Token", Player?.Token ?? "")], Timeout = Patience },
            done);

    private static SocialPlayer Read(JsonObject account) => new($"{account["id"]}", $"{account["name"]}", $"{account["picture"]}", $"{account["token"]}");

    // A line for each.
    private static IEnumerable<JsonObject> ReadAccounts()
    {
        try
        {
            return File.ReadAllLines(AccountFile).Select(APIResultBase.ParseObject).OfType<JsonObject>();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    private static void WriteAccounts(JsonObject[] accounts)
    {
        try
        {
            Directory.CreateDirectory(HomeServer.Folder);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            // The old file stays until the new one is whole: nothing else leads back to the accounts.
            using (var file = new FileStream($"{AccountFile}.new", options))
            {
                file.Write(Encoding.UTF8.GetBytes(string.Join('\n', accounts.Select(static account => account.ToJsonString()))));
                file.Flush(true);
            }
            File.Move($"{AccountFile}.new", AccountFile, true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"the accounts can't be kept on this machine: {exception.Message}");
        }
    }
}
