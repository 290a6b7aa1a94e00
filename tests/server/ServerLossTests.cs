using System.Text.Json.Nodes;
using Talmoria.GameServer;

namespace Talmoria.Tests;

public sealed class ServerLossTests : IDisposable
{
    private const int Players = 8;
    private const int Pushes = 40;

    private static readonly HttpClient Client = new();

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-server-");

    public void Dispose() => folder.Delete(true);

    [Fact]
    public async Task What_was_confirmed_outlives_a_server_that_dies()
    {
        var alive = folder.CreateSubdirectory("alive").FullName;
        var dead = folder.CreateSubdirectory("dead").FullName;
        var secrets = new string[Players];
        using (var server = Start(alive))
        {
            await Parallel.ForAsync(0, Players, async (player, _) =>
            {
                var data = (await Ask(server, "", "user_login_by_device_id", ("device_id", $"device{player}")))["data"]!;
                secrets[player] = $"{data["secret"]}";
                var time = "";
                for (var gems = 1; gems <= Pushes; gems++)
                {
                    var reply = await Ask(server, $"{data["session"]}", "user_sync_data", ("data_sync", $$$"""{"cr_i":{"ch":"{\"pg\":{{{gems}}}}"}}"""), ("last_time_sync", time));
                    Assert.Equal("0", $"{reply["status"]}");
                    time = $"{reply["data"]!["last_time_sync"]}";
                }
            });
            foreach (var file in (string[])["gameserver.db", "gameserver.db-wal"]) File.Copy(Path.Combine(alive, file), Path.Combine(dead, file));
        }
        using var next = Start(dead);
        for (var player = 0; player < Players; player++)
        {
            var data = (await Ask(next, "", "user_login_by_device_id", ("device_id", $"device{player}"), ("secret", secrets[player])))["data"]!;
            Assert.Equal(Pushes, (int)JsonNode.Parse($"{JsonNode.Parse($"{data["all_data"]}")!["cr_i"]}")!["pg"]!);
        }
    }

    private static Server Start(string folder) => Server.Start(new ServerOptions { DataFolder = folder, HasPeople = false, Seed = 1 });

    private static async Task<JsonNode> Ask(Server server, string session, string call, params (string Name, string Value)[] fields)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{server.Address}/apix/{call}") { Content = BareServerFixture.Form(fields) };
        request.Headers.Add("X-Session", session);
        using var reply = await Client.SendAsync(request);
        return JsonNode.Parse(await reply.Content.ReadAsStringAsync())!;
    }
}
