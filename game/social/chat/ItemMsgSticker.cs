namespace Talmoria;

/// <summary>A sticker that a player has sent.</summary>
public sealed class ItemMsgSticker : MessageItemBase
{
    public const string Path = Folder + "msg_sticker_item";

    private const float Size = 104;

    private ChatBubble bubble = null!;
    private Image imgSticker = null!;

    protected override void UpdateUi()
    {
        var picture = Stickers.PictureOf(data.sticker_cate, data.sticker_id);
        imgSticker.GameObject.SetActive(picture != null);
        if (picture != null) imgSticker.PictureName = picture;
        bubble.Show(data, new Vector2(Size, Size));
    }

    [Template(Path)]
    private static GameObject Own() => Build(true);

    [Template(Path + OfOthers)]
    private static GameObject OfOther() => Build(false);

    private static GameObject Build(bool isOwn) => Create<ItemMsgSticker>(Path, (root, item) =>
    {
        item.bubble = new ChatBubble(root, isOwn);
        item.imgSticker = item.bubble.Content.Icon(Stickers.PictureOf(1, 1)!, 0, 0, Size, Size);
    });
}
