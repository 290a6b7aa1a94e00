using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Several people who play on one machine, one after the other.</summary>
public sealed class PlayersTests : DeviceFixture
{
    private const string Ben = "Ben";
    private const string New = "";

    private bool isHome;

    private static (int Level, int Piggy, int Fest, int Spins, int Hearts, int Day) All =>
        (Level, StoredSettings.GetInt("GEM_COLLECT01"), FoodFestController.ScoreEventFoodFest, StoredSettings.GetInt(PlayerPrefKey.FREE_SPIN), GameConstan.GetHeart(), StoredSettings.GetInt(PlayerPrefKey.DAILY_BONUS, 1));

    /// <summary>Each of them finds everything again, also what lies outside of the save, and nothing of the other one.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("killed")]
    [InlineData("old file")]
    [InlineData("lost file")]
    public void Who_signs_out_for_somebody_else_is_back_with_everything(string mishap)
    {
        Come(level: 9);
        DataLoginUtils.SyncFullName = Ben;
        SignInFromMap();
        house.StopServer();
        var former = File.ReadAllBytes(house.ServerFile);
        house.StartServer();
        Change(level: 30, piggy: 150, day: 5);
        FoodFestController.ScoreEventFoodFest = 7;
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN, 1);
        GameConstan.AddHeart(-2, false);
        var bens = All;
        GameSetting.LstIDFriends.Add("7");
        FlashSaleManager.isPlayGame = GameSetting.isPlayLevelExtra = GameSetting.isDoubleCoin = true;
        GameManage.ResultWinFirst();
        SignOut();
        Choose(New);
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Index == GameConstan.id_MainScene, 30));
        Assert.Equal((1, 0, 0, 0, 5, 1), All);
        Assert.Empty(GameSetting.LstIDFriends);
        Assert.False(FlashSaleManager.isPlayGame || GameSetting.IsEncore || GameSetting.isDoubleCoin);
        Assert.Empty(GameManage.UserinteractWinlose);

        Come(level: 12);
        SignInFromMap(New);
        Change(level: 12, piggy: 20, day: 2);
        var others = All;
        SignOut();
        if (mishap == "old file")
        {
            house.StopServer();
            File.WriteAllBytes(house.ServerFile, former);
            house.StartServer();
        }
        if (mishap == "lost file") house.StartEmptyServer();
        Choose(Ben);
        Assert.True(house.Game.RunUntil(static () => DataLoginUtils.SyncLoginType == 1, 10));
        if (mishap == "killed")
        {
            StoredSettings.Save();
            house.Play("home", isKilled: true);
            house.Game.Load(0);
        }
        ComeToMap();
        Assert.Equal(bens, All);
        SignOut();

        Choose(StoredName);
        ComeToMap();
        Assert.Equal(others, All);
        // Who looks for the own name finds it where it was.
        Assert.Equal(Ben, Services.SocialNetwork.Known[0].Name);
    }

    [Fact]
    public void Who_was_in_the_second_world_is_back_there()
    {
        Come(level: 30);
        DataLoginUtils.SyncFullName = Ben;
        SignInFromMap();
        StoredSettings.SetInt("WorldMap", 2);
        GameSetting.GoTo(2, 5);
        SignOut();
        Choose(Ben);
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Name.StartsWith("SceneMap") && LoadingNew.Instance == null, 60));
        Assert.Equal(("SceneMap2", 2, true), (Scenes.Current.Name, GameSetting.IDWorldMap, GameSetting.isShowEvent));
    }

    [Fact]
    public void A_game_without_an_account_is_found_again_when_a_known_player_goes_on()
    {
        ComeAsBen();
        SignOut();
        Choose(New);
        Come(level: 30);
        // Something arrives while Ben's login is under way, when the own save is on the server already.
        house.OnTheWay = (request, reply) =>
        {
            if (request.Address.EndsWith("user_login_by_cloud_username", StringComparison.Ordinal) && (DataLoginUtils.SyncLoginType, Level) == (1, 30)) Level = 31;
            return reply;
        };
        // Whoever has closed a level's window is left in peace, and nobody else.
        ManageLevel.Instance!.isAutoShowLevel = false;
        SignInFromMap(Ben);
        house.OnTheWay = null;
        ComeToMap();
        Assert.Equal((12, true), (Level, ManageLevel.Instance!.isAutoShowLevel));
        SignOut();
        Choose(StoredName);
        ComeToMap();
        house.Game.Run(20);
        Assert.Equal((31, 31), (Level, house.Read("SELECT max(level) FROM player")));
    }

    [Theory]
    [InlineData(New, 3)]
    [InlineData(Ben, 12)]
    public void On_a_server_that_has_lost_everything_nobody_is_taken_for_somebody_else(string next, int level)
    {
        ComeAsBen();
        SignOut();
        house.StartEmptyServer();
        Choose(New);
        Come(level: 3);
        var present = DataLoginUtils.SyncUserId;
        SignInFromMap(next);
        Assert.Equal((level, next == New), (Level, DataLoginUtils.SyncUserId == present));
    }

    [Fact]
    public void Who_comes_by_a_code_replaces_no_game_whose_account_the_server_has_lost()
    {
        ComeAsBen();
        house.Push();
        house.StartEmptyServer();
        var code = AccountWith(level: 40);
        isHome = false;
        Come(level: 12);
        SignIn(code);
        ComeToMap();
        Assert.Equal(40, Level);
        SignOut();
        Choose(Ben);
        ComeToMap();
        Assert.Equal(12, Level);
    }

    [Theory]
    [InlineData("team_me")]
    [InlineData("user_change_profile")]
    public void What_the_server_answers_too_late_isnt_for_the_next_player(string question)
    {
        ComeAsBen();
        APIServerManager.Instance!.SendPostAPI("team_create", [("team_name", "The Spoons")], null);
        house.Held = question;
        SocialDataManager.Instance!.LoadTeamDatas();
        GameSetting.SendProfile(new ChangeProfileParam { fullname = "Benjamin" });
        SignOut();
        house.LetGo();
        Assert.Equal((false, ""), (SocialDataManager.IsJoinTeam, DataLoginUtils.SyncFullName));
    }

    /// <summary>Neither that of a known player, nor that of a game without an account, also when that one has come further.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(50)]
    public void Who_comes_by_a_code_takes_nobodys_place(int levelOfGuest)
    {
        var code = AccountWith(level: 40);
        ComeAsBen();
        SignOut();
        Choose(New);
        Come(levelOfGuest);
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null || Level == 40, 10));
        ConfirmLogin.Instance?.onClickConfirm();
        ComeToMap();
        SignOut();
        Choose(levelOfGuest == 1 ? Ben : Services.SocialNetwork.Known[^1].Name);
        ComeToMap();
        Assert.Equal(levelOfGuest == 1 ? 12 : levelOfGuest, Level);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_is_known_only_elsewhere_comes_by_a_code_where_the_game_asks_who_plays(bool isOnMap)
    {
        var code = AccountWith(level: 40);
        ComeAsBen();
        SignOut();
        if (isOnMap)
        {
            Choose(New);
            Come(level: 12);
            Ask("I have a code");
        }
        else
        {
            Choose("I have a code");
        }
        house.Game.Type("WRONG23");
        house.Game.Strike(Key.Enter);
        house.Game.Run(1);
        house.Game.Type("4");
        Assert.Equal("WRONG234", InputField.Focused?.Text);
        InputField.Focused!.SelectAll();
        house.Game.Type(code);
        house.IsCut = true;
        house.Game.Strike(Key.Enter);
        house.Game.Run(11);
        house.IsCut = false;
        house.Game.Strike(Key.Enter);
        Assert.True(house.Game.RunUntil(static () => Level == 40, 10));
        ComeToMap();
        Assert.Equal((null, null), (GameLoop.Find<WhoPlays>(), GameLoop.Find<OtherDevice>()));
    }

    /// <summary>Also where the server has begun anew with an old file, and knows nobody who is there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_makes_way_for_a_guest_with_a_code_finds_the_last_deed_on_the_next_device(bool isForgotten)
    {
        var code = AccountWith(level: 40);
        ComeAsBen();
        house.Push();
        if (isForgotten) house.Write("DELETE FROM session");
        Wallet.Gems = 77;
        SignIn(code);
        Assert.Equal(1, house.Read("SELECT count(*) FROM save WHERE part = 'cr_i' AND json_extract(value, '$.pg') = 77"));
    }

    [Fact]
    public void A_right_code_holds_also_while_another_save_waits_to_be_chosen()
    {
        var code = AccountWith(level: 40);
        ComeAsBen();
        house.Push();
        UIController.Instance!.InitSetting();
        house.Write("""UPDATE pushed SET time = '2030/01/02 13:00:00'; UPDATE save SET value = '{"other":1}' WHERE part = 'trail_i'""");
        Wallet.Gems = 77;
        Assert.True(house.Game.RunUntil(static () => APIServerManager.Instance!.IsChooseData, 30));
        SignIn(code);
        ComeToMap();
        Assert.Equal(40, Level);
    }

    /// <summary>Of who has played for a while the game gets an account of its own first.</summary>
    [Theory]
    [InlineData("sign-in", 1, 12)]
    [InlineData("user_login_by_cloud_username", 1, 1)]
    [InlineData("user_login_by_cloud_username", 2, 12)]
    public void A_right_code_holds_once_more_where_an_answer_was_lost(string question, int firstLost, int level)
    {
        var code = AccountWith(level: 40);
        Come(level);
        var answers = 0;
        house.OnTheWay = (request, reply) => request.Address.EndsWith(question, StringComparison.Ordinal) && ++answers >= firstLost ? WebReply.Failure("lost") : reply;
        APIServerManager.Instance!.LoginByFacebook(code: code);
        Assert.True(house.Game.RunUntil(static () => !AccountChange.IsUnderWay, 11));
        house.OnTheWay = null;
        SignIn(code);
        ComeToMap();
        Assert.Equal(40, Level);
    }

    /// <summary>The game has got an account of its own on the way, which a code must not lead to.</summary>
    [Fact]
    public void Whose_server_has_lost_everything_comes_by_a_code_to_the_same_account_and_hands_it_on()
    {
        Begin("second", AccountWith(level: 12));
        house.Push();
        house.StartEmptyServer();
        Resume("first");
        SignIn();
        house.Push();
        var code = "";
        Services.SocialNetwork.MakeCode(made => code = made!);
        Assert.True(house.Game.RunUntil(() => code.Length > 0, 10));
        var account = Data.m_DataSocial.fbId;
        Resume("second");
        SignIn(code);
        Assert.Equal((account, account), (Data.m_DataSocial.fbId, Services.SocialNetwork.Player!.Id));
    }

    [Fact]
    public void Who_has_just_signed_out_has_done_so_also_when_the_game_is_killed()
    {
        ComeAsBen();
        UIController.Instance!.InitWarningLogout();
        GameLoop.Find<WarningLogout>()!.btnYes();
        Assert.True(house.Game.RunUntil(static () => DataLoginUtils.SyncLoginType != 1, 10));
        house.Play("home", isKilled: true);
        house.Game.Load(0);
        Choose(Ben);
        ComeToMap();
        Assert.Equal(12, Level);
    }

    /// <summary>Who began without a shared server has never met the greeting.</summary>
    [Fact]
    public void Who_signs_out_is_asked_who_plays_and_isnt_greeted_as_a_new_player_before()
    {
        ComeAsBen();
        StoredSettings.Delete(PolycyControl.Accepted);
        SignOut();
        Choose(Ben);
        ComeToMap();
        Assert.Equal(12, Level);
    }

    /// <summary>The other device has played, or was only given something; here something was played, too, or the other save has waited since the settings were opened.</summary>
    [Theory]
    [InlineData(13, 1, false, 0, 200)]
    [InlineData(12, 0, false, 0, 200)]
    [InlineData(12, 0, false, 70, 200)]
    [InlineData(12, 1, true, 0, 77)]
    public void Who_has_just_been_on_another_device_signs_out_at_once_and_goes_on_with_the_save_that_stays(int levelThere, int playedThere, bool hasPlayed, int secondsInSettings, int gems)
    {
        ComeAsBen();
        house.Push();
        UIController.Instance!.InitSetting();
        house.Write($"""
            UPDATE pushed SET time = '2030/01/02 13:00:00'; UPDATE save SET value = json_set(value, '$.other', {playedThere}) WHERE part = 'trail_i';
            UPDATE save SET value = json_set(value, '$.unlock', {levelThere}) WHERE part = 'world1_i'; UPDATE save SET value = json_set(value, '$.pg', 200) WHERE part = 'cr_i'
            """);
        if (hasPlayed) Wallet.Gems = 77;
        house.Game.Run(secondsInSettings);
        Assert.Equal(secondsInSettings > 0, APIServerManager.Instance!.IsChooseData);
        SignOut();
        Assert.Equal(gems, house.Read("SELECT json_extract(value, '$.pg') FROM save WHERE part = 'cr_i'"));
        Choose(Ben);
        ComeToMap();
        Assert.Equal((levelThere, gems), (Level, Wallet.Gems));
    }

    [Fact]
    public void Who_signs_out_while_the_other_save_that_was_chosen_is_on_its_way_gets_it_first()
    {
        BeAskedOnSecondDevice();
        house.Held = "user_login_by_cloud_username";
        ConfirmLogin.Instance!.onClickConfirm();
        UIController.Instance!.InitWarningLogout();
        GameLoop.Find<WarningLogout>()!.btnYes();
        house.Game.Run(5);
        ComeToMap();
        Assert.Equal((12, 1), (Level, DataLoginUtils.SyncLoginType));
    }

    [Fact]
    public void Who_is_chosen_before_the_server_has_started_goes_on_once_it_has()
    {
        ComeAsBen();
        SignOut();
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<WhoPlays>() != null, 20));
        GameSetting.NamedServer = "";
        Choose(Ben);
        house.Game.Run(1);
        GameSetting.NamedServer = house.Address;
        ComeToMap();
        Assert.Equal(12, Level);
    }

    [Fact]
    public void Where_nobody_answers_the_game_goes_on_as_before()
    {
        ComeAsBen();
        SignOut();
        Choose(New);
        Come(level: 3);
        var own = All;
        foreach (var held in (string[])["sign-in", "user_login_by_cloud_username"])
        {
            house.Held = held;
            Ask(Ben);
            Assert.True(AccountChange.IsUnderWay);
            Assert.True(house.Game.RunUntil(static () => !AccountChange.IsUnderWay, 11));
            Assert.NotNull(GameLoop.Find<UINoInternetHandle>());
            house.Held = null;
            house.LetGo();
            house.Game.Run(20);
            Assert.Equal((own, null, 0), (All, Services.SocialNetwork.Player, DataLoginUtils.SyncLoginType));
        }
        Ask(Ben);
        ComeToMap();
        Assert.Equal(12, Level);
    }

    /// <summary>The start was offline, and the next try to log in has yet to come; or the server has forgotten who is there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_signs_in_while_the_server_doesnt_know_who_plays_keeps_the_team(bool isForgotten)
    {
        Come(level: 12);
        APIServerManager.Instance!.SendPostAPI("team_create", [("team_name", "The Spoons")], null);
        house.Game.Run(2);
        var player = DataLoginUtils.SyncUserId;
        if (isForgotten)
        {
            house.Write("DELETE FROM session");
        }
        else
        {
            house.IsCut = true;
            house.Play("home");
            house.Game.Load(1);
            APIServerManager.Instance!.DoLogin();
            house.Game.Run(1);
            house.IsCut = false;
        }
        SignInFromMap();
        Assert.Equal((player, true), (DataLoginUtils.SyncUserId, house.Read($"SELECT team FROM player WHERE id = {DataLoginUtils.SyncUserId}") > 0));
    }

    [Fact]
    public void Who_signs_in_before_the_first_login_gets_a_name_without_a_number()
    {
        house.Play("home");
        SignIn();
        Assert.Equal("Chef", DataLoginUtils.SyncFullName);
    }

    [Fact]
    public void The_account_of_an_earlier_game_is_known()
    {
        house.Play("home");
        Directory.CreateDirectory(HomeServer.Folder);
        var file = Path.Combine(HomeServer.Folder, $"account-{new Uri(house.Address).Authority.Replace(':', '-')}");
        File.WriteAllText(file, """{"id":"1000007","name":"Ben","picture":"/net/picture/1000007","token":"A1"}""");
        Assert.Equal([Ben], Services.SocialNetwork.Known.Select(static player => player.Name));
    }

    /// <summary>The network has made the account, and the server has yet to hear of it.</summary>
    [Fact]
    public void Who_signs_in_once_more_after_a_lost_answer_keeps_the_game()
    {
        Come(level: 12);
        house.OnTheWay = (request, reply) =>
        {
            house.IsCut |= request.Address.EndsWith("sign-in", StringComparison.Ordinal);
            return reply;
        };
        Ask(null);
        Assert.True(house.Game.RunUntil(static () => !AccountChange.IsUnderWay, 11));
        (house.OnTheWay, house.IsCut) = (null, false);
        SignInFromMap();
        Assert.Equal(12, Level);
        Assert.Single(Services.SocialNetwork.Known);
    }

    /// <summary>The network has made the account, and the game has stopped waiting or ends in that moment.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_hears_too_late_of_the_new_account_keeps_the_game(bool isKilled)
    {
        Come(level: 12);
        house.Held = "sign-in";
        Ask(null);
        house.Game.Run(isKilled ? 1 : 11);
        StoredSettings.Save();
        house.Held = null;
        house.LetGo();
        house.Game.Step();
        if (isKilled) house.Play("home", isKilled: true);
        Come(level: 12);
        SignInFromMap();
        Assert.Equal((12, 1), (Level, Services.SocialNetwork.Known.Count));
    }

    /// <summary>The network has made a new account, and the login that follows has no answer at first, or the game ends before it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whose_account_the_server_has_lost_finds_the_own_game_also_at_the_second_try(bool isKilled)
    {
        ComeAsBen();
        SignOut();
        house.StartEmptyServer();
        house.Held = "user_login_by_cloud_username";
        Choose(Ben);
        house.Game.Run(isKilled ? 0.1 : 11);
        house.Held = null;
        if (isKilled)
        {
            house.Play("home", isKilled: true);
            house.Game.Load(0);
        }
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<WhoPlays>() != null, 20));
        GameLoop.Find<WhoPlays>()!.Choose(Services.SocialNetwork.Known.Single().Id);
        house.Game.Run(20);
        Assert.Equal(12, Level);
    }

    /// <summary>The network has made an account at the first try, too, and tells so when the game has begun the second one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_tried_twice_is_known_once_and_keeps_the_game(bool isAccountLost)
    {
        if (isAccountLost)
        {
            ComeAsBen();
            SignOut();
            house.StartEmptyServer();
        }
        else
        {
            Come(level: 12);
        }
        house.Held = "sign-in";
        Try();
        house.Game.Run(5);
        // The server doesn't know the account, and is asked for a new one.
        if (isAccountLost) house.LetGo();
        house.Game.Run(6);
        Try();
        house.Held = null;
        house.LetGo();
        house.Game.Run(20);
        Assert.Equal((12, 1, 1), (Level, DataLoginUtils.SyncLoginType, Services.SocialNetwork.Known.Count));

        void Try()
        {
            if (!isAccountLost) Ask(null);
            else if (house.Game.RunUntil(static () => GameLoop.Find<WhoPlays>() != null, 20)) GameLoop.Find<WhoPlays>()!.Choose(Services.SocialNetwork.Known.Single().Id);
        }
    }

    [Fact]
    public void Who_leaves_the_window_while_signing_in_is_signed_in()
    {
        Come(level: 12);
        house.Held = "user_login_by_cloud_username";
        Ask(null);
        Level = 13;
        GameLoop.Pause(true);
        house.Game.Run(1);
        house.LetGo();
        house.Game.Run(1);
        Assert.Equal(1, DataLoginUtils.SyncLoginType);
    }

    [Fact]
    public void Who_comes_back_from_another_server_goes_on_with_the_own_account()
    {
        ComeAsBen();
        using var elsewhere = new ServerFixture();
        DataLoginUtils.MoveTo(elsewhere.Address);
        house.LogIn();
        SignInFromMap();
        Level = 20;
        DataLoginUtils.MoveTo(house.Address);
        house.LogIn();
        SignInFromMap();
        house.Game.Run(20);
        Assert.Equal((20, 20), (Level, house.Read("SELECT level FROM player WHERE account IS NOT NULL")));
    }

    /// <summary>"New player" comes to lie where "Sign in" was.</summary>
    [Fact]
    public void A_double_tap_leaves_the_question_who_plays_open()
    {
        ComeAsBen();
        SignOut();
        Choose(New);
        Come(level: 12);
        UIController.Instance!.InitPopupFaceBook();
        house.Game.Run(1);
        var signIn = GameLoop.Find<UIPopupLoginFB>()!.GameObject.GetAll<Button>().First(static button => button.Name == "wide_blue").GameObject;
        for (var tap = 0; tap < 2; tap++)
        {
            house.Game.Tap(signIn.ToCanvas(new Vector2(100, 0)));
            house.Game.Run(0.1);
        }
        Assert.Equal((true, 0), (GameLoop.Find<WhoPlays>() != null, DataLoginUtils.SyncLoginType));
    }

    private void ComeAsBen()
    {
        Come(level: 12);
        DataLoginUtils.SyncFullName = Ben;
        SignInFromMap();
    }

    // The map of whoever plays at home now.
    private void Come(int level)
    {
        if (!isHome) house.Play("home");
        isHome = true;
        LessonPlayer.KnowAll();
        StoredSettings.SetInt(PolycyControl.Accepted, 1);
        if (level > 1) Level = level;
        house.Game.Load(1);
        if (!APIServerManager.Instance!.isLogin) house.LogIn();
        house.Game.Run(5);
    }

    private void ComeToMap()
    {
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Name == "SceneMap1" && LoadingNew.Instance == null, 60));
        house.Game.Run(2);
    }

    private static void Change(int level, int piggy, int day)
    {
        Level = level;
        StoredSettings.SetInt("GEM_COLLECT01", piggy);
        StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, day);
    }

    // Signs in as every player does; where the machine asks who plays, with a name from its list.
    private void SignInFromMap(string? name = null)
    {
        Ask(name);
        Assert.True(house.Game.RunUntil(static () => DataLoginUtils.SyncLoginType == 1 && !AccountChange.IsUnderWay, 20));
        house.Game.Run(5);
    }

    private void Ask(string? name)
    {
        CloseAll();
        UIController.Instance!.InitPopupFaceBook();
        house.Game.Run(1);
        GameLoop.Find<UIPopupLoginFB>()!.LoginFB();
        house.Game.Run(0.5);
        Assert.Equal(name != null, GameLoop.Find<WhoPlays>() != null);
        if (name != null) Choose(name);
    }

    private void Choose(string name)
    {
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<WhoPlays>() != null, 20));
        house.Game.Run(1);
        var buttons = GameLoop.Find<WhoPlays>()!.GameObject.GetAll<Button>().Where(static button => button.Name != Kit.CloseName).ToList();
        Taps.Press(name == New ? buttons[^1] : buttons.Single(button => button.GameObject.GetAll<Label>().Any(label => label.Text == name)));
        house.Game.Run(0.5);
    }

    // Who never chose a name is called by a number.
    private static string StoredName => Services.SocialNetwork.Known.Select(static player => player.Name).First(static name => name != Ben);

    private void SignOut()
    {
        house.Game.Run(5);
        CloseAll();
        UIController.Instance!.InitWarningLogout();
        GameLoop.Find<WarningLogout>()!.btnYes();
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Index == 0, 60));
    }

    private static void CloseAll() => UIController.Instance!._parent.GetAll<PopupBase>().ToList().ForEach(static popup => popup.Hide());
}
