namespace Talmoria;

/// <summary>The pieces of which all screens are built. Places count from the middle of the parent to the middle of the piece, in canvas units with y upwards.</summary>
public static partial class Kit
{
    /// <summary>Letters stand a little above the middle of what carries them, by this part of its height.</summary>
    private const float TextLift = 0.035f;

    /// <summary>How small letters of players become before their text is cut, as a part of the size asked for.</summary>
    private const float SmallestSaid = 0.75f;

    /// <summary>An empty area, to hold other pieces together.</summary>
    public static GameObject Area(this GameObject parent, string name, float x, float y, float width, float height) =>
        new(name, parent) { AnchoredPosition = new Vector2(x, y), Size = new Vector2(width, height) };

    /// <summary>A picture at its natural size, or as wide as asked for.</summary>
    public static Image Picture(this GameObject parent, string picture, float x, float y, float width = 0)
    {
        var shown = Pictures.Get(picture);
        var size = width > 0 ? shown.Size * (width / shown.Size.X) : shown.Size;
        return parent.Fill(picture, x, y, size.X, size.Y);
    }

    /// <summary>A picture that shows other ones later and keeps their proportions within its area.</summary>
    public static Image Icon(this GameObject parent, string picture, float x, float y, float width, float height)
    {
        var icon = parent.Fill(picture, x, y, width, height);
        icon.KeepAspect = true;
        return icon;
    }

    /// <summary>An effect that waits to be played.</summary>
    public static Effect Still(this GameObject place, string effect) => place.Add<Effect>(still => (still.DataName, still.PlaysOnEnable) = (effect, false));

    /// <summary>A picture stretched into an area; its margins, if it has some, keep their shape and are drawn at the given scale.</summary>
    public static Image Fill(this GameObject parent, string picture, float x, float y, float width, float height, float marginScale = 1) =>
        parent.Area(picture[(picture.LastIndexOf('/') + 1)..], x, y, width, height).Add<Image>(image =>
        {
            image.PictureName = picture;
            image.MarginScale = marginScale;
            image.TakesTaps = false;
        });

    /// <summary>A text that shrinks until it fits into its area; it has several lines where the area is high enough for them.</summary>
    public static Label Text(this GameObject parent, string text, float x, float y, float width, float height, float size = Theme.RowTextSize, string style = "Ink", HorizontalAlign align = HorizontalAlign.Center) =>
        parent.Area("Text", x, y, width, height).Add<Label>(label =>
        {
            label.Text = text;
            label.Style = style;
            label.Size = size;
            label.MinSize = Theme.SmallestTextSize;
            label.BestFit = true;
            label.Align = align;
            label.Wraps = height >= size * 1.8f;
            label.TakesTaps = false;
        });

    /// <summary>What a player has written: it is shown as it stands, and ends in dots where it would become too small.</summary>
    public static Label Said(
        this GameObject parent, string text, float x, float y, float width, float height, float size = Theme.RowTextSize, string style = "Ink",
        HorizontalAlign align = HorizontalAlign.Center)
    {
        var label = parent.Text(text, x, y, width, height, size, style, align);
        (label.ReadsTags, label.Overflow, label.MinSize) = (false, Overflow.Shorten, size * SmallestSaid);
        return label;
    }

    /// <summary>A text by its term, which follows the language.</summary>
    public static Label Term(this GameObject parent, string term, float x, float y, float width, float height, float size = Theme.RowTextSize, string style = "Ink", HorizontalAlign align = HorizontalAlign.Center) =>
        parent.Text("", x, y, width, height, size, style, align).Bind(term);

    /// <summary>Keeps a label translated; an empty term leaves it alone.</summary>
    public static Label Bind(this Label label, string term)
    {
        if (term.Length == 0) return label;
        label.GameObject.GetOrAdd<Localize>().Term = term;
        return label;
    }
}
