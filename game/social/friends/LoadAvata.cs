namespace Talmoria;

/// <summary>A friend's face beside a level of the map; a tap shows the name.</summary>
public sealed class LoadAvata : Component
{
    private const float Size = 62;
    private const float NameWidth = 150;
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
            friend.plate.Pivot = new Vector2(0, 0.5f);
            friend.plate.AnchoredPosition = new Vector2(Size / 2 - 18, 0);
            friend.plate.LocalScale = new Vector2(0, 1);
            friend.txtNameFriend = friend.plate.Said("", 6, 1, NameWidth - 40, 30, 19, "Plum");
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
        plate.TweenScale(new Vector2(plate.LocalScale.X > 0.5f ? 0 : 1, 1), OpenTime);
    }
}
