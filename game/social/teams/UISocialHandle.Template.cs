namespace Talmoria;

public sealed partial class UISocialHandle
{
    private const float Width = 1190;
    private const float Height = 560;
    private const float TabWidth = 168;

    private GameObject header = null!;
    private ItemBadgeController imgAvatar = null!;
    private GameObject objAvatarDefault = null!;
    private Label txtName = null!;
    private CreateTeam createTeam = null!;
    private CountMark teamNews = null!;
    private CountMark friendNews = null!;

    // Without the network there are only friends to show once somebody has signed in.
    private static bool HasFriends => GameSetting.OpenLoginFb != 0 || Services.SocialNetwork.Player != null;

    /// <summary>Shows the badge and the name of a team above the pages; without a badge the sign of all cooks.</summary>
    public void SetAvata(string name, int badge)
    {
        imgAvatar.GameObject.SetActive(badge > 0);
        objAvatarDefault.SetActive(badge <= 0);
        txtName.Text = name;
        if (badge > 0) ConvertAvatarTeam(badge, imgAvatar);
    }

    [Template("Prefabs/UISocial")]
    private static GameObject Build() => Popup.Window<UISocialHandle>("UISocial", Width, Height, static (window, hub) =>
    {
        Pictures.Load("feature");
        Pictures.Load("social");
        window.Panel.Parent!.Get<NarrowFit>()!.Width = Width + 70;
        window.Panel.AnchoredPosition = new Vector2(0, -50);
        window.Counters(false, true, true);
        hub.uiMain = window.Panel;
        hub.btnMenu = window.Tabs(-90);
        hub.btnMenu.Chosen = tab =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            hub.UpdateUI((SocialTab)tab);
        };
        hub.createTeam = hub.Page<CreateTeam>("UISocial/TabCreate", static (page, create) => create.Build(page));
        hub.Page<ChatController>("UISocial/TabChat", static (page, chat) => chat.Build(page));
        hub.Page<JoinTeam>("UISocial/TabJoin", static (page, join) => join.Build(page));
        hub.Page<MyTeam>("UISocial/TabMyTeam", static (page, team) => team.Build(page));
        hub.Page<RatingController>("UISocial/TabRatings", static (page, ratings) => ratings.Build(page));
        hub.btnMenu.Add("UISocial/TabFriends", TabWidth, Templates.Create(SocialFriends.Path, window.Panel));
        (hub.teamNews, hub.friendNews) = (hub.MarkOn(SocialTab.Chat), hub.MarkOn(SocialTab.Friends));
        hub.BuildHeader(window.Panel);
        window.Close(hub.Hide);
    });

    private CountMark MarkOn(SocialTab tab) => new(btnMenu.TabAt((int)tab), TabWidth / 2 - 8, 28);

    private void ShowNews()
    {
        teamNews.Show(GameSetting.TeamNews);
        friendNews.Show(GameSetting.FriendNews);
    }

    private T Page<T>(string term, Action<GameObject, T> build) where T : Component, new()
    {
        var page = uiMain.Area("Page", 0, 0, Width, Height);
        page.SetActive(false);
        btnMenu.Add(term, TabWidth, page);
        return page.Add<T>(component => build(page, component));
    }

    private void BuildHeader(GameObject panel)
    {
        header = panel.Area("Header", -344, 0, 1, 1);
        header.Picture("feature/title/team", 0, 246, 424);
        var ribbon = header.Fill("ui/panel/ribbon_blue", 0, 104, 440, 86, 1.1f);
        txtName = ribbon.GameObject.Said("", 26, 8, 270, 48, 32, "Blue");
        imgAvatar = ItemBadgeController.Create(header, -166, 108, 92);
        imgAvatar.GameObject.Add<Image>(static area => (area.Color, area.TakesTaps) = (Color.Clear, true)).MakeButton(() => btnMenu.Chosen?.Invoke((int)SocialTab.MyTeam));
        objAvatarDefault = header.Picture("ui/icon/team", -166, 108, 88).GameObject;
    }

    private void ShowTeam()
    {
        var social = DataManager.GetInstance().m_DataSocial;
        if (teamJoined) SetAvata(social.teamName, social.avatarTeamId);
        else SetAvata(Localization.Translate("FindTeam/Title"), 0);
    }
}
