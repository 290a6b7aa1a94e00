namespace Talmoria;

public static partial class Kit
{
    private const float WideButtonMargins = 1.1f;
    private const float IconGap = 0.14f;

    /// <summary>A wide button with a text by its term; an empty term leaves room for pictures and texts of one's own.</summary>
    public static Button WideButton(
        this GameObject parent, string term, float x, float y, float width, Tone tone = Tone.Green, float height = Theme.ButtonHeight, Action? click = null)
    {
        var name = "ui/button/wide_" + Theme.NameOf(tone);
        var marginScale = WideButtonMargins * Math.Min(1, height / Theme.ButtonHeight);
        var button = parent.Fill(name, x, y, width, height, marginScale).MakeButton(click);
        if (tone != Tone.Grey)
        {
            button.PressedPicture = Pictures.Get(name + "_pressed");
            button.DisabledPicture = Pictures.Get(name + "_disabled");
        }
        if (term.Length > 0) button.GameObject.ButtonText("", height, tone).Bind(term);
        return button;
    }

    /// <summary>The wide button that takes what is offered. It costs nothing, and says so.</summary>
    public static Button TakeButton(this GameObject parent, float x, float y, float width, float height = Theme.ButtonHeight, Action? click = null) =>
        parent.WideButton("Buy", x, y, width, height: height, click: click).TagFree();

    /// <summary>Hangs a small tag on the corner of a button, which says that a tap costs nothing.</summary>
    public static Button TagFree(this Button button)
    {
        var (size, height) = (button.GameObject.Size, Math.Max(34, button.GameObject.Size.Y * 0.5f));
        var tag = button.GameObject.Fill("ui/panel/tag_blue", size.X / 2 - height, -size.Y / 2, height * 2.8f, height, height / 50).GameObject;
        tag.Name = "Free";
        tag.Term("Free", 0, height * 0.1f, height * 2.2f, height * 0.66f, height * 0.44f, "Blue");
        return button;
    }

    /// <summary>A wide button with a picture and a text after it, which the game sets: a price, a count.</summary>
    public static Button IconButton(
        this GameObject parent, string icon, string text, float x, float y, float width, Tone tone = Tone.Green, float height = Theme.ButtonHeight,
        Action? click = null)
    {
        var button = parent.WideButton("", x, y, width, tone, height, click);
        var iconSize = height * 0.62f;
        var iconRoom = iconSize + height * IconGap;
        var picture = button.GameObject.Icon(icon, 0, height * TextLift, iconSize, iconSize).GameObject;
        var label = button.GameObject.ButtonText(text, height, tone);
        label.GameObject.SizeDelta -= new Vector2(iconRoom, 0);
        label.GameObject.AnchoredPosition += new Vector2(iconRoom / 2, 0);
        picture.Add<IconBeforeText>(follower => (follower.Text, follower.Distance) = (label, iconRoom - iconSize / 2));
        return button;
    }

    /// <summary>A round button, named by its picture.</summary>
    public static Button RoundButton(this GameObject parent, string picture, float x, float y, float size, Action? click = null) =>
        parent.Picture(picture, x, y, size).MakeButton(click);

    /// <summary>What a button does that closes a window, with the sound of it.</summary>
    public static Action Closing(Action close, Action? sound = null) => (sound ?? (static () => AudioManage.instance.PlayButtonClose())) + close;

    /// <summary>The button that closes a window, which the Escape key presses too.</summary>
    public static Button CloseButton(this GameObject parent, float x, float y, Action close, Action? sound = null)
    {
        var button = parent.RoundButton("ui/button/close_red", x, y, Theme.CloseButtonSize, Closing(close, sound));
        button.GameObject.Name = CloseName;
        button.GameObject.Add<BackButton>();
        button.GameObject.Add<GoneInLessons>();
        return button;
    }

    /// <summary>A button as large as the screen, with a line at the lower edge that says what a tap does.</summary>
    public static Button TapAnywhere(this GameObject parent, string term, Action click, out CanvasGroup group)
    {
        var tap = parent.Area("Tap", 0, 0, 0, 0);
        tap.Stretch(-10);
        group = tap.Add<CanvasGroup>();
        tap.Term(term, 0, -265, 600, 50, 34, "Plum");
        var button = tap.Add<Image>(image => image.Color = Color.Clear).MakeButton(click);
        button.PressScale = 1;
        tap.Add<BackButton>();
        return button;
    }

    /// <summary>The text on a button.</summary>
    public static Label LabelOf(this Button button) => button.GameObject.GetInChildren<Label>()!;

    /// <summary>Lets an image answer clicks.</summary>
    public static Button MakeButton(this Image image, Action? click = null)
    {
        image.TakesTaps = true;
        return image.GameObject.Add<Button>(button => button.Click = click);
    }

    /// <summary>The name of the object that closes its window.</summary>
    public const string CloseName = "Close";

    private static Label ButtonText(this GameObject button, string text, float height, Tone tone)
    {
        var size = height * (Theme.ButtonTextSize / Theme.ButtonHeight);
        var label = button.Text(text, 0, height * TextLift, 0, height * 0.8f, size, Theme.TextOn(tone));
        label.GameObject.AnchorMin = new Vector2(0, 0.5f);
        label.GameObject.AnchorMax = new Vector2(1, 0.5f);
        label.GameObject.SizeDelta = new Vector2(-height * 0.45f, height * 0.8f);
        return label;
    }
}
