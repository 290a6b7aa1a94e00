/*
 * Starts a real server on a temporary folder and speaks to it over HTTP, a web socket and its
 * SQLite file. A test calls Start first, since the requests need the server's address; LogIn then
 * gives the session that Ask and Connect take. Ask goes through Send, which insists on success,
 * while Fetch hands back whatever status comes. Socket helpers wait for a named answer before they
 * return, so a test can check the results straight away.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Talmoria.GameServer;

namespace Talmoria.Tests;

/// <summary>A game server that is spoken to without a game.</summary>
public abstract class BareServerFixture : IDisposable
{
    /// <summary>
    /// Shared by all fixtures, as HttpClient is meant to be reused, so Dispose leaves it alone.
    /// </summary>
    private static readonly HttpClient Client = new();

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("talmoria-server-");

    /// <summary>
    /// Moving this clock fires no timer; a test must also call Tick to run the server's callback.
    /// </summary>
    protected HandMovedTime Time { get; } = new();

    /// <summary>Where the server keeps everything.</summary>
    protected string Data => Path.Combine(folder.FullName, "data");

    protected string Database => Path.Combine(Data, "gameserver.db");

    /// <summary>
    /// The server is told of this folder only when Start is called with hasOwnContent.
    /// </summary>
    protected string Content => Path.Combine(folder.FullName, "content");

    protected Server? Server { get; private set; }

    public void Dispose()
    {
        // The server goes first, because files it still holds open could keep the folder from
        // being deleted.
        Server?.Dispose();
        folder.Delete(true);
        GC.SuppressFinalize(this);
    }

    protected void Start(bool hasPeople = false, bool hasOwnContent = false)
    {
        // The seed is fixed, so it doesn't vary between runs.
        var options = new ServerOptions { DataFolder = Data, HasPeople = hasPeople, Time = Time, Seed = 1 };
        if (hasOwnContent) options.ContentFolder = Content;
        Server = Server.Start(options);
    }

    /// <summary>
    /// GetAsync doesn't throw on an error status, so refusals can be tested here.
    /// </summary>
    protected async Task<HttpStatusCode> Fetch(string path)
    {
        using var reply = await Client.GetAsync($"{Server!.Address}/{path}");
        return reply.StatusCode;
    }

    protected string LogIn(string device) => $"{Ask("", "user_login_by_device_id", ("device_id", device))["data"]!["session"]}";

    protected JsonNode Ask(string session, string call, params (string Name, string Value)[] fields) => Send($"apix/{call}", "X-Session", session, fields);

    /// <summary>A form as the game sends it.</summary>
    public static FormUrlEncodedContent Form((string Name, string Value)[] fields) => new(fields.Select(static field => KeyValuePair.Create(field.Name, field.Value)));

    protected JsonNode Send(string path, string header, string secret, params (string Name, string Value)[] fields)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{Server!.Address}/{path}") { Content = Form(fields) };
        request.Headers.Add(header, secret);
        using var reply = Client.Send(request);
        // Checked before parsing, so that a failure names the path and status instead of a JSON
        // error.
        Assert.True(reply.IsSuccessStatusCode, $"{path} is answered with {reply.StatusCode}");
        return JsonNode.Parse(reply.Content.ReadAsStream())!;
    }

    /// <summary>The first column of an answer from the server's file, or a change of it.</summary>
    protected List<string> Read(string question)
    {
        // Without pooling, the file is released on return; a pooled connection could hold it open
        // when the folder is deleted.
        using var file = new SqliteConnection($"Data Source={Database};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = question;
        // A reader also carries out statements that change data; those without rows give an empty
        // list.
        using var reader = command.ExecuteReader();
        var answers = new List<string>();
        while (reader.Read()) answers.Add(reader.GetString(0));
        return answers;
    }

    protected async Task<ClientWebSocket> Connect(string session)
    {
        var socket = new ClientWebSocket();
        // Replacing "http" by "ws" also turns "https" into "wss".
        await socket.ConnectAsync(new Uri($"{Server!.Address.Replace("http", "ws", StringComparison.Ordinal)}/socket.io/?session={session}"), default);
        await Send(socket, "40");
        await Send(socket, """42["user_connect_socket","{}"]""");
        // Waits for the answer, so the server has handled the user's connection before the test
        // goes on. The caller owns the socket.
        await WaitFor(socket, "user_connect_socket_result");
        return socket;
    }

    // What was said is done when the next question is answered.
    protected static async Task Say(ClientWebSocket socket, string name, string argument)
    {
        await Send(socket, $"42{new JsonArray(name, argument).ToJsonString()}");
        await Send(socket, """42["team_user_request_time","{}"]""");
        // Frames that arrive before this answer are read and dropped, so a test can't receive them
        // afterwards.
        await WaitFor(socket, "team_user_request_time_result");
    }

    private static Task Send(ClientWebSocket socket, string frame) => socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);

    private static async Task WaitFor(ClientWebSocket socket, string name)
    {
        var buffer = new byte[1 << 16];
        // Ten seconds for the whole wait, not for each frame; after that the receive is cancelled
        // and throws.
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(10));
        string frame;
        do
        {
            var length = 0;
            WebSocketReceiveResult part;
            do
            {
                // Parts are joined behind one another and decoded only when complete, as a
                // character may be split between two.
                part = await socket.ReceiveAsync(new ArraySegment<byte>(buffer, length, buffer.Length - length), patience.Token);
                length += part.Count;
            }
            while (!part.EndOfMessage);
            frame = Encoding.UTF8.GetString(buffer, 0, length);
        }
        while (!frame.Contains($"\"{name}\"", StringComparison.Ordinal));
    }
}
