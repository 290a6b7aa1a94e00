namespace Talmoria;

/// <summary>What is to know about a team: its size, its stars, the help it has given, and who may join.</summary>
internal sealed class TeamFacts
{
    private readonly Label description;
    private readonly Label txtMember;
    private readonly Label txtTeamScore;
    private readonly Label txtWeekly;
    private readonly Label txtTeamType;
    private readonly Label txtRequired;

    public TeamFacts(GameObject parent, float x, float y)
    {
        var card = parent.Fill("ui/panel/inner", x, y, 412, 214, 1.2f).GameObject;
        description = card.Said("", 0, 74, 372, 48, 20);
        txtMember = card.Counter("ui/icon/friends", -122, 20, 118, "", height: 42).Text;
        txtTeamScore = card.Counter("ui/star", 12, 20, 114, "", height: 42).Text;
        txtWeekly = card.Counter("ui/heart", 138, 20, 108, "", height: 42).Text;
        txtTeamType = Line(card, "CreateTeam/Type", -32);
        txtRequired = Line(card, "CreateTeam/Stars", -72);
    }

    public void Show(TeamData team)
    {
        description.Text = team.description;
        txtMember.Text = $"{team.member}/{GameSetting._maxMember}";
        txtTeamScore.Text = $"{team.score}";
        txtWeekly.Text = $"{team.total_help_boost + team.total_help_heart}";
        txtTeamType.Bind(team.type == 0 ? "TEAM_TYPE_PUBLIC" : "TEAM_TYPE_PRIVATE");
        txtRequired.Text = $"{team.require_star}";
    }

    private static Label Line(GameObject card, string term, float y)
    {
        card.Term(term, -70, y, 236, 34, 22, align: HorizontalAlign.Left);
        return card.Text("", 120, y, 136, 34, 22);
    }
}
