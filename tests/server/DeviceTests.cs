using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>One player on several devices, and a game that ends just when the server has its save.</summary>
public sealed class DeviceTests : DeviceFixture
{
    private const string AnotherDevicePushed = """UPDATE pushed SET time = '2030/01/02 13:00:00'; UPDATE save SET value = '{"other":1}' WHERE part = 'trail_i'""";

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
        Assert.True(
            house.Game.RunUntil(static () => ConfirmLogin.Instance != null || Data.GetDataWorld(2).UnlockState == 4, 60),
            "nobody is asked, and the other device's save doesn't come");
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
            house.Game.Run(30);
            // Nor does it to be told of the rest of a season.
            house.Game.Celebrate();
            house.Game.Run(30);
        }
        Assert.True(Wallet.Gems > 50);
        house.IsCut = false;
        Resume("first");
        Progress = (10, 3, 3);
        house.Push();
        Resume("second");
        Assert.Equal((10, 3, 3), Progress);
    }

    /// <summary>
    /// A gift box, a restaurant, a new world and the gardens open for whoever has come there. The room for more hearts ends with its season, the next offer gets better, a fest and a piggy bank
    /// give what is in them, and an avatar of an older save gets its new number.
    /// </summary>
    [Theory]
    [InlineData(1, 7)]
    [InlineData(1, 11)]
    [InlineData(1, 30)]
    [InlineData(2, 1)]
    public void Only_to_open_a_game_isnt_to_play(int world, int level)
    {
        Begin("first");
        Talmoria.Tests.Progress.Reach(world, level);
        Data.GetDataWorld(world).KeyUnlock = world == 1 ? level : 11;
        var restaurant = MapData.RestaurantAt(world, level);
        if (MapData.RestaurantsOf(world).Any(row => row.LevelStart == level)) Data.GetDataRes(restaurant).UnlockRes = "";
        StoredSettings.SetInt("WorldMap", world);
        (Wallet.PlayerMaxHeart, Data.GetCurrentSeasonPass().SSP_TIME_START) = (8, "2029/12/01 12:00:00");
        ConnectDB.LoadDataGame();
        DailyOfferController.CheckDay();
        DailyOfferController.PriceDaily = 10;
        FoodFestController.Begin(new EventFoodFest { id = 1, status = 1, time_to = Events.In(world == 1 ? 1 : -1) });
        FoodFestController.ScoreEventFoodFest = 5;
        PiggyBankManage.CheckPiggyData();
        for (var win = 0; win < 12; win++) PiggyBankManage.AddPiggyBankPoint(1);
        StoredSettings.SetText(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK, Events.In(-1));
        Wallet.SetDataAvt(5);
        Events.BeginBonusPass();
        Data.GetCurrentBonusPass().BONUSPASS_POINT = 100;
        // They would come before the fest's gift, and one visit brings one.
        MysteryGift.IsOwed = level == 7;
        for (var won = 1; won < level && level == 11; won++) Data.SetLevelStage(1, won, 3);
        house.Push();
        house.IsCut = true;
        var game = house.Play("first");
        game.Load(0);
        Assert.True(game.RunUntil(() => Scenes.Current.Name == $"SceneMap{world}", 60));
        Look();
        game.Time.UtcNow += TimeSpan.FromDays(7);
        Look();
        foreach (var area in level == 30 ? [1, 2] : Array.Empty<int>())
        {
            game.Load($"SceneDecorate{area}");
            game.Run(5);
        }
        // Nor is it to look into windows.
        game.Load(world);
        GameSetting.EventInfo.id = 1;
        UIController.Instance!.InitChangeProfile();
        UIController.Instance.InitBonusPass();
        UIController.Instance.InitPopupTournament();
        game.Run(5);
        Assert.Equal((true, 5, true, false), (KeyLock.IsOpen(restaurant), Wallet.PlayerMaxHeart, DataSyncUtils.HasUnsent(), DataSyncUtils.HasPlayed()));

        // Closes what opens by itself.
        void Look()
        {
            for (var window = 0; window < 4; window++)
            {
                game.Run(10);
                if (PopupHands.FindWayOut() is { } close) Taps.Press(close);
            }
        }
    }

    /// <summary>It takes points that have waited, and tells after the end that there is no prize.</summary>
    [Fact]
    public void What_a_server_tells_of_a_tournament_isnt_played()
    {
        Begin("first");
        LessonPlayer.KnowAll();
        Level = 40;
        house.Game.Load(1);
        Assert.True(house.Game.RunUntil(static () => GameSetting.EventInfo.id != 0, 10));
        var (tournament, left) = (GameSetting.EventInfo.id, Tournament.Left);
        Resume("first");
        GameSetting.EventInfo.id = tournament;
        (Wallet.OpenPopupEvent, Wallet.ScoreEvent) = (tournament, 30);
        house.Push();
        var counts = Counts();
        Come();
        Assert.Equal((true, counts), (Tournament.HasJoined, Counts()));

        house.Write($"WITH RECURSIVE cook(id) AS (SELECT 1001 UNION SELECT id + 1 FROM cook WHERE id < 1030) INSERT INTO score (event, player, score) SELECT {tournament}, id, 99 FROM cook");
        house.Time.Move(left + Tournament.CountingTime);
        Come();
        Assert.Equal((true, counts), (Tournament.IsClaimed, Counts()));

        void Come()
        {
            Resume("first");
            house.Game.Load(1);
            house.Game.Run(20);
            house.Push();
        }

        static string Counts() => DataManager.GetDataModel().trail.IntValuesToJson();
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
        StoredSettings.SetInt(PolycyControl.Accepted, 1);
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_question_for_a_save_waits_for_an_open_window_and_not_for_a_mouse_that_never_rests(bool isMoving)
    {
        var code = AccountWith(level: 12);
        house.Play("second");
        GameSetting.SetTutorial("Tutorial11", 1);
        house.Game.Load(1);
        house.LogIn();
        house.Game.Run(5);
        UIController.Instance!._parent.GetAll<PopupBase>().ToList().ForEach(static popup => popup.Hide());
        UIController.Instance.InitSetting();
        Wallet.Gems++;
        SignIn(code);
        house.Game.Run(5);
        Assert.Equal((true, null), (APIServerManager.Instance!.IsChooseData, ConfirmLogin.Instance));
        SettingControler.Instance!.Hide();
        var x = 0;
        Assert.True(house.Game.RunUntil(() =>
        {
            if (isMoving) Pointer.Move(new Vector2(x++ % 100, 0));
            return ConfirmLogin.Instance != null;
        }, isMoving ? 3 : 0.35));
    }

    [Fact]
    public void Who_answers_the_question_late_goes_on_with_what_the_other_device_has_come_to_by_then()
    {
        BeAskedOnSecondDevice();
        house.Write("UPDATE save SET value = json_set(value, '$.unlock', 14) WHERE part = 'world1_i'; UPDATE save SET value = json_set(value, '$.first', 9) WHERE part = 'trail_i'");
        house.Write("UPDATE pushed SET time = '2030/01/02 13:00:00'");
        ConfirmLogin.Instance!.onClickConfirm();
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance == null, 10));
        Assert.Equal(14, Level);
    }

    /// <summary>Nothing but the question needs an answer, and the gift comes once, to the save that stays.</summary>
    [Theory]
    [InlineData("settings")]
    [InlineData("friends")]
    public void Signing_in_by_a_code_leads_to_the_other_save_and_then_brings_the_gift(string way)
    {
        var code = AccountWith(level: 12, change: static () =>
        {
            LessonPlayer.KnowAll();
            Wallet.Gems = 40;
        });
        house.Play("second");
        LessonPlayer.KnowAll();
        house.Game.Load(1);
        house.LogIn();
        house.Game.Run(5);
        UIController.Instance!._parent.GetAll<PopupBase>().ToList().ForEach(static popup => popup.Hide());
        Wallet.Gems++;
        if (way == "settings")
        {
            UIController.Instance.InitSetting();
            SettingControler.Instance!.LoginFB();
        }
        else
        {
            GameSetting.OpenLoginFb = 1;
            UIController.Instance.InitPopupUISocial();
            UISocialHandle.instance!.UpdateUI(SocialTab.Friends);
            SocialFriends.Instance!.ConnectFB();
        }
        house.Game.Run(1);
        GameLoop.Find<UIPopupLoginFB>()!.EnterCode();
        house.Game.Run(1);
        GameLoop.Find<OtherDevice>()!.GameObject.GetAll<InputField>().Single().Text = code;
        GameLoop.Find<OtherDevice>()!.SignIn();
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 5));
        ConfirmLogin.Instance!.onClickConfirm();
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<UIPopupLoginFB>() != null, 30));
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<UIPopupLoginFB>() == null, 10));
        house.Game.Run(5);
        Assert.Equal((12, 40 + GameSetting.FB_RewardGem, null), (Level, Wallet.Gems, GameLoop.Find<UIPopupLoginFB>()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_gift_for_signing_in_comes_once_also_when_the_server_is_slow(bool isClosedMeanwhile)
    {
        house.Play("first");
        LessonPlayer.KnowAll();
        Level = 9;
        house.Game.Load(1);
        house.LogIn();
        house.Game.Run(5);
        UIController.Instance!._parent.GetAll<PopupBase>().ToList().ForEach(static popup => popup.Hide());
        var gems = Wallet.Gems;
        house.Held = "user_login_by_cloud_username";
        UIController.Instance.InitPopupFaceBook();
        house.Game.Run(1);
        GameLoop.Find<UIPopupLoginFB>()!.LoginFB();
        house.Game.Run(3);
        GameLoop.Find<UIPopupLoginFB>()!.LoginFB();
        if (isClosedMeanwhile) GameLoop.Find<UIPopupLoginFB>()!.HidePopup();
        house.Game.Run(2);
        Assert.Equal(gems, Wallet.Gems);
        house.Held = null;
        house.LetGo();
        Assert.True(house.Game.RunUntil(() => Wallet.Gems > gems, 10));
        house.Game.Run(10);
        Assert.Equal((gems + GameSetting.FB_RewardGem, null), (Wallet.Gems, GameLoop.Find<UIPopupLoginFB>()));
    }

    [Fact]
    public void The_map_and_the_hearts_are_those_of_the_save_that_was_taken()
    {
        var code = AccountWith(level: 60, change: static () =>
        {
            new RewardGrant("test").Give(REWARD_TYPE.HeartIntiny, 120);
            // The season that gave the room is over.
            (Wallet.PlayerMaxHeart, Data.GetCurrentSeasonPass().SSP_TIME_START) = (8, "2029/12/01 12:00:00");
        });
        house.Play("second");
        house.Game.Load(0);
        GameSetting.SetTutorial("Tutorial11", 1);
        house.Game.Load(1);
        house.LogIn();
        GameSetting.Num_LevelsTmp = 1;
        Wallet.Gems++;
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null, 10));
        ConfirmLogin.Instance!.onClickConfirm();
        Assert.True(house.Game.RunUntil(static () => Level == 60 && LoadingNew.Instance == null, 30));
        Assert.Equal((true, 5), (ManagerHeart.Instance!.isActiveinfinityHeart, Wallet.PlayerMaxHeart));
        Assert.InRange(ManageLevel.Instance!.NodeOf(60)!.Position.X, -640, 640);
    }
}
