namespace Talmoria;

/// <summary>The best teams of the world and of the player's country.</summary>
public sealed class RatingController : Component
{
    private TeamList list = null!;
    private Button btnTopTeams = null!;
    private Button btnTopPlayers = null!;
    private Label txtCountry = null!;
    private bool isOfCountry;

    public void ShowTopTeam() => Show(false);

    public void ShowTeamCountry() => Show(true);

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
        EventManager.onSocketOpenEvent += LoadMissing;
        if (list.IsEmpty && UIController.RequireInternet()) Load();
    }

    protected override void OnDisable() => EventManager.onSocketOpenEvent -= LoadMissing;

    private void Show(bool ofCountry)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!UIController.RequireInternet()) return;
        isOfCountry = ofCountry;
        Load();
    }

    // What couldn't be had without a connection comes with it.
    private void LoadMissing()
    {
        if (list.IsEmpty) Load();
    }

    private void Load()
    {
        (isOfCountry ? btnTopPlayers : btnTopTeams).Choose(btnTopTeams, btnTopPlayers);
        if (isOfCountry) list.Load("team_top_country", [("country", DataLoginUtils.PlayerCountry)]);
        else list.Load("team_top_global", []);
    }
}
