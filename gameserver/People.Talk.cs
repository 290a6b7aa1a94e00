/*
 * Lets simulated players talk in the chats of teams that have a real member connected.
 * TalkNowAndThen looks at a team's latest line and answers it, answers a topic begun earlier, or
 * now and then begins a new one through Begin. The words come from Say, which takes the lines of
 * an occasion from LinesOf, fills in name and place, and leaves out what the chat still shows.
 * Open topics and loaded lines are kept in memory only.
 */
using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

// What simulated players say in the chats of real ones. Nobody says what still stands there.
internal sealed partial class People
{
    private const int Remembered = 100;
    /// <summary>
    /// The local hour is tested alone, so good nights are wished from 21 until midnight and no
    /// longer when the hour is 0 again.
    /// </summary>
    private const int Evening = 21;

    private static readonly TimeSpan BetweenLines = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan BetweenTopics = TimeSpan.FromMinutes(8);
    private static readonly TimeSpan LastDays = TimeSpan.FromDays(3);

    /// <summary>
    /// What stands here twice is drawn twice as often: food has 2 chances in 9, goodbye has 1.
    /// </summary>
    private static readonly string[] Topics = ["food", "food", "greeting", "offer_help", "booster_question", "level_won", "level_won", "level_stuck", "goodbye"];

    private readonly Dictionary<string, JsonObject> lines = [];
    /// <summary>
    /// By team, the topic that still waits for an answer. It is taken out when answered, so it is
    /// answered once.
    /// </summary>
    private readonly Dictionary<int, string> topics = [];
    private DateTime lastLine;

    // Who comes is welcomed and who writes gets an answer; else somebody begins something new now and then, and another one answers.
    private void TalkNowAndThen()
    {
        // Duration drops the sign, so a clock set far back doesn't silence everybody until the old
        // time is reached again.
        if ((world.Now - lastLine).Duration() < BetweenLines) return;
        foreach (var team in world.Store.Rows(static row => row.GetInt32(0), "SELECT DISTINCT team FROM player WHERE simulated = 0 AND team <> 0"))
        {
            if (!world.Store.Rows(static row => row.GetInt32(0), "SELECT id FROM player WHERE team = $0 AND simulated = 0", team).Any(world.Sockets.IsHere)) continue;
            // A team without any line gets the greatest age there is, so it counts as silent and a
            // topic may begin.
            var (last, isReal, hasCome, age) = world.Store.Rows(row => (row.GetInt32(0), row.GetInt32(1) == 0, row.GetInt32(2) == Chat.Joined, Age(row.GetString(3))),
                "SELECT player.id, simulated, kind, time FROM message JOIN player ON player.id = message.player WHERE message.team = $0 AND kind IN (-1, 6) ORDER BY message.id DESC LIMIT 1", team).FirstOrDefault((0, false, false, TimeSpan.MaxValue));
            if (AnyMember(team, last) is not (> 0 and var speaker)) continue;
            // Nobody answers within five seconds, nor what is two minutes old. The first word is
            // recognised by a count of one, which is the line itself.
            if (isReal && age.TotalSeconds is > 5 and < 120) Say(speaker, team, hasCome ? "welcome" : IsFirstWord(team, last) ? "greeting_answer" : "answer", last);
            else if (age < BetweenLines * 6 && topics.Remove(team, out var topic)) Say(speaker, team, AnswerTo(topic), last);
            else if (age >= BetweenTopics && chance.Next(20) == 0) Begin(speaker, team);
            else continue;
            lastLine = world.Now;
        }
    }

    // To some things there is nothing to say.
    private static string AnswerTo(string topic) => topic switch
    {
        "booster_question" => "booster_answer",
        "good_night" => topic,
        _ => $"{topic}_answer",
    };

    private void Begin(int speaker, int team)
    {
        // One try in four asks for something: 1 in 12 of all tries for a booster, 1 in 6 for
        // hearts. Words follow only when Ask returns true.
        if (chance.Next(4) == 0)
        {
            var isForBooster = chance.Next(3) == 0;
            if (isForBooster ? Chat.Ask(world, speaker, team, Chat.AskBooster, Chat.Boosters[chance.Next(Chat.Boosters.Length)]) : Chat.Ask(world, speaker, team, Chat.AskHearts, 0)) Say(speaker, team, isForBooster ? "ask_booster" : "ask_life");
            return;
        }
        var fitting = Topics.ToList();
        if (Events.IsTournamentPlayed(world.Now)) fitting.AddRange(["tournament", "tournament"]);
        if (Events.SeasonLeft(world.Now) < LastDays) fitting.AddRange(["season_end", "season_end"]);
        if (world.Options.Time.GetLocalNow().Hour >= Evening) fitting.AddRange(["good_night", "good_night"]);
        Say(speaker, team, topics[team] = fitting[chance.Next(fitting.Count)]);
    }

    // Whoever has been silent for an hour most likely says hello.
    private bool IsFirstWord(int team, int player) =>
        world.Store.Number("SELECT count(*) FROM message WHERE team = $0 AND player = $1 AND kind = -1 AND time > $2", team, player, Texts.OfTime(world.Now.AddHours(-1))) == 1;

    private void Say(int speaker, int team, string occasion, int to = 0)
    {
        var said = world.Store.Rows(static row => row.GetString(0), "SELECT text FROM message WHERE team = $0 AND kind = -1 ORDER BY id DESC LIMIT $1", team, Remembered);
        // In the language of the real players who read it.
        var language = world.Store.Text("SELECT language FROM player WHERE team = $0 AND simulated = 0 LIMIT 1", team) ?? "English";
        var (level, last, restaurant) = PlaceOf(speaker, language);
        var name = to == 0 ? "" : Profiles.NameOf(world.Store, to);
        // Compared after filling in, so the same pattern may come again with another name or
        // level.
        var fresh = LinesOf(language, occasion)
            .Select(line => line.Replace("{name}", name).Replace("{level}", $"{level}").Replace("{restaurant}", restaurant))
            .Except(said)
            .ToArray();
        if (fresh.Length == 0) return;
        Chat.Say(world, speaker, team, fresh[chance.Next(fresh.Length)]);
        // Who has won a level goes on to the next one.
        if (occasion == "level_won") world.Store.Run("UPDATE player SET level = level + 1, star = star + 1 WHERE id = $0 AND level < $1", speaker, last);
    }

    private IEnumerable<string> LinesOf(string language, string occasion)
    {
        // Each language is loaded once and then kept, even when nothing was found for it.
        if (!lines.TryGetValue(language, out var known))
        {
            lines[language] = known = Texts.Object(world.Content($"people/chat/{language}.json") ?? world.Content("people/chat/English.json")) ?? [];
        }
        return (known[occasion] as JsonArray ?? []).Select(static line => $"{line}");
    }

    // The level to which a player has come, the last one of its world, and the name of its restaurant.
    private (int Level, int Last, string Restaurant) PlaceOf(int player, string language)
    {
        var (level, map) = world.Store.Rows(static row => (row.GetInt32(0), row.GetInt32(1)), "SELECT level, map FROM player WHERE id = $0", player).FirstOrDefault();
        var restaurants = world.Table("Restaurant");
        var place = world.Table("Map")[$"{map}"];
        // Moves on while the level has reached the start of the next restaurant: with starts at 1,
        // 20 and 45, level 30 ends at the second.
        var at = Texts.Number(place?["ResStart"]);
        while (at < Texts.Number(place?["ResEnd"]) && Texts.Number(restaurants[$"{at + 1}"]?["LevelStart"]) <= level) at++;
        return (level, Texts.Number(place?["maxLevelMap"]), world.Translate($"Restaurant/{at}", language));
    }
}
