using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>Who a player is: a device proves itself by its secret, an account of the network by its token, every later call by its session.</summary>
internal static class Accounts
{
    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls =
    [
        ("user_login_by_device_id", false, LoginDevice),
        ("user_login_by_cloud_username", false, LoginAccount),
        ("config_get_time_server", false, Time),
        ("user_get_update_version", false, NewestVersion),
        ("user_update_version", true, static _ => Reply.Done),
    ];

    private static Reply Time(Call call)
    {
        var reply = new JsonObject { ["time_server"] = Texts.OfTime(call.Now) };
        if (call.Player > 0) reply["last_time_sync"] = call.Store.Text("SELECT time FROM pushed WHERE player = $0", call.Player);
        else if (call.Session.Length > 0) reply["need_relogin"] = 1;
        return reply;
    }

    private static Reply NewestVersion(Call call)
    {
        var newest = call.World.Table("Version");
        return new JsonObject { ["status"] = $"{newest["State"]}" == "ON" ? "yes" : "no", ["version"] = $"{newest["Version"]}" };
    }

    /// <summary>The player of a session; 0 for none.</summary>
    public static int PlayerOf(Store store, string token) => token.Length == 0 ? 0 : store.Number("SELECT player FROM session WHERE token = $0", Hash(token));

    /// <summary>What is stored in place of a secret.</summary>
    public static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    public static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(24));

    private static Reply LoginDevice(Call call)
    {
        var device = call.Text("device_id");
        if (device.Length is 0 or > 200) return Reply.Refused;
        var (known, secret) = call.Store.Rows(static row => (row.GetInt32(0), row.GetString(1)), "SELECT player, secret FROM device WHERE id = $0", device).FirstOrDefault();
        if (known == 0)
        {
            if (!call.World.Newcomers.MayCome(call.From, call.Now)) return Reply.Refused;
            var player = Profiles.Create(call);
            var made = NewSecret();
            call.Store.Run("INSERT INTO device VALUES ($0, $1, $2)", device, player, Hash(made));
            Profiles.TakeLocale(call, player);
            Mails.Welcome(call.World, player);
            return Welcome(call, player, device, made);
        }
        if (!CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(secret), Encoding.ASCII.GetBytes(Hash(call.Text("secret")))))
        {
            return new Reply(1, new JsonObject { ["need_create_new_device"] = 1 });
        }
        return Welcome(call, known, device, null);
    }

    private static Reply LoginAccount(Call call)
    {
        var id = call.Text("username");
        if (id.Length == 0 || Network.AccountOf(call.Store, call.Text("token")) != id) return Reply.Refused;
        var player = call.Store.Number("SELECT player FROM account WHERE id = $0", id);
        if (player == 0)
        {
            // The first sign-in takes the device's player along, also before the device has logged in, unless it belongs to somebody already.
            var own = call.Player != 0 ? call.Player : call.Store.Number("SELECT player FROM device WHERE id = $0 AND secret = $1", call.Text("device_id"), Hash(call.Text("secret")));
            player = own != 0 && call.Store.Text("SELECT account FROM player WHERE id = $0", own) == null ? own : Profiles.Create(call);
            call.Store.Run("UPDATE account SET player = $0 WHERE id = $1", player, id);
            call.Store.Run("UPDATE player SET account = $0 WHERE id = $1", id, player);
        }
        if (call.World.Name(call.Text("fullname"), Profiles.LanguageOf(call.Store, player)) is { } name)
        {
            call.Store.Run("UPDATE player SET name = $0 WHERE id = $1 AND name = ''", name, player);
        }
        return Welcome(call, player, call.Text("device_id"), null);
    }

    private static Reply Welcome(Call call, int player, string device, string? secret)
    {
        Profiles.TakeLocale(call, player);
        var reply = Profiles.Of(call.Store, player);
        reply["user_id"] = player;
        reply["server_time"] = Texts.OfTime(call.Now);
        if (secret != null) reply["secret"] = secret;
        var token = call.Player == player ? call.Session : Begin(call.Store, player, device);
        reply["session"] = token;
        Saves.Compare(call, player, reply);
        return reply;
    }

    private static string Begin(Store store, int player, string device)
    {
        var token = NewSecret();
        store.Run("DELETE FROM session WHERE device = $0", device);
        store.Run("INSERT INTO session VALUES ($0, $1, $2)", Hash(token), player, device);
        return token;
    }
}
