namespace Talmoria.Engine;

/// <summary>Where a line of text may end.</summary>
internal static class LineBreaks
{
    private const char InvisibleBreak = '\u200B';
    private const string Openers = "（(「『【〔〈《［[{｛“‘￥¥$#+\u2060";
    private const string Closers = "、。，．,.!?！？：；:;）)」』】〕〉》］]}｝”’…‥・ー々ゝゞ%％℃～〜ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ\u00A0\u202F\u2060";

    /// <summary>Whether Thai words are kept apart by invisible marks; then lines end only there.</summary>
    public static bool MarksWords(ReadOnlySpan<char> text) => text.Contains(InvisibleBreak);

    /// <summary>Whether a line may end well before the letter at an index.</summary>
    public static bool MayBreak(ReadOnlySpan<char> text, int index, bool marksWords)
    {
        if (index <= 0 || index >= text.Length) return false;
        var before = text[index - 1];
        var after = text[index];
        if (IsSpace(after)) return false;
        if (IsSpace(before)) return true;
        if (before is '-' or '–' or '—') return index >= 2 && char.IsLetter(text[index - 2]) && char.IsLetter(after);
        if (IsThai(before) && IsThai(after)) return !marksWords && IsLeadingVowel(after) && !IsLeadingVowel(before);
        return (IsWide(before) || IsWide(after)) && MaySplit(text, index);
    }

    /// <summary>Whether a word that is longer than a line may be split before the letter at an index.</summary>
    public static bool MaySplit(ReadOnlySpan<char> text, int index)
    {
        var before = text[index - 1];
        var after = text[index];
        if (char.IsLowSurrogate(after) || IsSpace(after) || Openers.Contains(before) || Closers.Contains(after)) return false;
        return !IsLeadingVowel(before) && !IsFollowingThai(after);
    }

    public static bool IsSpace(char letter) => letter is ' ' or '\t' or '\n' or '\r' or '\u3000' or InvisibleBreak;

    public static bool IsThai(char letter) => letter is >= '\u0E00' and <= '\u0E7F';

    // A syllable that is written with one of these begins with it.
    private static bool IsLeadingVowel(char letter) => letter is >= '\u0E40' and <= '\u0E44';

    // Vowels and marks that belong to the letter before them.
    private static bool IsFollowingThai(char letter) => letter is >= '\u0E2F' and <= '\u0E3A' or >= '\u0E45' and <= '\u0E4E';

    private static bool IsWide(char letter) =>
        letter is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF' or >= '\uD840' and <= '\uD8BF';
}
