namespace Talmoria;

/// <summary>The best teams of the world and of the player's country.</summary>
public sealed class RatingController : Component
{
    private TeamList list = null!;
    private Button btnTopTeams = null!;
    private Button btnTopPlayers = null!;
    private Label txtCountry = null!;

    public void ShowTopTeam() => Show(btnTopTeams, "team_top_global", []);

    public void ShowTeamCountry() => Show(btnTopPlayers, "team_top_country", [("country", DataLoginUtils.PlayerCountry)]);

    public void Build(GameObject page)
    {
        btnTopTeams = page.WideButton("UISocial/TopTeams", -344, -30, 340, click: ShowTopTeam);
        btnTopPlayers = page.WideButton("UISocial/TopPlayers", -344, -124, 340, click: ShowTeamCountry);
        txtCountry = page.Text("", -344, -196, 340, 40, 25);
        list = new TeamList(page, 230, 0, 700, 492, true);
    }

    protected override void OnEnable()
    {
        txtCountry.Text = DataLoginUtils.PlayerCountry;
        if (list.IsEmpty) ShowTopTeam();
    }

    private void Show(Button chosen, string protocol, (string, object)[] fields)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!UIController.RequireInternet()) return;
        chosen.Choose(btnTopTeams, btnTopPlayers);
        list.Load(protocol, fields);
    }
}
