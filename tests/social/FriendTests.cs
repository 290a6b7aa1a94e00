using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class FriendTests : IDisposable
{
    private readonly ServerFixture house = new();
    private readonly HeadlessGame game;
    private readonly SecondGame other;

    public FriendTests()
    {
        game = house.Play("first");
        other = house.PlayBeside("second");
        SignIn(game, "Anna");
        other.Do(SignIn, "Ben");
        HubPlayer.Press(game, "Rankings");
        HubPlayer.Press(game, "Friends");
    }

    public void Dispose()
    {
        other.Dispose();
        house.Dispose();
    }

    [Fact]
    public void Friends_ask_each_other_for_hearts_and_send_them()
    {
        HubPlayer.See(game, "Ben");
        Assert.Equal(1, APIServerManager.GetFBFriendCount());
        HubPlayer.Press(game, "Ask for hearts");
        HubPlayer.Press(game, "Ben");
        HubPlayer.Press(game, "Ask");
        HubPlayer.See(game, "You've already asked everybody today.");

        other.Do(LogInAnew);
        other.Do(HubPlayer.Press, "Send hearts");
        other.Do(HubPlayer.Press, "Anna");
        other.Do(HubPlayer.Press, "Send");
        other.Do(HubPlayer.See, "Nobody needs a heart right now.");
        Assert.Equal(1, house.Read("SELECT count(*) FROM app_request"));

        HubPlayer.PressPicture(game, "arrow_left");
        HubPlayer.Press(game, "Get hearts");
        house.OnTheWay = static (request, reply) => request.Method == WebMethod.Delete ? WebReply.Failure("lost") : reply;
        HubPlayer.Press(game, "Accept");
        game.Run(1);
        Assert.Equal(2, GameConstan.GetHeart());
        house.OnTheWay = null;
        HubPlayer.Press(game, "Accept");
        Assert.True(game.WaitFor(static () => GameConstan.GetHeart() == 3));
        AppRequests.Finish();
        game.Run(1);
        Assert.Equal(3, GameConstan.GetHeart());
    }

    [Fact]
    public void The_picture_of_the_network_can_be_worn()
    {
        ConnectDB.LoadDataGame();
        UIController.Instance!.InitChangeProfile();
        HubPlayer.Press(game, "Avatars");
        Taps.Press(GameLoop.All<Button>().Where(static button => button.Image?.PictureName == "ui/boost/slot" && Taps.CanPress(button.GameObject)).ElementAt(AvatarController.OwnPicture - 1));
        HubPlayer.Press(game, "OK");
        Assert.True(game.WaitFor(() => house.Read("SELECT count(*) FROM player WHERE avatar_id = 3 AND avatar_url = '/net/picture/' || account") == 1));
        Picture? shown = null;
        AvatarController.Load(DataManager.GetInstance().m_DataSocial.avatarUrl, picture => shown = picture);
        Assert.True(game.WaitFor(() => shown != null));
    }

    [Fact]
    public void A_name_that_others_would_mind_is_given_back_with_the_reason()
    {
        GameSetting.SendProfile(new ChangeProfileParam { fullname = "asshole" });
        HubPlayer.See(game, "This name is taken or not allowed. Please try another one.");
        Assert.Equal("Anna", DataLoginUtils.SyncFullName);
    }

    [Fact]
    public void Who_signs_out_begins_as_a_new_player()
    {
        var player = DataLoginUtils.SyncUserId;
        DataManager.GetInstance().GetDataWorld(1).UnlockState = 9;
        StoredSettings.SetInt(PolycyControl.Accepted, 1);
        UIController.Instance!.InitWarningLogout();
        HubPlayer.Press(game, "Sign out");
        HubPlayer.Press(game, "New player");
        Assert.True(game.RunUntil(() => Scenes.Current.Index == GameConstan.id_MainScene && DataLoginUtils.SyncUserId is > 0 and var now && now != player, 60));
        Assert.Equal(
            (null, "", 1, 0),
            (Services.SocialNetwork.Player, DataManager.GetInstance().m_DataSocial.avatarUrl, GameData.OnGetLevel(1), APIServerManager.GetFBFriendCount()));
    }

    [Fact]
    public void Simulated_players_can_be_sent_away_and_come_back()
    {
        Restart(true);
        var people = house.Read("SELECT count(*) FROM player WHERE simulated = 1");
        Assert.True(people > 0);
        var player = DataLoginUtils.SyncUserId;
        house.Write($"UPDATE player SET team = (SELECT min(id) FROM team) WHERE id = {player}");
        Restart(false);
        Assert.Equal(
            (2, 2, 1, player),
            (house.Read("SELECT count(*) FROM player"), house.Read("SELECT count(*) FROM account"), house.Read("SELECT count(*) FROM team"), house.Read("SELECT owner FROM team")));
        Restart(true);
        Assert.Equal(people, house.Read("SELECT count(*) FROM player WHERE simulated = 1"));
    }

    // What friends ask for is known before anybody looks at them.
    private static string LogInAnew(HeadlessGame game, string _)
    {
        GameStart.ForgetPlayer();
        APIServerManager.Instance!.DoLogin();
        Assert.True(game.WaitFor(static () => GameSetting.FriendNews == 1));
        return "";
    }

    private void Restart(bool hasPeople)
    {
        house.StopServer();
        house.HasPeople = hasPeople;
        house.StartServer();
    }

    private static string SignIn(HeadlessGame game, string name)
    {
        GameSetting.OpenLoginFb = 1;
        HubPlayer.Open(game, name);
        GameConstan.SetHeart(2);
        HubPlayer.Press(game, "Friends");
        HubPlayer.Press(game, "Sign in");
        var gems = DataManager.GetInstance().m_DataCurrency.Gems;
        HubPlayer.Press(game, "Sign in");
        Assert.True(game.RunUntil(static () => GameLoop.Find<UIPopupLoginFB>() == null, 10));
        Assert.Equal(gems + 15, DataManager.GetInstance().m_DataCurrency.Gems);
        // The gift's infinite hearts would leave no room for others.
        DataManager.GetInstance().m_DataCurrency.TimeHeartInfinity = "";
        HubPlayer.See(game, name);
        return "";
    }
}
