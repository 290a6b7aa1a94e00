using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Questions, answers and pushes that get lost.</summary>
public sealed class ServerPushTests : AccountFixture
{
    [Fact]
    public void Wrong_late_and_missing_answers_lose_nothing()
    {
        house.Play("first");
        var chance = new Random(3);
        house.OnTheWay = (_, reply) => chance.Next(8) switch
        {
            0 => WebReply.Failure("too late"),
            1 => reply with { Content = reply.Content[..(reply.Content.Length / 2)] },
            2 => reply with { Content = "[]"u8.ToArray() },
            3 => WebReply.Failure("broken", 500),
            _ => reply,
        };
        APIServerManager.Instance!.DoLogin();
        Assert.True(house.Game.RunUntil(static () => APIServerManager.Instance!.isLogin, 300));
        for (var gems = 1; gems < 20; gems++)
        {
            Wallet.Gems = gems;
            if (gems == 7) house.StopServer();
            if (gems == 12) house.StartServer();
            house.Game.Run(10);
        }
        house.OnTheWay = null;
        house.Push();
        Assert.Equal(19, GemsOnServer());
    }

    [Theory]
    [InlineData("""{"status":0,"data":{"a":7}}""", true, 7)]
    [InlineData("""{"status":"0","data":"{\"a\":7}"}""", true, 7)]
    [InlineData("""{"status":"0","data":"Log in to use this network"}""", true, 0)]
    [InlineData("""{"status":"0","status":"0","data":{"a":7,"a":8}}""", false, 0)]
    [InlineData("<html>", false, 0)]
    [InlineData("5", false, 0)]
    public void An_answer_tells_what_can_be_read_of_it(string answer, bool isDone, int number)
    {
        var reply = APIResultBase.Parse(answer);
        Assert.Equal((isDone, number), (reply.IsSucessRequest(), reply.Number("a")));
    }

    [Theory]
    [InlineData("user_sync_data", new[] { 0, 502, 404, 504, 408, 0 }, new[] { 5, 7, 10, 14, 14 })]
    [InlineData("user_sync_data", new[] { 0, 0, 500, 503, 0 }, new[] { 5, 7, 15, 15 })]
    [InlineData("user_login_by_device_id", new[] { 200, 200, 200 }, new[] { 5, 5 })]
    public void What_has_failed_is_tried_again_later_and_later_unless_the_server_is_there(string call, int[] answers, int[] pauses)
    {
        var times = new List<double>();
        house.Play("first");
        if (call == "user_sync_data") house.LogIn();
        house.OnTheWay = (request, reply) =>
        {
            if (!request.Address.EndsWith(call, StringComparison.Ordinal) || times.Count == answers.Length) return reply;
            times.Add(Clock.Time);
            return answers[times.Count - 1] == 200 ? WebReply.Of("""{"status":"1"}""") : WebReply.Failure("no", answers[times.Count - 1]);
        };
        if (call != "user_sync_data") APIServerManager.Instance!.DoLogin();
        Wallet.Gems++;
        Assert.True(house.Game.RunUntil(() => times.Count == answers.Length, 120));
        Assert.Equal(pauses, times.Zip(times.Skip(1), static (one, next) => (int)Math.Round(next - one)));
    }

    [Fact]
    public void A_push_carries_what_has_changed_and_nothing_else()
    {
        var sent = "";
        house.Play("first");
        house.LogIn();
        house.Push();
        house.OnTheWay = (request, reply) =>
        {
            if (request.Address.EndsWith("user_sync_data", StringComparison.Ordinal)) sent = request.Fields.First(static field => field.Key == "data_sync").Value;
            return reply;
        };
        DataManager.GetDataModel().store.SetInt("thing", 1);
        DataManager.GetDataModel().store.Delete("thing");
        Wallet.Gems = 7;
        Wallet.Gems = 12;
        var changes = APIResultBase.ParseObject(DataSyncUtils.ToJsonLite())!;
        Assert.Equal(("""{"ch":{"pg":12}}""", """{"del":["thing"]}"""), ($"{changes["cr_i"]}", $"{changes["store_i"]}"));
        house.Push();
        Assert.Equal(changes.Select(static part => part.Key).Append("trail_i"), APIResultBase.ParseObject(sent)!.Select(static part => part.Key));
    }

    [Fact]
    public void What_changed_right_before_the_end_reaches_the_server_at_the_next_start()
    {
        house.Play("first");
        house.LogIn();
        house.Push();
        Wallet.Gems = 77;
        house.Play("first");
        house.LogIn();
        house.Game.Run(16);
        Assert.Equal(77, GemsOnServer());
    }

    [Fact]
    public void What_was_spent_after_a_lost_answer_stays_spent()
    {
        house.Play("first");
        house.LogIn();
        (Wallet.Gems, Level) = (100, 5);
        house.Push();
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_sync_data") ? WebReply.Failure("too late") : reply;
        Wallet.Gems = 200;
        Assert.True(house.Game.RunUntil(() => GemsOnServer() == 200, 40));
        Wallet.Gems = 30;
        house.IsCut = true;
        house.Game.Run(20);

        house.IsCut = false;
        house.OnTheWay = null;
        house.Play("first");
        house.LogIn();
        house.Push();
        Assert.Equal((30, 30), (Wallet.Gems, GemsOnServer()));
    }

    [Fact]
    public void What_the_server_has_confirmed_outlives_every_kill()
    {
        var times = LongRun.IsOn ? 200 : 12;
        var chance = new Random(5);
        house.Play("first");
        house.LogIn();
        for (var round = 1; round <= times; round++)
        {
            Wallet.Gems += 1;
            var (gems, confirmed) = (Wallet.Gems, GemsOnServer());
            house.Game.Run(chance.NextDouble() * 20);
            var isConfirmed = GemsOnServer() == gems;
            if (chance.Next(3) == 0)
            {
                house.StopServer();
                house.StartServer();
            }
            house.Play("first", isKilled: true);
            house.LogIn();
            house.Game.Run(16);
            Assert.InRange(Wallet.Gems, isConfirmed ? gems : confirmed, gems);
            Assert.Equal(Wallet.Gems, GemsOnServer());
        }
    }

    [Fact]
    public void Two_players_of_a_team_hear_each_other_also_after_the_connection_was_lost()
    {
        house.Play("first");
        house.LogIn();
        Ask("team_create", ("team_name", "Cooks"));
        Assert.True(house.Game.WaitFor(static () => GameSocketManager.Instance!.IsOpen));
        using var other = house.PlayBeside("second");
        other.Do(static (game, _) =>
        {
            APIServerManager.Instance!.DoLogin();
            Assert.True(game.RunUntil(static () => APIServerManager.Instance!.isLogin, 30));
            APIServerManager.Instance!.SendPostAPI("team_join", [("team_id", 1)], static _ => { });
            Assert.True(game.WaitFor(static () => GameSocketManager.Instance!.IsOpen));
            return "";
        });
        Assert.Equal("Hello", Hear("Hello"));
        house.StopServer();
        Assert.True(house.Game.WaitFor(static () => !GameSocketManager.Instance!.IsOpen));
        house.StartServer();
        Assert.True(house.Game.WaitFor(static () => GameSocketManager.Instance!.IsOpen, 10));
        Assert.Equal("שלום 👋", Hear("שלום 👋"));

        string? Hear(string said)
        {
            var heard = "";
            EventManager.onNewMsgRecieveEvent += message => heard = message.msg;
            other.Do(static (game, text) =>
            {
                Assert.True(game.WaitFor(static () => GameSocketManager.Instance!.IsOpen, 10));
                GameSocketManager.Instance!.SendChatMsg(text);
                return "";
            }, said);
            house.Game.WaitFor(() => heard == said);
            return heard;
        }
    }

    [Fact]
    public void The_connection_of_a_game_that_was_killed_goes_with_it()
    {
        house.Play("first");
        house.LogIn();
        var connection = GameSocketManager.Instance!;
        Assert.True(house.Game.WaitFor(() => connection.IsOpen));
        house.Play("second", isKilled: true);
        Assert.True(house.Game.WaitFor(() => !connection.IsOpen));
    }

    private void Ask(string protocol, params (string Name, object Value)[] fields)
    {
        var isDone = false;
        APIServerManager.Instance!.SendPostAPI(protocol, fields, reply => isDone = reply.IsSucessRequest());
        Assert.True(house.Game.RunUntil(() => isDone, 5), protocol);
    }
}
