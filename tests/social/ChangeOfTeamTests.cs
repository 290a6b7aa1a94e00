using System.Text.Json.Nodes;

namespace Talmoria.Tests;

/// <summary>Who belongs to a team and wants to join another one keeps the own team until the other one takes him.</summary>
public sealed class ChangeOfTeamTests : BareServerFixture
{
    private readonly string owner;
    private readonly string player;

    public ChangeOfTeamTests()
    {
        Start();
        (owner, player) = (LogIn("owner"), LogIn("player"));
        Found(owner, "Spoons", isPrivate: true);
        Found(player, "Forks");
    }

    private string Own => Read("SELECT coalesce((SELECT name FROM team WHERE id = player.team), '') FROM player WHERE id = 2")[0];

    [Theory]
    [InlineData("DELETE FROM team WHERE id = 1", "AboutTeam/Ended")]
    [InlineData("UPDATE team SET require_star = 9 WHERE id = 1", "Social/TipText_dont_have_star")]
    [InlineData("INSERT INTO player (team) SELECT 1 FROM pragma_function_list LIMIT 29", "this_team_is_full_msg")]
    public void Who_is_refused_is_told_why(string change, string reason)
    {
        Read(change);
        Assert.Equal((reason, "Forks"), ($"{Join("1")["data"]!["msg"]}", Own));
    }

    [Theory]
    [InlineData(2, "", "Spoons")]
    [InlineData(4, "", "Forks")]
    [InlineData(4, "team_leave", "Spoons")]
    [InlineData(0, "team_request_cancel", "Forks")]
    [InlineData(0, "team_join", "Knives")]
    public void An_owner_can_take_somebody_who_still_waits(int days, string meanwhile, string team)
    {
        Found(LogIn("third"), "Knives");
        Join("1");
        Assert.Equal("1", $"{Ask(player, "team_me")["data"]!["asked_team"]}");
        if (meanwhile.Length > 0) Ask(player, meanwhile, ("team_id", "3"));
        Time.Move(TimeSpan.FromDays(days));
        Ask(owner, "team_request_accept", ("team_id", "1"), ("user_id_request", "2"));
        Assert.Equal((team, "0"), (Own, $"{Ask(player, "team_me")["data"]!["asked_team"]}"));
        Assert.Equal(team == "Forks", Read("SELECT name FROM team").Contains("Forks"));
        Assert.Empty(Read("SELECT text FROM message WHERE kind = 5"));
    }

    private void Found(string founder, string name, bool isPrivate = false) => Ask(founder, "team_create", ("team_name", name), ("team_type", isPrivate ? "1" : "0"));

    private JsonNode Join(string team) => Ask(player, "team_join", ("team_id", team));
}
