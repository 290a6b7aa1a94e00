namespace Talmoria;

/// <summary>A friend in the ranking of friends.</summary>
public sealed class SocialItemFriends : Component
{
    public const string Path = "Prefabs/Social/SocialItemFriends";
    public const float Height = 100;

    private const float Width = 690;

    private Image back = null!;
    private RankMedal imgRank = null!;
    private FriendFace face = null!;
    private Label txtStars = null!;

    public void SetData(int rank, InfoFriends friend)
    {
        var isOwn = friend.id == DataLoginUtils.SyncUserId;
        back.PictureName = isOwn ? "ui/panel/note_own" : "ui/panel/note";
        imgRank.Show(rank);
        face.Show(friend, friend.name);
        if (isOwn) face.ShowOwn();
        txtStars.Text = $"{friend.star}";
    }

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("SocialItemFriends") { Size = new Vector2(Width, Height) };
        return root.Add<SocialItemFriends>(item =>
        {
            item.back = root.Fill("ui/panel/note", 0, 0, Width, Height);
            var row = item.back.GameObject;
            item.imgRank = new RankMedal(row, -300, 62);
            item.face = new FriendFace(row, -214, 90);
            row.Picture("ui/star", 212, 2, 54);
            item.txtStars = row.Text("", 280, 2, 80, 40, 30, "Brown");
        }).GameObject;
    }
}
