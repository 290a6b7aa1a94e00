using System.Diagnostics;
using System.Net.WebSockets;
using System.Text.Json;
using System.Text.Json.Nodes;
using Talmoria.GameServer;

namespace Talmoria.Speed;

/// <summary>Players who push whole saves at the same time while they listen for their team: how many pushes the game server takes, and how long one waits.</summary>
internal static class ServerSpeed
{
    private const int Players = 500;
    private const int PushesOfEach = 4;
    private const int AtOnce = 4;
    private const int SaveSize = 30_000;

    public static async Task Measure()
    {
        var folder = Directory.CreateTempSubdirectory("talmoria-speed-");
        try
        {
            using var server = Server.Start(new ServerOptions { DataFolder = folder.FullName, HasPeople = false });
            using var client = new HttpClient { BaseAddress = new Uri(server.Address + "/apix/") };
            var players = new List<(string Session, int Id, ClientWebSocket Socket)>();
            for (var i = 0; i < Players; i++)
            {
                var data = (await Ask(client, "", "user_login_by_device_id", ("device_id", $"speed{i}")))["data"]!;
                var (session, id) = ($"{data["session"]}", data["user_id"]!.GetValue<int>());
                var socket = new ClientWebSocket();
                await socket.ConnectAsync(new Uri($"{server.Address.Replace("http", "ws")}/socket.io/?EIO=4&transport=websocket&session={session}"), default);
                players.Add((session, id, socket));
            }
            // Each push counts what was played since the last one.
            var saves = Enumerable.Range(1, PushesOfEach).Select(static count => JsonSerializer.Serialize(new
            {
                cr_i = new { ch = JsonSerializer.Serialize(new { pg = 1, text = new string('x', SaveSize) }) },
                trail_i = new { ch = JsonSerializer.Serialize(new { phone = count }) },
            })).ToArray();
            var times = new List<double>();
            var start = Stopwatch.GetTimestamp();
            await Parallel.ForEachAsync(saves.SelectMany(_ => players, static (save, player) => (save, player)), new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, async (push, _) =>
            {
                var (save, player) = push;
                var sent = Stopwatch.GetTimestamp();
                var reply = await Ask(client, player.Session, "user_sync_data", ("user_id", $"{player.Id}"), ("data_sync", save), ("is_force_update", "0"));
                if ($"{reply["status"]}" != "0") throw new InvalidOperationException($"a push was refused: {reply}");
                lock (times) times.Add(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
            });
            Figures.Print("server_pushes_per_second", times.Count / Stopwatch.GetElapsedTime(start).TotalSeconds, "");
            Figures.Print("server_push_99th_ms", Figures.Quantile(times, 0.99), "ms");
            foreach (var (_, _, socket) in players) socket.Dispose();
        }
        finally
        {
            folder.Delete(true);
        }
    }

    private static async Task<JsonNode> Ask(HttpClient client, string session, string protocol, params (string Name, string Value)[] fields)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, protocol) { Content = new FormUrlEncodedContent(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value))) };
        request.Headers.Add("X-Session", session);
        using var answer = await client.SendAsync(request);
        return JsonNode.Parse(await answer.Content.ReadAsStringAsync())!;
    }
}
