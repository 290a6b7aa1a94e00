using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TeamTests : IDisposable
{
    private readonly ServerFixture house = new();
    private readonly HeadlessGame game;
    private readonly SecondGame other;

    public TeamTests()
    {
        game = house.Play("first");
        other = house.PlayBeside("second");
        HubPlayer.Open(game, "Anna");
        other.Do(HubPlayer.Open, "Ben");
    }

    public void Dispose()
    {
        other.Dispose();
        house.Dispose();
    }

    [Fact]
    public void Two_players_found_join_talk_help_and_part()
    {
        Meet();
        HubPlayer.Write(game, "Hello Ben");
        other.Do(HubPlayer.See, "Hello Ben");
        HubPlayer.Press(game, "Ask for hearts");
        other.Do(HubPlayer.Press, "Help");
        HubPlayer.Press(game, "Go");
        HubPlayer.Press(game, "Claim");
        Assert.True(game.WaitFor(static () => GameConstan.GetHeart() == 3));

        HubPlayer.Press(game, "My team");
        HubPlayer.Press(game, "Ben");
        HubPlayer.PressPicture(game, "close_red");
        other.Do(HubPlayer.See, "Find a team");
        HubPlayer.Miss(game, "Ben");
        other.Do(HubPlayer.Write, "Forks");
        other.Do(HubPlayer.Press, "Create  20");
        other.Do(HubPlayer.See, "Ben joined the team.");
        HubPlayer.Press(game, "Rankings");
        HubPlayer.See(game, "Forks");
    }

    [Fact]
    public void Who_asks_to_join_a_private_team_waits_for_its_owner()
    {
        HubPlayer.Write(game, "Spoons");
        HubPlayer.PressPicture(game, "arrow_right");
        HubPlayer.Press(game, "Create  20");
        HubPlayer.See(game, "Anna joined the team.");
        AskToJoin();
        HubPlayer.See(game, "Ben wants to join the team.");
        other.Do(HubPlayer.PressHastily, "Cancel request");
        HubPlayer.Miss(game, "Ben wants to join the team.");
        other.Do(HubPlayer.PressHastily, "Join");
        HubPlayer.Press(game, "Yes");
        other.Do(HubPlayer.See, "Ben joined the team.");
        HubPlayer.Miss(game, "Ben wants to join the team.");
    }

    [Theory]
    [InlineData("Anna", "Anna")]
    [InlineData("Anna \uE123", "Anna \uE123")]
    [InlineData("\uE123\uE124", "Chef7")]
    [InlineData("", "Chef7")]
    public void A_name_in_letters_that_this_machine_lacks_is_told_by_a_number(string chosen, string shown) => Assert.Equal(shown, CookName.Of(7, chosen));

    [Fact]
    public void What_happened_while_the_connection_was_lost_is_seen_when_it_is_back()
    {
        Meet();
        house.StopServer();
        Assert.True(game.WaitFor(static () => !GameSocketManager.Instance!.IsOpen));
        HubPlayer.Write(game, "Are you there?");
        house.StartServer();
        Assert.True(game.WaitFor(static () => InputTexts.All(static text => text.Length == 0), 10));
        other.Do(HubPlayer.See, "Are you there?");
        Assert.Equal(1, house.Read("SELECT count(*) FROM message WHERE kind = -1"));

        other.Do(GoOffline);
        HubPlayer.Press(game, "My team");
        HubPlayer.Press(game, "Ben");
        HubPlayer.PressPicture(game, "close_red");
        HubPlayer.Miss(game, "Ben");
        other.Do(GoOnline);
        other.Do(HubPlayer.See, "Find a team");
    }

    [Fact]
    public void An_answer_that_gets_lost_changes_nothing_of_what_the_server_has_done()
    {
        house.OnTheWay = LoseFirst("team_create");
        HubPlayer.Write(game, "Spoons");
        HubPlayer.Press(game, "Create  20");
        HubPlayer.See(game, "Anna joined the team.");
        AskToJoin();
        HubPlayer.Press(game, "Ask for hearts");
        other.Do(HubPlayer.Press, "Help");
        HubPlayer.Press(game, "Go");
        house.OnTheWay = LoseFirst("email_user_claim_gift");
        HubPlayer.Press(game, "Claim");
        game.Run(1);
        Assert.Equal(2, GameConstan.GetHeart());
        MailClaims.Finish();
        MailClaims.Finish();
        game.Run(1);
        Assert.Equal(3, GameConstan.GetHeart());
    }

    private static IEnumerable<string> InputTexts => GameLoop.All<InputField>().Select(static input => input.Text);

    private static Func<WebRequest, WebReply, WebReply> LoseFirst(string protocol)
    {
        var isLost = false;
        return (request, reply) =>
        {
            if (isLost || !request.Address.EndsWith(protocol, StringComparison.Ordinal)) return reply;
            isLost = true;
            return WebReply.Failure("lost");
        };
    }

    private static string GoOffline(HeadlessGame game, string _)
    {
        EventManager.RaiseBeforeLoginEvent();
        return "";
    }

    private static string GoOnline(HeadlessGame game, string _)
    {
        EventManager.RaiseAfterLoginEvent();
        return "";
    }

    private void Meet()
    {
        HubPlayer.Write(game, "Spoons");
        HubPlayer.Press(game, "Create  20");
        HubPlayer.See(game, "Anna joined the team.");
        Assert.Equal(30, GameConstan.GetGem());
        AskToJoin();
        HubPlayer.See(game, "Ben joined the team.");
    }

    private void AskToJoin()
    {
        other.Do(HubPlayer.Press, "Join");
        other.Do(HubPlayer.Press, "Spoons");
        other.Do(HubPlayer.Press, "Join");
    }
}
