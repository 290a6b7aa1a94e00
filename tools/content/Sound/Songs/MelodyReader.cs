namespace Talmoria.ContentTool.Sound;

/// <summary>
/// Reads a written melody. C is the middle C, c an octave above it, c' two, C, one below; a number is the length in eighths, / a half;
/// z rests; ^ _ = are sharp, flat and natural for the rest of the bar; (3 begins a triplet; [ceg] sounds together.
/// Marks before a note: - ties it to the last one, . is short, ! accented, ~ has a grace note, * is struck again and again.
/// </summary>
internal sealed class MelodyReader
{
    private const string Marks = "-.!~*";

    // Places are rounded to this part of an eighth, so that triplets end exactly on the beat.
    private const double Grid = 48;

    private readonly string text;
    private readonly KeySignature signature;
    private readonly int barLength;
    private readonly List<MelodyNote> notes = [];
    private readonly Dictionary<int, int> accidentals = [];
    private string marks = "";
    private int place;
    private int bar;
    private int tripletNotes;
    private double time;

    private MelodyReader(string text, KeySignature signature, int barLength)
    {
        this.text = text;
        this.signature = signature;
        this.barLength = barLength;
    }

    private char Sign => place < text.Length ? text[place] : '|';

    public static List<MelodyNote> Read(string text, KeySignature signature, int barLength, int bars)
    {
        var reader = new MelodyReader(text, signature, barLength);
        while (reader.place < text.Length) reader.ReadSign();
        reader.EndBar();
        if (reader.bar != bars) throw new FormatException($"{reader.bar} bars, but the chords have {bars}");
        return reader.notes;
    }

    private void ReadSign()
    {
        if (Sign == ' ')
        {
            place++;
        }
        else if (Sign == '|')
        {
            place++;
            EndBar();
        }
        else if (text.AsSpan(place).StartsWith("(3"))
        {
            place += 2;
            tripletNotes = 3;
        }
        else if (Marks.Contains(Sign))
        {
            marks += text[place++];
        }
        else
        {
            ReadNote();
        }
    }

    private void EndBar()
    {
        var length = time - bar * barLength;
        bar++;
        if (Math.Abs(length - barLength) > 1e-6) throw new FormatException($"bar {bar} lasts {length:0.##} of {barLength} eighths");
        accidentals.Clear();
    }

    private void ReadNote()
    {
        var keys = ReadKeys();
        var length = ReadLength();
        if (tripletNotes > 0)
        {
            tripletNotes--;
            length *= 2 / 3.0;
        }
        if (marks.Contains('-') && notes.Count > 0 && notes[^1].Keys.SequenceEqual(keys))
        {
            notes[^1] = notes[^1] with { Length = notes[^1].Length + length };
        }
        else if (keys.Length > 0)
        {
            notes.Add(new MelodyNote(time, length, keys, marks.Contains('.'), marks.Contains('!'), marks.Contains('~'), marks.Contains('*')));
        }
        marks = "";
        time = Math.Round((time + length) * Grid) / Grid;
    }

    private int[] ReadKeys()
    {
        if (Sign == 'z')
        {
            place++;
            return [];
        }
        if (Sign != '[') return [ReadKey()];
        place++;
        var keys = new List<int>();
        while (Sign != ']')
        {
            if (Sign == ' ') place++;
            else keys.Add(ReadKey());
        }
        place++;
        return [.. keys];
    }

    private int ReadKey()
    {
        int? accidental = null;
        for (; Sign is '^' or '_' or '='; place++) accidental = (accidental ?? 0) + (Sign == '^' ? 1 : Sign == '_' ? -1 : 0);
        var letter = Scale.Letter(char.ToUpperInvariant(Sign));
        var octave = char.IsLower(Sign) ? 5 : 4;
        place++;
        for (; Sign is '\'' or ','; place++) octave += Sign == '\'' ? 1 : -1;
        var line = octave * 7 + letter;
        if (accidental != null) accidentals[line] = accidental.Value;
        return 12 * (octave + 1) + Scale.Naturals[letter] + accidentals.GetValueOrDefault(line, signature.Accidental(letter));
    }

    private double ReadLength()
    {
        var start = place;
        while (char.IsAsciiDigit(Sign) || Sign == '/') place++;
        var length = text[start..place];
        if (length.Length == 0) return 1;
        var parts = length.Split('/');
        var whole = parts[0].Length > 0 ? ScoreFile.Number(parts[0]) : 1;
        if (parts.Length == 1) return whole;
        return whole / (parts[1].Length > 0 ? ScoreFile.Number(parts[1]) : 2);
    }
}
