namespace Talmoria;

/// <summary>Something that a player has written.</summary>
public sealed class ItemChat : MessageItemBase
{
    public const string Path = Folder + "msg_chat_item";

    private ChatBubble bubble = null!;
    private Label txtMsg = null!;

    protected override void UpdateUi()
    {
        txtMsg.Text = data.msg;
        var size = txtMsg.Measure(ChatBubble.MostRoom);
        txtMsg.GameObject.Size = new Vector2(bubble.Show(data, size), size.Y) + Vector2.One;
    }

    [Template(Path)]
    private static GameObject Own() => Build(true);

    [Template(Path + OfOthers)]
    private static GameObject OfOther() => Build(false);

    private static GameObject Build(bool isOwn) => Create<ItemChat>(Path, (root, item) =>
    {
        item.bubble = new ChatBubble(root, isOwn);
        item.txtMsg = item.bubble.Content.Text("", 0, 0, 100, 100, 22, align: HorizontalAlign.Left);
        (item.txtMsg.ReadsTags, item.txtMsg.BestFit, item.txtMsg.Wraps) = (false, false, true);
    });
}
