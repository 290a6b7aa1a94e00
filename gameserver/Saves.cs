using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>Keeps the saves of players, part by part, and notices when another device has gone on with one.</summary>
internal static class Saves
{
    private const int MostParts = 400;
    private const int OlderCopies = 5;

    /// <summary>In place of what a session was told: its save was refused, and the newest one takes its place.</summary>
    private const int GivenUp = -1;

    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls = [("user_sync_data", true, Sync)];

    /// <summary>Tells a game that logs in whether its save has to be pushed, replaced or chosen.</summary>
    public static void Compare(Call call, int player, string session, JsonObject reply)
    {
        var time = call.Store.Text("SELECT time FROM pushed WHERE player = $0", player);
        if (time == null)
        {
            reply["need_force_push"] = 1;
            return;
        }
        var basics = Texts.Object(call.Text("basic_info"));
        var push = new PushName($"{basics?["push"]}");
        // What a device has done for another player tells nothing about this save.
        var isSamePlayer = call.Number("user_id") == player;
        var lastTime = $"{basics?["last_time_sync"]}";
        // On a damaged disk the server may have lost what it has confirmed.
        var isBehind = string.CompareOrdinal(lastTime, time) > 0;
        if (isSamePlayer && (isBehind || GoesOn(call.Store, player, lastTime, push)))
        {
            call.Store.Run("UPDATE session SET revision = (SELECT revision FROM pushed WHERE player = $0) WHERE token = $1", player, session);
            if (isBehind) reply["need_force_push"] = 1;
            return;
        }
        var (told, last) = call.Store.Rows(static row => (row.GetInt32(0), row.GetString(1)), "SELECT told, push FROM session WHERE token = $0", session).FirstOrDefault();
        var isIdle = isSamePlayer && $"{basics?["is_played"]}" == "0" && (push.IsIdle || push.Text == last);
        TellOther(call.Store, player, session, isIdle || told == GivenUp, reply);
    }

    private static Reply Sync(Call call)
    {
        if (Texts.Object(call.Text("data_sync")) is not { Count: <= MostParts } parts || !IsReadable(parts)) return Reply.Refused;
        var (store, player, session) = (call.Store, call.Player, Accounts.Hash(call.Session));
        var push = new PushName(call.Text("push"));
        var (seen, told, last) = store.Rows(
            static row => (row.GetInt32(0), row.GetInt32(1), row.GetString(2)), "SELECT revision, told, push FROM session WHERE token = $0",
            session).FirstOrDefault();
        // A push that was held up on its way is older than what the device has pushed since.
        if (push.IsBefore(new PushName(last))) return Reply.Refused;
        var revision = store.Number("SELECT revision FROM pushed WHERE player = $0", player);
        var isForced = call.Text("is_force_update") == "1";
        if (revision != seen && !GoesOn(store, player, call.Text("last_time_sync"), push))
        {
            // Who has chosen goes on from the save that was given up. Games of the first version don't tell from which one, and choose their own
            // also when they were only opened: it has to be further than the last, of which they have to have heard.
            var hasHeard = isForced && push.IsOfFirstVersion && revision == told;
            if (!hasHeard)
            {
                // Who sends the same once more has only missed the answer, and played nothing since.
                var isIdle = push.IsIdle || !push.IsOfFirstVersion && push.Text == last;
                var other = new JsonObject();
                TellOther(store, player, session, isIdle, other);
                return new Reply(1, other);
            }
            if (!IsFurther(store, player, parts))
            {
                store.Run("UPDATE session SET told = $0 WHERE token = $1", GivenUp, session);
                return new Reply(1, new JsonObject { ["need_relogin"] = 1 });
            }
        }
        if (isForced && revision > 0) KeepCopy(call, player);
        Take(store, player, parts);
        // Games of the first version leave no marks: by the old ones this save would look like a former one.
        if (push.IsOfFirstVersion) store.Run("DELETE FROM save WHERE player = $0 AND part = 'trail_i'", player);
        var name = Texts.Object(call.Text("client_info"))?["device_name"]?.ToString() ?? "";
        // A game knows its last push by the time, so that no two have the same.
        var now = call.Now;
        if (Texts.TryTime(store.Text("SELECT time FROM pushed WHERE player = $0", player) ?? "", out var before) && now < before.AddSeconds(1)) now = before.AddSeconds(1);
        var time = Texts.OfTime(now);
        store.Run("INSERT INTO pushed VALUES ($0, $1, $2, $3, $4) ON CONFLICT DO UPDATE SET revision = $1, time = $2, push = $4, device_name = CASE WHEN $3 = '' THEN device_name ELSE $3 END", player, revision + 1, time, name, push.Text);
        store.Run("UPDATE session SET revision = $0, push = $1 WHERE token = $2", revision + 1, push.Text, session);
        Profiles.TakeProgress(store, player);
        return new JsonObject { ["last_time_sync"] = time };
    }

    // A device goes on from what it has pushed last, also when it never got the answer.
    private static bool GoesOn(Store store, int player, string lastTime, PushName push)
    {
        var (time, last) = store.Rows(static row => (row.GetString(0), row.GetString(1)), "SELECT time, push FROM pushed WHERE player = $0", player).FirstOrDefault();
        return lastTime == time || push.Series.Length > 0 && push.Series == new PushName(last).Series;
    }

    // A whole save comes as objects and replaces everything; changes come as texts.
    private static bool IsWhole(JsonObject parts) => parts.Count > 0 && parts.All(static part => part.Value is JsonObject);

    private static JsonObject? Whole(JsonNode? part) => Texts.Object((part as JsonObject)?["ch"]?.ToString());

    // What a whole save doesn't tell would be gone.
    private static bool IsReadable(JsonObject parts) => !IsWhole(parts) || parts.All(static part => Whole(part.Value) != null);

    private static bool IsFurther(Store store, int player, JsonObject parts)
    {
        return Reach(part => Whole(parts[part])).CompareTo(Reach(part => Texts.Object(store.Text("SELECT value FROM save WHERE player = $0 AND part = $1", player, part)))) > 0;

        static (int World, int Level, int Stars) Reach(Func<string, JsonObject?> part)
        {
            var save = StorageData.Of(part);
            return (save.mapId, save.levelId, Texts.Number(part("cr_i")?["total_stars"]));
        }
    }

    private static void Take(Store store, int player, JsonObject parts)
    {
        if (IsWhole(parts))
        {
            foreach (var gone in store.Rows(static row => row.GetString(0), "SELECT part FROM save WHERE player = $0", player).Where(part => !parts.ContainsKey(part)))
            {
                store.Run("DELETE FROM save WHERE player = $0 AND part = $1", player, gone);
            }
        }
        foreach (var (part, value) in parts)
        {
            if (!IsPart(part)) continue;
            var all = value is JsonObject ? Whole(value) : Patch(store, player, part, Texts.Object(value?.ToString()));
            if (all != null) store.Run("INSERT OR REPLACE INTO save VALUES ($0, $1, $2)", player, part, all.ToJsonString());
        }
    }

    private static JsonObject Patch(Store store, int player, string part, JsonObject? change)
    {
        var all = Texts.Object(store.Text("SELECT value FROM save WHERE player = $0 AND part = $1", player, part)) ?? [];
        foreach (var key in change?["del"] as JsonArray ?? []) all.Remove($"{key}");
        foreach (var (key, value) in change?["ch"] as JsonObject ?? []) all[key] = value?.DeepClone();
        return all;
    }

    // A device on which nothing was played just goes on with the other save; else the game chooses.
    private static void TellOther(Store store, int player, string session, bool isIdle, JsonObject reply)
    {
        var (revision, time, device) = store.Rows(
            static row => (row.GetInt32(0), row.GetString(1), row.GetString(2)), "SELECT revision, time, device_name FROM pushed WHERE player = $0",
            player).FirstOrDefault();
        store.Run("UPDATE session SET told = $0 WHERE token = $1", revision, session);
        reply[isIdle ? "need_pull" : "show_choice_popup"] = 1;
        reply["all_data"] = All(store, player).ToJsonString();
        reply["last_time_sync"] = time;
        reply["other_info"] = new JsonObject { ["device_name"] = device }.ToJsonString();
    }

    private static JsonObject All(Store store, int player) =>
        new(store.Rows(static row => KeyValuePair.Create(row.GetString(0), (JsonNode?)row.GetString(1)), "SELECT part, value FROM save WHERE player = $0 ORDER BY part", player));

    private static void KeepCopy(Call call, int player)
    {
        call.Store.Run("INSERT INTO older_save VALUES ($0, $1, $2)", player, Texts.OfTime(call.Now), All(call.Store, player).ToJsonString());
        call.Store.Run(
            "DELETE FROM older_save WHERE player = $0 AND rowid NOT IN (SELECT rowid FROM older_save WHERE player = $0 ORDER BY rowid DESC LIMIT $1)", player,
            OlderCopies);
    }

    private static bool IsPart(string name) => name.Length is > 0 and <= 40 && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');
}
