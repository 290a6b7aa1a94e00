namespace Talmoria;

/// <summary>The player's own team: what it is, who belongs to it, and the way out.</summary>
public sealed class MyTeam : Component
{
    private TeamFacts facts = null!;
    private RecyclingList rows = null!;
    private Button btnEdit = null!;
    private Button btnLeave = null!;

    /// <summary>Opens the form with which the owner changes the team.</summary>
    public void EditTeam()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UISocialHandle.instance is { } hub && SocialDataManager.GetMyTeamData is { } team) hub.Open(EditTeamInfo.Create(hub.GameObject, team));
    }

    public void ShowWarningLeave()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UISocialHandle.instance?.Ask(SocialQuestion.Leaving, Localization.Translate("AboutTeam/LeaveWarning"), "Result/Leave", Tone.Red, LeaveTeam);
    }

    public void Build(GameObject page)
    {
        facts = new TeamFacts(page, -344, -56);
        btnEdit = page.WideButton("AboutTeam/Edit", -446, -214, 200, Tone.Blue, 70, EditTeam);
        btnLeave = page.WideButton("Result/Leave", -242, -214, 200, Tone.Red, 70, ShowWarningLeave);
        rows = page.Fill("ui/panel/board", 230, 0, 700, 492).GameObject.List(0, 0, 620, 416, ItemMember.Height);
        rows.Padding = 4;
    }

    protected override void OnEnable()
    {
        EventManager.onTeamDataEvent += Show;
        Show(null, SocialDataManager.GetMyTeamData);
        if (UIController.RequireInternet()) SocialDataManager.Instance?.LoadTeamDatas();
    }

    protected override void OnDisable() => EventManager.onTeamDataEvent -= Show;

    private static void LeaveTeam()
    {
        if (UIController.RequireInternet()) SocialDataManager.Instance?.LeaveTeam();
    }

    private void Show(TeamData? before, TeamData? team)
    {
        if (team == null || SocialDataManager.Instance is not { } social) return;
        facts.Show(team);
        btnEdit.GameObject.SetActive(SocialDataManager.IsOwner);
        btnLeave.GameObject.AnchoredPosition = new Vector2(SocialDataManager.IsOwner ? -242 : -344, -214);
        if (rows.Count == social.memberDatas.Count) rows.RefreshRows();
        else rows.Begin(social.memberDatas.Count, index => ItemMember.Take(rows, index, social.memberDatas[index], SocialDataManager.GetMyTeamData!));
    }
}
