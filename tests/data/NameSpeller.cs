namespace Talmoria.Tests;

/// <summary>Tells whether names can be put together from words, as <c>$"ui/reward/avatar_{number}"</c> does: words, numbers, and signs between them.</summary>
internal sealed class NameSpeller(IReadOnlySet<string> words)
{
    // With shorter words, or more of them, nearly every name could be spelled. Only what is numbered may be called "lv".
    private const int ShortestWord = 3;
    private const int ShortestNumbered = 2;
    private const int MostWords = 4;

    public bool CanSpell(string name) => words.Contains(name) || CanSpell(name, 0, 0);

    private bool CanSpell(string name, int start, int count)
    {
        if (start == name.Length) return true;
        if (start > 0 && IsBetweenWords(name, start) && CanSpell(name, start + 1, count)) return true;
        if (count == MostWords) return false;
        for (var end = name.Length; end >= start + (char.IsDigit(name[^1]) ? ShortestNumbered : ShortestWord); end--)
        {
            if (words.Contains(name[start..end]) && CanSpell(name, end, count + 1)) return true;
        }
        return false;
    }

    // A folder's name ends where a word does, or its number.
    private static bool IsBetweenWords(string name, int place) =>
        name[place] is '_' or '-' or '.' || char.IsDigit(name[place]) || name[place] == '/' && char.IsDigit(name[place - 1]);
}
