namespace Talmoria.Engine;

/// <summary>Tells which parts of a text run to the right and which to the left.</summary>
internal static class TextDirections
{
    private enum Kind : byte { Neutral, ToRight, ToLeft, Number }

    private const string NumberSigns = ".,:/%+-";

    /// <summary>
    /// Fills in the level of each character. Level 0 runs to the right, level 1 to the left; what runs to the right within that, like numbers in
    /// Hebrew, has level 2.
    /// </summary>
    public static void Find(ReadOnlySpan<char> text, Span<byte> levels)
    {
        levels.Clear();
        if (text.IndexOfAnyInRange('\u0590', '\u08FF') < 0 && text.IndexOfAnyInRange('\uFB1D', '\uFEFC') < 0) return;
        for (var start = 0; start < text.Length;)
        {
            var length = text[start..].IndexOf('\n') is >= 0 and var end ? end + 1 : text.Length - start;
            FindInParagraph(text.Slice(start, length), levels.Slice(start, length));
            start += length;
        }
    }

    // The first letter decides for the whole paragraph; what has no direction goes with both neighbours if they agree, else with the paragraph.
    private static void FindInParagraph(ReadOnlySpan<char> text, Span<byte> levels)
    {
        var paragraphToLeft = StartsToLeft(text);
        var (outer, toRight) = paragraphToLeft ? ((byte)1, (byte)2) : ((byte)0, (byte)0);
        var lettersToLeft = paragraphToLeft;
        var neighbourToLeft = paragraphToLeft;
        var gap = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var kind = KindOf(text, i);
            if (kind == Kind.Neutral) continue;
            if (kind != Kind.Number) lettersToLeft = kind == Kind.ToLeft;
            levels[gap..i].Fill(neighbourToLeft != lettersToLeft ? outer : lettersToLeft ? (byte)1 : toRight);
            levels[i] = kind == Kind.ToLeft ? (byte)1 : lettersToLeft ? (byte)2 : toRight;
            (neighbourToLeft, gap) = (lettersToLeft, i + 1);
        }
        levels[gap..].Fill(outer);
    }

    private static bool StartsToLeft(ReadOnlySpan<char> text)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (KindOf(text, i) is var kind && kind is Kind.ToLeft or Kind.ToRight) return kind == Kind.ToLeft;
        }
        return false;
    }

    private static Kind KindOf(ReadOnlySpan<char> text, int index) => text[index] switch
    {
        var letter when char.IsDigit(letter) || IsInNumber(text, index) => Kind.Number,
        >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC' => Kind.ToLeft,
        var letter => char.IsLetter(letter) ? Kind.ToRight : Kind.Neutral,
    };

    private static bool IsInNumber(ReadOnlySpan<char> text, int index)
    {
        if (!NumberSigns.Contains(text[index])) return false;
        var (follows, leads) = (index > 0 && char.IsDigit(text[index - 1]), index + 1 < text.Length && char.IsDigit(text[index + 1]));
        return text[index] switch
        {
            '%' => follows,
            '+' or '-' => leads,
            _ => follows && leads,
        };
    }
}
