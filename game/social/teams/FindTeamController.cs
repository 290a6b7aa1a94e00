namespace Talmoria;

/// <summary>Looks for teams by their name.</summary>
public sealed class FindTeamController : Component
{
    private InputField txtTeamName = null!;
    private Button btnSearch = null!;
    private TeamList list = null!;
    private bool isClickSearch;

    public static void Open()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UISocialHandle.instance is { } hub) hub.Open(Create(hub.GameObject));
    }

    public void OnSearchClick()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isClickSearch) return;
        if (txtTeamName.Text.Length == 0) TipText.Create(null, TipDirection.Up, "Social/enter_name_search");
        else if (UIController.RequireInternet()) Search();
    }

    protected override void OnEnable() => txtTeamName.Focus();

    private static GameObject Create(GameObject hub) => SocialPanel.Create(hub, 860, 560, window =>
    {
        window.Title("FindTeam/Title", Tone.Blue, 560);
        window.Panel.Add<FindTeamController>(find =>
        {
            find.txtTeamName = window.Panel.Input("CreateTeam/Name", -104, 186, 480, 60);
            find.txtTeamName.Submitted = _ => find.OnSearchClick();
            find.btnSearch = window.Panel.WideButton("FindTeam/Search", 252, 186, 196, height: 64, click: find.OnSearchClick);
            find.btnSearch.ShowReady(false);
            find.txtTeamName.Changed = name => find.btnSearch.ShowReady(name.Length > 0);
            find.list = new TeamList(window.Panel, 0, -56, 700, 400);
        });
    });

    private void Search()
    {
        isClickSearch = true;
        list.Load("team_search", [("name", txtTeamName.Text), ("page", 0)], found =>
        {
            isClickSearch = false;
            if (found == 0) TipText.Create(null, TipDirection.Up, "Social/find_team_null");
        });
    }
}
