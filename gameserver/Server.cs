using System.Net;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Talmoria.GameServer;

/// <summary>A running game server.</summary>
public sealed class Server : IDisposable
{
    private const long LargestForm = 4 << 20;

    // Each concern answers its own calls.
    private static readonly Dictionary<string, (bool NeedsPlayer, Func<Call, Reply> Answer)> Calls =
        new[] { Accounts.Calls, Saves.Calls, Profiles.Calls, Events.Calls, Mails.Calls, Teams.Calls }.SelectMany(static calls => calls)
            .ToDictionary(static call => call.Name, static call => (call.NeedsPlayer, call.Answer));

    private readonly WebApplication app;
    private readonly World world;
    private readonly Downloads downloads;
    private readonly People? people;
    private bool isOver;

    private Server(ServerOptions options)
    {
        world = new World(new Store(options.DataFolder), options);
        downloads = new Downloads(world);
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseUrls(options.Address).ConfigureKestrel(static kestrel => kestrel.Limits.MaxRequestBodySize = LargestForm);
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        app = builder.Build();
        app.UseWebSockets();
        app.Run(AnswerOrRefuse);
        // Where another server answers already, its players stay as they are.
        app.Start();
        if (options.HasPeople) people = new People(world);
        else new Background("simulated players can't leave").Do(() => People.Leave(world.Store));
    }

    /// <summary>The address under which it can be reached.</summary>
    public string Address => app.Urls.First();

    public static Server Start(ServerOptions options) => new(options);

    public void Dispose()
    {
        if (isOver) return;
        isOver = true;
        people?.Dispose();
        world.Sockets.CloseAll();
        app.StopAsync(new CancellationToken(true)).GetAwaiter().GetResult();
        ((IDisposable)app).Dispose();
        world.Store.Dispose();
    }

    // Nothing that is sent, however strange, and no trouble with the disk does more than end its own request. The message of a fault may quote what was sent, and isn't written down.
    private async Task AnswerOrRefuse(HttpContext context)
    {
        try
        {
            await Answer(context);
        }
        catch (Exception exception) when (!context.RequestAborted.IsCancellationRequested)
        {
            Report.Write($"refused {context.Request.Path.ToUriComponent()}: {exception.GetType().Name}{Environment.NewLine}{exception.StackTrace}");
            if (context.Response.HasStarted) return;
            context.Response.StatusCode = exception is SqliteException or UnauthorizedAccessException or IOException and not BadHttpRequestException
                ? StatusCodes.Status503ServiceUnavailable
                : StatusCodes.Status400BadRequest;
        }
    }

    private async Task Answer(HttpContext context)
    {
        var path = context.Request.Path.Value!.Trim('/');
        if (path == "probe") context.Response.StatusCode = StatusCodes.Status204NoContent;
        else if (path == "socket.io") await world.Sockets.Serve(context, world);
        else if (path.StartsWith("rk/", StringComparison.Ordinal)) await downloads.Answer(context, Path.GetFileName(path));
        else if (path.StartsWith("net/", StringComparison.Ordinal)) await Network.Answer(context, world, path[4..]);
        else if (HttpMethods.IsPost(context.Request.Method)) await AnswerCall(context, path.StartsWith("apix/", StringComparison.Ordinal) ? path[5..] : path);
        else context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private async Task AnswerCall(HttpContext context, string name)
    {
        if (name == "country")
        {
            await context.Response.WriteAsync(world.Country.ToJsonString());
            return;
        }
        if (!Calls.TryGetValue(name, out var call))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        var form = context.Request.HasFormContentType ? await context.Request.ReadFormAsync() : null;
        var fields = form?.ToDictionary(static field => field.Key, static field => field.Value.ToString()) ?? [];
        var reply = Ask(context.Request.Headers["X-Session"].ToString(), fields, name, call, context.Connection.RemoteIpAddress);
        await world.Store.Keep();
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(reply.ToJson());
    }

    // The program that has started the server ends it, and hears the signals to end itself.
    private sealed class OwnersLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }

    private Reply Ask(string token, Dictionary<string, string> fields, string name, (bool NeedsPlayer, Func<Call, Reply> Answer) call, IPAddress? from)
    {
        var (player, reply) = (0, Reply.Refused);
        lock (world.Store.Gate)
        {
            world.Store.Transact(() =>
            {
                player = Accounts.PlayerOf(world.Store, token);
                reply = call.NeedsPlayer && player == 0 ? new Reply(1, new JsonObject { ["need_relogin"] = 1 }) : call.Answer(new Call(world, player, token, fields, from));
            });
        }
        if (reply is { Status: not 0, Data: null }) Report.Write($"refused {name} of player {player}");
        return reply;
    }
}
