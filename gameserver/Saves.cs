using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>Keeps the saves of players, part by part, and notices when another device has gone on with one.</summary>
internal static class Saves
{
    private const int MostParts = 400;
    private const int OlderCopies = 5;

    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls = [("user_sync_data", true, Sync)];

    /// <summary>Tells a game that logs in whether its save has to be pushed or chosen.</summary>
    public static void Compare(Call call, int player, JsonObject reply)
    {
        var (time, push) = call.Store.Rows(static row => (row.GetString(0), row.GetString(1)), "SELECT time, push FROM pushed WHERE player = $0", player).FirstOrDefault();
        if (time == null)
        {
            reply["need_force_push"] = 1;
            return;
        }
        // The device goes on from what it pushed last, also when it never got the answer. What it has pushed for somebody else tells nothing about this save.
        var basics = Texts.Object(call.Text("basic_info"));
        var isOwn = $"{basics?["last_time_sync"]}" == time || push.Length > 0 && $"{basics?["push"]}" == push;
        if (isOwn && call.Number("user_id") == player) return;
        reply["show_choice_popup"] = 1;
        Describe(call.Store, player, reply);
    }

    private static Reply Sync(Call call)
    {
        if (Texts.Object(call.Text("data_sync")) is not { Count: <= MostParts } parts) return Reply.Refused;
        var player = call.Player;
        var isForced = call.Text("is_force_update") == "1";
        var seen = call.Store.Number("SELECT revision FROM session WHERE token = $0", Accounts.Hash(call.Session));
        var revision = call.Store.Number("SELECT revision FROM pushed WHERE player = $0", player);
        if (revision > seen && !isForced)
        {
            var choice = new JsonObject { ["show_choice_popup"] = 1 };
            Describe(call.Store, player, choice);
            return new Reply(1, choice);
        }
        if (isForced && revision > 0) KeepCopy(call, player);
        foreach (var (part, value) in parts)
        {
            if (!IsPart(part)) continue;
            var all = value is JsonObject whole ? Texts.Object(whole["ch"]?.ToString()) : Patch(call.Store, player, part, Texts.Object(value?.ToString()));
            if (all != null) call.Store.Run("INSERT OR REPLACE INTO save VALUES ($0, $1, $2)", player, part, all.ToJsonString());
        }
        var name = Texts.Object(call.Text("client_info"))?["device_name"]?.ToString() ?? "";
        // A game knows its last push by the time, so that no two have the same.
        var now = call.Now;
        if (Texts.TryTime(call.Store.Text("SELECT time FROM pushed WHERE player = $0", player) ?? "", out var before) && now < before.AddSeconds(1)) now = before.AddSeconds(1);
        var time = Texts.OfTime(now);
        call.Store.Run("INSERT INTO pushed VALUES ($0, $1, $2, $3, $4) ON CONFLICT DO UPDATE SET revision = $1, time = $2, push = $4, device_name = CASE WHEN $3 = '' THEN device_name ELSE $3 END", player, revision + 1, time, name, call.Text("push"));
        call.Store.Run("UPDATE session SET revision = $0 WHERE token = $1", revision + 1, Accounts.Hash(call.Session));
        Profiles.TakeProgress(call.Store, player);
        return new JsonObject { ["last_time_sync"] = time };
    }

    private static JsonObject Patch(Store store, int player, string part, JsonObject? change)
    {
        var all = Texts.Object(store.Text("SELECT value FROM save WHERE player = $0 AND part = $1", player, part)) ?? [];
        foreach (var key in change?["del"] as JsonArray ?? []) all.Remove($"{key}");
        foreach (var (key, value) in change?["ch"] as JsonObject ?? []) all[key] = value?.DeepClone();
        return all;
    }

    private static void Describe(Store store, int player, JsonObject reply)
    {
        var (time, device) = store.Rows(static row => (row.GetString(0), row.GetString(1)), "SELECT time, device_name FROM pushed WHERE player = $0", player).FirstOrDefault();
        reply["all_data"] = All(store, player).ToJsonString();
        reply["last_time_sync"] = time;
        reply["other_info"] = new JsonObject { ["device_name"] = device }.ToJsonString();
    }

    private static JsonObject All(Store store, int player) =>
        new(store.Rows(static row => KeyValuePair.Create(row.GetString(0), (JsonNode?)row.GetString(1)), "SELECT part, value FROM save WHERE player = $0 ORDER BY part", player));

    private static void KeepCopy(Call call, int player)
    {
        call.Store.Run("INSERT INTO older_save VALUES ($0, $1, $2)", player, Texts.OfTime(call.Now), All(call.Store, player).ToJsonString());
        call.Store.Run("DELETE FROM older_save WHERE player = $0 AND rowid NOT IN (SELECT rowid FROM older_save WHERE player = $0 ORDER BY rowid DESC LIMIT $1)", player, OlderCopies);
    }

    private static bool IsPart(string name) => name.Length is > 0 and <= 40 && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');
}
