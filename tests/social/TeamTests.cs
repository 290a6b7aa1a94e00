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

        HubPlayer.PressPicture(game, "Badge");
        Assert.Equal((int)SocialTab.MyTeam, UISocialHandle.instance!.btnMenu.Selected);
        foreach (var step in (string[])["Rankings", "Spoons", "Ben"]) HubPlayer.Press(game, step);
        HubPlayer.PressPicture(game, "close_red");
        HubPlayer.Press(game, "Remove");
        other.Do(HubPlayer.See, "You no longer belong to the team Spoons.");
        other.Do(HubPlayer.Press, "OK");
        HubPlayer.Miss(game, "Ben");
        other.Do(HubPlayer.Write, "Forks");
        other.Do(HubPlayer.Press, "Create  20");
        other.Do(HubPlayer.See, "Ben joined the team.");
        HubPlayer.PressPicture(game, "Close");
        HubPlayer.Press(game, "Worldwide");
        HubPlayer.See(game, "Forks");
    }

    [Fact]
    public void A_second_booster_has_to_wait_but_not_for_a_clock_that_was_ahead()
    {
        Meet();
        AskForBooster();
        HubPlayer.Press(game, "Ask");
        other.Do(HubPlayer.See, "Anna");
        Assert.True(game.WaitFor(() => house.Read("SELECT count(*) FROM message WHERE kind = 1") == 1));
        AskForBooster();
        HubPlayer.See(game, "Wait 2");
        Assert.False(CanAsk());
        UISocialHandle.instance!.Back();
        house.Write("UPDATE help_time SET until = '2099/01/01 00:00:00'");
        var isTold = false;
        EventManager.onGetRequestTimeEvent += (_, _, _) => isTold = true;
        AskForBooster();
        Assert.True(game.WaitFor(() => isTold));
        Assert.True(game.WaitFor(CanAsk));

        static bool CanAsk() => GameLoop.Find<AskBoostController>()!.GameObject.GetAll<Button>().Single(static button => button.Name == "wide_green").Interactable;

        void AskForBooster()
        {
            AskBoostController.Open();
            game.Run(1);
            Taps.Press(GameLoop.Find<AskBoostController>()!.GameObject.GetAll<BoosterSlot>().First().Button);
            game.Step(2);
        }
    }

    [Fact]
    public void Who_belongs_to_another_team_leaves_it_to_join()
    {
        HubPlayer.Write(game, "Spoons");
        HubPlayer.Press(game, "Create  20");
        HubPlayer.See(game, "Anna joined the team.");
        other.Do(HubPlayer.Write, "Forks");
        other.Do(HubPlayer.Press, "Create  20");
        other.Do(HubPlayer.See, "Ben joined the team.");
        foreach (var step in (string[])["Rankings", "Spoons", "Join", "Join"]) other.Do(HubPlayer.Press, step);
        other.Do(HubPlayer.See, "Anna joined the team.");
        HubPlayer.See(game, "Ben joined the team.");
        Assert.Equal((2, 0), (house.Read("SELECT count(*) FROM player WHERE team = (SELECT id FROM team WHERE name = 'Spoons')"), house.Read("SELECT count(*) FROM player WHERE team = (SELECT id FROM team WHERE name = 'Forks')")));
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

    [Fact]
    public void Who_belongs_to_a_team_stays_there_until_a_private_one_has_agreed()
    {
        HubPlayer.Write(game, "Spoons");
        HubPlayer.PressPicture(game, "arrow_right");
        HubPlayer.Press(game, "Create  20");
        HubPlayer.See(game, "Anna joined the team.");
        other.Do(HubPlayer.Write, "Forks");
        other.Do(HubPlayer.Press, "Create  20");
        other.Do(HubPlayer.See, "Ben joined the team.");
        foreach (var step in (string[])["Rankings", "Spoons"]) other.Do(HubPlayer.Press, step);
        foreach (var answer in (string[])["No", "Yes"])
        {
            foreach (var step in (string[])["Join", "Join"]) other.Do(HubPlayer.Press, step);
            other.Do(HubPlayer.See, "Cancel request");
            Assert.Equal(2, house.Read("SELECT count(*) FROM team"));
            HubPlayer.Press(game, answer);
        }
        other.Do(HubPlayer.See, "Anna joined the team.");
        Assert.Equal(1, house.Read("SELECT count(*) FROM team"));
    }

    [Theory]
    [InlineData("Anna", "Anna")]
    [InlineData("Anna \uE123", "Anna \uE123")]
    [InlineData("\uE123\uE124", "Chef7")]
    [InlineData("", "Chef7")]
    public void A_name_in_letters_that_this_machine_lacks_is_told_by_a_number(string chosen, string shown) => Assert.Equal(shown, CookName.Of(7, chosen));

    [Fact]
    public void Who_becomes_the_owner_is_asked_what_the_last_one_left_open()
    {
        Meet();
        house.Write("INSERT INTO player (id, name) VALUES (99, 'Cleo')");
        house.Write("INSERT INTO join_request SELECT 99, id FROM team");
        house.Write("INSERT INTO message (team, player, kind, time) SELECT id, 99, 5, '2026-01-01 00:00:00' FROM team");
        foreach (var step in (string[])["My team", "Leave", "Leave"]) HubPlayer.Press(game, step);
        HubPlayer.See(game, "Find a team");
        other.Do(HubPlayer.See, "Cleo wants to join the team.");
        other.Do(SpeakGerman);
        other.Do(HubPlayer.See, "Anna hat das Team verlassen.");
    }

    [Fact]
    public void A_double_tap_answers_one_of_those_who_want_to_join()
    {
        Meet();
        house.Write("INSERT INTO player (id, name) VALUES (98, 'Cleo'), (99, 'Dora')");
        house.Write("INSERT INTO join_request SELECT player.id, team.id FROM player, team WHERE player.id > 97");
        house.Write("INSERT INTO message (team, player, kind, time) SELECT team, player, 5, '2030/01/02 12:00:00' FROM join_request");
        foreach (var tab in (string[])["My team", "Chat"]) HubPlayer.Press(game, tab);
        foreach (var name in (string[])["Cleo", "Dora"]) HubPlayer.See(game, $"{name} wants to join the team.");
        var button = GameLoop.All<ItemMsgAcceptTeam>().Single(static question => question.data.user_id == 98).GameObject.GetAll<Button>().Last().GameObject;
        var place = button.ToCanvas(button.Rect.Center);
        game.Tap(place);
        HubPlayer.Miss(game, "Cleo");
        game.Tap(place);
        game.Run(1);
        Assert.Equal(99, house.Read("SELECT sum(player) FROM join_request"));
    }

    [Fact]
    public void Whoever_opens_the_hub_sees_the_stars_that_teammates_have_now()
    {
        Meet();
        UISocialHandle.instance!.Hide();
        game.Run(1);
        house.Write("UPDATE player SET star = 177 WHERE name = 'Ben'");
        UIController.Instance!.InitPopupUISocial();
        HubPlayer.See(game, "177");
    }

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
        HubPlayer.Press(game, "Remove");
        HubPlayer.Miss(game, "Ben");
        other.Do(GoOnline);
        other.Do(HubPlayer.Press, "OK");
        other.Do(HubPlayer.See, "Find a team");
    }

    [Fact]
    public void Hearts_that_came_while_the_connection_was_lost_are_marked_when_it_is_back()
    {
        Meet();
        other.Do(HubPlayer.Press, "Ask for hearts");
        HubPlayer.See(game, "I need hearts!");
        other.Do(GoOffline);
        HubPlayer.Press(game, "Help");
        HubPlayer.See(game, "1/3");
        other.Do(GoOnline);
        Assert.Equal("1", other.Do(CountHearts));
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
        HubPlayer.Miss(game, "Claim");
    }

    [Fact]
    public void Who_has_asked_to_join_can_take_it_back_though_the_answer_got_lost()
    {
        other.Do(HubPlayer.Write, "Spoons");
        other.Do(HubPlayer.PressPicture, "arrow_right");
        other.Do(HubPlayer.Press, "Create  20");
        other.Do(HubPlayer.See, "Ben joined the team.");
        house.OnTheWay = LoseFirst("team_join");
        foreach (var step in (string[])["Rankings", "Spoons", "Join", "Cancel request"]) HubPlayer.Press(game, step);
        other.Do(HubPlayer.Miss, "Anna wants to join the team.");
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

    // The hub is closed while the settings are open.
    private static string SpeakGerman(HeadlessGame game, string _)
    {
        UISocialHandle.instance!.Hide();
        game.Run(1);
        LanguageChoice.Choose("German");
        UIController.Instance!.InitPopupUISocial();
        return "";
    }

    private static string CountHearts(HeadlessGame game, string argument)
    {
        game.WaitFor(static () => GameSetting.NumHearts > 0);
        return $"{GameSetting.NumHearts}";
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
