namespace Talmoria.Engine;

/// <summary>Shows a text in the rectangle of its object. Without a width it never wraps.</summary>
public sealed partial class Label : Graphic, ITextLine, IFitted
{
    private string text = "";
    private TextStyle style = "Plain";
    private float size = 24;
    private bool bestFit;
    private float minSize = 10;
    private HorizontalAlign align = HorizontalAlign.Center;
    private VerticalAlign verticalAlign = VerticalAlign.Middle;
    private bool wraps = true;
    private Overflow overflow;
    private bool readsTags = true;
    private float[] letterAlphas = [];

    [AllowNull]
    public string Text
    {
        get => text;
        set
        {
            if (value == text) return;
            text = value ?? "";
            letterAlphas.AsSpan().Fill(1);
            isShaped = false;
        }
    }

    /// <summary>The look of the letters; a style's name will do.</summary>
    public TextStyle Style
    {
        get => style;
        set
        {
            if (ReferenceEquals(value, style)) return;
            isShaped &= value.Heavy == style.Heavy;
            style = value;
            imageSize = 0;
        }
    }

    /// <summary>The letter size in canvas units; with <see cref="BestFit"/> the largest one.</summary>
    public float Size
    {
        get => size;
        set => Change(ref size, Math.Max(1, value));
    }

    /// <summary>Whether the letters shrink until the text fits into the rectangle.</summary>
    public bool BestFit
    {
        get => bestFit;
        set => Change(ref bestFit, value);
    }

    /// <summary>The smallest letter size of <see cref="BestFit"/>.</summary>
    public float MinSize
    {
        get => minSize;
        set => Change(ref minSize, Math.Max(1, value));
    }

    public HorizontalAlign Align
    {
        get => align;
        set => Change(ref align, value);
    }

    public VerticalAlign VerticalAlign
    {
        get => verticalAlign;
        set => Change(ref verticalAlign, value);
    }

    /// <summary>Whether lines that are too long go on in the next one.</summary>
    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    public Overflow Overflow
    {
        get => overflow;
        set => Change(ref overflow, value);
    }

    /// <summary>Whether tags such as <c>&lt;color=yellow&gt;</c>, <c>&lt;size=30&gt;</c> and <c>&lt;b&gt;</c> are obeyed instead of shown.</summary>
    public bool ReadsTags
    {
        get => readsTags;
        set => Change(ref readsTags, value);
    }

    /// <summary>Draws all letters at once, which is quicker for words that stay as they are; for styles without an edge, in one colour.</summary>
    public bool IsOnePicture { get; set; }

    /// <summary>How many letters are shown; all of them unless it is set.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <summary>The number of letters, spaces included and tags not.</summary>
    public int LetterCount => Arranged.LetterCount;

    /// <summary>Whether there is anything to see of a letter; not so for spaces.</summary>
    public bool IsLetterVisible(int letter)
    {
        foreach (ref readonly var glyph in Arranged.Glyphs)
        {
            if (glyph.Letter == letter) return !char.IsWhiteSpace(layout.Characters[glyph.Character]);
        }
        return false;
    }

    /// <summary>The own alpha of a letter.</summary>
    public float LetterAlpha(int letter) => letter >= 0 && letter < letterAlphas.Length ? letterAlphas[letter] : 1;

    /// <summary>Gives a letter its own alpha. All letters are opaque again when the text changes.</summary>
    public void SetLetterAlpha(int letter, float alpha)
    {
        if (letter < 0 || letter >= LetterCount) return;
        if (letter >= letterAlphas.Length)
        {
            var known = letterAlphas.Length;
            Array.Resize(ref letterAlphas, LetterCount);
            letterAlphas.AsSpan(known).Fill(1);
        }
        letterAlphas[letter] = alpha;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isShaped = false;
    }
}
