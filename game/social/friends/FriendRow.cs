/*
 * Lays out a ranking row with medal, face and name, and leaves the right end to the derived class.
 * Build creates the shared parts before it calls buildProgress, and SetData later fills the same
 * row for whichever friend it is given, ending with ShowProgress.
 */
namespace Talmoria;

/// <summary>A friend in a ranking of friends.</summary>
public abstract class FriendRow : Component
{
    public const float Height = 100;

    private const float Width = 690;

    private Image back = null!;
    private RankMedal imgRank = null!;
    private FriendFace face = null!;

    public void SetData(int rank, InfoFriends friend)
    {
        var isOwn = friend.id == DataLoginUtils.SyncUserId;
        // Set for both cases, since a row that showed the player before may now show somebody
        // else.
        back.PictureName = isOwn ? "ui/panel/note_own" : "ui/panel/note";
        imgRank.Show(rank);
        face.Show(friend, friend.name);
        // Has to follow Show, which has just set the face from the friend's data.
        if (isOwn) face.ShowOwn();
        ShowProgress(friend);
    }

    protected abstract void ShowProgress(InfoFriends friend);

    /// <summary>Builds a row; how far a friend has come stands at its right end.</summary>
    protected static GameObject Build<T>(Action<T, GameObject> buildProgress) where T : FriendRow, new()
    {
        var root = new GameObject(typeof(T).Name) { Size = new Vector2(Width, Height) };
        return root.Add<T>(item =>
        {
            item.back = root.Fill("ui/panel/note", 0, 0, Width, Height);
            var row = item.back.GameObject;
            item.imgRank = new RankMedal(row, -300, 62);
            item.face = new FriendFace(row, -214, 90);
            buildProgress(item, row);
        }).GameObject;
    }
}
