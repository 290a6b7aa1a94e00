namespace Talmoria.Engine;

/// <summary>A shaped glyph; lengths are fractions of the letter size.</summary>
internal struct TextGlyph
{
    public FontFace Face;
    public ushort Id;

    /// <summary>The index of the first character that it shows.</summary>
    public int Character;

    /// <summary>The number of the letter that it belongs to; an accent shares it with its letter.</summary>
    public int Letter;

    /// <summary>Index of its look.</summary>
    public int Look;

    /// <summary>Its size as a multiple of the text's.</summary>
    public float Scale;

    /// <summary>The level of its direction; odd ones run to the left.</summary>
    public byte Level;

    public float Advance;
    public Vector2 Offset;

    /// <summary>Where its pen stands, set when lines are placed: canvas units in the label's own space.</summary>
    public Vector2 Place;
}
