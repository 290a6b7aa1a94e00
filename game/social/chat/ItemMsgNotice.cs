namespace Talmoria;

/// <summary>Tells in the chat that somebody has come or gone.</summary>
public sealed class ItemMsgNotice : MessageItemBase
{
    public const string Come = Folder + "msg_green_item";
    public const string Gone = Folder + "msg_red_item";

    private const float Height = 40;

    private Image back = null!;
    private Label txtMsg = null!;

    protected override void UpdateUi()
    {
        txtMsg.Text = data.msg;
        back.GameObject.Size = new Vector2(Math.Min(ChatBubble.Width, txtMsg.Measure().X + 60), Height);
    }

    [Template(Come)]
    private static GameObject BuildGreen() => Build(Come, "#D3F1B5");

    [Template(Gone)]
    private static GameObject BuildRed() => Build(Gone, "#FBD3CF");

    private static GameObject Build(string path, string color) => Create<ItemMsgNotice>(path, (root, item) =>
    {
        root.Size = new Vector2(ChatBubble.Width, Height);
        item.back = root.Fill("ui/panel/cell", 0, 0, 300, Height, 0.5f);
        item.back.Color = Color.Parse(color);
        item.txtMsg = root.Said("", 0, 1, ChatBubble.Width - 40, 30, 19);
    });
}
