using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Talmoria.GameServer;

/// <summary>What members of a team write, ask for and give, over the sockets.</summary>
internal static class Chat
{
    public const int Joined = 6;
    public const int Left = 7;
    private const int Talk = -1;
    public const int AskHearts = 0;
    public const int AskBooster = 1;
    private const int AskToJoin = 5;
    private const int HeartsNeeded = 3;
    private const int History = 100;
    private const int LongestText = 500;
    private const int HeartReward = 13;
    private const string Message = $"""
        SELECT message.id, text, message.player, {Profiles.ShownName}, coalesce(avatar_id, 1), coalesce(avatar_url, ''), object, kind, needed, helpers, time, expires, sticker, sticker_set, coalesce(avatar_frame, 1)
        FROM message LEFT JOIN player ON player.id = message.player
        """;

    // What a team can be asked for, as the game offers it.
    public static readonly int[] Boosters = [1, 3, 4, 5, 6, 10, 11, 26];

    private static readonly TimeSpan HeartsEvery = TimeSpan.FromHours(4);
    private static readonly TimeSpan BoosterEvery = TimeSpan.FromHours(24);

    /// <summary>Answers one event of a player's socket. The team and the sender come from the player, whatever the event says.</summary>
    public static void Hear(World world, int player, string name, JsonObject sent)
    {
        var team = Teams.TeamOf(world.Store, player);
        if (team == 0)
        {
            // The game still shows a team that the player has left.
            if (name is "team_accept_request_heart" or "team_accept_request_boost") Refuse(world, player, $"{name}_result", Texts.Number(sent["request_id"]), "Server/HelpTeam");
            TellMembership(world, player, false);
            return;
        }
        switch (name)
        {
            case "team_get_current_message":
                Profiles.TakeLanguage(world.Store, player, $"{sent["language"]}");
                Tell(world, player, "team_get_current_message_result", Recent(world, player, team));
                break;
            case "team_user_request_time": TellTimes(world, player); break;
            case "team_chat_send_message": Say(world, player, team, $"{sent["msg"]}", Texts.Number(sent["sticker_id"]), Texts.Number(sent["sticker_cate"])); break;
            case "team_send_request_heart": Ask(world, player, team, AskHearts, 0); break;
            case "team_send_request_boost": Ask(world, player, team, AskBooster, Texts.Number(sent["boost_id"])); break;
            case "team_accept_request_heart": Help(world, player, team, AskHearts, Texts.Number(sent["request_id"])); break;
            case "team_accept_request_boost": Help(world, player, team, AskBooster, Texts.Number(sent["request_id"])); break;
        }
    }

    public static void Say(World world, int player, int team, string text, int sticker = 0, int set = 0)
    {
        if (text.Length > LongestText) text = text[..LongestText];
        if (text.Trim().Length == 0 && sticker == 0) return;
        TellTeam(world, team, "team_chat_send_message_result", Add(world, player, team, Talk, text, sticker: sticker, set: set));
    }

    /// <summary>Asks the team for hearts or a booster, if enough time has passed since the last time; tells whether it has.</summary>
    public static bool Ask(World world, int player, int team, int kind, int booster)
    {
        var now = Texts.OfTime(world.Now);
        var until = LongestPause(world, kind);
        var isAsked = (kind == AskHearts || Boosters.Contains(booster))
            && world.Store.Run("INSERT INTO help_time VALUES ($0, $1, $2) ON CONFLICT DO UPDATE SET until = $2 WHERE until <= $3 OR until > $2", player, kind, until, now) > 0;
        if (isAsked) TellTeam(world, team, "team_has_request_change_result", Add(world, player, team, kind, "", booster, kind == AskHearts ? HeartsNeeded : 1, until));
        Tell(world, player, kind == AskHearts ? "team_send_request_heart_result" : "team_send_request_boost_result", new JsonObject(), isAsked ? 0 : 1);
        return isAsked;
    }

    /// <summary>Gives what a teammate has asked for; each helper once, and never to oneself.</summary>
    public static void Help(World world, int helper, int team, int kind, int request)
    {
        var result = kind == AskHearts ? "team_accept_request_heart_result" : "team_accept_request_boost_result";
        var (asker, needed, listed, booster) = world.Store.Rows(static row => (row.GetInt32(0), row.GetInt32(1), row.GetString(2), row.GetInt32(3)),
            "SELECT player, needed, helpers, object FROM message WHERE id = $0 AND team = $1 AND kind = $2 AND expires > $3", request, team, kind, Texts.OfTime(world.Now)).FirstOrDefault();
        var helpers = Texts.Array(listed) ?? [];
        var refusal = asker == 0 || asker == helper ? "Server/HelpOver"
            : helpers.Any(known => $"{known}" == $"{helper}") ? "Server/HelpTwice"
            : helpers.Count >= needed ? "Server/HelpDone"
            : null;
        if (refusal != null)
        {
            Refuse(world, helper, result, request, refusal);
            return;
        }
        helpers.Add($"{helper}");
        world.Store.Run("UPDATE message SET helpers = $0 WHERE id = $1", helpers.ToJsonString(), request);
        var column = kind == AskHearts ? "hearts" : "boosts";
        world.Store.Run($"UPDATE player SET {column} = {column} + 1 WHERE id = $0", helper);
        world.Store.Run($"UPDATE team SET {column} = {column} + 1 WHERE id = $0", team);
        var name = Profiles.NameOf(world.Store, helper);
        if (world.Store.Number("SELECT simulated FROM player WHERE id = $0", asker) == 1) world.Thanks.Enqueue((asker, helper, team));
        else if (kind == AskHearts) Mails.Send(world, asker, "life", name, Mails.GiftOf(HeartReward, 1));
        else Mails.Send(world, asker, "booster", name, Mails.GiftOf(booster, 1));
        Tell(world, helper, result, One(world, request));
        TellTeam(world, team, "team_has_request_change_result", One(world, request));
    }

    /// <summary>Tells the team in each member's language that somebody has come or gone.</summary>
    public static void Notice(World world, int team, int player, int kind, string term)
    {
        var notice = Add(world, player, team, kind, term);
        foreach (var member in Teams.MembersOf(world.Store, team)) Tell(world, member, "team_has_request_change_result", Translate(world, notice.DeepClone().AsObject(), member));
    }

    /// <summary>Has a game look anew whether its player belongs to a team.</summary>
    public static void TellMembership(World world, int player, bool isMember) =>
        Tell(world, player, isMember ? "team_accept_request_join_result" : "team_reject_request_join_result", new JsonObject());

    /// <summary>Asks the owner whether a player may join.</summary>
    public static void AskOwner(World world, int team, int player) =>
        Tell(world, Teams.OwnerOf(world.Store, team), "team_has_request_change_result", Add(world, player, team, AskToJoin, ""));

    /// <summary>Takes back what a player who has left the team had asked it for.</summary>
    public static void Withdraw(World world, int team, int player)
    {
        var asked = world.Store.Rows(static row => (JsonNode)row.GetInt32(0), "SELECT id FROM message WHERE team = $0 AND player = $1 AND kind IN (0, 1)", team, player);
        if (asked.Count == 0) return;
        world.Store.Run("DELETE FROM message WHERE team = $0 AND player = $1 AND kind IN (0, 1)", team, player);
        TellTeam(world, team, "team_has_request_remove_result", new JsonArray([.. asked]));
    }

    /// <summary>Takes the questions of a player who no longer waits away from the chats of the owners.</summary>
    public static void Forget(World world, int player)
    {
        foreach (var (question, owner) in world.Store.Rows(static row => (row.GetInt32(0), row.GetInt32(1)), "SELECT message.id, owner FROM message JOIN team ON team.id = team WHERE player = $0 AND kind = $1", player, AskToJoin))
        {
            Tell(world, owner, "team_has_request_remove_result", new JsonArray(question));
        }
        world.Store.Run("DELETE FROM message WHERE player = $0 AND kind = $1", player, AskToJoin);
    }

    public static void TellTeam(World world, int team, string name, JsonNode data)
    {
        foreach (var member in Teams.MembersOf(world.Store, team)) Tell(world, member, name, data);
    }

    public static void Tell(World world, int player, string name, JsonNode data, int status = 0) =>
        world.Sockets.Send(player, name, new JsonObject { ["status"] = status, ["data"] = data.DeepClone(), ["msg"] = "", ["msg_params"] = "{}" });

    private static JsonNode Recent(World world, int player, int team)
    {
        var isOwner = Teams.OwnerOf(world.Store, team) == player;
        var messages = world.Store.Rows(
            Read,
            $"{Message} WHERE message.team = $0 AND (kind IN (-1, 6, 7) OR kind IN (0, 1) AND expires > $1 OR kind = 5 AND $2) ORDER BY message.id DESC LIMIT $3",
            team, Texts.OfTime(world.Now), isOwner, History);
        messages.Reverse();
        return new JsonArray([.. messages.Select(message => Translate(world, message, player))]);
    }

    // A notice is kept as its term, so that each member reads it in the own language.
    private static JsonObject Translate(World world, JsonObject message, int reader)
    {
        if ((int)message["request_type"]! is Joined or Left)
        {
            message["msg"] = world.Translate($"{message["msg"]}", Profiles.LanguageOf(world.Store, reader)).Replace("{0}", $"{message["fullname"]}", StringComparison.Ordinal);
        }
        return message;
    }

    private static void Refuse(World world, int player, string result, int request, string reason) =>
        Tell(world, player, result, new JsonObject { ["request_id"] = request, ["msg"] = reason }, 1);

    private static string LongestPause(World world, int kind) => Texts.OfTime(world.Now + (kind == AskHearts ? HeartsEvery : BoosterEvery));

    // Who asked while the clock was ahead needn't wait for that time.
    private static void TellTimes(World world, int player)
    {
        string Until(int kind) => world.Store.Text("SELECT until FROM help_time WHERE player = $0 AND kind = $1 AND until <= $2", player, kind, LongestPause(world, kind)) ?? "";
        Tell(
            world, player, "team_user_request_time_result",
            new JsonObject { ["data"] = new JsonObject { ["time_server"] = Texts.OfTime(world.Now), ["boost"] = Until(AskBooster), ["heart"] = Until(AskHearts) } });
    }

    private static JsonObject Add(World world, int player, int team, int kind, string text, int booster = 0, int needed = 0, string expires = "", int sticker = 0, int set = 0)
    {
        world.Store.Run("INSERT INTO message (team, player, kind, text, object, sticker, sticker_set, needed, time, expires) VALUES ($0, $1, $2, $3, $4, $5, $6, $7, $8, $9)",
            team, player, kind, text, booster, sticker, set, needed, Texts.OfTime(world.Now), expires);
        var added = One(world, world.Store.LastId);
        ForgetOld(world, team);
        return added;
    }

    // What no chat shows any more.
    private static void ForgetOld(World world, int team) => world.Store.Run(
        "DELETE FROM message WHERE team = $0 AND (kind IN (0, 1) AND expires < $1 OR kind IN (-1, 6, 7) AND id <= (SELECT id FROM message WHERE team = $0 AND kind IN (-1, 6, 7) ORDER BY id DESC LIMIT 1 OFFSET $2))",
        team, Texts.OfTime(world.Now), History);

    private static JsonObject One(World world, int id) => world.Store.Rows(Read, $"{Message} WHERE message.id = $0", id).Single();

    private static JsonObject Read(SqliteDataReader row)
    {
        var helpers = row.GetString(9);
        return new JsonObject
        {
            ["request_id"] = row.GetInt32(0),
            ["msg"] = row.GetString(1),
            ["user_id"] = row.GetInt32(2),
            ["fullname"] = row.GetString(3),
            ["avatar_id"] = row.GetInt32(4),
            ["avatar_url"] = row.GetString(5),
            ["object_type"] = row.GetInt32(6),
            ["request_type"] = row.GetInt32(7),
            ["request_number"] = row.GetInt32(8),
            ["accepted_number"] = Texts.Array(helpers)?.Count ?? 0,
            ["accepted_users"] = helpers,
            ["time_request"] = row.GetString(10),
            ["time_expired"] = row.GetString(11),
            ["sticker_id"] = row.GetInt32(12),
            ["sticker_cate"] = row.GetInt32(13),
            ["avatar_frame"] = row.GetInt32(14),
            ["msg_error"] = 0,
        };
    }
}
