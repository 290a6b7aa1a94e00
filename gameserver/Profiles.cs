/*
 * Answers the calls by which players change their profile and look each other up, and keeps the
 * profile columns of the player table. Calls ties the name of each call to its method. Lookups by
 * player number go through Each, those by network account through FriendsOfNetwork. Language,
 * country and progress come in through the Take methods, from what the client reports or from its
 * save.
 */
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Talmoria.GameServer;

/// <summary>How players appear to each other.</summary>
internal static class Profiles
{
    /// <summary>The name that others read: players who haven't chosen one go by their number.</summary>
    public const string ShownName = "coalesce(nullif(player.name, ''), 'Chef' || player.id, '')";

    /// <summary>
    /// ReadMember reads these columns by position, so both must change together. Callers add their
    /// own WHERE.
    /// </summary>
    public const string Member = $"SELECT id, {ShownName}, star, avatar_id, avatar_url, boosts, hearts, team, avatar_frame, level, map FROM player";
    /// <summary>
    /// Counted before duplicates are dropped, so a list that repeats itself yields fewer.
    /// </summary>
    private const int MostAtOnce = 200;

    /// <summary>
    /// The first list holds each member as JSON text within the JSON, the second as a real object.
    /// Adding friends is only acknowledged and changes nothing.
    /// </summary>
    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls =
    [
        ("user_change_profile", true, Change),
        ("user_info_get_list", true, static call => Each(call, static (store, id) => store.Rows(ReadMember, $"{Member} WHERE id = $0", id).FirstOrDefault()?.ToJsonString())),
        ("user_data_get_list_id", true, static call => Each(call, static (store, id) => store.Number("SELECT count(*) FROM player WHERE id = $0", id) == 0 ? null : Of(store, id))),
        ("user_info_get_list_facebook", true, FriendsOfNetwork),
        ("friend_add_facebook_friends", true, static _ => Reply.Done),
    ];

    /// <summary>
    /// The new row has nothing but defaults, and its id must be read before any other insert.
    /// </summary>
    public static int Create(Call call)
    {
        call.Store.Run("INSERT INTO player DEFAULT VALUES");
        return call.Store.LastId;
    }

    /// <summary>Takes over which language the player's game speaks now, and where.</summary>
    public static void TakeLocale(Call call, int player)
    {
        var client = Texts.Object(call.Text("client_info"));
        if (Texts.Name($"{client?["country"]}") is { } country) call.Store.Run("UPDATE player SET country = $0 WHERE id = $1", country, player);
        // Without usable client information the language is empty here, and the stored one stays.
        TakeLanguage(call.Store, player, $"{client?["language"]}");
    }

    /// <summary>
    /// Only plain letters are taken, because the language becomes part of a content path when
    /// simulated players look for their lines. Something like "pt-BR" is ignored as a whole, not
    /// shortened.
    /// </summary>
    public static void TakeLanguage(Store store, int player, string language)
    {
        if (language.Length > 0 && language.All(char.IsAsciiLetter)) store.Run("UPDATE player SET language = $0 WHERE id = $1", language, player);
    }

    /// <summary>
    /// Gives the name as it is stored, without the default that others see, and an empty object if
    /// there is no such player.
    /// </summary>
    public static JsonObject Of(Store store, int player) => store.Rows(
        static row => new JsonObject { ["fullname"] = row.GetString(0), ["avatar_id"] = row.GetInt32(1), ["avatar_frame"] = row.GetInt32(2), ["avatar_url"] = row.GetString(3) },
        "SELECT name, avatar_id, avatar_frame, avatar_url FROM player WHERE id = $0", player).FirstOrDefault() ?? [];

    /// <summary>
    /// Player 17 without a chosen name is "Chef17"; a player who doesn't exist has an empty name.
    /// </summary>
    public static string NameOf(Store store, int player) => store.Text($"SELECT {ShownName} FROM player WHERE id = $0", player) ?? "";

    public static string LanguageOf(Store store, int player) => store.Text("SELECT language FROM player WHERE id = $0", player) ?? "English";

    /// <summary>
    /// Needs the columns in the order of Member. The stars go out twice, as star and as score.
    /// </summary>
    public static JsonObject ReadMember(SqliteDataReader row) => new()
    {
        ["id"] = row.GetInt32(0),
        ["name"] = row.GetString(1),
        ["star"] = row.GetInt32(2),
        ["avatar_id"] = row.GetInt32(3),
        ["avatar_url"] = row.GetString(4),
        ["leader"] = 0,
        ["boost_point"] = row.GetInt32(5),
        ["heart_point"] = row.GetInt32(6),
        ["score"] = row.GetInt32(2),
        ["team_id"] = row.GetInt32(7),
        ["avatar_frame"] = row.GetInt32(8),
        ["Level"] = row.GetInt32(9),
        ["map"] = row.GetInt32(10),
        ["username"] = "",
        ["rank"] = 0,
    };

    /// <summary>Takes stars, level and world from the save that was pushed.</summary>
    public static void TakeProgress(Store store, int player)
    {
        var wallet = Texts.Object(store.Text("SELECT value FROM save WHERE player = $0 AND part = 'cr_i'", player));
        // Stars are kept if the save doesn't tell any, while level and world below are written
        // each time.
        if (wallet?["total_stars"] is { } stars) store.Run("UPDATE player SET star = $0 WHERE id = $1", Texts.Number(stars), player);
        // StorageData asks for the parts of the save that it needs through this function, so they
        // are read one by one from the player's rows.
        var reached = StorageData.Of(part => Texts.Object(store.Text("SELECT value FROM save WHERE player = $0 AND part = $1", player, part)));
        store.Run("UPDATE player SET level = $0, map = $1 WHERE id = $2", reached.levelId, reached.mapId, player);
    }

    // What isn't sent stays as it is. A picture's address is only taken from the server's own network.
    private static Reply Change(Call call)
    {
        if (Texts.Object(call.Text("new_profile")) is not { } profile) return Reply.Refused;
        if (profile["fullname"] is { } fullname && fullname.ToString().Length > 0)
        {
            // Comes before anything is written, so a name that isn't accepted leaves the whole
            // profile unchanged. The check depends on the player's language.
            if (fullname is not JsonValue || call.World.Name(fullname.ToString(), LanguageOf(call.Store, call.Player)) is not { } name) return new Reply(2);
            call.Store.Run("UPDATE player SET name = $0 WHERE id = $1", name, call.Player);
        }
        // Zero counts as not sent, so a picture can be exchanged but not taken away by number.
        if (Texts.Number(profile["avatar_id"]) is > 0 and var avatar) call.Store.Run("UPDATE player SET avatar_id = $0 WHERE id = $1", avatar, call.Player);
        if (Texts.Number(profile["avatar_frame"]) is > 0 and var frame) call.Store.Run("UPDATE player SET avatar_frame = $0 WHERE id = $1", frame, call.Player);
        // An empty address is taken too and removes the picture.
        if (profile["avatar_url"]?.ToString() is { } url && (url.Length == 0 || Network.IsPicture(url)))
        {
            call.Store.Run("UPDATE player SET avatar_url = $0 WHERE id = $1", url, call.Player);
        }
        return Reply.Done;
    }

    /// <summary>
    /// Whoever isn't found is left out of the answer instead of failing it, so callers must look
    /// players up by key and not by place.
    /// </summary>
    private static Reply Each(Call call, Func<Store, int, JsonNode?> find)
    {
        var found = new JsonObject();
        foreach (var id in (Texts.Array(call.Text("user_ids")) ?? []).Take(MostAtOnce).Select(static id => Texts.Number(id)).Distinct())
        {
            if (find(call.Store, id) is { } one) found[$"{id}"] = one;
        }
        return found;
    }

    /// <summary>
    /// The ids are accounts of the network here, not player numbers, so they stay text and become
    /// the keys of the answer. The player's own number is inside, under id.
    /// </summary>
    private static Reply FriendsOfNetwork(Call call)
    {
        var found = new JsonObject();
        foreach (var id in (Texts.Array(call.Text("user_ids")) ?? []).Take(MostAtOnce).Select(static id => $"{id}").Distinct())
        {
            var friend = call.Store.Rows(static row => new JsonObject
            {
                ["id"] = row.GetInt32(0),
                ["name"] = row.GetString(1),
                ["star"] = row.GetInt32(2),
                ["level"] = $"{row.GetInt32(3)}",
                ["team_id"] = row.GetInt32(4),
                ["username"] = row.GetString(5),
                ["avatar_id"] = row.GetInt32(6),
                ["avatar_url"] = row.GetString(7),
                ["login_type"] = 1,
                ["avatar_frame"] = row.GetInt32(8),
                ["map"] = row.GetInt32(9),
            }, $"SELECT id, {ShownName}, star, level, team, account, avatar_id, avatar_url, avatar_frame, map FROM player WHERE account = $0", id).FirstOrDefault();
            // Sent as JSON text within the JSON, as in the list of members.
            if (friend != null) found[id] = friend.ToJsonString();
        }
        return found;
    }
}
