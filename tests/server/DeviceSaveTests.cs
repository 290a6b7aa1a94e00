using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Which save a device goes on with.</summary>
public sealed class DeviceSaveTests : DeviceFixture
{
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

    [Theory]
    [InlineData(9, 9)]
    [InlineData(3, 5)]
    public void Where_the_server_s_save_has_lost_its_counts_the_further_one_stays_and_that_settles_it(int levelOnServer, int expected)
    {
        Begin("first");
        Level = 5;
        house.Push();
        house.Write("DELETE FROM save WHERE part = 'trail_i'");
        house.Write($"UPDATE save SET value = json_set(value, '$.unlock', {levelOnServer}) WHERE part = 'world1_i'");
        house.Write("UPDATE pushed SET time = '2030/01/02 13:00:00'");
        var choices = 0;
        house.OnTheWay = (_, reply) =>
        {
            if (Encoding.UTF8.GetString(reply.Content).Contains("show_choice_popup", StringComparison.Ordinal)) choices++;
            return reply;
        };
        for (var visit = 0; visit < 3; visit++)
        {
            Resume("first");
            Wallet.Gems++;
            house.Push();
        }
        Assert.Equal((expected, 1), (Level, choices));
    }

    /// <summary>
    /// They hold random marks in place of counts. One device was left behind. The last push of another one has arrived, which it hasn't heard; that of the third was lost, and
    /// another device went on, further.
    /// </summary>
    [Theory]
    [InlineData("""{"0":-512,"count":1}""", "", 12, 33)]
    [InlineData("""{"0":-512,"1":768,"count":2}""", "5f0c.1", 12, 50)]
    [InlineData("""{"0":-512,"1":1024,"count":2}""", "5f0c.1", 20, 33)]
    public void Saves_and_the_server_of_the_first_version_go_on(string marks, string unanswered, int levelOnServer, int expected)
    {
        Begin("first");
        (Level, Wallet.Gems) = (12, 50);
        house.Push();
        StoredSettings.SetText("trail_i", marks);
        StoredSettings.SetText("SyncPush", unanswered);
        house.Play("nobody");
        house.StopServer();
        house.Write("""
            ALTER TABLE session ADD revision; ALTER TABLE session ADD push; ALTER TABLE session ADD told; ALTER TABLE pushed ADD revision; ALTER TABLE pushed ADD push; PRAGMA user_version = 9;
            UPDATE save SET value = '{"0":-512,"1":768,"count":2}' WHERE part = 'trail_i'; UPDATE save SET value = json_set(value, '$.pg', 33) WHERE part = 'cr_i'; UPDATE pushed SET time = '2030/01/02 13:00:00'
            """);
        house.Write($"UPDATE save SET value = json_set(value, '$.unlock', {levelOnServer}) WHERE part = 'world1_i'");
        house.StartServer();

        house.Play("first");
        house.Game.Load(1);
        house.LogIn();
        house.Game.Run(30);
        Assert.Equal(levelOnServer > 12, ConfirmLogin.Instance != null);
        ConfirmLogin.Instance?.onClickConfirm();
        house.Game.Run(10);
        Assert.Equal((expected, expected), (Wallet.Gems, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'")));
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
        Assert.True(house.Game.RunUntil(static () => DataLoginUtils.SyncAllDatas == 0, 1));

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
        if (deed == "claim after another device was opened") house.Write("UPDATE pushed SET time = '2030/01/02 13:00:00'");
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_only_missed_an_answer_goes_on_with_what_another_device_has_done_since(bool hasChosen)
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        // The first answer asks for the whole save, and the second one brings the other save, over which the own one is kept.
        if (hasChosen) house.Write("""UPDATE pushed SET time = '2030/01/02 13:00:00'; UPDATE save SET value = '{"other":1}' WHERE part = 'trail_i'""");
        var heard = hasChosen ? 2 : 0;
        house.OnTheWay = (request, reply) => request.Address.EndsWith("user_sync_data", StringComparison.Ordinal) && heard-- <= 0 ? WebReply.Failure("lost") : reply;
        Wallet.CostGem(10);
        house.Game.Run(20);
        house.Write("""UPDATE save SET value = json_set(value, '$.another', 1) WHERE part = 'trail_i'""");
        house.Write("UPDATE save SET value = json_set(value, '$.pg', 33) WHERE part = 'cr_i'");
        house.Write("UPDATE pushed SET time = '2030/01/02 14:00:00'");
        house.OnTheWay = null;
        house.Game.Run(60);
        Assert.Equal(33, Wallet.Gems);
    }

    /// <summary>The game gives it by itself, at the next start or in this one, where the push that brings it doesn't arrive.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gift_stays_where_the_push_before_it_had_no_answer(bool isPushed)
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_sync_data", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
        Wallet.CostGem(10);
        house.Game.Run(20);
        if (!isPushed) house.Play("first");
        house.IsCut = true;
        DataSyncUtils.ByItself(static () => new RewardGrant("test").Give(REWARD_TYPE.Gems, 5));
        if (isPushed) house.Game.Run(60);
        house.Play("first");
        (house.OnTheWay, house.IsCut) = (null, false);
        house.LogIn();
        house.Push();
        Assert.Equal((45, 45), (Wallet.Gems, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'")));
    }

    [Fact]
    public void What_another_device_was_given_outlives_an_upgrade_that_arrives_here()
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        Deliveries.Order(1, 3, new ItemUpgrade { TimeWait = 600 });
        house.Push();
        house.Game.Run(20);
        house.Write("UPDATE save SET value = json_set(value, '$.pg', 200) WHERE part = 'cr_i'; UPDATE pushed SET time = '2030/01/02 13:00:00'");
        house.Game.Time.UtcNow += TimeSpan.FromSeconds(600);
        Assert.NotNull(Deliveries.TakeArrived());
        house.Game.Run(60);
        Assert.Equal((200, 200), (Wallet.Gems, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'")));
    }

    [Fact]
    public void What_is_won_while_another_save_waits_for_the_map_is_on_the_server_at_once()
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        house.Game.Load(GameConstan.id_MainScene);
        house.Write("UPDATE pushed SET time = '2030/01/02 13:00:00'");
        DataSyncUtils.ByItself(static () => ++Wallet.Gems, isGift: false);
        house.Game.Run(20);
        Assert.True(APIServerManager.Instance!.IsChooseData);
        Wallet.Gems = 77;
        GameLoop.Quit();
        Assert.Equal(77, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'"));
    }

    /// <summary>Another device was merely opened meanwhile, and the map isn't seen again.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void What_the_game_has_given_is_on_the_server_when_it_ends(double seconds)
    {
        Begin("first");
        (Level, Progress) = (12, (50, 1, 0));
        house.Push();
        house.Game.Load(GameConstan.id_MainScene);
        house.Write("UPDATE pushed SET time = '2030/01/02 13:00:00'");
        DataSyncUtils.ByItself(static () => Wallet.Gems += 100);
        house.Game.Run(seconds);
        GameLoop.Quit();
        Assert.Equal(150, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'"));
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
        BeAskedOnSecondDevice();
        Resume("second");
        Assert.Equal((12, 1), (Level, DataLoginUtils.SyncLoginType));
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
}
