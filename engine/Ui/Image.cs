namespace Talmoria.Engine;

/// <summary>Shows a picture in the rectangle of its object; without a picture the rectangle is plainly coloured.</summary>
public sealed class Image : Graphic, IFitted
{
    private static readonly PictureShape Shape = new();
    private static readonly PictureShape Spare = new();

    private float fillAmount = 1;
    private Picture? picture;

    /// <summary>The picture; one whose content was dropped and loaded anew is found again.</summary>
    public Picture? Picture
    {
        get => picture is { Page.IsFree: true } gone && Pictures.Find(gone.Name) is { } again ? picture = again : picture;
        set => picture = value;
    }

    /// <summary>The picture by its name; empty without picture.</summary>
    public string PictureName
    {
        get => Picture?.Name ?? "";
        set => Picture = value.Length == 0 ? null : Pictures.Get(value);
    }

    public Blend Blend { get; set; }

    /// <summary>Fits the picture into the rectangle without changing its proportions.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>How large the margins of a picture that has some are drawn.</summary>
    public float MarginScale { get; set; } = 1;

    /// <summary>Takes taps only where the picture shows something, not in the whole rectangle.</summary>
    public bool TapsPictureOnly { get; set; }

    public FillKind Fill { get; set; }

    /// <summary>Where the fill begins; a horizontal one knows left and right, a vertical one bottom and top.</summary>
    public FillOrigin FillOrigin { get; set; }

    /// <summary>Whether a radial fill grows like a clock's hand moves.</summary>
    public bool FillClockwise { get; set; } = true;

    /// <summary>The part that is shown, from 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => fillAmount = Math.Clamp(value, 0, 1);
    }

    /// <summary>Natural size of the picture.</summary>
    public Vector2 PreferredSize => Picture?.Size ?? GameObject.Size;

    /// <summary>Stands in for the picture while the element is pressed or can't be used.</summary>
    internal Picture? StandIn { get; set; }

    /// <summary>Colours the picture in addition to its own colour.</summary>
    internal Color Shade { get; set; } = Color.White;

    /// <summary>Light added to the picture, from 0 to 1.</summary>
    internal float Glow { get; set; }

    /// <summary>Gives the object the natural size of the picture.</summary>
    public void SetNativeSize()
    {
        if (Picture != null) GameObject.Size = Picture.Size;
    }

    public override bool Contains(Vector2 localPoint) => base.Contains(localPoint) && (!TapsPictureOnly || Picture is { } picture && IsSeenAt(picture, localPoint));

    protected internal override void Draw(Painter painter)
    {
        if (Fill != FillKind.None && fillAmount == 0) return;
        var picture = StandIn ?? Picture ?? Painter.White;
        var color = Color * Shade;
        if (IsPlain(picture))
        {
            var rect = Area(picture);
            painter.Draw(picture, GameObject.World, rect, color, Blend);
            if (Glow > 0) painter.Draw(picture, GameObject.World, rect, color.WithAlpha(color.A * Glow), Blend.Additive);
            return;
        }
        Build(Shape);
        Shape.Draw(painter, picture.Page, GameObject.World, color, Blend);
        if (Glow > 0) Shape.Draw(painter, picture.Page, GameObject.World, color.WithAlpha(color.A * Glow), Blend.Additive);
    }

    /// <summary>Puts the polygons that the image shows into a shape and tells their texture.</summary>
    public TexturePage Build(PictureShape shape)
    {
        var picture = StandIn ?? Picture ?? Painter.White;
        shape.Clear();
        var area = Area(picture);
        if (picture.Slice is { } margins) shape.AddSliced(picture, margins, ScaleOf(margins, area), Shorten(area));
        else shape.Add(picture, area);
        if (fillAmount < 1) Cut(shape, area);
        return picture.Page;
    }

    // Corners that have no room are drawn smaller, never squashed.
    private float ScaleOf(Margins margins, Rect area) =>
        Math.Min(MarginScale, Math.Min(area.Width / Math.Max(1, margins.Left + margins.Right), area.Height / Math.Max(1, margins.Top + margins.Bottom)));

    private bool IsSeenAt(Picture picture, Vector2 localPoint)
    {
        var area = Area(picture);
        var part = new Vector2((localPoint.X - area.X) / area.Width, (localPoint.Y - area.Y) / area.Height);
        return picture.Taps?.Contains((part - new Vector2(picture.Solid.X, picture.Solid.Y)) / picture.Solid.Size) ?? true;
    }

    private bool IsPlain(Picture picture) => picture.Slice == null && (Fill == FillKind.None || fillAmount == 1);

    private Rect Area(Picture picture)
    {
        var rect = GameObject.Rect;
        if (!KeepAspect || Picture == null || picture.Size.X <= 0 || picture.Size.Y <= 0) return rect;
        var size = picture.Size * Math.Min(rect.Width / picture.Size.X, rect.Height / picture.Size.Y);
        return new Rect(rect.Center.X - size.X / 2, rect.Center.Y - size.Y / 2, size.X, size.Y);
    }

    // A picture with margins keeps its rounded end: it is drawn shorter instead of being cut.
    private Rect Shorten(Rect area)
    {
        switch (Fill)
        {
            case FillKind.Horizontal:
                var width = area.Width * fillAmount;
                return area with { X = FillOrigin == FillOrigin.Right ? area.Right - width : area.X, Width = width };
            case FillKind.Vertical:
                var height = area.Height * fillAmount;
                return area with { Y = FillOrigin == FillOrigin.Top ? area.Top - height : area.Y, Height = height };
            default: return area;
        }
    }

    private void Cut(PictureShape shape, Rect area)
    {
        switch (Fill)
        {
            case FillKind.Horizontal:
                if (FillOrigin == FillOrigin.Right) shape.Keep(Vector2.UnitX, area.Right - area.Width * fillAmount);
                else shape.Keep(-Vector2.UnitX, -(area.X + area.Width * fillAmount));
                break;
            case FillKind.Vertical:
                if (FillOrigin == FillOrigin.Top) shape.Keep(Vector2.UnitY, area.Top - area.Height * fillAmount);
                else shape.Keep(-Vector2.UnitY, -(area.Y + area.Height * fillAmount));
                break;
            case FillKind.Radial:
                var start = FillOrigin switch { FillOrigin.Top => 90, FillOrigin.Left => 180, FillOrigin.Bottom => 270, _ => 0 };
                shape.KeepSector(area.Center, start, fillAmount * (FillClockwise ? -360 : 360), Spare);
                break;
        }
    }
}
