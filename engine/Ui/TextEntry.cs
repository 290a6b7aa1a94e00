using System.Globalization;

namespace Talmoria.Engine;

/// <summary>One line of text while it is being written: its caret, its selection and its limit. Places and lengths count UTF-16 units.</summary>
public sealed class TextEntry
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the same as the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>The longest text that can be written; 0 sets no limit.</summary>
    public int MaxLength { get; set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public string SelectedText => Text[SelectionStart..SelectionEnd];

    /// <summary>Takes over a text as it is, with the caret behind it.</summary>
    public void Set(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    /// <summary>Writes in place of the selection, as much as the limit allows; line breaks and tabs become blanks.</summary>
    public void Insert(ReadOnlySpan<char> letters)
    {
        var rest = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        var room = MaxLength <= 0 ? int.MaxValue : Math.Max(0, MaxLength - rest.Length);
        var start = SelectionStart;
        var added = Clean(letters);
        if (added.Length > room) added = added[..WholeLettersWithin(added, room)];
        Text = rest.Insert(start, added);
        Caret = Anchor = start + added.Length;
    }

    /// <summary>Deletes the selection, or the letter or word before (-1) or behind (1) the caret.</summary>
    public void Delete(int direction, bool word = false)
    {
        if (Caret == Anchor && word) MoveByWord(direction, true);
        else if (Caret == Anchor) Move(direction, true);
        Insert([]);
    }

    /// <summary>Moves the caret by one letter; without selecting, a selection is left at its end.</summary>
    public void Move(int direction, bool select)
    {
        if (!select && Caret != Anchor) MoveTo(direction < 0 ? SelectionStart : SelectionEnd, false);
        else MoveTo(direction < 0 ? LetterBefore(Caret) : Caret + StringInfo.GetNextTextElementLength(Text.AsSpan(Caret)), select);
    }

    /// <summary>Moves the caret to the beginning of a word, or behind the last one.</summary>
    public void MoveByWord(int direction, bool select)
    {
        var place = Caret;
        do place += direction;
        while (place > 0 && place < Text.Length && !(char.IsWhiteSpace(Text[place - 1]) && !char.IsWhiteSpace(Text[place])));
        MoveTo(place, select);
    }

    /// <summary>Puts the caret at a place.</summary>
    public void MoveTo(int place, bool select)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!select) Anchor = Caret;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    private static string Clean(ReadOnlySpan<char> letters)
    {
        var clean = new char[letters.Length];
        var length = 0;
        foreach (var letter in letters)
        {
            if (letter is '\n' or '\t') clean[length++] = ' ';
            else if (!char.IsControl(letter)) clean[length++] = letter;
        }
        return new string(clean, 0, length);
    }

    private static int WholeLettersWithin(string text, int room)
    {
        var length = 0;
        while (length < text.Length)
        {
            var next = length + StringInfo.GetNextTextElementLength(text.AsSpan(length));
            if (next > room) break;
            length = next;
        }
        return length;
    }

    private int LetterBefore(int place)
    {
        var at = 0;
        while (at < place)
        {
            var next = at + StringInfo.GetNextTextElementLength(Text.AsSpan(at));
            if (next >= place) break;
            at = next;
        }
        return at;
    }
}
