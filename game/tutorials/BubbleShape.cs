namespace Talmoria;

/// <summary>A form of the bubble in which the cook speaks.</summary>
/// <param name="Size">That of the bubble itself.</param>
/// <param name="Cook">Where she stands, from the bubble's middle.</param>
/// <param name="CookHeight">How far she looks out above the bubble.</param>
/// <param name="Text">The middle of what she says.</param>
/// <param name="TextSize">The room for it.</param>
internal sealed record BubbleShape(Vector2 Size, Vector2 Cook, float CookHeight, Vector2 Text, Vector2 TextSize)
{
    /// <summary>She stands at its left end.</summary>
    public static readonly BubbleShape Wide = new(new Vector2(620, 160), new Vector2(-225, 90), 114, new Vector2(80, 4), new Vector2(396, 116));

    /// <summary>She stands behind the awning of her shop, at its right end. It takes the place of the shop's sign, and grows upwards: below it are the things.</summary>
    public static readonly BubbleShape FromShop = new(new Vector2(476, 92), Vector2.Zero, 0, new Vector2(-7, 2), new Vector2(416, 64)) { GrowsUp = true };

    /// <summary>Below the title of a pass, beside the picture of the host who speaks.</summary>
    public static readonly BubbleShape FromPass = new(new Vector2(540, 126), Vector2.Zero, 0, new Vector2(6, 3), new Vector2(472, 94));

    /// <summary>How wide she is where she looks out above the bubble.</summary>
    public const float CookWidth = 190;

    /// <summary>So much room a short text below the cook takes, with what keeps it from the edge.</summary>
    public const float UsualWidth = 328;

    /// <summary>Her hat leans so far over to the right.</summary>
    private const float HatLean = 26;

    private const float CookAbove = 147;
    private const float HeightAbove = 256;
    private const float MostLines = 4;
    private const float LeastHeight = 126;
    private const float EdgeDistance = 6;
    private const float HintHeight = 36;
    private const float HintRoom = 24;
    private const float Step = 35;

    private static readonly Vector2 Padding = new(54, 58);

    /// <summary>The widths of a text below the cook, of which the first is taken that needs few lines.</summary>
    private static readonly float[] TextWidths = [262, 296, 330, 370, 420];

    /// <summary>The same on a screen that is drawn smaller.</summary>
    public BubbleShape Scaled(float scale) => this with { Size = Size * scale, Text = Text * scale, TextSize = TextSize * scale };

    /// <summary>She stands above the text and not beside it.</summary>
    public bool IsTall => CookHeight == HeightAbove;

    public bool IsHintInside => CookHeight == 0;

    /// <summary>Whether it has more room above than below.</summary>
    public bool GrowsUp { get; private init; }

    /// <summary>The line that tells how to go on stands below the bubble, or in one that has room for it.</summary>
    public Vector2 Hint => !IsHintInside ? new Vector2(0, -(Size.Y + HintHeight) / 2) : Text - new Vector2(0, (TextSize.Y + HintRoom) / 2);

    /// <summary>The same, taller by the line that tells how to go on.</summary>
    public BubbleShape WithHint => this with { Size = Size + new Vector2(0, HintRoom), Text = Text + new Vector2(0, HintRoom / 2) };

    /// <summary>How far from the screen's middle it can stand.</summary>
    private float Side => Math.Max(0, (Screen.Size.X - Size.X) / 2 - EdgeDistance);

    private float Bottom => (Size.Y - Screen.Height) / 2 + HintHeight;

    private float Top => (Screen.Height - Size.Y) / 2 - CookHeight;

    /// <summary>She stands above it, so that both find room beside a popup. It is as large as its text needs.</summary>
    public static BubbleShape Tall(Label text)
    {
        // Who has set the lines by hand wants them whole.
        var (whole, lines) = (text.Measure(), text.Text.Count(static letter => letter == '\n') + 1);
        var needed = (lines > 1 ? [Math.Min(whole.X + 1, TextWidths[^1])] : TextWidths).Select(width => new Vector2(width, text.Measure(width).Y)).ToArray();
        var room = needed.FirstOrDefault(room => room.Y <= MostLines * whole.Y / lines + 1, needed[^1]);
        var size = new Vector2(room.X + Padding.X, Math.Max(LeastHeight, room.Y + Padding.Y));
        return new BubbleShape(size, new Vector2(0, size.Y / 2 + CookAbove), HeightAbove, new Vector2(0, -3), size - new Vector2(44, 38));
    }

    /// <summary>The same with her at either end of the bubble: there is room for her beside a window that the bubble itself has to cover.</summary>
    public IEnumerable<BubbleShape> WithCookAtEnds()
    {
        var end = new Vector2((Size.X - CookWidth) / 2, 0);
        return [this with { Cook = Cook - end }, this with { Cook = Cook + end - new Vector2(HatLean, 0) }];
    }

    /// <summary>All places at which everything stays on the screen.</summary>
    public IEnumerable<Vector2> Places()
    {
        var side = Side;
        for (var x = -side; x <= side; x += Math.Max(1, side / 4))
        {
            for (var y = Bottom; y <= Top; y += Step) yield return new Vector2(x, y);
        }
    }

    /// <summary>The nearest of them.</summary>
    public Vector2 OnScreen(Vector2 middle) => Vector2.Clamp(middle, new Vector2(-Side, Bottom), new Vector2(Side, Top));

    /// <summary>How much of an area lies behind the bubble, the line below it and the cook.</summary>
    public float Hides(Vector2 middle, Rect area) =>
        area.Intersect(new Rect(middle.X - Size.X / 2, middle.Y - Size.Y / 2 - HintHeight, Size.X, Size.Y + HintHeight)).Area
        + area.Intersect(new Rect(middle.X + Cook.X - CookWidth / 2, middle.Y + Size.Y / 2, CookWidth, CookHeight)).Area;
}
