using System.Text.Json;
using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>The small social network of the game server. The machine stays signed in to it, even when the game begins anew.</summary>
public sealed class HomeNetwork : ISocialNetwork
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private string token = "";

    public SocialPlayer? Player { get; private set; }

    private static string AccountFile => Path.Combine(HomeServer.Folder, "account");

    public void SignIn(Action<SocialPlayer?> done)
    {
        var account = Parse(ReadAccount());
        var name = DataLoginUtils.SyncFullName is { Length: > 0 } chosen ? chosen : $"Chef{DataLoginUtils.SyncUserId}";
        Send("sign-in", WebMethod.Post, account == null ? [new("name", name)] : [new("id", $"{account["id"]}"), new("token", $"{account["token"]}")], answer =>
        {
            if (Parse(answer) is { } me)
            {
                Player = new SocialPlayer($"{me["id"]}", $"{me["name"]}", "", token = $"{me["token"]}");
                WriteAccount(answer!);
            }
            done(Player);
        });
    }

    public void SignOut() => (Player, token) = (null, "");

    public void Query(string path, Action<string?> done) => Send(path, WebMethod.Get, [], done);

    public void Delete(string id, Action<bool> done) => Send(id, WebMethod.Delete, [], answer => done(answer != null));

    public void Ask(IReadOnlyCollection<string> recipients, string data, Action<bool> done) =>
        Send("ask", WebMethod.Post, [new("to", string.Join(',', recipients)), new("data", data)], answer => done(answer != null));

    private void Send(string path, WebMethod method, KeyValuePair<string, string>[] fields, Action<string?> done) =>
        Services.Web.Send(new WebRequest($"{GameSetting.ServerAddress}/net/{path}") { Method = method, Fields = fields, Headers = [new("X-Token", token)], Timeout = Patience },
            reply => done(reply.IsSuccess ? reply.Text : null));

    private static JsonObject? Parse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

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
