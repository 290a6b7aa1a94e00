namespace Talmoria;

/// <summary>A team in a list; a tap tells more about it.</summary>
public sealed class ItemTeamAbout : Component
{
    public const string Path = "Prefabs/Social/ItemTeamAbout";
    public const float Height = 88;

    private const float Width = 612;
    private const float RankRoom = 62;

    private RankMedal imgRank = null!;
    private GameObject body = null!;
    private ItemBadgeController imgAvatar = null!;
    private Label txtTeamName = null!;
    private Label txtMember = null!;
    private Label txtStar = null!;
    private TeamData team = null!;

    /// <summary>Shows a team; in lists that are no rankings its rank is 0.</summary>
    public void ShowItemTeam(int rank, TeamData shown)
    {
        team = shown;
        imgRank.Show(rank);
        body.AnchoredPosition = new Vector2(rank > 0 ? RankRoom : 0, 0);
        UISocialHandle.instance?.ConvertAvatarTeam(team.avatar_id, imgAvatar);
        txtTeamName.Text = team.name;
        txtMember.Text = $"{team.member}/{GameSetting._maxMember}";
        txtStar.Text = $"{team.score}";
    }

    public void ShowAboutTeam()
    {
        AudioManage.instance.PlayButtonNormalClick();
        AboutTeam.Open(team.id);
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("ItemTeamAbout") { Size = new Vector2(Width, Height) };
        return root.Add<ItemTeamAbout>(item =>
        {
            var note = root.Fill("ui/panel/note", 0, 0, Width, Height);
            note.MakeButton(item.ShowAboutTeam).PressScale = 0.98f;
            var row = note.GameObject;
            item.imgRank = new RankMedal(row, -264, 60);
            item.body = row.Area("Body", 0, 0, 1, 1);
            item.imgAvatar = ItemBadgeController.Create(item.body, -258, 1, 66);
            item.txtTeamName = item.body.Said("", -126, 2, 180, 44, 27, align: HorizontalAlign.Left);
            row.Icon("ui/icon/friends", 68, 2, 44, 44);
            item.txtMember = row.Text("", 130, 2, 76, 36, 24);
            row.Icon("ui/star", 194, 3, 42, 42);
            item.txtStar = row.Text("", 252, 2, 74, 36, 24);
        }).GameObject;
    }
}
