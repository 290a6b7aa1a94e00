namespace Talmoria;

/// <summary>The members of the player's team beside their chat.</summary>
public sealed class TeamBoard : Component
{
    private RecyclingList rows = null!;

    public static TeamBoard Create(GameObject parent, float x, float y)
    {
        var board = parent.Fill("ui/panel/board", x, y, 424, 312).GameObject;
        return board.Add<TeamBoard>(team =>
        {
            team.rows = board.List(0, 0, 364, 250, MemberItemController.Height);
            team.rows.Padding = 2;
        });
    }

    protected override void OnEnable()
    {
        EventManager.onTeamDataEvent += Show;
        Show(null, null);
    }

    protected override void OnDisable() => EventManager.onTeamDataEvent -= Show;

    private void Show(TeamData? before, TeamData? now)
    {
        if (SocialDataManager.Instance is not { } social) return;
        if (rows.Count == social.memberDatas.Count) rows.RefreshRows();
        else rows.Begin(social.memberDatas.Count, index =>
        {
            var row = rows.Take(MemberItemController.Path);
            row?.Get<MemberItemController>()!.Show(index + 1, social.memberDatas[index]);
            return row;
        });
    }
}
