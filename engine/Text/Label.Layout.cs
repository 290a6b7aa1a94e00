namespace Talmoria.Engine;

// Shaping and breaking happen when someone asks for the result, and only if text, settings or rectangle have changed.
public sealed partial class Label
{
    // Letters with all that hangs below and stands above them, as a fraction of their size.
    private const float InkHeight = 1;

    [NotCloned] private readonly TextLayout layout = new();
    [NotCloned] private bool isShaped;
    [NotCloned] private bool isShortened;
    [NotCloned] private bool isArranged;
    [NotCloned] private string? shapedLanguage;
    [NotCloned] private Rect arrangedRect;
    [NotCloned] private float fittedSize;
    [NotCloned] private (float Width, Vector2 Size)? measured;

    /// <summary>The letter size that is really used.</summary>
    public float FittedSize => Arranged.LetterCount == 0 ? size : fittedSize;

    public int LineCount => Arranged.Lines.Count;

    /// <inheritdoc/>
    public float LineHeight => FittedSize * layout.LineHeight;

    /// <summary>The part of the canvas of this object that the letters cover; larger than the object's own rectangle if the text doesn't fit.</summary>
    public Rect LettersRect
    {
        get
        {
            if (Arranged.LetterCount == 0) return new Rect(arrangedRect.Center.X, arrangedRect.Center.Y, 0, 0);
            var size = new Vector2(layout.Width, layout.Height - layout.LineHeight + InkHeight) * fittedSize;
            var edge = (layout.LineHeight - InkHeight) * fittedSize / 2;
            var bottom = verticalAlign switch
            {
                VerticalAlign.Top => arrangedRect.Top - edge - size.Y,
                VerticalAlign.Bottom => arrangedRect.Y + edge,
                _ => arrangedRect.Center.Y - size.Y / 2,
            };
            return new Rect(StartOf(size.X), bottom, size.X, size.Y);
        }
    }

    /// <summary>The size of the whole text at full letter size, at its present width.</summary>
    public Vector2 PreferredSize => Measure(wraps ? GameObject.Size.X : 0);

    private TextLayout Arranged
    {
        get
        {
            var rect = GameObject == null ? default : GameObject.Rect;
            Shape();
            if (isArranged && rect == arrangedRect) return layout;
            arrangedRect = rect;
            isArranged = true;
            imageSize = 0;
            TakeWholeText();
            Fit();
            Place();
            return layout;
        }
    }

    /// <summary>The size of the whole text at full letter size, wrapped at a width; 0 doesn't wrap.</summary>
    public Vector2 Measure(float width = 0)
    {
        Shape();
        if (measured is { } known && known.Width == width) return known.Size;
        TakeWholeText();
        layout.Break(width / size);
        isArranged = false;
        var whole = new Vector2(MathF.Ceiling(layout.Width * size), layout.Height * size);
        measured = (width, whole);
        return whole;
    }

    /// <inheritdoc/>
    public float CaretAt(int index)
    {
        var end = float.NaN;
        foreach (ref readonly var glyph in Arranged.Glyphs)
        {
            if (glyph.Character >= index) return glyph.Place.X;
            end = glyph.Place.X + glyph.Advance * fittedSize;
        }
        return float.IsNaN(end) ? StartOf(0) : end;
    }

    /// <inheritdoc/>
    public int LetterAt(float x)
    {
        foreach (ref readonly var glyph in Arranged.Glyphs)
        {
            if (x < glyph.Place.X + glyph.Advance * fittedSize / 2) return glyph.Character;
        }
        return layout.Characters.Length;
    }

    private void Shape()
    {
        if (isShaped && ReferenceEquals(shapedLanguage, TextStyles.Language)) return;
        layout.Shape(text, style.Heavy, size, readsTags);
        shapedLanguage = TextStyles.Language;
        isShaped = true;
        isShortened = false;
        isArranged = false;
        measured = null;
    }

    private void TakeWholeText()
    {
        if (isShortened) layout.Shape(text, style.Heavy, size, readsTags);
        isShortened = false;
    }

    private void Fit()
    {
        fittedSize = size;
        if (Fits(size)) return;
        if (bestFit)
        {
            var low = Math.Min(minSize, size);
            var high = size;
            while (high - low > 1)
            {
                var middle = MathF.Floor((low + high) / 2);
                if (middle <= low) break;
                if (Fits(middle)) low = middle;
                else high = middle;
            }
            fittedSize = low;
            if (Fits(low)) return;
        }
        if (overflow == Overflow.Shorten) Shorten();
    }

    private void Shorten()
    {
        isShortened = true;
        var low = 0;
        var high = layout.Characters.Length;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (FitsShortened(middle)) low = middle;
            else high = middle;
        }
        FitsShortened(low);
    }

    private bool FitsShortened(int count)
    {
        layout.Shape(text, style.Heavy, size, readsTags);
        layout.Shorten(count, size);
        return Fits(fittedSize);
    }

    // Breaks the text for a letter size and tells whether it then stays inside the rectangle.
    private bool Fits(float letterSize)
    {
        var width = arrangedRect.Width / letterSize;
        var height = arrangedRect.Height / letterSize;
        layout.Break(wraps ? width : 0);
        if (width <= 0) return true;
        var needed = layout.Height - layout.LineHeight + InkHeight;
        return layout.Width <= width + 0.01f && !layout.SplitsWords && (height <= 0 || needed <= height + 0.01f);
    }

    private void Place()
    {
        if (wraps && align == HorizontalAlign.Center) layout.Balance(arrangedRect.Width / fittedSize);
        var unit = layout.LineHeight * fittedSize;
        var height = layout.Height * fittedSize;
        var top = verticalAlign switch
        {
            VerticalAlign.Top => arrangedRect.Top,
            VerticalAlign.Bottom => arrangedRect.Y + height,
            _ => arrangedRect.Center.Y + height / 2,
        };
        foreach (var line in layout.Lines)
        {
            var baseline = top - line.Scale * (unit + Fonts.CapHeight * fittedSize) / 2;
            var x = StartOf(line.Width * fittedSize);
            var glyphs = layout.Glyphs[line.First..line.End];
            for (var i = 0; i < glyphs.Length;)
            {
                var (end, width) = (i, 0f);
                while (end < glyphs.Length && glyphs[end].IsRightToLeft == glyphs[i].IsRightToLeft) width += glyphs[end++].Advance * fittedSize;
                for (var way = 0f; i < end; i++)
                {
                    var advance = glyphs[i].Advance * fittedSize;
                    glyphs[i].Place = new Vector2(x + (glyphs[i].IsRightToLeft ? width - way - advance : way), baseline);
                    way += advance;
                }
                x += width;
            }
            top -= line.Scale * unit;
        }
    }

    private float StartOf(float width) => align switch
    {
        HorizontalAlign.Left => arrangedRect.X,
        HorizontalAlign.Right => arrangedRect.Right - width,
        _ => arrangedRect.Center.X - width / 2,
    };
}
