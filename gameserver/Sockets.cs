using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http;

namespace Talmoria.GameServer;

/// <summary>The open connections of players. A frame begins with numbers: 0 and 40 open it, 42 carries an event, 2 asks whether the other side is there and 3 answers.</summary>
internal sealed class Sockets
{
    private const int PingEvery = 25_000;
    private const int LargestMessage = 64 << 10;
    private const int MostWaiting = 500;

    private readonly ConcurrentDictionary<Connection, int> open = [];

    private sealed record Connection(WebSocket Socket, Channel<string> Out);

    /// <summary>Whether a real player is here.</summary>
    public bool HasPlayers => !open.IsEmpty;

    public bool IsHere(int player) => open.Values.Contains(player);

    /// <summary>Sends an event to all connections of a player.</summary>
    public void Send(int player, string name, JsonObject argument)
    {
        string? frame = null;
        foreach (var (connection, owner) in open)
        {
            if (owner == player) connection.Out.Writer.TryWrite(frame ??= "42" + new JsonArray(name, argument.DeepClone()).ToJsonString());
        }
    }

    public void CloseAll()
    {
        foreach (var connection in open.Keys) connection.Socket.Abort();
    }

    /// <summary>Talks with one game until it goes. Nobody gets in without a session.</summary>
    public async Task Serve(HttpContext context, World world)
    {
        int player;
        lock (world.Store.Gate) player = Accounts.PlayerOf(world.Store, context.Request.Query["session"].ToString());
        if (!context.WebSockets.IsWebSocketRequest || player == 0)
        {
            context.Response.StatusCode = player == 0 ? StatusCodes.Status401Unauthorized : StatusCodes.Status400BadRequest;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new Connection(socket, Channel.CreateBounded<string>(MostWaiting));
        connection.Out.Writer.TryWrite($$"""0{"sid":"{{Guid.NewGuid():N}}","upgrades":[],"pingInterval":{{PingEvery}},"pingTimeout":20000,"maxPayload":{{LargestMessage}}}""");
        using var over = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted);
        var writing = Write(connection, over.Token);
        try
        {
            while (await Read(socket, over.Token) is { } frame)
            {
                Hear(world, connection, player, frame);
                await world.Store.Keep();
            }
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException)
        {
            // The game has gone without a word.
        }
        finally
        {
            open.TryRemove(connection, out _);
            await over.CancelAsync();
            await writing;
        }
    }

    private void Hear(World world, Connection connection, int player, string frame)
    {
        if (frame.StartsWith("40", StringComparison.Ordinal))
        {
            connection.Out.Writer.TryWrite($$"""40{"sid":"{{Guid.NewGuid():N}}"}""");
            return;
        }
        if (!frame.StartsWith("42", StringComparison.Ordinal) || Texts.Array(frame[2..]) is not [JsonValue name, ..] message) return;
        if ($"{name}" == "user_connect_socket")
        {
            open[connection] = player;
            Send(player, "user_connect_socket_result", new JsonObject { ["status"] = 0, ["data"] = new JsonObject(), ["msg"] = "", ["msg_params"] = "{}" });
            return;
        }
        if ($"{name}" == "user_disconnect_socket") open.TryRemove(connection, out _);
        else if (open.ContainsKey(connection))
        {
            lock (world.Store.Gate) world.Store.Transact(() => Chat.Hear(world, player, $"{name}", Texts.Object(message.ElementAtOrDefault(1)?.ToString()) ?? []));
        }
    }

    private static async Task Write(Connection connection, CancellationToken over)
    {
        try
        {
            while (true)
            {
                using var silence = CancellationTokenSource.CreateLinkedTokenSource(over);
                silence.CancelAfter(PingEvery);
                string frame;
                try
                {
                    frame = await connection.Out.Reader.ReadAsync(silence.Token);
                }
                catch (OperationCanceledException) when (!over.IsCancellationRequested)
                {
                    frame = "2";
                }
                await connection.Socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, over);
            }
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // The connection has ended; who reads from it notices as well.
        }
    }

    private static async Task<string?> Read(WebSocket socket, CancellationToken over)
    {
        var message = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer, over);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            message.Write(buffer, 0, part.Count);
            if (message.Length > LargestMessage) return null;
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
        }
    }
}
