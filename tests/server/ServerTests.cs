using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ServerTests : IDisposable
{
    private readonly ServerFixture house = new();

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    private static int Level
    {
        get => DataManager.GetInstance().GetDataWorld(1).UnlockState;
        set => DataManager.GetInstance().GetDataWorld(1).UnlockState = value;
    }

    public void Dispose() => house.Dispose();

    [Fact]
    public void A_new_device_gets_a_player_that_only_its_secret_opens_again()
    {
        house.Play("first");
        house.LogIn();
        var player = DataLoginUtils.SyncUserId;
        house.Play("first");
        house.LogIn();
        Assert.Equal(player, DataLoginUtils.SyncUserId);

        house.Play("thief");
        StoredSettings.SetText("SyncDeviceId", "RecordedDevice");
        StoredSettings.SetInt("SyncUserId", player);
        house.LogIn();
        Assert.NotEqual(player, DataLoginUtils.SyncUserId);
    }

    [Fact]
    public void The_account_brings_the_progress_back_after_the_device_was_emptied()
    {
        house.Play("first");
        house.LogIn();
        (Wallet.Gems, Level) = (321, 9);
        DataManager.GetInstance().SetItemUpgradeData(1, 2, 3);
        DataManager.GetDataModel().achievement.AddScoreAchiment(4, 17);
        SignIn();
        house.Push();

        house.DeleteDevice("first");
        house.Play("first");
        house.LogIn();
        SignIn();
        Assert.True(house.Game.RunUntil(static () => Wallet.Gems == 321, 30));
        Assert.Equal((9, 3, 17), (Level, DataManager.GetInstance().GetItemUpgradeData(1, 2), DataManager.GetDataModel().achievement.GetScoreAchiment(4)));
    }

    [Theory]
    [InlineData(12, 12)]
    [InlineData(6, 9)]
    public void Of_two_devices_the_one_that_is_further_counts_and_the_other_save_is_kept(int levelOfFirst, int expected)
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Level = 5;
        house.Push();
        house.CopyAccount("first", "second");

        house.Play("second");
        house.LogIn();
        SignIn();
        Assert.True(house.Game.RunUntil(static () => Level == 5, 30));
        (Level, Wallet.Gems) = (9, 50);
        house.Push();

        house.Play("first");
        Level = levelOfFirst;
        house.Game.Load(1);
        house.LogIn();
        var isAsked = house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 5);
        Assert.Equal(expected != levelOfFirst, isAsked);
        if (isAsked)
        {
            ConfirmLogin.Instance!.onClickConfirm();
            Assert.Single(Directory.GetFiles(DataFolder.File("replaced")));
        }
        house.Push();
        Assert.Equal(expected, Level);

        house.Play("second");
        house.LogIn();
        house.Game.Run(20);
        Assert.Equal(expected, Level);
    }

    [Fact]
    public void A_sign_in_that_is_cut_off_leaves_the_player_as_before()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        house.Push();
        house.CopyAccount("first", "second");

        house.Play("second");
        house.LogIn();
        DataLoginUtils.SyncFullName = "Ben";
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_login_by_cloud_username", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
        var isSignedIn = false;
        APIServerManager.Instance!.LoginByFacebook(done => isSignedIn = done);
        Assert.True(house.Game.RunUntil(() => isSignedIn, 10));
        house.Play("second");
        Assert.Equal(("Ben", 0), (DataLoginUtils.SyncFullName, DataLoginUtils.SyncLoginType));
    }

    [Fact]
    public void A_device_that_starts_goes_on_with_the_save_of_the_other_one()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Level = 5;
        GameSetting.SetTutorial("Tutorial11", 1);
        house.Push();
        var code = "";
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 5));

        house.Play("second");
        house.LogIn();
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => Level == 5, 30));
        GameSetting.SetTutorial("Tutorial11", 1);
        Level = 9;
        house.Push();

        house.Play("first");
        house.Game.Load(0);
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Name == "SceneMap1", 60));
        Assert.Equal((9, null), (Level, ConfirmLogin.Instance));
    }

    [Fact]
    public void Who_leaves_the_account_begins_anew_and_finds_everything_again_after_the_next_sign_in()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Level = 7;
        StoredSettings.SetInt(PolycyControl.Accepted, 1);
        house.Game.Load(1);
        Wallet.Gems = 12;
        UIController.Instance!.InitWarningLogout();
        GameLoop.Find<WarningLogout>()!.btnYes();
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Index == GameConstan.id_MainScene, 60));
        Assert.Equal((0, 12), (Wallet.Gems, GemsOnServer()));

        house.Game.Load(1);
        APIServerManager.Instance!.LoginByFacebook();
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 30));
        ConfirmLogin.Instance!.onClickConfirm();
        Assert.Equal((7, 12), (Level, Wallet.Gems));
    }

    [Fact]
    public void A_server_that_has_lost_everything_gets_the_save_and_the_account_again()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        Wallet.Gems = 44;
        house.Push();
        house.StartEmptyServer();
        house.Play("first");
        house.LogIn();
        house.Push();
        Assert.Equal((44, 0), (GemsOnServer(), DataLoginUtils.SyncLoginType));
        SignIn();
        Assert.Equal(1, house.Read("SELECT count(*) FROM player WHERE account IS NOT NULL"));
    }

    [Fact]
    public void A_server_that_has_lost_the_last_push_gets_it_again()
    {
        house.Play("first");
        house.LogIn();
        Wallet.Gems = 30;
        house.Push();
        house.StopServer();
        var former = File.ReadAllBytes(house.ServerFile);
        house.StartServer();
        Wallet.Gems = 44;
        house.Push();
        house.StopServer();
        File.WriteAllBytes(house.ServerFile, former);
        house.StartServer();
        house.Play("first");
        house.LogIn();
        house.Push();
        Assert.Equal((44, 44), (Wallet.Gems, GemsOnServer()));
    }

    [Fact]
    public void Another_server_gets_the_save_but_no_secret_of_the_last_one()
    {
        house.Play("first");
        house.LogIn();
        SignIn();
        (Wallet.Gems, Level) = (55, 6);
        var (device, account) = (DataLoginUtils.GetDeviceID(), DataManager.GetInstance().m_DataSocial.fbToken);
        using var elsewhere = new ServerFixture();
        DataLoginUtils.MoveTo(elsewhere.Address);
        Assert.NotEqual((device, account), (DataLoginUtils.GetDeviceID(), DataManager.GetInstance().m_DataSocial.fbToken));
        APIServerManager.Instance!.DoLogin();
        Assert.True(house.Game.RunUntil(() => elsewhere.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'") == 55, 30));
    }

    [Fact]
    public void The_passes_and_events_of_another_server_begin_anew()
    {
        var game = house.Play("cook");
        var data = DataManager.GetInstance();
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 60);
        LessonPlayer.KnowAll();
        var season = data.GetDataSeasonPass(1);
        (season.SSP_TIME_START, season.SSP_TIME_TO, season.SSP_POINT) = (In(-40), In(-10), 660);
        var bonus = data.GetDataBonusPass(1);
        (bonus.TIME_START, bonus.TIME_TO, bonus.OPENBONUSPASS, bonus.BONUSPASS_POINT, bonus.LevelUnlockBonusPass) = (In(-40), In(-28), 1, 300, 22);
        (data.m_DataCurrency.IDSSP, data.m_DataCurrency.IDBonusPass) = (1, 1);
        (data.m_DataCurrency.idEventFTPlay, data.m_DataCurrency.OpenPopupEvent, data.m_DataCurrency.idEventFTClaimed) = (1, 1, 1);
        (GameSetting.OpenFoodFest, GameSetting.NamedServer) = (1, "");
        StoredSettings.SetText(PlayerPrefKey.TIME_END_FOODFEST, In(-1));

        DataLoginUtils.MoveTo(house.Address);
        house.LogIn();
        game.Load("SceneMap1");
        game.Run(5);
        var isPrizeTaken = data.m_DataCurrency.idEventFTClaimed == GameSetting.EventInfo.id;
        Assert.Equal((0, 0, true, false), (data.GetCurrentSeasonPass().SSP_POINT, data.GetCurrentBonusPass().BONUSPASS_POINT, FoodFestController.IsOn, isPrizeTaken));

        static string In(double days) => GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(days));
    }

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
        var times = Environment.GetEnvironmentVariable("TALMORIA_LONG") == null ? 12 : 200;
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

    private void SignIn(string code = "")
    {
        var isDone = false;
        APIServerManager.Instance!.LoginByFacebook(done => isDone = done, code);
        Assert.True(house.Game.RunUntil(() => isDone && DataLoginUtils.SyncLoginType == 1, 10));
    }

    private int GemsOnServer() => house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'");
}
