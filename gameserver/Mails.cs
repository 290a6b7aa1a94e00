using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>Mails with gifts. A gift is claimed once; claimed mails are gone.</summary>
internal static class Mails
{
    public const int Gift = 1;
    private const int MostShown = 50;

    private static readonly TimeSpan Kept = TimeSpan.FromDays(30);

    // A clock that was ahead for a while costs nobody a gift.
    private static readonly TimeSpan Forgotten = TimeSpan.FromDays(730);

    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls =
    [
        ("email_user_get", true, List),
        ("email_user_read", true, static call => Mark(call, "UPDATE mail SET is_read = 1 WHERE id = $0 AND player = $1")),
        ("email_user_claim_gift", true, static call => Mark(call, "UPDATE mail SET claimed = 1, claim = $3 WHERE id = $0 AND player = $1 AND (claimed = 0 AND expires > $2 OR claim = $3 AND claim <> '')")),
    ];

    /// <summary>Sends a mail; the gift is a list of kinds and amounts.</summary>
    public static void Send(World world, int player, int type, string sender, string title, string content, string gift)
    {
        world.Store.Run("DELETE FROM mail WHERE player = $0 AND (claimed = 1 AND expires < $1 OR expires < $2)",
            player, Texts.OfTime(world.Now), Texts.OfTime(world.Now - Forgotten));
        world.Store.Run("INSERT INTO mail (player, type, sender, title, content, gift, sent, expires) VALUES ($0, $1, $2, $3, $4, $5, $6, $7)",
            player, type, sender, title, content, gift, Texts.OfTime(world.Now), Texts.OfTime(world.Now + Kept));
    }

    public static string GiftOf(int type, int quantity) => new JsonArray(new JsonObject { ["type"] = type, ["quantity"] = quantity }).ToJsonString();

    /// <summary>Greets a new player.</summary>
    public static void Welcome(World world, int player) => Send(world, player, "welcome", Profiles.NameOf(world.Store, player), GiftOf(15, 5));

    /// <summary>Sends one of the content's mails in the player's language.</summary>
    public static void Send(World world, int player, string kind, string name, string gift, int rank = 0)
    {
        if (Texts.Object(world.Content("people/mails.json"))?[kind] is not JsonObject mail) return;
        var language = Profiles.LanguageOf(world.Store, player);
        string Say(string part) =>
            $"{mail[part]?[language] ?? mail[part]?["English"]}".Replace("{rank}", $"{rank}", StringComparison.Ordinal).Replace("{name}", name, StringComparison.Ordinal);
        Send(world, player, Gift, Say("sent_by"), Say("title"), Say("content"), gift);
    }

    private static Reply List(Call call)
    {
        Events.MailPrizes(call);
        var mails = new JsonArray();
        foreach (var mail in call.Store.Rows(static row => new JsonObject
        {
            ["id"] = row.GetInt32(0),
            ["title"] = row.GetString(1),
            ["content"] = row.GetString(2),
            ["time_send"] = row.GetString(3),
            ["sent_by"] = row.GetString(4),
            ["expire_time"] = row.GetString(5),
            ["email_type"] = row.GetInt32(6),
            ["is_read"] = row.GetInt32(7),
            ["gift"] = row.GetString(8),
            ["tracking_location"] = "",
        }, "SELECT id, title, content, sent, sender, expires, type, is_read, gift FROM mail WHERE player = $0 AND claimed = 0 AND expires > $1 ORDER BY id DESC LIMIT $2", call.Player, Texts.OfTime(call.Now), MostShown)) mails.Add(mail);
        return mails;
    }

    // Who asks again with the key of the first claim has only missed the answer.
    private static Reply Mark(Call call, string order) =>
        call.Store.Run(order, call.Number("email_id"), call.Player, Texts.OfTime(call.Now), call.Text("claim")) == 1 ? Reply.Done : Reply.Refused;
}
