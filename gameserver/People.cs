/*
 * Keeps simulated players in the database and acts for them. The constructor has Settle fill in
 * the people and teams of the content if there are none, then starts a timer that runs Move. While
 * real players are connected, Move settles again if needed and runs the steps of MoveOnce in one
 * transaction, under the gate of the store. The steps draw lots each time, so their chances depend
 * on the length of Step. Leave does the opposite of Settle and needs no instance.
 */
using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>Simulated players: rows like others, moved by one timer while a real player is here. They help soon, chat seldom and never push.</summary>
internal sealed partial class People : IDisposable
{
    private const int MostJoining = 8;

    private static readonly TimeSpan Step = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan BetweenAsks = TimeSpan.FromHours(8);

    private readonly World world;
    /// <summary>
    /// The seed makes these draws repeatable, but not the picks by ORDER BY random(), which the
    /// database makes itself.
    /// </summary>
    private readonly Random chance;
    private readonly ITimer timer;
    private readonly Background life = new("simulated players stand still");
    /// <summary>
    /// Starts at the earliest date there is, so the first step already asks.
    /// </summary>
    private DateTime lastAsk;

    /// <summary>Brings the people of the content into a new server, and lets them live.</summary>
    public People(World world)
    {
        this.world = world;
        chance = new Random(world.Options.Seed);
        life.Do(Settle);
        timer = world.Options.Time.CreateTimer(_ => life.Do(Move), null, Step, Step);
    }

    /// <summary>Takes simulated players out of a server that is to have none any more. Teams with real members go on under one of these.</summary>
    public static void Leave(Store store)
    {
        lock (store.Gate) store.Transact(() => SendAway(store));
    }

    /// <summary>
    /// The order matters: both lists are looked up in player anew by each statement, so the players
    /// go only after the rows that are found through them. Empty teams go next, so that each team
    /// left has a member whose lowest id can become the owner.
    /// </summary>
    private static void SendAway(Store store)
    {
        const string Simulated = "(SELECT id FROM player WHERE simulated = 1)";
        const string Accounts = "(SELECT account FROM player WHERE simulated = 1 AND account IS NOT NULL)";
        store.Run($"DELETE FROM app_request WHERE sender IN {Accounts} OR receiver IN {Accounts}");
        store.Run($"DELETE FROM account WHERE id IN {Accounts}");
        store.Run($"DELETE FROM join_request WHERE player IN {Simulated}");
        store.Run($"DELETE FROM score WHERE player IN {Simulated}");
        store.Run("DELETE FROM player WHERE simulated = 1");
        store.Run("DELETE FROM team WHERE id NOT IN (SELECT team FROM player)");
        store.Run("UPDATE team SET owner = (SELECT min(id) FROM player WHERE team = team.id) WHERE owner NOT IN (SELECT id FROM player)");
    }

    public void Dispose() => timer.Dispose();

    // A server that had to begin anew has none.
    private void Settle()
    {
        lock (world.Store.Gate)
        {
            // The inner LIMIT makes this 0 or 1 without counting them all.
            if (world.Store.Number("SELECT count(*) FROM (SELECT 1 FROM player WHERE simulated = 1 LIMIT 1)") == 1) return;
            if (Texts.Array(world.Content("people/people.json")) is { } people && Texts.Array(world.Content("people/teams.json")) is { } teams)
            {
                // Filled in one transaction, because the check above takes a single simulated
                // player as proof that all are there.
                world.Store.Transact(() => Fill(world.Store, people, teams));
            }
        }
    }

    private static void Fill(Store store, JsonArray people, JsonArray teams)
    {
        // From the numbers in the content to the ids that the rows got here; teams name their
        // members by the former.
        var ids = new Dictionary<int, int>();
        foreach (var one in people.OfType<JsonObject>())
        {
            store.Run("INSERT INTO player (name, avatar_id, avatar_frame, country, language, star, level, map, simulated) VALUES ($0, $1, $2, $3, $4, $5, $6, $7, 1)",
                $"{one["name"]}", Texts.Number(one["avatar_id"]), Texts.Number(one["avatar_frame"]), $"{one["country"]}", $"{one["language"]}", Texts.Number(one["score"]), Texts.Number(one["Level"]), Texts.Number(one["map"]));
            // Has to be read before the next insert, which would change it.
            var id = ids[Texts.Number(one["id"])] = store.LastId;
            if (one["network"] is null) continue;
            // The account's number follows from the player's: player 42 gets account 900042.
            store.Run("INSERT INTO account VALUES ($0, $1, $2)", $"{900_000 + id}", $"{one["name"]}", id);
            store.Run("UPDATE player SET account = $0 WHERE id = $1", $"{900_000 + id}", id);
        }
        foreach (var team in teams.OfType<JsonObject>())
        {
            // A name that is already taken keeps its team, and the people meant for this one stay
            // without it.
            if (store.Text("SELECT name FROM team WHERE name = $0", $"{team["name"]}") != null) continue;
            // Each number must belong to somebody inserted above, and there must be at least one,
            // since the first becomes the owner.
            var members = team["people"]!.AsArray().Select(one => ids[Texts.Number(one)]).ToArray();
            store.Run("INSERT INTO team (name, avatar_id, type, description, owner, require_star, country) VALUES ($0, $1, $2, $3, $4, $5, $6)",
                $"{team["name"]}", Texts.Number(team["avatar_id"]), Texts.Number(team["type"]), $"{team["description"]?["English"]}", members[0], Texts.Number(team["require_star"]), $"{team["country"]}");
            var id = store.LastId;
            foreach (var member in members) store.Run("UPDATE player SET team = $0 WHERE id = $1", id, member);
        }
    }

    private void Move()
    {
        if (!world.Sockets.HasPlayers) return;
        // Takes the gate itself, and fills again if the simulated players have gone since the
        // start.
        Settle();
        lock (world.Store.Gate) world.Store.Transact(MoveOnce);
    }

    private void MoveOnce()
    {
        HelpSomebody();
        ThankHelpers();
        DecideRequests();
        JoinNewTeams();
        TalkNowAndThen();
        AnswerNetwork();
        AskNetwork();
    }

    // The first help comes within a minute, the others later.
    private void HelpSomebody()
    {
        foreach (var (request, team, asker, kind, age, helpers) in world.Store.Rows(
            row => (row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3), Age(row.GetString(4)), Texts.Array(row.GetString(5))?.Count ?? 0),
            "SELECT message.id, message.team, message.player, kind, time, helpers FROM message JOIN player ON player.id = message.player WHERE simulated = 0 AND kind IN (0, 1) AND expires > $0", Texts.OfTime(world.Now)))
        {
            // Seconds since the request, not since the last help: hearts come from 25, 120 and 300
            // on, a booster from 90.
            var due = kind == Chat.AskBooster ? 90 : helpers switch { 0 => 25, 1 => 120, _ => 300 };
            // One helper is enough for a booster, three for hearts. Once due, one chance in four
            // at each step adds about 20 seconds on average, so that help doesn't come to the
            // second.
            if (helpers >= (kind == Chat.AskBooster ? 1 : 3) || age.TotalSeconds < due || chance.Next(4) != 0) continue;
            if (AnyMember(team) is not (> 0 and var helper)) continue;
            Chat.Help(world, helper, team, kind, request);
            // The count was read before this help, so zero means that this is the first helper,
            // and only that one speaks.
            if (helpers == 0) Say(helper, team, "helped", asker);
        }
    }

    private void ThankHelpers()
    {
        while (world.Thanks.TryDequeue(out var help))
        {
            // Thanks are dropped if the asker has left that team meanwhile.
            if (Teams.TeamOf(world.Store, help.Asker) == help.Team) Say(help.Asker, help.Team, "thanks_life", help.Helper);
        }
    }

    // Owners who aren't there can't be asked twice: whoever wants to join a team of theirs gets in soon.
    private void DecideRequests()
    {
        Teams.ForgetLateQuestions(world);
        foreach (var (player, team) in world.Store.Rows(static row => (row.GetInt32(0), row.GetInt32(1)),
            "SELECT join_request.player, join_request.team FROM join_request JOIN team ON team.id = join_request.team JOIN player ON player.id = owner WHERE simulated = 1"))
        {
            if (chance.Next(4) == 0) Teams.Enter(world, team, player);
        }
    }

    // A few who have no team come to one that a player has founded.
    private void JoinNewTeams()
    {
        if (chance.Next(12) != 0) return;
        // Only teams with fewer than eight members, and none with a request still open, so a
        // private team isn't asked again before its owner has decided. If none fits, the default
        // gives team 0.
        var (team, isPrivate) = world.Store.Rows(static row => (row.GetInt32(0), row.GetInt32(1) != 0),
            "SELECT team.id, type FROM team JOIN player ON player.id = owner WHERE simulated = 0 AND (SELECT count(*) FROM player WHERE team = team.id) < $0 AND team.id NOT IN (SELECT team FROM join_request) ORDER BY random() LIMIT 1", MostJoining).FirstOrDefault();
        var newcomer = world.Store.Number("SELECT id FROM player WHERE simulated = 1 AND team = 0 ORDER BY random() LIMIT 1");
        if (team == 0 || newcomer == 0) return;
        if (isPrivate) Teams.AskToJoin(world, team, newcomer);
        else if (Teams.Enter(world, team, newcomer)) Say(newcomer, team, "joined");
    }

    // Asked for a heart over the network, friends send one back; the hearts that they get just please them.
    private void AnswerNetwork()
    {
        foreach (var (id, sender, receiver, isAsking) in world.Store.Rows(static row => (row.GetInt32(0), row.GetString(1), row.GetString(2), Texts.Object(row.GetString(3))?["type"]?.ToString() == Network.AskHeart),
            "SELECT app_request.id, sender, receiver, data FROM app_request JOIN player ON account = receiver WHERE simulated = 1"))
        {
            if (chance.Next(8) != 0) continue;
            // Deleted before the answer goes out, so that no later step answers it again.
            world.Store.Run("DELETE FROM app_request WHERE id = $0", id);
            if (isAsking) Network.Send(world.Store, receiver, sender, Network.SendHeart);
        }
    }

    // Now and then a friend is out of hearts too, but never while another one still waits.
    private void AskNetwork()
    {
        if ((world.Now - lastAsk).Duration() < BetweenAsks) return;
        // Set even if nobody can be asked, so the next round is eight hours away in any case.
        lastAsk = world.Now;
        // Leaves out accounts that still have such a question waiting. It is looked for in the
        // text of the data, which is stored as JSON.
        foreach (var account in world.Store.Rows(static row => row.GetString(0), "SELECT account FROM player WHERE simulated = 0 AND account IS NOT NULL AND account NOT IN (SELECT receiver FROM app_request WHERE data LIKE $0)", $"%{Network.AskHeart}%"))
        {
            if (world.Store.Text("SELECT account FROM player WHERE simulated = 1 AND account IS NOT NULL ORDER BY random() LIMIT 1") is { } friend)
            {
                Network.Send(world.Store, friend, account, Network.AskHeart);
            }
        }
    }

    /// <summary>
    /// Callers take zero for nobody. The default exception of zero excludes no one.
    /// </summary>
    private int AnyMember(int team, int except = 0) =>
        world.Store.Number("SELECT id FROM player WHERE team = $0 AND simulated = 1 AND id <> $1 ORDER BY random() LIMIT 1", team, except);

    /// <summary>
    /// A time that can't be read counts as now, so whatever waits for an age isn't due yet.
    /// </summary>
    private TimeSpan Age(string time) => Texts.TryTime(time, out var then) ? world.Now - then : TimeSpan.Zero;
}
