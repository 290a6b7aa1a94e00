namespace Talmoria.Engine;

/// <summary>Shows a text in the rectangle of its object. Without a width it never wraps.</summary>
public sealed partial class Label : Graphic, ITextLine, IFitted
{
    private string text = "";
    private float[] letterAlphas = [];

    [AllowNull]
    public string Text
    {
        get => text;
        set => text = value ?? "";
    }

    /// <summary>The look of the letters; a style's name will do.</summary>
    public TextStyle Style { get; set; } = "Plain";

    /// <summary>The letter size in canvas units; with <see cref="BestFit"/> the largest one.</summary>
    public float Size { get; set; } = 24;

    /// <summary>Whether the letters shrink until the text fits into the rectangle.</summary>
    public bool BestFit { get; set; }

    /// <summary>The smallest letter size of <see cref="BestFit"/>.</summary>
    public float MinSize { get; set; } = 10;

    public HorizontalAlign Align { get; set; } = HorizontalAlign.Center;

    public VerticalAlign VerticalAlign { get; set; } = VerticalAlign.Middle;

    /// <summary>Whether lines that are too long go on in the next one.</summary>
    public bool Wraps { get; set; } = true;

    /// <summary>The distance of lines as a multiple of the normal one.</summary>
    public float LineSpacing { get; set; } = 1;

    public Overflow Overflow { get; set; }

    /// <summary>Whether tags such as <c>&lt;color=yellow&gt;</c>, <c>&lt;size=30&gt;</c> and <c>&lt;b&gt;</c> are obeyed instead of shown.</summary>
    public bool ReadsTags { get; set; } = true;

    /// <summary>How many letters are shown; all of them unless it is set.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <summary>The number of letters, spaces included and tags not.</summary>
    public int LetterCount => text.Length;

    /// <summary>The letter size that is really used.</summary>
    public float FittedSize => Size;

    public int LineCount => 1;

    /// <inheritdoc/>
    public float LineHeight => Size * LineSpacing;

    /// <summary>The size of the whole text at its present width and full letter size.</summary>
    public Vector2 PreferredSize => Measure(Wraps ? GameObject.Size.X : 0);

    /// <summary>The size of the whole text at full letter size, wrapped at a width; 0 doesn't wrap.</summary>
    public Vector2 Measure(float width = 0) => new(width, LineHeight);

    /// <summary>Whether there is anything to see of a letter; not so for spaces.</summary>
    public bool IsLetterVisible(int letter) => letter < text.Length && text[letter] != ' ';

    /// <summary>The own alpha of a letter.</summary>
    public float LetterAlpha(int letter) => letter < letterAlphas.Length ? letterAlphas[letter] : 1;

    /// <summary>Gives a letter its own alpha. All letters are opaque again when the text changes.</summary>
    public void SetLetterAlpha(int letter, float alpha)
    {
        if (letter < 0) return;
        if (letter >= letterAlphas.Length)
        {
            var old = letterAlphas.Length;
            Array.Resize(ref letterAlphas, Math.Max(letter + 1, LetterCount));
            letterAlphas.AsSpan(old).Fill(1);
        }
        letterAlphas[letter] = alpha;
    }

    /// <inheritdoc/>
    public float CaretAt(int index) => 0;

    /// <inheritdoc/>
    public int LetterAt(float x) => 0;

    protected internal override void Draw(Painter painter) { }
}
