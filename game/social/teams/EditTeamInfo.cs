namespace Talmoria;

/// <summary>Lets the owner change the team.</summary>
public sealed class EditTeamInfo : TeamForm
{
    private readonly TeamRequest request = new();
    private TeamData team = null!;

    public static GameObject Create(GameObject hub, TeamData team) => SocialPanel.Create(hub, 1100, 540, window =>
    {
        window.Title("EditTeamInfo/Title", Tone.Blue, 640);
        window.Panel.Add<EditTeamInfo>(form =>
        {
            form.team = team;
            form.BuildBadge(window.Panel, -360, 30, 230);
            window.Panel.Fill("ui/panel/inner", 172, 44, 664, 330, 1.2f);
            form.BuildSettings(window.Panel, 172, 176);
            window.Panel.WideButton("EditTeamInfo/Save", 172, -196, 280, click: form.ClickEditTeam);
            form.Fill(team.name, team.description, team.avatar_id, team.type, team.require_star);
        });
    });

    /// <summary>Saves the changes if the server agrees.</summary>
    public void ClickEditTeam()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var length = inputTeamName.Text.Trim().Length;
        if (length is < ShortestName or > LongestName) TipText.Create(null, TipDirection.Up, length == 0 ? "Social/TipText_team_create_name_empty" : "Social/TipText_team_create_name_invalid");
        else if (UIController.RequireInternet()) Send();
    }

    private void Send() => request.Send("team_edit", [.. ToFields(), ("team_id", team.id)], reply =>
    {
        if (!Alive(this)) return;
        if (reply.status == "2") TipText.Create(null, TipDirection.Up, "Social/TipText_name_team_invalid");
        if (!reply.IsSucessRequest()) return;
        UISocialHandle.instance?.SetAvata(inputTeamName.Text, idAvata);
        UISocialHandle.instance?.Back();
        SocialDataManager.Instance?.LoadTeamDatas();
    });
}
