using System.Text.Json.Nodes;

namespace Talmoria.Tests;

public sealed class TournamentRivalTests : BareServerFixture
{
    private const int PointsOfRound = 15;

    private static readonly DateTimeOffset Monday = new(2030, 1, 7, 0, 0, 0, TimeSpan.Zero);

    [Theory]
    [InlineData(0, 4)]
    [InlineData(0, 3)]
    [InlineData(2, 4)]
    [InlineData(3, 3)]
    [InlineData(4, 4)]
    public void Some_rounds_a_day_end_in_the_middle_with_a_rival_close_above_whenever_one_joins(int firstDay, int roundsADay)
    {
        Time.Move(Monday.AddDays(firstDay).AddHours(18) - Time.GetUtcNow());
        Start(hasPeople: true);
        var session = LogIn("cook");
        var cook = Read("SELECT id || '' FROM player WHERE simulated = 0")[0];
        var tournament = $"{Ask(session, "event_ft_get_current")["data"]![0]!["id"]}";
        for (var day = firstDay; day < 5; day++)
        {
            for (var round = 0; round < roundsADay; round++)
            {
                Ask(session, "event_ft_add_multi", ("list_score", $$"""{"event_id":{{tournament}},"score":{{PointsOfRound}}}"""));
                var (_, above) = Ranking();
                Assert.InRange(above, 0, 4 * PointsOfRound);
            }
            Time.Move(TimeSpan.FromDays(1));
        }
        Assert.InRange(Ranking().Place, 4, 20);

        // The place, and how many points the next one is ahead.
        (int Place, int Above) Ranking()
        {
            var rows = Ask(session, "event_ft_get_leaderboard", ("event_id", tournament))["data"]!.AsArray();
            var mine = rows.IndexOf(rows.First(row => $"{row!["user_id"]}" == cook));
            return (mine + 1, mine == 0 ? 0 : Score(rows[mine - 1]) - Score(rows[mine]));
        }

        static int Score(JsonNode? row) => (int)row!["score"]!;
    }
}
