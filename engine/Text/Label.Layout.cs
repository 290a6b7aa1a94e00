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

    internal TextLayout Arranged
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
        if (Arranged.Glyphs is not [.., var last]) return StartOf(0);
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            if (glyph.Character >= index) return EdgeOf(glyph, false);
        }
        return EdgeOf(last, true);
    }

    /// <inheritdoc/>
    public int LetterAt(float x)
    {
        var (nearest, distance) = (layout.Characters.Length, MathF.Abs(CaretAt(int.MaxValue) - x));
        foreach (ref readonly var glyph in Arranged.Glyphs)
        {
            if (MathF.Abs(EdgeOf(glyph, false) - x) is var found && found < distance) (nearest, distance) = (glyph.Character, found);
        }
        return nearest;
    }

    private float EdgeOf(in TextGlyph glyph, bool isEnd) => glyph.Place.X + (glyph.Level % 2 == 1 == isEnd ? 0 : glyph.Advance * fittedSize);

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
            // Spaces at the end of a line have no part in its width.
            for (var i = glyphs.Length - 1; i >= 0 && glyphs[i].Level % 2 == 1 && LineBreaks.IsSpace(layout.Characters[glyphs[i].Character]); i--)
            {
                x -= glyphs[i].Advance * fittedSize;
            }
            Place(glyphs, 0, new Vector2(x, baseline));
            top -= line.Scale * unit;
        }
    }

    // Glyphs of the same level follow each other in its direction; those of higher levels stand among them as one piece.
    private float Place(Span<TextGlyph> glyphs, int level, Vector2 pen)
    {
        var runsToLeft = level % 2 == 1;
        for (int done = 0, count; done < glyphs.Length; done += count)
        {
            var rest = runsToLeft ? glyphs[..^done] : glyphs[done..];
            count = 0;
            while (count < rest.Length && rest[runsToLeft ? rest.Length - 1 - count : count].Level > level) count++;
            if (count > 0)
            {
                pen.X = Place(runsToLeft ? rest[^count..] : rest[..count], level + 1, pen);
                continue;
            }
            count = 1;
            ref var glyph = ref rest[runsToLeft ? rest.Length - 1 : 0];
            glyph.Place = pen;
            pen.X += glyph.Advance * fittedSize;
        }
        return pen.X;
    }

    private float StartOf(float width) => align switch
    {
        HorizontalAlign.Left => arrangedRect.X,
        HorizontalAlign.Right => arrangedRect.Right - width,
        _ => arrangedRect.Center.X - width / 2,
    };
}
