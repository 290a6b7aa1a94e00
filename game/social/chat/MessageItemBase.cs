namespace Talmoria;

/// <summary>An entry of the team's chat. The list uses it again for other messages of its kind.</summary>
public abstract class MessageItemBase : Component
{
    protected const string Folder = "Prefabs/Social/";
    protected const string OfOthers = "_guest";

    public MessageData data { get; private set; } = null!;

    /// <summary>The template that shows a message. The player's own ones stand on the other side.</summary>
    public static string PathOf(MessageData message) => message switch
    {
        { IsSticker: true } => message.IsOwn ? ItemMsgSticker.Path : ItemMsgSticker.Path + OfOthers,
        { request_type: MessageData.AskHearts } => message.IsOwn ? ItemMsgHeart.Path : ItemMsgHeart.Path + OfOthers,
        { request_type: MessageData.AskBooster } => message.IsOwn ? ItemMsgBoost.Path : ItemMsgBoost.Path + OfOthers,
        { request_type: 2 or 6 } => ItemMsgNotice.Come,
        { request_type: 4 or 7 } => ItemMsgNotice.Gone,
        { request_type: MessageData.AskToJoin } => ItemMsgAcceptTeam.Path,
        _ => message.IsOwn ? ItemChat.Path : ItemChat.Path + OfOthers,
    };

    public void Init(MessageData msgData)
    {
        data = msgData;
        UpdateUi();
    }

    /// <summary>Shows the message, and makes the entry as high as it needs to be.</summary>
    protected abstract void UpdateUi();

    /// <summary>A new entry, as wide as the chat.</summary>
    protected static GameObject Create<T>(string path, Action<GameObject, T> build) where T : MessageItemBase, new()
    {
        Pictures.Load("social");
        var root = new GameObject(path[Folder.Length..]) { Size = new Vector2(ChatBubble.Width, ChatBubble.LeastHeight) };
        root.Add<T>(item => build(root, item));
        return root;
    }
}
