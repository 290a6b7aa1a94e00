using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Channels;

namespace Talmoria.Engine;

/// <summary>A lasting connection over which both sides send named events. It comes back by itself until it is closed; all answers arrive in the game's own time.</summary>
public sealed class EventSocket : IDisposable
{
    private const int LargestMessage = 1 << 20;

    private static readonly TimeSpan FirstPause = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan Silence = TimeSpan.FromSeconds(60);

    private static readonly List<EventSocket> Open = [];

    private readonly CancellationTokenSource closed = new();
    private readonly Uri address;
    private readonly Action connected;
    private readonly Action<string, JsonNode?> received;
    private readonly int game = GameLoop.Number;
    private volatile Channel<string>? sending;
    private Channel<string>? welcomed;

    public EventSocket(Uri address, Action connected, Action<string, JsonNode?> received)
    {
        (this.address, this.connected, this.received) = (address, connected, received);
        Open.Add(this);
        _ = Task.Run(Stay);
    }

    /// <summary>Whether the other side hears; not before this side was told that it does.</summary>
    public bool IsOpen => sending is { } present && ReferenceEquals(present, welcomed);

    /// <summary>Sends an event with one text; without a connection it is lost.</summary>
    public void Emit(string name, string text)
    {
        if (IsOpen) welcomed!.Writer.TryWrite("42" + JsonSerializer.Serialize(new[] { name, text }));
    }

    public void Dispose()
    {
        Open.Remove(this);
        closed.Cancel();
    }

    /// <summary>Closes all connections of a game that is over; with them everything that listens to them can go.</summary>
    [OnGameStart]
    internal static void CloseAll()
    {
        foreach (var socket in Open.ToArray()) socket.Dispose();
    }

    private async Task Stay()
    {
        var pause = FirstPause;
        while (!closed.IsCancellationRequested)
        {
            try
            {
                using var socket = new ClientWebSocket();
                await socket.ConnectAsync(address, closed.Token);
                pause = FirstPause;
                await Talk(socket);
            }
            catch (Exception exception) when (exception is WebSocketException or OperationCanceledException or HttpRequestException or IOException)
            {
                // The other side is away; the next attempt follows.
            }
            sending = null;
            await Task.Delay(pause, closed.Token).ContinueWith(static _ => { }, TaskScheduler.Default);
            pause = TimeSpan.FromTicks(Math.Min(LongestPause.Ticks, pause.Ticks * 3 / 2));
        }
    }

    private async Task Talk(ClientWebSocket socket)
    {
        using var over = CancellationTokenSource.CreateLinkedTokenSource(closed.Token);
        var frames = Channel.CreateUnbounded<string>();
        var writing = Write(socket, frames.Reader, over.Token);
        try
        {
            while (await Read(socket, over.Token) is { } frame) Hear(frame, frames);
        }
        finally
        {
            sending = null;
            await over.CancelAsync();
            await writing;
        }
    }

    // 0 opens the connection and 40 answers it, 2 asks whether this side is there, 42 carries an event.
    private void Hear(string frame, Channel<string> frames)
    {
        if (frame.StartsWith('0')) frames.Writer.TryWrite("40");
        else if (frame.StartsWith('2')) frames.Writer.TryWrite("3");
        else if (frame.StartsWith("40", StringComparison.Ordinal))
        {
            sending = frames;
            Post(() =>
            {
                welcomed = frames;
                connected();
            });
        }
        else if (frame.StartsWith("42", StringComparison.Ordinal) && Parse(frame[2..]) is [JsonValue name, ..] message)
        {
            Post(() => received($"{name}", message.ElementAtOrDefault(1)));
        }
    }

    private void Post(Action action) => GameLoop.Post(() =>
    {
        if (!closed.IsCancellationRequested && game == GameLoop.Number) action();
    });

    private static JsonArray? Parse(string text)
    {
        try
        {
            return JsonNode.Parse(text, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false }) as JsonArray;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static async Task Write(ClientWebSocket socket, ChannelReader<string> frames, CancellationToken over)
    {
        try
        {
            await foreach (var frame in frames.ReadAllAsync(over)) await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, over);
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException)
        {
            // Who reads from the connection notices its end as well.
        }
    }

    private static async Task<string?> Read(ClientWebSocket socket, CancellationToken over)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(over);
        limit.CancelAfter(Silence);
        var message = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer, limit.Token);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            message.Write(buffer, 0, part.Count);
            if (message.Length > LargestMessage) return null;
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
        }
    }
}
