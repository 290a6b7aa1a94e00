using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>Keeps the saves of players, part by part, and notices when another device has gone on with one.</summary>
internal static class Saves
{
    private const int MostParts = 400;
    private const int OlderCopies = 5;

    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls = [("user_sync_data", true, Sync)];

    /// <summary>Tells a game that logs in whether its save has to be pushed, replaced or chosen.</summary>
    public static void Compare(Call call, int player, JsonObject reply)
    {
        var (time, basics) = (TimeOf(call.Store, player), Texts.Object(call.Text("basic_info")));
        // What a device has heard for another player tells nothing about this save.
        if (time != null && time == $"{basics?["last_time_sync"]}" && call.Text("user_id") == $"{player}") return;
        var descent = time == null ? Descent.Later : Trail.Compare(Trail.Read($"{basics?["trail"]}"), $"{basics?["is_played"]}" != "0", TrailOf(call.Store, player));
        if (descent == Descent.Later) reply["need_force_push"] = 1;
        else TellOther(call.Store, player, descent, reply);
    }

    private static Reply Sync(Call call)
    {
        if (Texts.Object(call.Text("data_sync")) is not { Count: <= MostParts } parts || !IsReadable(parts)) return Reply.Refused;
        var (store, player) = (call.Store, call.Player);
        var (last, isForced) = (TimeOf(store, player), call.Text("is_force_update") == "1");
        if (call.Text("last_time_sync") != (last ?? ""))
        {
            // Changes bring the count of their device along, which tells whether something was played in them.
            var (isWhole, own) = (IsWhole(parts), Trail.Read($"{Texts.Object($"{parts[Trail.Part]}")?["ch"]}"));
            // Who doesn't count goes on from the other save when the player has chosen.
            var descent = last == null || isForced && own.Count == 0 ? Descent.Later : Trail.Compare(own, own.Count == 0, TrailOf(store, player));
            // Changes only fit the very save from which they were made.
            if (!isWhole && descent is Descent.Later or Descent.Apart) return new Reply(1, new JsonObject { ["need_force_push"] = 1 });
            if (!isWhole || descent is Descent.Former or Descent.Apart)
            {
                var other = new JsonObject();
                TellOther(store, player, descent, other);
                return new Reply(1, other);
            }
        }
        if (isForced && last != null) KeepCopy(call, player);
        Take(store, player, parts);
        // A game knows its last push by the time, so that no two have the same.
        var now = call.Now;
        if (Texts.TryTime(last ?? "", out var before) && now < before.AddSeconds(1)) now = before.AddSeconds(1);
        var name = Texts.Object(call.Text("client_info"))?["device_name"]?.ToString() ?? "";
        store.Run("INSERT INTO pushed VALUES ($0, $1, $2) ON CONFLICT DO UPDATE SET time = $1, device_name = CASE WHEN $2 = '' THEN device_name ELSE $2 END", player, Texts.OfTime(now), name);
        Profiles.TakeProgress(store, player);
        return new JsonObject { ["last_time_sync"] = Texts.OfTime(now) };
    }

    private static string? TimeOf(Store store, int player) => store.Text("SELECT time FROM pushed WHERE player = $0", player);

    private static Dictionary<string, int> TrailOf(Store store, int player) => Trail.Read(store.Text("SELECT value FROM save WHERE player = $0 AND part = $1", player, Trail.Part));

    // A whole save comes as objects and replaces everything; changes come as texts.
    private static bool IsWhole(JsonObject parts) => parts.Count > 0 && parts.All(static part => part.Value is JsonObject);

    private static JsonObject? Whole(JsonNode? part) => Texts.Object((part as JsonObject)?["ch"]?.ToString());

    // What a whole save doesn't tell would be gone.
    private static bool IsReadable(JsonObject parts) => !IsWhole(parts) || parts.All(static part => Whole(part.Value) != null);

    private static void Take(Store store, int player, JsonObject parts)
    {
        if (IsWhole(parts))
        {
            foreach (var gone in store.Rows(static row => row.GetString(0), "SELECT part FROM save WHERE player = $0", player).Where(part => !parts.ContainsKey(part)))
            {
                store.Run("DELETE FROM save WHERE player = $0 AND part = $1", player, gone);
            }
        }
        else if (parts.Count > 0 && !parts.ContainsKey(Trail.Part))
        {
            // What was played in it isn't counted any more.
            store.Run("DELETE FROM save WHERE player = $0 AND part = $1", player, Trail.Part);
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

    // A device that has nothing of its own just goes on with the other save; else the game chooses.
    private static void TellOther(Store store, int player, Descent descent, JsonObject reply)
    {
        var (time, device) = store.Rows(static row => (row.GetString(0), row.GetString(1)), "SELECT time, device_name FROM pushed WHERE player = $0", player).FirstOrDefault();
        reply[descent == Descent.Apart ? "show_choice_popup" : "need_pull"] = 1;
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
