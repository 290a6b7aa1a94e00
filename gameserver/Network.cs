using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Talmoria.GameServer;

/// <summary>A small social network for those who have no other: accounts, friends, and questions between them.</summary>
internal static class Network
{
    /// <summary>What requests between friends are about.</summary>
    public const string AskHeart = "ask_lives";

    public const string SendHeart = "send_lives";

    private const string Pictures = "/net/picture/";
    private const int FriendsOnPage = 25;
    private const int MostQuestions = 20;
    private const int MostAnswers = 5;
    private const int LongestQuestion = 500;
    private const int FirstAccount = 1_000_000;

    // Letters and digits that nobody takes for one another.
    private const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int CodeLength = 8;

    private static readonly TimeSpan CodeLife = TimeSpan.FromMinutes(10);

    /// <summary>Whether a picture's address belongs to this network.</summary>
    public static bool IsPicture(string url) => PicturedIn(url) != null;

    public static async Task Answer(HttpContext context, World world, string path)
    {
        var request = context.Request;
        if (PicturedIn($"/net/{path}") is { } pictured)
        {
            context.Response.ContentType = "image/png";
            await context.Response.Body.WriteAsync(Portraits.Draw(pictured));
            return;
        }
        var form = request.HasFormContentType ? await request.ReadFormAsync() : null;
        JsonNode? answer;
        lock (world.Store.Gate)
        {
            answer = null;
            world.Store.Transact(() => answer = path == "sign-in" ? SignIn(world, form, context.Connection.RemoteIpAddress) : AnswerAccount(world, request, form, path));
        }
        await world.Store.Keep();
        if (answer == null)
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.ToJsonString());
    }

    // The account that a picture's address names.
    private static long? PicturedIn(string url) =>
        url.StartsWith(Pictures, StringComparison.Ordinal) && long.TryParse(url.AsSpan(Pictures.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var account)
            ? account
            : null;

    // A new name makes an account. Who has one signs in with the token that the machine keeps; another machine needs a code from one that is signed in.
    private static JsonObject? SignIn(World world, IFormCollection? form, IPAddress? from)
    {
        var code = form?["code"].ToString() ?? "";
        var id = code.Length > 0 ? TakeCode(world, code, form!["device"].ToString()) : form?["id"].ToString() ?? "";
        if (id == null) return null;
        string? name;
        if (id.Length > 0)
        {
            name = world.Store.Text("SELECT name FROM account WHERE id = $0", id);
            if (name == null || code.Length == 0 && AccountOf(world.Store, form!["token"].ToString()) != id) return null;
        }
        else
        {
            var wished = form?["name"].ToString() ?? "";
            if (wished.Length == 0 || !world.Newcomers.MayCome(from, world.Now)) return null;
            id = NewId(world.Store);
            name = world.Name(wished) ?? $"Chef{id}";
            world.Store.Run("INSERT INTO account (id, name) VALUES ($0, $1)", id, name);
        }
        var token = Accounts.NewSecret();
        world.Store.Run("INSERT INTO account_token VALUES ($0, $1)", Accounts.Hash(token), id);
        return new JsonObject { ["id"] = id, ["name"] = name, ["picture"] = $"{Pictures}{id}", ["token"] = token };
    }

    // Machines know by it whose game was left there. So it isn't given to somebody else either after an account was lost with the server's file.
    private static string NewId(Store store)
    {
        string id;
        do id = $"{RandomNumberGenerator.GetInt32(FirstAccount, int.MaxValue)}";
        while (store.Number("SELECT count(*) FROM account WHERE id = $0", id) > 0);
        return id;
    }

    private static JsonObject MakeCode(World world, string account)
    {
        var code = RandomNumberGenerator.GetString(CodeLetters, CodeLength);
        world.Store.Run("DELETE FROM account_code WHERE account = $0 OR until < $1", account, Texts.OfTime(world.Now));
        world.Store.Run("INSERT INTO account_code VALUES ($0, $1, $2)", Accounts.Hash(code), account, Texts.OfTime(world.Now + CodeLife));
        return new JsonObject { ["code"] = code };
    }

    // A code works on one device. That one may only have missed the answer, and takes it again while it lasts. How it is written doesn't matter.
    private static string? TakeCode(World world, string written, string device)
    {
        var code = string.Concat(written.Where(char.IsAsciiLetterOrDigit)).ToUpperInvariant();
        var taken = Accounts.Hash($"{code} {device}");
        world.Store.Run("UPDATE account_code SET code = $1 WHERE code = $0", Accounts.Hash(code), taken);
        return world.Store.Text("SELECT account FROM account_code WHERE code = $0 AND until >= $1", taken, Texts.OfTime(world.Now));
    }

    /// <summary>The account that a token belongs to; null for none.</summary>
    public static string? AccountOf(Store store, string token) => store.Text("SELECT account FROM account_token WHERE token = $0", Accounts.Hash(token));

    /// <summary>Sends a request about hearts from one account to another.</summary>
    public static void Send(Store store, string sender, string receiver, string type) =>
        store.Run("INSERT INTO app_request (sender, receiver, data) VALUES ($0, $1, $2)", sender, receiver, new JsonObject { ["type"] = type, ["userId"] = "" }.ToJsonString());

    private static JsonNode? AnswerAccount(World world, HttpRequest request, IFormCollection? form, string path)
    {
        var me = AccountOf(world.Store, request.Headers["X-Token"].ToString());
        if (me == null) return null;
        if (path == "me") return new JsonObject { ["id"] = me, ["name"] = world.Store.Text("SELECT name FROM account WHERE id = $0", me) };
        if (path == "me/friends") return Friends(world, me, request.Query["after"].ToString());
        if (path == "me/apprequests") return Questions(world, me);
        if (path == "code") return MakeCode(world, me);
        if (path == "ask") return Ask(world, me, form?["to"].ToString() ?? "", form?["data"].ToString() ?? "");
        if (HttpMethods.IsDelete(request.Method)) return new JsonObject { ["success"] = world.Store.Run("DELETE FROM app_request WHERE id = $0 AND receiver = $1", path, me) == 1 };
        return null;
    }

    // On a server of their own all who have an account know each other.
    private static JsonObject Friends(World world, string me, string after)
    {
        var friends = world.Store.Rows(static row => new JsonObject { ["id"] = row.GetString(0), ["name"] = row.GetString(1) },
            "SELECT id, name FROM account WHERE id <> $0 AND id > $1 ORDER BY id LIMIT $2", me, after, FriendsOnPage);
        var last = friends.Count == 0 ? after : $"{friends[^1]["id"]}";
        return new JsonObject { ["data"] = new JsonArray([.. friends]), ["paging"] = new JsonObject { ["cursors"] = new JsonObject { ["after"] = last } } };
    }

    // Who asks comes before who gives, and the newest first.
    private static JsonObject Questions(World world, string me) => new()
    {
        ["data"] = new JsonArray([.. world.Store.Rows(static row => new JsonObject { ["id"] = $"{row.GetInt32(0)}", ["from"] = new JsonObject { ["id"] = row.GetString(1), ["name"] = row.GetString(2) }, ["data"] = row.GetString(3) },
            "SELECT app_request.id, sender, name, data FROM app_request JOIN account ON account.id = sender WHERE receiver = $0 ORDER BY data LIKE $1 DESC, app_request.id DESC LIMIT $2", me, $"%{AskHeart}%", MostQuestions)]),
    };

    private static JsonObject Ask(World world, string me, string receivers, string data)
    {
        if (data.Length > LongestQuestion) return new JsonObject { ["to"] = "" };
        var reached = receivers.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Distinct()
            .Where(id => world.Store.Number("SELECT count(*) FROM account WHERE id = $0", id) == 1)
            .ToArray();
        // Of many simulated friends who are asked at once only a few have a heart to spare.
        var silent = world.Store.Rows(static row => row.GetString(0), "SELECT account FROM player WHERE simulated = 1 AND account IS NOT NULL ORDER BY random()")
            .Where(reached.Contains)
            .Skip(MostAnswers);
        foreach (var id in reached.Except(silent)) world.Store.Run("INSERT INTO app_request (sender, receiver, data) VALUES ($0, $1, $2)", me, id, data);
        return new JsonObject { ["to"] = string.Join(',', reached) };
    }
}
