namespace Talmoria;

/// <summary>A friend's face beside a level of the map; a tap shows the name.</summary>
public sealed class LoadAvata : Component
{
    private const float Size = 62;
    private const float NameWidth = 150;
    private const float FaceEdge = Size / 2 - 18;
    private const float OpenTime = 0.3f;

    private AvatarController avata = null!;
    private Label txtNameFriend = null!;
    private GameObject plate = null!;

    public static LoadAvata Create(GameObject level, Vector2 place)
    {
        var mark = level.Area("Friend", place.X, place.Y, Size, Size);
        return mark.Add<LoadAvata>(friend =>
        {
            friend.plate = mark.Fill("ui/pill", 0, 0, NameWidth, 40, 0.8f).GameObject;
            friend.plate.LocalScale = new Vector2(0, 1);
            friend.txtNameFriend = friend.plate.Said("", 0, 1, NameWidth - 40, 30, 19, "Plum");
            friend.avata = mark.Face(0, 0, Size);
            mark.Add<Image>(static image => image.Color = Color.Clear).MakeButton(friend.ShowName);
        });
    }

    public void Show(InfoFriends friend)
    {
        avata.SetUI(friend.id, friend.avatar_id, friend.avatar_frame, friend.avatar_url);
        txtNameFriend.Text = CookName.Of(friend.id, friend.name);
    }

    /// <summary>Opens the plate with the name, or closes it.</summary>
    public void ShowName()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var isOpen = plate.LocalScale.X > 0.5f;
        if (!isOpen) Turn();
        plate.TweenScale(new Vector2(isOpen ? 0 : 1, 1), OpenTime);
    }

    // The name stands right of the face, unless the buttons beside the map would cover it there.
    private void Turn()
    {
        var end = GameObject.ToCanvas(new Vector2(FaceEdge + NameWidth, 0)).X;
        var side = end > Screen.Size.X / 2 - ButtonMap.ColumnWidth ? -1 : 1;
        plate.Pivot = new Vector2(side < 0 ? 1 : 0, 0.5f);
        plate.AnchoredPosition = new Vector2(side * FaceEdge, 0);
        txtNameFriend.GameObject.AnchoredPosition = txtNameFriend.GameObject.AnchoredPosition with { X = side * 6 };
    }
}
