namespace Talmoria;

/// <summary>A member of the team in short.</summary>
public sealed class MemberItemController : Component
{
    public const string Path = "Prefabs/Social/MemberItem";
    public const float Height = 56;

    private const float Width = 358;

    private Image back = null!;
    private RankMedal medal = null!;
    private AvatarController avatar = null!;
    private Label txtName = null!;
    private Label txtStars = null!;

    public void Show(int rank, MemberData member)
    {
        back.PictureName = member.id == DataLoginUtils.SyncUserId ? "ui/panel/note_own" : "ui/panel/note";
        medal.Show(rank);
        avatar.SetUI(member.id, member.avatar_id, member.avatar_frame, member.avatar_url);
        txtName.Text = CookName.Of(member.id, member.name);
        txtStars.Text = $"{member.score}";
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("MemberItem") { Size = new Vector2(Width, Height) };
        return root.Add<MemberItemController>(item =>
        {
            item.back = root.Fill("ui/panel/note", 0, 0, Width, Height, 0.7f);
            item.medal = new RankMedal(root, -146, 44);
            item.avatar = root.Face(-94, 1, 52);
            item.txtName = root.Said("", 8, 1, 142, 34, 22, align: HorizontalAlign.Left);
            root.Icon("ui/star", 104, 2, 34, 34);
            item.txtStars = root.Text("", 146, 1, 54, 32, 21);
        }).GameObject;
    }
}
