namespace Talmoria;

/// <summary>A short message that shows beside something, drifts a little and goes away. Several can be there at once.</summary>
public sealed class TipText : Component
{
    public const string Path = "Prefab/Social/UITips";
    public const string ErrorPath = "Prefab/Social/UITipsSocial";

    private const float Width = 440;
    private const float Height = 92;
    private const float SideRoom = 30;
    private const float IconRoom = 50;
    private const float FadeTime = 0.25f;

    /// <summary>How far the message drifts.</summary>
    public float deltaPos { get; set; } = 40;

    /// <summary>The seconds that it takes for that.</summary>
    public float timeTween { get; set; } = 1;

    public Label txtMsg { get; private set; } = null!;

    /// <summary>Tells something at a place, or in the middle of the screen; a size of -1 is the usual one.</summary>
    public static TipText? Create(
        GameObject? worldPoint, TipDirection direction, string keyMulti, Action? onEnd = null,
        IReadOnlyDictionary<string, string>? textParams = null, float textWidth = -1, float textHeight = -1, float marginPosX = 0, float marginPosY = 0) =>
        Templates.Create(Path)?.Get<TipText>()?.Init(worldPoint, direction, keyMulti, onEnd, textParams, textWidth, textHeight, marginPosX, marginPosY);

    /// <summary>The same, for what fails between players.</summary>
    public static TipText? CreateSocialError(
        GameObject? worldPoint, TipDirection direction, string keyMulti, Action? onEnd = null,
        IReadOnlyDictionary<string, string>? textParams = null, float textWidth = -1, float textHeight = -1, float marginPosX = 0, float marginPosY = 0) =>
        Templates.Create(ErrorPath)?.Get<TipText>()?.Init(worldPoint, direction, keyMulti, onEnd, textParams, textWidth, textHeight, marginPosX, marginPosY);

    /// <summary>Shows the message and lets it go.</summary>
    public TipText Init(
        GameObject? worldPoint, TipDirection direction, string keyMulti, Action? onEnd = null,
        IReadOnlyDictionary<string, string>? textParams = null, float textWidth = -1, float textHeight = -1, float marginPosX = 0, float marginPosY = 0)
    {
        GameObject.SetParent(worldPoint ?? Scenes.Find("Canvas"));
        UIUtils.Reset(GameObject);
        GameObject.LocalPosition += new Vector2(marginPosX, marginPosY);
        GameObject.SetActive(true);
        txtMsg.SetTextI18n(keyMulti, textParams);
        Resize(new Vector2(textWidth, textHeight));
        Drift(direction, onEnd);
        return this;
    }

    private void Resize(Vector2 size)
    {
        var text = txtMsg.GameObject;
        var wanted = new Vector2(size.X < 0 ? text.Size.X : size.X, size.Y < 0 ? text.Size.Y : size.Y);
        text.Parent!.Size += wanted - text.Size;
        text.Size = wanted;
    }

    private void Drift(TipDirection direction, Action? ended)
    {
        var message = txtMsg.GameObject.Parent!;
        var way = direction switch
        {
            TipDirection.Up => new Vector2(0, deltaPos),
            TipDirection.Down => new Vector2(0, -deltaPos),
            TipDirection.Left => new Vector2(-deltaPos, 0),
            _ => new Vector2(deltaPos, 0),
        };
        message.Get<CanvasGroup>()!.TweenAlpha(0, FadeTime).Delay(timeTween - FadeTime);
        message.TweenAnchoredPosition(message.AnchoredPosition + way, timeTween).OnDone(() =>
        {
            ended?.Invoke();
            GameObject.Destroy();
        });
    }

    [Template(Path)]
    private static GameObject Build() => Build("UITips", null);

    [Template(ErrorPath)]
    private static GameObject BuildForErrors() => Build("UITipsSocial", "ui/icon/friends");

    private static GameObject Build(string name, string? icon)
    {
        var root = new GameObject(name);
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 5));
        var board = root.Fill("ui/panel/toast", 0, 0, Width, Height).GameObject;
        board.Add<CanvasGroup>();
        var left = icon == null ? SideRoom : SideRoom + IconRoom;
        if (icon != null) board.Icon(icon, -Width / 2 + SideRoom + IconRoom / 2 - 6, 0, IconRoom, IconRoom);
        return root.Add<TipText>(tip =>
        {
            // Long enough to be read.
            tip.timeTween = 2;
            tip.txtMsg = board.Text("", (left - SideRoom) / 2, 0, Width - left - SideRoom, Height - 32, 25, "Plain");
        }).GameObject;
    }
}
