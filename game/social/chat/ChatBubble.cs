using System.Globalization;

namespace Talmoria;

/// <summary>What all messages of players have: a face, a bubble that is as large as what it holds, and above that who says it and when.</summary>
internal sealed class ChatBubble
{
    public const float Width = 620;
    public const float LeastHeight = 68;

    private const float FaceSize = 62;
    private const float FaceRoom = 76;
    private const float TailSide = 32;
    private const float OtherSide = 20;
    private const float HeadHeight = 22;
    private const float Edge = 11;

    private static readonly Color NameColor = Color.Parse("#9C3F78");

    private readonly GameObject root;
    private readonly bool isOwn;
    private readonly AvatarController face;
    private readonly Image bubble;
    private readonly Label name;
    private readonly Label time;

    public ChatBubble(GameObject root, bool isOwn, bool isLively = false)
    {
        (this.root, this.isOwn) = (root, isOwn);
        face = root.Face(isOwn ? (Width - FaceSize) / 2 : (FaceSize - Width) / 2, 0, FaceSize);
        face.IsLively = isLively;
        bubble = root.Fill(isOwn ? "ui/panel/say_own" : "ui/panel/say", 0, 0, 200, LeastHeight);
        Content = root.Area("Content", 0, 0, 1, 1);
        name = Content.Said("", 0, 0, 200, HeadHeight, 18, "Plain", HorizontalAlign.Left);
        name.Color = NameColor;
        time = Content.Text("", 0, 0, 180, HeadHeight, 15, align: HorizontalAlign.Left);
        time.Alpha = 0.6f;
    }

    /// <summary>The widest thing that fits into a bubble.</summary>
    public const float MostRoom = Width - 2 * FaceRoom - TailSide - OtherSide;

    /// <summary>Holds what is said; its origin is the middle of the room below the name.</summary>
    public GameObject Content { get; }

    /// <summary>Shows who speaks, and lays the bubble around content of a size; tells how wide the room is that this leaves for it.</summary>
    public float Show(MessageData message, Vector2 content)
    {
        var own = DataManager.GetInstance().m_DataSocial;
        if (isOwn) face.ShowOwn();
        else face.SetUI(message.user_id, message.avatar_id, message.avatar_frame, message.avatar_url);
        name.Text = isOwn ? "" : CookName.Of(message.user_id, message.fullname);
        time.Text = message.timeSent > DateTime.MinValue ? Tell(message.timeSent) : "";
        var nameWidth = isOwn ? 0 : Math.Min(200, name.Measure().X) + 12;
        var width = Math.Max(content.X, nameWidth + Math.Min(180, time.Measure().X));
        var height = Math.Max(LeastHeight, content.Y + HeadHeight + 2 * Edge);
        root.Size = new Vector2(Width, height);
        face.GameObject.AnchoredPosition = new Vector2(face.GameObject.AnchoredPosition.X, (height - LeastHeight) / 2);
        var (side, room) = (isOwn ? 1 : -1, width + TailSide + OtherSide);
        bubble.GameObject.Size = new Vector2(room, height);
        bubble.GameObject.AnchoredPosition = new Vector2((Width / 2 - FaceRoom - room / 2) * side, 0);
        Content.AnchoredPosition = new Vector2((Width / 2 - FaceRoom - TailSide - width / 2) * side, -HeadHeight / 2);
        var head = (height - 2 * Edge) / 2;
        name.GameObject.AnchoredPosition = new Vector2(100 - width / 2, head);
        time.GameObject.AnchoredPosition = new Vector2(90 - width / 2 + nameWidth, head);
        return width;
    }

    // In words where the game has them, else by the clock.
    private static string Tell(DateTime sent)
    {
        if (Localization.CurrentLanguage == Localization.Fallback) return GameUtils.TimeAgo2(sent);
        var format = TimeUtils.StableServerTime - sent < TimeSpan.FromHours(12) ? "HH:mm" : "yyyy/MM/dd";
        return (sent + (Clock.Now - Clock.UtcNow)).ToString(format, CultureInfo.InvariantCulture);
    }
}
