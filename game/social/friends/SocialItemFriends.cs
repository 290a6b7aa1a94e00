namespace Talmoria;

/// <summary>A friend with the stars that decide the ranking.</summary>
public sealed class SocialItemFriends : FriendRow
{
    public const string Path = "Prefabs/Social/SocialItemFriends";

    private Label txtStars = null!;

    protected override void ShowProgress(InfoFriends friend) => txtStars.Text = $"{friend.star}";

    [Template(Path)]
    private static GameObject Build() => Build<SocialItemFriends>(static (item, row) =>
    {
        row.Picture("ui/star", 212, 2, 54);
        item.txtStars = row.Text("", 280, 2, 80, 40, 30);
    });
}
