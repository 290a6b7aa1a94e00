namespace Talmoria;

/// <summary>Teams that would take the player, and the way to look for others.</summary>
public sealed class JoinTeam : Component
{
    private TeamList list = null!;

    public void Build(GameObject page)
    {
        page.Picture("feature/empty/no_team", -344, -76, 250);
        page.IconButton("ui/button/search", "", -344, -212, 330, Tone.Blue, 80, FindTeamController.Open).LabelOf().Bind("FindTeam/Search");
        page.Term("FindTeam/Suggested", 230, 214, 560, 44, 28);
        list = new TeamList(page, 230, -28, 700, 436);
    }

    protected override void OnWake() => EventManager.onTeamDataEvent += Forget;

    protected override void OnDestroy() => EventManager.onTeamDataEvent -= Forget;

    // Once there are some, they stay the same while the player looks around.
    protected override void OnEnable()
    {
        EventManager.onSocketOpenEvent += LoadMissing;
        if (list.IsEmpty && UIController.RequireInternet()) LoadMissing();
    }

    protected override void OnDisable() => EventManager.onSocketOpenEvent -= LoadMissing;

    private void LoadMissing()
    {
        if (list.IsEmpty) list.Load("team_offer_join", []);
    }

    // Whoever was in a team meanwhile finds the others as they are now.
    private void Forget(TeamData? before, TeamData? now)
    {
        if (now != null) list.Clear();
    }
}
