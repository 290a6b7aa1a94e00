namespace Talmoria;

/// <summary>Tells about a team and its members, and lets the player join it.</summary>
public sealed class AboutTeam : Component
{
    private const double DoubleTap = 0.4;

    private readonly TeamRequest request = new();
    private TeamData _currentTeam = null!;
    private List<MemberData> members = [];
    private ItemBadgeController imgAvatar = null!;
    private TeamFacts facts = null!;
    private RecyclingList rows = null!;
    private Button btnJoin = null!;
    private Button btnCanceTeam = null!;
    private double changedAt;

    private static bool IsMember(TeamData team) => SocialDataManager.IsJoinTeam && SocialDataManager.GetMyTeamData?.id == team.id;

    private static bool IsWaiting(TeamData team) => SocialDataManager.Instance?.AskedTeam == team.id;

    /// <summary>Looks a team up and shows it.</summary>
    public static void Open(int team)
    {
        if (UISocialHandle.instance is not { } hub) return;
        if (!UIController.RequireInternet()) return;
        hub.InitLoading(hub.GameObject);
        hub.TeamLookup.Send("team_get_info", [("team_id", team)], reply =>
        {
            if (!Alive(hub)) return;
            hub.EndLoading();
            if (reply.IsSucessRequest() && reply.Read<TeamData>("team_info") is { } found) hub.Open(Create(hub.GameObject, found, reply.Read<List<MemberData>>("mem") ?? []));
            else TeamRequest.TellWhyNot(reply);
        }, hub.EndLoading);
    }

    /// <summary>Joins the team, or asks its owner. Who belongs to another team is asked first.</summary>
    public void JoinTeam()
    {
        if (IsDoubleTap) return;
        AudioManage.instance.PlayButtonNormalClick();
        if (!UIController.RequireInternet()) return;
        if (DataManager.GetInstance().m_DataCurrency.TotalStars < _currentTeam.require_star) TipText.Create(null, TipDirection.Up, "Social/TipText_dont_have_star");
        else if (_currentTeam.member >= GameSetting._maxMember) TipText.Create(null, TipDirection.Up, "this_team_is_full_msg");
        else if (SocialDataManager.IsJoinTeam) UISocialHandle.instance?.Ask(SocialQuestion.Leaving, Localization.Translate("AboutTeam/JoinNotice"), "UISocial/TabJoin", Tone.Green, CallAPIJoinTeam);
        else CallAPIJoinTeam();
    }

    /// <summary>Takes back the request to join.</summary>
    public void CanceTeam()
    {
        if (!IsDoubleTap) Send("team_request_cancel", [("team_id", _currentTeam.id)]);
    }

    private static GameObject Create(GameObject hub, TeamData team, List<MemberData> members) => SocialPanel.Create(hub, 1180, 560, window =>
    {
        window.Title("", Tone.Blue, 640).Text = "";
        window.Panel.Add<AboutTeam>(about =>
        {
            (about._currentTeam, about.members) = (team, members);
            about.Build(window.Panel);
        });
    });

    private void Build(GameObject panel)
    {
        panel.Find("Title")!.Said(_currentTeam.name, 0, 9, 440, 60, Theme.TitleSize, "Blue");
        imgAvatar = ItemBadgeController.Create(panel, -352, 128, 190);
        UISocialHandle.instance?.ConvertAvatarTeam(_currentTeam.avatar_id, imgAvatar);
        facts = new TeamFacts(panel, -352, -84);
        btnJoin = panel.WideButton("UISocial/TabJoin", -352, -228, 300, click: JoinTeam);
        btnCanceTeam = panel.WideButton("AboutTeam/Cancel", -352, -228, 300, Tone.Orange, click: CanceTeam);
        rows = panel.Fill("ui/panel/board", 220, -6, 700, 480).GameObject.List(0, 0, 620, 404, ItemMember.Height);
        rows.Padding = 4;
    }

    protected override void OnWake()
    {
        rows.Begin(0, index => ItemMember.Take(rows, index, members[index], _currentTeam));
        EventManager.onTeamDataEvent += Refresh;
    }

    protected override void OnEnable()
    {
        ShowTeam();
        changedAt = 0;
    }

    protected override void OnDestroy() => EventManager.onTeamDataEvent -= Refresh;

    // About the player's own team there is always something newer to tell.
    private void Refresh(TeamData? before, TeamData? now)
    {
        if (now != null && now.id == _currentTeam.id) (_currentTeam, members) = (now, SocialDataManager.Instance!.memberDatas);
        ShowTeam();
    }

    private void ShowTeam()
    {
        facts.Show(_currentTeam);
        rows.SetCount(members.Count);
        rows.RefreshRows();
        ShowJoinState();
    }

    // Both buttons have one place: the second tap of a double tap must not take back what the first one has done.
    private bool IsDoubleTap => Clock.UnscaledTime < changedAt + DoubleTap;

    private void ShowJoinState()
    {
        var isWaiting = IsWaiting(_currentTeam);
        if (btnCanceTeam.GameObject.ActiveSelf != isWaiting) changedAt = Clock.UnscaledTime;
        btnJoin.GameObject.SetActive(!IsMember(_currentTeam) && !isWaiting);
        btnCanceTeam.GameObject.SetActive(isWaiting);
    }

    // Members of another team stay there until this one takes them.
    private void CallAPIJoinTeam() => Send("team_join", [("team_id", _currentTeam.id), ("confirmed", 1)]);

    // Done, refused or without an answer, everything is as the server has it now.
    private void Send(string protocol, (string, object)[] fields) => request.Send(protocol, fields, static reply =>
    {
        TeamRequest.TellWhyNot(reply);
        SocialDataManager.Instance?.LoadTeamDatas();
    }, static () => SocialDataManager.Instance?.LoadTeamDatas());
}
