namespace Talmoria;

// The friend who has come as far as this level.
public sealed partial class DragSelectLevel
{
    private static readonly Vector2 FriendPlace = new(-50, -34);

    private LoadAvata? friendMark;

    public void ShowFriendLevel(InfoFriends friend) => (friendMark ??= LoadAvata.Create(GameObject, FriendPlace)).Show(friend);

    public void HideFriend()
    {
        friendMark?.GameObject.Destroy();
        friendMark = null;
    }
}
