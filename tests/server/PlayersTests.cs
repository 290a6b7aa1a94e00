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
        SignOut();
        Choose(New);
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Index == GameConstan.id_MainScene, 30));
        Assert.Equal((1, 0, 0, 0, 5, 1), All);
        Assert.Empty(GameSetting.LstIDFriends);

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

        Choose(StoredName(others.Level));
        ComeToMap();
        Assert.Equal(others, All);
    }

    [Fact]
    public void A_game_without_an_account_is_found_again_when_a_known_player_goes_on()
    {
        ComeAsBen();
        SignOut();
        Choose(New);
        Come(level: 30);
        SignInFromMap(Ben);
        ComeToMap();
        Assert.Equal(12, Level);
        SignOut();
        Choose(StoredName(30));
        ComeToMap();
        Assert.Equal(30, Level);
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

    [Fact]
    public void Who_comes_by_a_code_takes_nobodys_place()
    {
        var code = AccountWith(level: 40);
        ComeAsBen();
        SignOut();
        Choose(New);
        Come(level: 1);
        SignIn(code);
        Assert.True(house.Game.RunUntil(static () => ConfirmLogin.Instance != null || Level == 40, 10));
        ConfirmLogin.Instance?.onClickConfirm();
        ComeToMap();
        SignOut();
        Choose(Ben);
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

    [Fact]
    public void The_account_of_an_earlier_game_is_known()
    {
        house.Play("home");
        Directory.CreateDirectory(HomeServer.Folder);
        var file = Path.Combine(HomeServer.Folder, $"account-{new Uri(house.Address).Authority.Replace(':', '-')}");
        File.WriteAllText(file, """{"id":"1000007","name":"Ben","picture":"/net/picture/1000007","token":"A1"}""");
        Assert.Equal([Ben], Services.SocialNetwork.Known.Select(static player => player.Name));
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
    private static string StoredName(int level) =>
        Services.SocialNetwork.Known.Select(static player => player.Name).First(name => name != Ben && level > 0);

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
