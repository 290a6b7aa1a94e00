using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using Talmoria.GameServer;

namespace Talmoria.Tests;

public sealed class ServerRefusalTests : IDisposable
{
    private static readonly HttpClient Client = new();

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-server-");
    private readonly HandMovedTime time = new();
    private readonly Server server;
    private readonly (int Id, string Session) owner;
    private readonly (int Id, string Session) stranger;

    public ServerRefusalTests()
    {
        server = Server.Start(new ServerOptions { DataFolder = folder.FullName, HasPeople = false, Time = time, Seed = 1 });
        (owner, stranger) = (LogIn("first"), LogIn("second"));
        Ask(owner, "user_sync_data", ("data_sync", """{"cr_i":{"ch":"{\"pg\":7}"}}"""));
        Ask(owner, "team_create", ("team_name", "The Spoons"), ("team_type", "1"));
    }

    public void Dispose()
    {
        server.Dispose();
        folder.Delete(true);
    }

    [Theory]
    [InlineData("user_sync_data", "data_sync", """{"cr_i":{"ch":"{\"pg\":999}"}}""")]
    [InlineData("user_sync_data", "data_sync", """{"../../cr_i":{"ch":"{}"},"cr_i' OR '1'='1":{"ch":"{\"pg\":999}"}}""")]
    [InlineData("user_sync_data", "data_sync", "[[[[")]
    [InlineData("user_sync_data", "data_sync", """{"cr_i":"{}","cr_i":"{}"}""")]
    [InlineData("user_sync_data", "data_sync", """{"cr_i":{"ch":{"ch":[]}},"cr_s":5,"achi":null,"world1_i":"{\"ch\":7,\"del\":{}}"}""")]
    [InlineData("user_sync_data", "client_info", """{"device_name":{"a":1},"device_name":[]}""")]
    [InlineData("user_info_get_list", "user_ids", """[{"a":1,"a":2},99999999999999999999,null]""")]
    [InlineData("user_sync_data", "user_id", "1")]
    [InlineData("team_edit", "team_name", "Mine")]
    [InlineData("team_leave", "user_id", "1")]
    [InlineData("team_request_accept", "user_id_request", "2")]
    [InlineData("team_search", "name", "%' UNION SELECT secret FROM device --")]
    [InlineData("user_change_profile", "new_profile", """{"fullname":"<b>x</b>\u0000","avatar_url":"http://elsewhere/x.png"}""")]
    [InlineData("email_user_claim", "email_id", "1")]
    [InlineData("user_login_by_cloud_username", "username", "1000001")]
    public void A_stranger_changes_nothing_of_others(string call, string field, string value)
    {
        Ask(stranger, call, ("user_id", $"{owner.Id}"), ("team_id", "1"), (field, value));
        var team = Ask(owner, "team_me")!["data"]!;
        Assert.Equal("The Spoons", $"{JsonNode.Parse($"{team["team_info"]}")!["name"]}");
        Assert.Single(JsonNode.Parse($"{team["mem"]}")!.AsArray());
        var save = Ask((0, ""), "user_login_by_device_id", ("device_id", "first"), ("secret", secrets["first"]))!["data"]!["all_data"];
        Assert.Equal(7, (int)JsonNode.Parse($"{JsonNode.Parse($"{save}")!["cr_i"]}")!["pg"]!);
    }

    [Theory]
    [InlineData("user_sync_data")]
    [InlineData("team_me")]
    [InlineData("email_user_get")]
    [InlineData("no_such_call")]
    public async Task Without_a_session_nothing_is_told(string call)
    {
        var reply = await Client.PostAsync($"{server.Address}/apix/{call}", new FormUrlEncodedContent([new("user_id", $"{owner.Id}"), new("device_id", "first")]));
        Assert.True(!reply.IsSuccessStatusCode || (await reply.Content.ReadAsStringAsync()).Contains("\"status\":\"1\"", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Huge_and_broken_requests_leave_the_server_alive()
    {
        var huge = new FormUrlEncodedContent([new("data_sync", new string('x', 6 << 20))]);
        await Assert.ThrowsAnyAsync<Exception>(async () => (await Client.PostAsync($"{server.Address}/apix/user_sync_data", huge)).EnsureSuccessStatusCode());
        await Client.PostAsync($"{server.Address}/apix/team_me", new StringContent("%%%=&&&", null, "application/x-www-form-urlencoded"));
        await Client.PostAsync($"{server.Address}/net/ask", new StringContent("{"));
        Assert.Equal("0", $"{Ask(owner, "team_me")!["status"]}");
    }

    [Fact]
    public async Task A_game_that_talks_nonsense_on_its_connection_is_hung_up_on_and_may_come_back()
    {
        for (var round = 0; round < 2; round++)
        {
            using var socket = new ClientWebSocket();
            await socket.ConnectAsync(new Uri($"{server.Address.Replace("http", "ws")}/socket.io/?session={owner.Session}"), default);
            foreach (var frame in (string[])["40", """42["user_connect_socket","{}"]""", "42[[[", """42[{"a":1},7]""", """42["team_chat_send_message","{\"msg\":{\"a\":1,\"a\":2},\"msg\":3}"]""", """42["team_accept_request_heart","[1]"]"""])
            {
                if (socket.State == WebSocketState.Open) await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);
            }
        }
        Assert.Equal("0", $"{Ask(owner, "team_me")!["status"]}");
    }

    [Fact]
    public void Another_device_joins_an_account_with_a_code_that_works_for_it_alone()
    {
        var account = Sign(("name", "Mila"));
        var code = $"{Send("/net/code", "X-Token", $"{account!["token"]}")!["code"]}";
        Assert.Null(Sign(("id", $"{account["id"]}")));
        Assert.Null(Sign(("code", "ABCD2345")));
        // Who has taken it may have missed the answer.
        foreach (var _ in new int[2]) Assert.Equal($"{account["id"]}", $"{Sign(("code", $" {code[..4].ToLowerInvariant()} {code[4..]}"), ("device", "second"))!["id"]}");
        Assert.Null(Sign(("code", code), ("device", "third")));
        time.Move(TimeSpan.FromMinutes(11));
        Assert.Null(Sign(("code", code), ("device", "second")));

        code = $"{Send("/net/code", "X-Token", $"{account["token"]}")!["code"]}";
        time.Move(TimeSpan.FromMinutes(11));
        Assert.Null(Sign(("code", code)));
        Assert.Null(Send("/net/code", "X-Token", "guessed"));

        JsonNode? Sign(params (string, string)[] fields) => Send("/net/sign-in", "X-Token", "", fields);
    }

    /// <summary>It may not have logged in yet. Whoever knows only its name has another one's secret, at best.</summary>
    [Theory]
    [InlineData("first", true)]
    [InlineData("second", false)]
    public void Who_signs_in_takes_the_player_of_the_own_device_along(string deviceOfSecret, bool isOwn)
    {
        var account = Send("/net/sign-in", "X-Token", "", ("name", "Mila"))!;
        var reply = Ask(
            (0, ""), "user_login_by_cloud_username", ("username", $"{account["id"]}"), ("token", $"{account["token"]}"), ("device_id", "first"), ("secret", secrets[deviceOfSecret]));
        Assert.Equal(isOwn, (int)reply!["data"]!["user_id"]! == owner.Id);
    }

    private readonly Dictionary<string, string> secrets = [];

    private (int, string) LogIn(string device)
    {
        var data = Ask((0, ""), "user_login_by_device_id", ("device_id", device))!["data"]!;
        secrets[device] = $"{data["secret"]}";
        return ((int)data["user_id"]!, $"{data["session"]}");
    }

    private JsonNode? Ask((int Id, string Session) player, string call, params (string Name, string Value)[] fields) => Send($"/apix/{call}", "X-Session", player.Session, fields);

    private JsonNode? Send(string path, string header, string secret, params (string Name, string Value)[] fields)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address + path)
        {
            Content = new FormUrlEncodedContent(fields.GroupBy(static field => field.Name).Select(static group => KeyValuePair.Create(group.Key, group.Last().Value))),
        };
        request.Headers.Add(header, secret);
        using var reply = Client.Send(request);
        return reply.IsSuccessStatusCode ? JsonNode.Parse(reply.Content.ReadAsStream()) : null;
    }
}
