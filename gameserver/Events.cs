using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>Seasons, passes, fests and tournaments. Their times follow from one Monday and the clock, on every server alike; nothing has to start or end them.</summary>
internal static class Events
{
    private const int Rivals = 30;
    private const int MostScore = 10_000;
    private const int LastPlaceWithReward = 20;
    private const int FirstBase = 300;
    private const double HeadStart = 0.15;
    private const int BonusPasses = 6;

    // Before the first server began: those that once counted from their own first week go on above the numbers that they have used.
    private static readonly DateTime FirstMonday = new(2026, 1, 5, 0, 0, 0, DateTimeKind.Utc);
    private static readonly TimeSpan SeasonLength = TimeSpan.FromDays(30);
    private static readonly TimeSpan BonusEvery = TimeSpan.FromDays(14);
    private static readonly TimeSpan BonusLength = TimeSpan.FromDays(12);
    private static readonly TimeSpan Week = TimeSpan.FromDays(7);
    private static readonly TimeSpan PlayTime = TimeSpan.FromDays(5);
    private static readonly TimeSpan ShortestRace = TimeSpan.FromDays(1);
    private static readonly TimeSpan LateScores = TimeSpan.FromMinutes(4);
    private static readonly TimeSpan Counting = TimeSpan.FromMinutes(5);

    public static readonly (string Name, bool NeedsPlayer, Func<Call, Reply> Answer)[] Calls =
    [
        ("event_getall_config_ssp_v3", false, Season),
        ("event_getall_bonus_pass", false, BonusPass),
        ("event_fsc_get_event_info_this_week", true, FoodFest),
        ("event_ft_get_current", true, Tournament),
        ("event_ft_get_leaderboard", true, Ranking),
        ("event_ft_get_leaderboard_final", true, Ranking),
        ("event_ft_add_multi", true, AddScore),
        ("event_ft_claiming_reward", true, Claim),
    ];

    /// <summary>Whether the tournament of the week can be played.</summary>
    public static bool IsTournamentPlayed(DateTime now) => now < Period(now, Week).Start + PlayTime;

    /// <summary>The time that is left of the season.</summary>
    public static TimeSpan SeasonLeft(DateTime now) => Period(now, SeasonLength).Start + SeasonLength - now;

    private static Reply Season(Call call)
    {
        var (number, start) = Period(call.Now, SeasonLength);
        return new JsonObject { ["id"] = number, ["id_ssp"] = number, ["status"] = 1, ["time_from"] = Texts.OfTime(start), ["time_to"] = Texts.OfTime(start + SeasonLength), ["id_bundle"] = 1, ["link_download"] = "" };
    }

    private static Reply BonusPass(Call call)
    {
        var (number, start) = Period(call.Now, BonusEvery);
        if (call.Now >= start + BonusLength) return new JsonArray();
        var table = (number - 1) % BonusPasses + 1;
        return new JsonObject
        {
            ["id"] = number,
            ["status"] = 1,
            ["id_bonus_pass"] = number,
            ["IdBunlde"] = 1,
            ["link_download"] = "",
            ["KeyDown"] = "",
            ["time_from"] = Texts.OfTime(start),
            ["time_to"] = Texts.OfTime(start + BonusLength),
            ["data_pass"] = call.World.Table($"BonusPass{(table == 1 ? "" : table)}").ToJsonString(),
            ["levelX3"] = 15,
        };
    }

    private static Reply FoodFest(Call call)
    {
        var (number, start) = Period(call.Now, Week);
        return new JsonObject { ["id"] = number, ["status"] = 1, ["time_from"] = Texts.OfTime(start), ["time_to"] = Texts.OfTime(start + Week) };
    }

    private static Reply Tournament(Call call)
    {
        var (number, start) = Period(call.Now, Week);
        var record = call.World.Table("EventTournamentInfo");
        record["id"] = number;
        record["status"] = 1;
        record["time_from"] = Texts.OfTime(start);
        record["time_to"] = Texts.OfTime(start + PlayTime);
        record["time_show_to"] = Texts.OfTime(start + Week);
        return new JsonArray(record);
    }

    /// <summary>Sends the prizes of past tournaments that the player hasn't come for. They count as sent, not as claimed, or the game would give them once more.</summary>
    public static void MailPrizes(Call call)
    {
        foreach (var number in call.Store.Rows(
            static row => row.GetInt32(0), "SELECT event FROM score WHERE event IN (SELECT id FROM tournament WHERE id < $0) AND player = $1 AND claimed = 0", Period(call.Now, Week).Number,
            call.Player))
        {
            var place = Places(call, number).FindIndex(place => place.Player == call.Player) + 1;
            call.Store.Run("UPDATE score SET claimed = 2 WHERE event = $0 AND player = $1", number, call.Player);
            if (place > LastPlaceWithReward) continue;
            var prize = place switch { <= 3 => $"rank{place}", <= 7 => "rank_to7", _ => "rank_to20" };
            Mails.Send(call.World, call.Player, "tournament", Profiles.NameOf(call.Store, call.Player), $"{call.World.Table("EventTournamentInfo")[prize]}", place);
        }
    }

    private static Reply Ranking(Call call)
    {
        var (asked, rows) = (call.Number("event_id"), new JsonArray());
        if (asked < 1 || asked > Period(call.Now, Week).Number) return Reply.Refused;
        foreach (var (player, score, isClaimed) in Places(call, asked))
        {
            rows.Add(new JsonObject { ["user_id"] = player, ["score"] = score, ["rank"] = rows.Count + 1, ["is_claimed"] = isClaimed });
        }
        return rows;
    }

    private static Reply AddScore(Call call)
    {
        var (number, start) = Period(call.Now, Week);
        var sent = Texts.Object(call.Text("list_score"));
        var score = Texts.Number(sent?["score"]);
        if (Texts.Number(sent?["event_id"]) != number || score is < 1 or > MostScore || call.Now >= start + PlayTime + LateScores) return Reply.Refused;
        score -= CountedBefore(call, number, Math.Min(score, call.Number("waiting")));
        FieldOf(call, number);
        call.Store.Run("INSERT INTO score (event, player, score) VALUES ($0, $1, $2) ON CONFLICT DO UPDATE SET score = score + $2", number, call.Player, score);
        return Reply.Done;
    }

    // Points that have waited on the device come again when the answer got lost; the device names them by a number.
    private static int CountedBefore(Call call, int tournament, int waiting)
    {
        if (waiting <= 0) return 0;
        var known = call.Store.Number("SELECT score FROM waited_score WHERE event = $0 AND player = $1 AND number = $2", tournament, call.Player, call.Number("number"));
        call.Store.Run(
            "INSERT INTO waited_score VALUES ($0, $1, $2, $3) ON CONFLICT DO UPDATE SET score = max(score, $3)", tournament, call.Player, call.Number("number"),
            waiting);
        return Math.Min(known, waiting);
    }

    private static Reply Claim(Call call)
    {
        var (number, start) = Period(call.Now, Week);
        if (call.Number("event_id") != number || call.Now <= start + PlayTime + Counting) return Reply.Refused;
        var place = Places(call, number).FindIndex(place => place.Player == call.Player);
        if (place is < 0 or >= LastPlaceWithReward) return Reply.Refused;
        return call.Store.Run("UPDATE score SET claimed = 1 WHERE event = $0 AND player = $1 AND claimed = 0", number, call.Player) == 1 ? Reply.Done : Reply.Refused;
    }

    // Everybody with a score, the best first; of two with the same score the one who asks, then the older player.
    private static List<(int Player, int Score, int IsClaimed)> Places(Call call, int number)
    {
        var (goal, began) = FieldOf(call, number);
        var race = EndOf(number) - began;
        var passed = HeadStart + (1 - HeadStart) * Math.Clamp((call.Now - began) / race, 0, 1);
        var rivals = call.Store.Rows(static row => row.GetInt32(0), "SELECT id FROM player WHERE simulated = 1 ORDER BY (id * 7919 + $0 * 104729) % 1009 LIMIT $1", number, Rivals)
            .Select((player, place) => (Player: player, Score: ScoreOf(number, place, goal * (race / PlayTime), passed), IsClaimed: 0));
        return [.. call.Store.Rows(static row => (Player: row.GetInt32(0), Score: row.GetInt32(1), IsClaimed: row.GetInt32(2)), "SELECT player, score, claimed FROM score WHERE event = $0", number)
            .Concat(rivals.Where(static rival => rival.Score > 0)).OrderByDescending(static place => place.Score).ThenByDescending(place => place.Player == call.Player).ThenBy(static place => place.Player)];
    }

    // Scores rise in steps like those of won levels, faster or slower through the week.
    private static int ScoreOf(int number, int place, double goal, double passed)
    {
        var chance = new Random(number * 1000 + place);
        var (luck, stride, habit) = (chance.NextDouble(), 7 + (int)(12 * chance.NextDouble()), 0.8 + 0.4 * chance.NextDouble());
        return stride * (int)(goal * 2 * Math.Pow(0.9, place) * (0.9 + 0.2 * luck) * Math.Pow(passed, habit) / stride);
    }

    // The rivals are as good as the players of this server were the last time, and begin with the first of them: whoever joins late still has a race.
    private static (int Base, DateTime Began) FieldOf(Call call, int number)
    {
        var start = EndOf(number) - PlayTime;
        if (call.Store.Rows(static row => (row.GetInt32(0), row.GetString(1)), "SELECT base, began FROM tournament WHERE id = $0", number) is [var (known, since), ..])
        {
            return (known, Texts.TryTime(since, out var then) ? then : start);
        }
        var before = call.Store.Number("SELECT base FROM tournament WHERE id < $0 ORDER BY id DESC LIMIT 1", number);
        var played = call.Store.Number("SELECT avg(score) FROM score WHERE event = (SELECT max(event) FROM score WHERE event < $0)", number);
        var made = before == 0 ? FirstBase : Math.Clamp((int)(0.7 * before + 0.3 * (played == 0 ? before : played)), 150, 5000);
        var began = new DateTime(Math.Clamp(call.Now.Ticks, start.Ticks, (EndOf(number) - ShortestRace).Ticks), DateTimeKind.Utc);
        call.Store.Run("INSERT INTO tournament VALUES ($0, $1, $2)", number, made, Texts.OfTime(began));
        return (made, began);
    }

    private static DateTime EndOf(int tournament) => FirstMonday + (tournament - 1) * Week + PlayTime;

    // Periods of one length follow each other without a gap, from 1 on.
    private static (int Number, DateTime Start) Period(DateTime now, TimeSpan length)
    {
        var number = Math.Max(0, (int)((now - FirstMonday) / length));
        return (number + 1, FirstMonday + number * length);
    }
}
