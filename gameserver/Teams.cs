using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Talmoria.GameServer;

/// <summary>Teams, their members and who wants to join them. Only the owner changes a team.</summary>
internal static class Teams
{
    private const int MostMembers = 30;
    private const int MostShown = 50;
    private const int Suggested = 10;
    private const int LongestText = 200;
    private const string Team = """
        SELECT team.id, team.name, team.avatar_id, team.type, team.description, (SELECT count(*) FROM player WHERE team = team.id), (SELECT coalesce(sum(star), 0) FROM player WHERE team = team.id),
            owner, coalesce(player.name, ''), coalesce(player.avatar_id, 1), team.boosts, team.hearts, require_star FROM team LEFT JOIN player ON player.id = owner
        """;

    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls =
    [
        ("team_create", true, Create),
        ("team_edit", true, Edit),
        ("team_get_info", true, static call => Info(call, call.Number("team_id"))),
        ("team_me", true, Mine),
        ("team_info_get_list", true, InfoOfMany),
        ("team_join", true, Join),
        ("team_leave", true, Leave),
        ("team_request_cancel", true, static call => Count(call.Store.Run("DELETE FROM join_request WHERE player = $0", call.Player))),
        ("team_request_accept", true, Accept),
        ("team_request_reject", true, Reject),
        ("team_search", true, static call => List(call, "WHERE team.name LIKE $0 ESCAPE '\\' ORDER BY team.name LIMIT $1", $"%{Escape(call.Text("name"))}%", MostShown)),
        ("team_top_global", true, static call => List(call, "ORDER BY 7 DESC, team.id LIMIT $0", MostShown)),
        ("team_top_country", true, static call => List(call, "WHERE team.country = $0 ORDER BY 7 DESC, team.id LIMIT $1", call.Text("country"), MostShown)),
        ("team_offer_join", true, static call => List(call, "WHERE require_star <= (SELECT star FROM player WHERE id = $0) AND (SELECT count(*) FROM player WHERE team = team.id) < $1 ORDER BY random() LIMIT $2", call.Player, MostMembers, Suggested)),
    ];

    public static int TeamOf(Store store, int player) => store.Number("SELECT team FROM player WHERE id = $0", player);

    public static int OwnerOf(Store store, int team) => store.Number("SELECT owner FROM team WHERE id = $0", team);

    /// <summary>Makes a player a member, if there is room.</summary>
    public static bool Enter(World world, int team, int player)
    {
        if (TeamOf(world.Store, player) != 0 || world.Store.Number("SELECT count(*) FROM player WHERE team = $0", team) >= MostMembers) return false;
        world.Store.Run("DELETE FROM join_request WHERE player = $0", player);
        world.Store.Run("UPDATE player SET team = $0 WHERE id = $1", team, player);
        Chat.Notice(world, team, player, Chat.Joined);
        return true;
    }

    private static Reply Create(Call call)
    {
        if (TeamOf(call.Store, call.Player) != 0) return Reply.Refused;
        if (Texts.Name(call.Text("team_name")) is not { } name || call.Store.Number("SELECT count(*) FROM team WHERE name = $0", name) > 0) return new Reply(2);
        call.Store.Run("INSERT INTO team (name, avatar_id, type, description, owner, require_star, country) VALUES ($0, $1, $2, $3, $4, $5, (SELECT country FROM player WHERE id = $4))",
            name, call.Number("team_avatar_id"), call.Number("team_type"), Short(call.Text("team_description")), call.Player, call.Number("require_star"));
        Enter(call.World, call.Store.LastId, call.Player);
        return Reply.Done;
    }

    private static Reply Edit(Call call)
    {
        var team = call.Number("team_id");
        if (OwnerOf(call.Store, team) != call.Player) return Reply.Refused;
        if (Texts.Name(call.Text("team_name")) is not { } name || call.Store.Number("SELECT count(*) FROM team WHERE name = $0 AND id <> $1", name, team) > 0) return new Reply(2);
        call.Store.Run("UPDATE team SET name = $0, avatar_id = $1, type = $2, description = $3, require_star = $4 WHERE id = $5",
            name, call.Number("team_avatar_id"), call.Number("team_type"), Short(call.Text("team_description")), call.Number("require_star"), team);
        Chat.TellTeam(call.World, team, "team_edit_result", new JsonObject());
        return Reply.Done;
    }

    private static Reply Info(Call call, int id)
    {
        if (call.Store.Rows(row => Read(row, call), $"{Team} WHERE team.id = $0", id).FirstOrDefault() is not { } team) return Reply.Refused;
        var members = new JsonArray([.. call.Store.Rows(Profiles.ReadMember, $"{Profiles.Member} WHERE team = $0 ORDER BY star DESC, id", id)]);
        return new JsonObject { ["team_info"] = team.ToJsonString(), ["mem"] = members.ToJsonString() };
    }

    private static Reply Mine(Call call)
    {
        var team = TeamOf(call.Store, call.Player);
        if (team == 0) team = call.Store.Number("SELECT team FROM join_request WHERE player = $0", call.Player);
        return team == 0 ? Reply.Refused : Info(call, team);
    }

    private static Reply InfoOfMany(Call call)
    {
        var found = new JsonObject();
        foreach (var id in (Texts.Array(call.Text("team_ids")) ?? []).Take(MostShown).Select(static id => Texts.Number(id)).Distinct())
        {
            if (call.Store.Rows(row => Read(row, call), $"{Team} WHERE team.id = $0", id).FirstOrDefault() is { } team) found[$"{id}"] = team.ToJsonString();
        }
        return found;
    }

    private static Reply Join(Call call)
    {
        var team = call.Number("team_id");
        var (type, stars) = call.Store.Rows(static row => (row.GetInt32(0), row.GetInt32(1)), "SELECT type, require_star FROM team WHERE id = $0", team).FirstOrDefault((-1, 0));
        if (type < 0 || TeamOf(call.Store, call.Player) is not 0 and var own && own != team || call.Store.Number("SELECT star FROM player WHERE id = $0", call.Player) < stars) return Reply.Refused;
        if (TeamOf(call.Store, call.Player) == team) return Reply.Done;
        if (type == 0) return Enter(call.World, team, call.Player) ? Reply.Done : Reply.Refused;
        if (call.Store.Run("INSERT OR REPLACE INTO join_request SELECT $0, $1 WHERE NOT EXISTS (SELECT 1 FROM join_request WHERE player = $0 AND team = $1)", call.Player, team) == 1) Chat.AskOwner(call.World, team, call.Player);
        return Reply.Done;
    }

    // Who names somebody else removes a member, which only the owner can.
    private static Reply Leave(Call call)
    {
        var gone = call.Number("user_id") is > 0 and var named ? named : call.Player;
        var team = TeamOf(call.Store, gone);
        if (gone != call.Player && (team == 0 || OwnerOf(call.Store, team) != call.Player)) return Reply.Refused;
        if (team == 0) return Reply.Done;
        call.Store.Run("UPDATE player SET team = 0 WHERE id = $0", gone);
        if (gone != call.Player) Chat.Tell(call.World, gone, "team_reject_request_join_result", new JsonObject());
        if (call.Store.Number("SELECT id FROM player WHERE team = $0 ORDER BY star DESC LIMIT 1", team) is > 0 and var next)
        {
            if (OwnerOf(call.Store, team) == gone) call.Store.Run("UPDATE team SET owner = $0 WHERE id = $1", next, team);
            Chat.Notice(call.World, team, gone, Chat.Left);
        }
        else
        {
            call.Store.Run("DELETE FROM team WHERE id = $0", team);
        }
        return Reply.Done;
    }

    private static Reply Accept(Call call)
    {
        var (team, player) = (call.Number("team_id"), call.Number("user_id_request"));
        if (OwnerOf(call.Store, team) != call.Player || call.Store.Run("DELETE FROM join_request WHERE player = $0 AND team = $1", player, team) == 0 || !Enter(call.World, team, player)) return Reply.Refused;
        Chat.Forget(call.World, team, player);
        Chat.Tell(call.World, player, "team_accept_request_join_result", new JsonObject());
        return Reply.Done;
    }

    private static Reply Reject(Call call)
    {
        var (team, player) = (call.Number("team_id"), call.Number("user_id_request"));
        if (OwnerOf(call.Store, team) != call.Player) return Reply.Refused;
        call.Store.Run("DELETE FROM join_request WHERE player = $0 AND team = $1", player, team);
        Chat.Forget(call.World, team, player);
        Chat.Tell(call.World, player, "team_reject_request_join_result", new JsonObject());
        return Reply.Done;
    }

    private static Reply List(Call call, string which, params ReadOnlySpan<object> values) => new JsonArray([.. call.Store.Rows(row => Read(row, call), $"{Team} {which}", values)]);

    private static JsonObject Read(SqliteDataReader row, Call call) => new()
    {
        ["id"] = row.GetInt32(0), ["name"] = row.GetString(1), ["avatar_id"] = row.GetInt32(2), ["avatar_url"] = "", ["type"] = row.GetInt32(3), ["description"] = row.GetString(4), ["member"] = row.GetInt32(5),
        ["request"] = 0, ["score"] = row.GetInt32(6), ["owner_id"] = row.GetInt32(7), ["owner_name"] = row.GetString(8), ["owner_avatar_id"] = row.GetInt32(9), ["owner_avatar_url"] = "",
        ["total_help_boost"] = row.GetInt32(10), ["total_help_heart"] = row.GetInt32(11), ["join_status"] = StatusOf(call, row.GetInt32(0)), ["require_star"] = row.GetInt32(12),
    };

    private static int StatusOf(Call call, int team) =>
        TeamOf(call.Store, call.Player) == team ? 0 : call.Store.Number("SELECT count(*) FROM join_request WHERE player = $0 AND team = $1", call.Player, team) > 0 ? 1 : -1;

    private static Reply Count(int changed) => changed > 0 ? Reply.Done : Reply.Refused;

    private static string Short(string text) => text.Length <= LongestText ? text : text[..LongestText];

    private static string Escape(string text) => text.Replace("\\", "\\\\", StringComparison.Ordinal).Replace("%", "\\%", StringComparison.Ordinal).Replace("_", "\\_", StringComparison.Ordinal);
}
