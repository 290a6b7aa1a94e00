using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>One player on several devices, and a game that ends just when the server has its save.</summary>
public sealed class DeviceTests : IDisposable
{
    private const string AnotherDevicePushed = "UPDATE pushed SET revision = revision + 1, time = '2030/01/02 13:00:00'; DELETE FROM save WHERE part = 'trail_i'";

    private readonly ServerFixture house = new();

    private static DataManager Data => DataManager.GetInstance();

    private static DataCurrency Wallet => Data.m_DataCurrency;

    private static (int Gems, int Upgrade, int Stars) Progress
    {
        get => (Wallet.Gems, Data.GetItemUpgradeData(1, 2), Data.GetLevelStage(1, 5));
        set
        {
            Wallet.Gems = value.Gems;
            Data.SetItemUpgradeData(1, 2, value.Upgrade);
            Data.SetLevelStage(1, 5, value.Stars);
        }
    }

    private static int Level
    {
        get => Data.GetDataWorld(1).UnlockState;
        set => Data.GetDataWorld(1).UnlockState = value;
    }

    public void Dispose() => house.Dispose();

    [Fact]
    public void A_choice_of_saves_outlives_the_way_to_another_world()
    {
        Begin("first");
        (Level, Data.GetDataWorld(2).UnlockState) = (90, 3);
        house.Push();
        house.Game.Load(1);
        house.Game.Run(1);
        house.Write("UPDATE save SET value = json_set(value, '$.unlock', 4) WHERE part = 'world2_i'");
        house.Write(AnotherDevicePushed);

        UIController.Instance!.LoadingMap(2);
        Wallet.Gems = 500;
        house.Game.Run(0.2);
        APIServerManager.Instance!.DoSyncData();
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Name == "SceneMap2", 30));
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null || Data.GetDataWorld(2).UnlockState == 4, 60), "nobody is asked, and the other device's save doesn't come");
    }

    [Fact]
    public void What_was_just_bought_stays_when_the_other_device_has_come_no_further()
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        house.Game.Load(1);
        house.Game.Run(1);
        house.Write(AnotherDevicePushed);
        Progress = (10, 3, 0);
        house.Game.Run(20);
        Assert.Null(ConfirmLogin.Instance);
        Assert.Equal((10, 3, 0), Progress);
    }

    [Fact]
    public void A_save_that_was_kept_stays_kept_when_the_game_ends_before_the_server_has_it()
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        house.Write(AnotherDevicePushed);
        Progress = (10, 3, 0);
        var pushes = 0;
        house.OnTheWay = (request, reply) =>
        {
            // The first push brings the other save, and the network goes.
            if (request.Address.EndsWith("user_sync_data", StringComparison.Ordinal)) house.IsCut = ++pushes == 1;
            return reply;
        };
        Assert.True(house.Game.RunUntil(static () => DataLoginUtils.SyncForceLastDeviceId == 1, 60));
        house.Play("first");
        (house.OnTheWay, house.IsCut) = (null, false);
        house.LogIn();
        house.Push();
        Assert.Equal(((10, 3, 0), 10), (Progress, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'")));
    }

    [Fact]
    public void A_device_that_is_only_opened_takes_over_what_the_other_one_has_done()
    {
        var code = "";
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 10));
        Begin("second", code);
        house.Game.Run(20);
        house.Push();

        Resume("first");
        Progress = (10, 3, 3);
        new RewardGrant("test").Give(REWARD_TYPE.HeartIntiny, 120);
        house.Push();
        Resume("second");
        var onSecond = Progress;
        Assert.True(GameSetting.CheckImmortalHeart());
        Resume("first");
        Assert.Equal(((10, 3, 3), (10, 3, 3)), (onSecond, Progress));
    }

    [Fact]
    public void What_was_pushed_again_after_a_lost_answer_isnt_taken_for_an_older_state()
    {
        var code = "";
        Begin("first");
        Level = 12;
        house.Push();
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 10));
        Begin("second", code);
        house.Game.Run(20);

        Play("first", 13);
        Resume("second");
        Assert.Equal(13, Level);
        house.IsCut = true;
        Level = 14;
        house.Game.Run(5);
        house.IsCut = false;
        Play("first", 16);
        Resume("second");
        Assert.Equal((16, 16), (Level, house.Read("SELECT json_extract(value, '$.unlock') FROM save WHERE part = 'world1_i' AND player = (SELECT player FROM account)")));

        void Play(string device, int level)
        {
            house.OnTheWay = null;
            house.Play(device);
            house.LogIn();
            house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_sync_data", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
            Level = level;
            house.Game.Run(60);
            house.OnTheWay = null;
        }
    }

    [Fact]
    public void What_a_device_gives_by_itself_when_it_is_opened_doesnt_count_as_played()
    {
        Begin("first");
        LessonPlayer.KnowAll();
        (Level, Progress) = (40, (50, 1, 0));
        house.Push();
        house.CopyAccount("first", "second");
        Begin("second");
        house.Game.Run(60);
        house.Push();

        foreach (var days in (int[])[1, 7, 30])
        {
            house.Time.Move(TimeSpan.FromDays(days));
            house.IsCut = true;
            house.Play("second");
            house.Game.Load(0);
            Assert.True(house.Game.RunUntil(static () => Scenes.Current.Name == "SceneMap1", 60));
            house.Game.Run(60);
        }
        Assert.True(Wallet.Gems > 50);
        house.IsCut = false;
        Resume("first");
        Progress = (10, 3, 3);
        house.Push();
        Resume("second");
        Assert.Equal((10, 3, 3), Progress);
    }

    [Fact]
    public void The_save_that_stays_replaces_the_other_one_whole()
    {
        house.Play("first");
        house.LogIn();
        Level = 5;
        Data.GetDataRes(7).UnlockRes = "ok";
        SignIn();
        house.Push();
        house.CopyAccount("first", "second");
        house.CopyAccount("first", "third");

        house.Play("second");
        house.LogIn();
        Level = 30;
        SignIn();
        house.Game.Run(5);
        house.Push();
        Assert.Equal(30, Level);

        Begin("third");
        Assert.True(house.Game.RunUntil(static () => Level == 30, 30));
        Assert.Equal("", Data.GetDataRes(7).UnlockRes);
    }

    [Fact]
    public void A_game_that_ends_right_after_a_push_keeps_the_day_and_the_free_hearts()
    {
        house.Play("first");
        house.LogIn();
        (Level, Wallet.Gems) = (20, 50);
        StoredSettings.SetText(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
        new RewardGrant("test").Give(REWARD_TYPE.HeartIntiny, 120);
        house.Push();
        house.Game.Run(20);
        house.Time.Move(TimeSpan.FromMinutes(1));
        // The settings are written once a second, and this has just been done.
        StoredSettings.Save();
        StoredSettings.Flush();
        house.Game.Step();
        Wallet.Gems++;
        APIServerManager.Instance!.DoSyncData();
        Assert.True(house.Game.RunUntil(static () => DataLoginUtils.SyncPush.Length == 0, 1));

        house.Play("first", isKilled: true);
        house.LogIn();
        house.Game.Run(5);
        Assert.Equal((51, true, true), (Wallet.Gems, StoredSettings.Has(PlayerPrefKey.FREE_SPIN_DAILY), GameSetting.CheckImmortalHeart()));
    }

    /// <summary>What was won a moment before the game ended, or was left open and put to sleep.</summary>
    [Theory]
    [InlineData("claim", "close")]
    [InlineData("claim", "kill")]
    [InlineData("win", "close")]
    [InlineData("win", "kill")]
    [InlineData("spend", "close")]
    [InlineData("spend", "turn away")]
    [InlineData("claim while pushing", "close")]
    [InlineData("claim after another device was opened", "close")]
    [InlineData("claim a mail", "close")]
    public void What_was_done_last_is_there_on_the_next_device(string deed, string end)
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        house.Game.Run(20);
        if (deed == "claim while pushing")
        {
            house.Held = "user_sync_data";
            Wallet.Gems--;
            APIServerManager.Instance!.DoSyncData();
            house.Game.Run(1);
            house.Held = null;
        }
        if (deed == "claim after another device was opened") house.Write("UPDATE pushed SET revision = revision + 1, time = '2030/01/02 13:00:00'");
        switch (deed)
        {
            case "win":
                (GameSetting.Num_Levels, Wallet.Gems) = (5, 60);
                SetKeyPrefsGameWin.SetKeyPrefs(1);
                break;
            case "spend":
                Wallet.CostGem(10);
                break;
            case "claim a mail":
                house.Held = "email_user_claim_gift";
                MailClaims.Claim(1, [new GameRewardItem { type = (int)REWARD_TYPE.Gems, quantity = 5 }]);
                house.Game.Run(1);
                house.Held = null;
                break;
            default:
                new RewardGrant("test").Give(REWARD_TYPE.Gems, 5);
                break;
        }
        var gems = deed == "claim a mail" ? 55 : Wallet.Gems;
        if (end == "kill") house.Game.Run(0.2);
        if (end == "turn away") GameLoop.Pause(true);
        if (end == "close") GameLoop.Post(house.LetGo);
        house.Play("second", isKilled: end != "close");
        Assert.Equal(gems, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'"));
    }

    [Fact]
    public void Who_has_only_missed_an_answer_goes_on_with_what_another_device_has_done_since()
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_sync_data", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
        Wallet.CostGem(10);
        house.Game.Run(20);
        house.Write("""UPDATE save SET value = json_set(value, '$."' || (value ->> 'count') || '"', 76800, '$.count', (value ->> 'count') + 1) WHERE part = 'trail_i'""");
        house.Write("UPDATE save SET value = json_set(value, '$.pg', 33) WHERE part = 'cr_i'");
        house.Write("UPDATE pushed SET revision = revision + 1, time = '2030/01/02 13:00:00', push = 'other.1'");
        house.OnTheWay = null;
        house.Game.Run(60);
        Assert.Equal(33, Wallet.Gems);
    }

    [Fact]
    public void A_server_that_doesnt_answer_keeps_no_window_open()
    {
        Begin("first");
        house.Push();
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        StoredSettings.SetText("SERVER_API_BASE_URL", $"http://{silent.LocalEndpoint}");
        Services.Web = new HttpWeb();
        Wallet.Gems++;
        var start = Stopwatch.GetTimestamp();
        GameLoop.Quit();
        Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 0.9, 10);
    }

    [Fact]
    public void Who_closes_the_game_when_asked_for_a_save_stays_signed_in()
    {
        var code = AccountWith(level: 12);
        house.Play("second");
        GameSetting.SetTutorial("Tutorial11", 1);
        house.Game.Load(1);
        house.LogIn();
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 10));
        Resume("second");
        Assert.Equal((12, 1), (Level, DataLoginUtils.SyncLoginType));
    }

    [Fact]
    public void A_new_device_goes_on_by_a_code_without_playing_the_first_level()
    {
        var code = AccountWith(level: 12);
        var game = house.Play("second");
        game.Load(0);
        Assert.True(game.RunUntil(static () => GameLoop.Find<PolycyControl>() != null && APIServerManager.Instance!.isLogin, 10));
        Press("Code");
        game.Run(1);
        GameLoop.Find<OtherDevice>()!.GameObject.GetAll<InputField>().Single().Text = code;
        GameLoop.Find<OtherDevice>()!.SignIn();
        Assert.True(game.RunUntil(static () => GameLoop.Find<OtherDevice>() == null, 5));
        Press("Accept");
        Assert.True(game.RunUntil(static () => Scenes.Current.Name == "SceneMap1", 30));
        Assert.Equal(12, Level);

        static void Press(string button) => Taps.Press(GameLoop.Find<PolycyControl>()!.GameObject.GetAll<Button>().Single(found => found.Name == button));
    }

    /// <summary>The server was away when the game began.</summary>
    [Fact]
    public void The_friends_button_asks_again_where_the_player_is()
    {
        house.Play("first");
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("country", StringComparison.Ordinal) ? WebReply.Of("""{"countryCode":"GB","country":"United Kingdom"}""") : reply;
        house.LogIn();
        Assert.Equal("United States", DataLoginUtils.PlayerCountry);
        ButtonMap.clickBtnSocial();
        house.Game.Run(1);
        Assert.Equal(1, house.Read("SELECT count(*) FROM player WHERE country = 'United Kingdom'"));
    }

    [Fact]
    public void An_old_login_that_is_refused_late_doesnt_sign_out_who_has_signed_in_anew()
    {
        var code = AccountWith(level: 12);
        Begin("second");
        house.Push();
        house.Write("DELETE FROM account_token WHERE account <> (SELECT account FROM account_code)");
        house.Held = "user_login_by_cloud_username";
        APIServerManager.Instance!.DoLogin();
        house.Game.Run(1);
        house.Held = null;
        SignIn(code);
        house.Game.Run(5);
        house.LetGo();
        house.Game.Run(20);
        Assert.Equal((12, 1), (Level, DataLoginUtils.SyncLoginType));
    }

    [Fact]
    public void The_map_and_the_hearts_are_those_of_the_save_that_was_taken()
    {
        var code = AccountWith(level: 60, change: static () => new RewardGrant("test").Give(REWARD_TYPE.HeartIntiny, 120));
        house.Play("second");
        house.Game.Load(0);
        GameSetting.SetTutorial("Tutorial11", 1);
        house.Game.Load(1);
        house.LogIn();
        GameSetting.Num_LevelsTmp = 1;
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 10));
        ConfirmLogin.Instance!.onClickConfirm();
        Assert.True(house.Game.RunUntil(static () => Level == 60 && LoadingNew.Instance == null, 30));
        Assert.True(ManagerHeart.Instance!.isActiveinfinityHeart);
        Assert.InRange(ManageLevel.Instance!.NodeOf(60)!.Position.X, -640, 640);
    }

    [Fact]
    public void What_was_earned_while_the_clock_was_ahead_lasts_no_longer_on_the_next_device()
    {
        var code = AccountWith(level: 20, change: () =>
        {
            house.Game.Time.UtcNow += TimeSpan.FromDays(365);
            new RewardGrant("test").Give(REWARD_TYPE.InfinityBoost3, 30);
        });
        Begin("second", code);
        Assert.True(house.Game.RunUntil(static () => Level == 20, 30));
        Assert.InRange(Moments.Until(Wallet.InfinityBoost3).TotalMinutes, 28, 30);
    }

    [Fact]
    public void A_save_of_ten_years_is_still_taken_and_small()
    {
        Begin("first");
        house.Push();
        ConnectDB.LoadDataGame();
        for (var id = 1; id <= 120; id++)
        {
            var season = Data.GetDataSeasonPass(id);
            (season.SSP_TIME_START, season.SSP_CLAIMED_OUTTIME, season.SSP_POINT) = ("2029/01/01 00:00:00", "OK", 660);
            for (var tier = 0; tier <= 31; tier++) season.NoteTaken(tier, tier % 2 == 0);
            for (var level = 1; level < 100; level++) season.SetString($"SSP_WIN_FIRST_1_{level}", "OK");
        }
        for (var id = 1; id <= 260; id++)
        {
            var pass = Data.GetDataBonusPass(id);
            (pass.TIME_TO, pass.BONUSPASS_POINT, pass.DataPass) = ("2029/01/01 00:00:00", 300, ConnectDB.LoadFileJson("BonusPass"));
            pass.SET_BONUSPASS_CLAIM_FREE(3);
        }
        (Wallet.IDSSP, Wallet.IDBonusPass) = (120, 260);
        house.Play("first");
        ConnectDB.LoadDataGame();
        house.LogIn();
        house.Push();
        Assert.InRange(house.Read("SELECT sum(length(part) + length(value)) FROM save"), 1, 40_000);

        // A clock that was years ahead ended them all too early.
        SeasonPassControl.Begin(new SeasonPassConfig { id_ssp = 50, id_bundle = 1, time_from = "2030/01/01 00:00:00", time_to = "2030/02/01 00:00:00" });
        var back = Data.GetCurrentSeasonPass();
        Assert.Equal((660, true, false), (back.SSP_POINT, back.IsTaken(3, false), back.IsTaken(3, true)));
    }

    // Plays on the first device, and tells the code to its account.
    private string AccountWith(int level, Action? change = null)
    {
        var code = "";
        Begin("first");
        Level = level;
        change?.Invoke();
        house.Push();
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 10));
        return code;
    }

    private void Begin(string device, string code = "")
    {
        house.Play(device);
        house.LogIn();
        SignIn(code);
        GameSetting.SetTutorial("Tutorial11", 1);
    }

    private void Resume(string device)
    {
        house.Play(device);
        house.LogIn();
        house.Game.Run(60);
    }

    private void SignIn(string code = "")
    {
        var isDone = false;
        APIServerManager.Instance!.LoginByFacebook(done => isDone = done, code);
        Assert.True(house.Game.RunUntil(() => isDone && DataLoginUtils.SyncLoginType == 1, 10));
    }
}
