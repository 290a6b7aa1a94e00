using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Teams, friends and mails with answers that come late, or from somebody else than the server.</summary>
public sealed class SlowAnswerTests : PopupFixture, IWeb, ISocialNetwork
{
    private const string Heart = """[{"type":13,"quantity":1}]""";

    private readonly Dictionary<string, string> answers = [];
    private readonly Queue<Action> late = [];
    private SocialPlayer? player;

    public SlowAnswerTests()
    {
        (Services.Web, Services.SocialNetwork) = (this, this);
        StoredSettings.SetText("SERVER_API_BASE_URL", "http://127.0.0.1:5080");
        APIServerManager.Ensure();
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_ASKHEART, 1);
        DataLoginUtils.SyncUserId = 9;
    }

    SocialPlayer? ISocialNetwork.Player => player;

    [Fact]
    public void A_team_that_the_server_has_not_founded_costs_nothing()
    {
        ConnectDB.LoadDataGame();
        DataManager.GetInstance().m_DataCurrency.Gems = 50;
        OpenHub();
        answers["team_create"] = "<html>Please log in to this network</html>";
        GameLoop.Find<CreateTeam>()!.inputTeamName.Text = "Spoons";
        GameLoop.Find<CreateTeam>()!.OnCreateTeam();
        Arrive();
        Assert.Equal(50, GameConstan.GetGem());
    }

    /// <summary>The hearts that the player has by the time the answers come, and then.</summary>
    [Theory]
    [InlineData(4, 5, 1)]
    [InlineData(5, 5, 2)]
    public void A_friends_heart_without_room_waits(int hearts, int expected, int waiting)
    {
        player = new SocialPlayer("77", "Ben", "", "t");
        GameConstan.SetHeart(4);
        OpenHub();
        UISocialHandle.instance!.UpdateUI(SocialTab.Friends);
        GameSetting.LstInfoSend = new() { ["r1"] = new("r1", "a", "Ana"), ["r2"] = new("r2", "b", "Bea") };
        AcceptHeartController.Open();
        Game.Run(0.5);
        foreach (var row in GameLoop.All<SocialItemAskLives>().ToArray())
        {
            Tap(row.GameObject.GetAll<Button>().Last(static button => button.GameObject.ActiveInHierarchy));
            Game.Run(0.2);
        }
        GameConstan.SetHeart(hearts);
        Arrive();
        Assert.Equal((expected, waiting), (GameConstan.GetHeart(), GameSetting.LstInfoSend.Count));
        GameConstan.SetHeart(3);
        AppRequests.Finish();
        Arrive();
        Assert.Equal(hearts == 5 ? 4 : 3, GameConstan.GetHeart());
    }

    [Theory]
    [InlineData(4, 5, 1)]
    [InlineData(5, 5, 2)]
    public void A_teammates_heart_without_room_waits(int hearts, int expected, int waiting)
    {
        GameConstan.SetHeart(4);
        answers["email_user_claim_gift"] = """{"status":"0"}""";
        SocialDataManager.Instance!.Take(new TeamData { id = 3, avatar_id = 1010102, join_status = 0 }, []);
        OpenHub();
        GameSetting.datas = [.. Enumerable.Range(1, 2).Select(static id => new EmailData { id = id, email_type = 1, sent_by = "Social", gift = Heart })];
        ChatController.instance!.ChangeTabMail();
        Game.Run(0.5);
        foreach (var row in GameLoop.All<SocialItemMail>().ToArray()) row.ClaimMail();
        GameConstan.SetHeart(hearts);
        Arrive();
        Assert.Equal((expected, waiting), (GameConstan.GetHeart(), GameSetting.datas.Count));
        GameConstan.SetHeart(3);
        MailClaims.Finish();
        Arrive();
        Assert.Equal(hearts == 5 ? 4 : 3, GameConstan.GetHeart());
    }

    [Fact]
    public void A_double_click_on_a_team_opens_its_window_once()
    {
        answers["team_top_global"] = """{"status":"0","data":[{"id":9,"name":"Ladle","avatar_id":1010102}]}""";
        answers["team_get_info"] = """{"status":"0","data":{"team_info":"{\"id\":9,\"name\":\"Ladle\",\"avatar_id\":1010102,\"join_status\":-1}","mem":"[]"}}""";
        OpenHub();
        UISocialHandle.instance!.UpdateUI(SocialTab.Ratings);
        Arrive();
        for (var click = 0; click < 2; click++)
        {
            Tap(GameLoop.Find<ItemTeamAbout>()!);
            Game.Run(0.1);
        }
        Arrive();
        Tap(PopupHands.CloseOf(GameLoop.Find<AboutTeam>()!));
        Game.Run(1);
        Assert.Null(GameLoop.Find<AboutTeam>());
    }

    [Theory]
    [InlineData(SocialTab.Ratings, "team_top_global")]
    [InlineData(SocialTab.Join, "team_offer_join")]
    public void Teams_that_could_not_be_had_come_with_the_connection(SocialTab tab, string protocol)
    {
        OpenHub();
        UISocialHandle.instance!.UpdateUI(tab);
        Arrive();
        answers[protocol] = """{"status":"0","data":[{"id":9,"name":"Ladle","avatar_id":1010102}]}""";
        EventManager.RaiseSocketOpenEvent();
        Arrive();
        Assert.NotNull(GameLoop.Find<ItemTeamAbout>());
    }

    WebCall IWeb.Send(WebRequest request, Action<WebReply>? done)
    {
        late.Enqueue(() => done?.Invoke(answers.TryGetValue(request.Address[(request.Address.LastIndexOf('/') + 1)..], out var answer) ? WebReply.Of(answer) : WebReply.Failure("none")));
        return new WebCall();
    }

    IReadOnlyList<SocialPlayer> ISocialNetwork.Known => [];

    void ISocialNetwork.SignIn(Action<SignInResult, SocialPlayer?> done, string code, string? id) => done(SignInResult.Done, player);

    void ISocialNetwork.MakeCode(Action<string?> done) => done(null);

    void ISocialNetwork.SignOut() => player = null;

    void ISocialNetwork.Query(string path, Action<string?> done) => done(null);

    void ISocialNetwork.Delete(string id, Action<bool?> done) => late.Enqueue(() => done(true));

    void ISocialNetwork.Ask(IReadOnlyCollection<string> recipients, string data, Action<IReadOnlyList<string>> done) => done([]);

    private void OpenHub()
    {
        Popups.InitPopupUISocial();
        Game.Run(1);
    }

    private void Arrive()
    {
        while (late.TryDequeue(out var next)) next();
        Game.Run(0.5);
    }
}
