namespace Talmoria;

/// <summary>How a friend of the social network appears in lists: face, name, and the team or what the friend says.</summary>
internal sealed class FriendFace
{
    private readonly AvatarController face;
    private readonly Label txtUsername;
    private readonly Label txtTeamName;
    private readonly ItemBadgeController imgAvatarTeam;
    private readonly float textX;

    public FriendFace(GameObject row, float x, float size)
    {
        face = row.Face(x, 0, size);
        face.IsLively = true;
        textX = x + size / 2 + 22;
        txtUsername = row.Said("", textX + 140, 14, 280, 38, 28, align: HorizontalAlign.Left);
        imgAvatarTeam = ItemBadgeController.Create(row, textX + 16, -20, 34);
        txtTeamName = row.Said("", textX + 150, -20, 230, 28, 18, align: HorizontalAlign.Left);
    }

    /// <summary>Shows a friend by the id in the social network, who may be unknown to the game server.</summary>
    public void Show(string friend, string name, string note = "")
    {
        var known = GameSetting._lstInfoFriends.GetValueOrDefault(friend);
        Show(known, name);
        if (note.Length == 0) return;
        imgAvatarTeam.GameObject.SetActive(false);
        ShowLine(Localization.Translate(note), 0);
    }

    public void Show(InfoFriends? friend, string name)
    {
        face.SetUI(friend?.id ?? 0, friend?.avatar_id ?? 0, friend?.avatar_frame ?? 0, friend?.avatar_url ?? "");
        txtUsername.Text = CookName.Of(friend?.id ?? 0, name);
        var team = SocialDataManager.dictTeamDatas.GetValueOrDefault(friend?.team_id ?? 0);
        if (friend != null && friend.team_id == DataLoginUtils.SyncTeamId && friend.team_id != 0) team = SocialDataManager.GetMyTeamData ?? team;
        imgAvatarTeam.GameObject.SetActive(team != null);
        if (team != null) UISocialHandle.instance?.ConvertAvatarTeam(team.avatar_id, imgAvatarTeam);
        ShowLine(team?.name ?? "", 36);
    }

    /// <summary>Shows the player's own face, which may have changed a moment ago.</summary>
    public void ShowOwn() => face.ShowOwn();

    // Without a second line the name stands in the middle.
    private void ShowLine(string text, float indent)
    {
        txtTeamName.Text = text;
        txtTeamName.GameObject.AnchoredPosition = new Vector2(textX + indent + 115, -20);
        txtUsername.GameObject.AnchoredPosition = new Vector2(textX + 140, text.Length > 0 ? 14 : 2);
    }
}
