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
    private const int ShortestName = 3;
    private const int LongestName = 12;
    private const string Ended = "AboutTeam/Ended";
    private const string Full = "this_team_is_full_msg";
    private const string Team = $"""
        SELECT team.id, team.name, team.avatar_id, team.type, team.description, (SELECT count(*) FROM player WHERE team = team.id), (SELECT coalesce(sum(star), 0) FROM player WHERE team = team.id),
            owner, {Profiles.ShownName}, coalesce(player.avatar_id, 1), team.boosts, team.hearts, require_star FROM team LEFT JOIN player ON player.id = owner
        """;

    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(3);

    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls =
    [
        ("team_create", true, Create),
        ("team_edit", true, Edit),
        ("team_get_info", true, static call => Info(call, call.Number("team_id"))),
        ("team_me", true, Mine),
        ("team_info_get_list", true, InfoOfMany),
        ("team_join", true, Join),
        ("team_leave", true, Leave),
        ("team_request_cancel", true, Cancel),
        ("team_request_accept", true, Accept),
        ("team_request_reject", true, Reject),
        ("team_search", true, static call => List(call, "WHERE team.name LIKE $0 ESCAPE '\\' ORDER BY team.name LIMIT $1", $"%{Escape(call.Text("name"))}%", MostShown)),
        ("team_top_global", true, static call => List(call, "ORDER BY 7 DESC, team.id LIMIT $0", MostShown)),
        ("team_top_country", true, static call => List(call, "WHERE team.country = $0 ORDER BY 7 DESC, team.id LIMIT $1", call.Text("country"), MostShown)),
        ("team_offer_join", true, static call => List(call, "WHERE require_star <= (SELECT star FROM player WHERE id = $0) AND (SELECT count(*) FROM player WHERE team = team.id) < $1 ORDER BY random() LIMIT $2", call.Player, MostMembers, Suggested)),
    ];

    public static int TeamOf(Store store, int player) => store.Number("SELECT team FROM player WHERE id = $0", player);

    public static List<int> MembersOf(Store store, int team) => store.Rows(static row => row.GetInt32(0), "SELECT id FROM player WHERE team = $0", team);

    public static int OwnerOf(Store store, int team) => store.Number("SELECT owner FROM team WHERE id = $0", team);

    /// <summary>Makes a player a member, if there is room. Whoever belongs to another team leaves it only now.</summary>
    public static bool Enter(World world, int team, int player)
    {
        var former = TeamOf(world.Store, player);
        if (former == team || IsFull(world.Store, team)) return false;
        if (former != 0) Part(world, former, player, "Server/Left");
        StopAsking(world, player);
        world.Store.Run("UPDATE player SET team = $0 WHERE id = $1", team, player);
        Chat.TellMembership(world, player, true);
        Chat.Notice(world, team, player, Chat.Joined, "Server/Joined");
        return true;
    }

    /// <summary>Lets a player ask the owner of a team; whoever waited for another team waits for this one now.</summary>
    public static void AskToJoin(World world, int team, int player)
    {
        if (world.Store.Number("SELECT count(*) FROM join_request WHERE player = $0 AND team = $1", player, team) > 0) return;
        StopAsking(world, player);
        world.Store.Run("INSERT INTO join_request VALUES ($0, $1)", player, team);
        Chat.AskOwner(world, team, player);
    }

    /// <summary>Nobody is taken out of a team by an answer that comes when the question is long forgotten.</summary>
    public static void ForgetLateQuestions(World world)
    {
        foreach (var player in world.Store.Rows(static row => row.GetInt32(0), """
            SELECT player.id FROM join_request JOIN player ON player.id = join_request.player JOIN message ON message.team = join_request.team AND message.player = player.id AND kind = 5
            WHERE player.team <> 0 AND time < $0
            """, Texts.OfTime(world.Now - LongestWait))) StopAsking(world, player);
    }

    private static bool IsFull(Store store, int team) => store.Number("SELECT count(*) FROM player WHERE team = $0", team) >= MostMembers;

    private static bool StopAsking(World world, int player)
    {
        Chat.Forget(world, player);
        return world.Store.Run("DELETE FROM join_request WHERE player = $0", player) > 0;
    }

    private static Reply Create(Call call)
    {
        if (TeamOf(call.Store, call.Player) != 0) return Reply.Refused;
        if (NameFor(call, 0) is not { } name) return new Reply(2);
        call.Store.Run("INSERT INTO team (name, avatar_id, type, description, owner, require_star, country) VALUES ($0, $1, $2, $3, $4, $5, (SELECT country FROM player WHERE id = $4))",
            name, call.Number("team_avatar_id"), call.Number("team_type"), Short(call.Text("team_description")), call.Player, call.Number("require_star"));
        Enter(call.World, call.Store.LastId, call.Player);
        return Reply.Done;
    }

    private static Reply Edit(Call call)
    {
        var team = call.Number("team_id");
        if (OwnerOf(call.Store, team) != call.Player) return Reply.Refused;
        if (NameFor(call, team) is not { } name) return new Reply(2);
        call.Store.Run("UPDATE team SET name = $0, avatar_id = $1, type = $2, description = $3, require_star = $4 WHERE id = $5",
            name, call.Number("team_avatar_id"), call.Number("team_type"), Short(call.Text("team_description")), call.Number("require_star"), team);
        Chat.TellTeam(call.World, team, "team_edit_result", new JsonObject());
        return Reply.Done;
    }

    private static Reply Info(Call call, int id)
    {
        if (call.Store.Rows(row => Read(row, call), $"{Team} WHERE team.id = $0", id).FirstOrDefault() is not { } team) return Reply.RefusedFor(Ended);
        var members = new JsonArray([.. call.Store.Rows(Profiles.ReadMember, $"{Profiles.Member} WHERE team = $0 ORDER BY star DESC, id", id)]);
        return new JsonObject { ["team_info"] = team.ToJsonString(), ["mem"] = members.ToJsonString() };
    }

    // Members may wait for another team, too.
    private static Reply Mine(Call call)
    {
        ForgetLateQuestions(call.World);
        var (team, asked) = (TeamOf(call.Store, call.Player), call.Store.Number("SELECT team FROM join_request WHERE player = $0", call.Player));
        if (team == 0 && asked == 0) return Reply.None;
        var reply = Info(call, team == 0 ? asked : team);
        reply.Data?["asked_team"] = asked;
        return reply;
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
        if (type < 0) return Reply.RefusedFor(Ended);
        if (TeamOf(call.Store, call.Player) == team) return Reply.Done;
        if (call.Store.Number("SELECT star FROM player WHERE id = $0", call.Player) < stars) return Reply.RefusedFor("Social/TipText_dont_have_star");
        if (IsFull(call.Store, team)) return Reply.RefusedFor(Full);
        if (type == 0) Enter(call.World, team, call.Player);
        else AskToJoin(call.World, team, call.Player);
        return Reply.Done;
    }

    // Who names somebody else removes a member, which only the owner can.
    private static Reply Leave(Call call)
    {
        var gone = call.Text("user_id").Length == 0 ? call.Player : call.Number("user_id");
        var team = TeamOf(call.Store, gone);
        var isRemoved = gone != call.Player;
        if (isRemoved && (team == 0 || OwnerOf(call.Store, team) != call.Player)) return Reply.Refused;
        if (team == 0) return Reply.Done;
        Part(call.World, team, gone, isRemoved ? "Server/Removed" : "Server/Left");
        Chat.TellMembership(call.World, gone, false);
        return Reply.Done;
    }

    private static void Part(World world, int team, int gone, string notice)
    {
        world.Store.Run("UPDATE player SET team = 0 WHERE id = $0", gone);
        Chat.Withdraw(world, team, gone);
        if (world.Store.Number("SELECT id FROM player WHERE team = $0 ORDER BY simulated, star DESC LIMIT 1", team) is > 0 and var next)
        {
            if (OwnerOf(world.Store, team) == gone) world.Store.Run("UPDATE team SET owner = $0 WHERE id = $1", next, team);
            Chat.Notice(world, team, gone, Chat.Left, notice);
        }
        else
        {
            Close(world, team);
        }
    }

    // A team without members ends, and nobody waits for it any more.
    private static void Close(World world, int team)
    {
        var waiting = world.Store.Rows(static row => row.GetInt32(0), "SELECT player FROM join_request WHERE team = $0", team);
        world.Store.Run("DELETE FROM team WHERE id = $0", team);
        world.Store.Run("DELETE FROM message WHERE team = $0", team);
        world.Store.Run("DELETE FROM join_request WHERE team = $0", team);
        foreach (var player in waiting) Chat.TellMembership(world, player, false);
    }

    private static Reply Cancel(Call call) => StopAsking(call.World, call.Player) ? Reply.Done : Reply.Refused;

    private static Reply Accept(Call call)
    {
        var (team, player) = (call.Number("team_id"), call.Number("user_id_request"));
        ForgetLateQuestions(call.World);
        var isAsking = call.Store.Number("SELECT count(*) FROM join_request WHERE player = $0 AND team = $1", player, team) > 0;
        if (OwnerOf(call.Store, team) != call.Player || !isAsking) return Reply.Refused;
        return Enter(call.World, team, player) ? Reply.Done : Reply.RefusedFor(Full);
    }

    private static Reply Reject(Call call)
    {
        var (team, player) = (call.Number("team_id"), call.Number("user_id_request"));
        if (OwnerOf(call.Store, team) != call.Player) return Reply.Refused;
        if (call.Store.Number("SELECT team FROM join_request WHERE player = $0", player) == team) StopAsking(call.World, player);
        Chat.TellMembership(call.World, player, false);
        return Reply.Done;
    }

    // A team needs a name of its own that everybody may read.
    private static string? NameFor(Call call, int team) =>
        call.World.Name(call.Text("team_name"), Profiles.LanguageOf(call.Store, call.Player)) is { Length: >= ShortestName and <= LongestName } name
            && call.Store.Number("SELECT count(*) FROM team WHERE name = $0 AND id <> $1", name, team) == 0 ? name : null;

    private static Reply List(Call call, string which, params ReadOnlySpan<object> values) =>
        new JsonArray([.. call.Store.Rows(row => Read(row, call), $"{Team} {which}", values)]);

    private static JsonObject Read(SqliteDataReader row, Call call) => new()
    {
        ["id"] = row.GetInt32(0),
        ["name"] = row.GetString(1),
        ["avatar_id"] = row.GetInt32(2),
        ["avatar_url"] = "",
        ["type"] = row.GetInt32(3),
        ["description"] = row.GetString(4),
        ["member"] = row.GetInt32(5),
        ["request"] = row.GetInt32(7) == call.Player ? call.Store.Number("SELECT count(*) FROM join_request WHERE team = $0", row.GetInt32(0)) : 0,
        ["score"] = row.GetInt32(6),
        ["owner_id"] = row.GetInt32(7),
        ["owner_name"] = row.GetString(8),
        ["owner_avatar_id"] = row.GetInt32(9),
        ["owner_avatar_url"] = "",
        ["total_help_boost"] = row.GetInt32(10),
        ["total_help_heart"] = row.GetInt32(11),
        ["join_status"] = StatusOf(call, row.GetInt32(0)),
        ["require_star"] = row.GetInt32(12),
    };

    private static int StatusOf(Call call, int team) =>
        TeamOf(call.Store, call.Player) == team ? 0 : call.Store.Number("SELECT count(*) FROM join_request WHERE player = $0 AND team = $1", call.Player, team) > 0 ? 1 : -1;

    private static string Short(string text) => text.Length <= LongestText ? text : text[..LongestText];

    private static string Escape(string text) =>
        text.Replace("\\", "\\\\", StringComparison.Ordinal).Replace("%", "\\%", StringComparison.Ordinal).Replace("_", "\\_", StringComparison.Ordinal);
}
