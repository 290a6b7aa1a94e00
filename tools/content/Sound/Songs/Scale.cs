namespace Talmoria.ContentTool.Sound;

/// <summary>Names and numbers of notes. Keys are numbered by semitones, the middle C being 60.</summary>
internal static class Scale
{
    private const string Letters = "CDEFGAB";

    /// <summary>Semitones of the letters above C.</summary>
    public static readonly int[] Naturals = [0, 2, 4, 5, 7, 9, 11];

    /// <summary>The place of a letter, C being 0.</summary>
    public static int Letter(char letter)
    {
        var place = Letters.IndexOf(letter);
        return place >= 0 ? place : throw new FormatException($"\"{letter}\" is not a note");
    }

    /// <summary>The semitone above C of a name like "F#", octaves left aside.</summary>
    public static int Semitone(string name) => name.Length == 0 ? throw new FormatException("a note is missing") : (12 + Naturals[Letter(name[0])] + Accidentals(name[1..])) % 12;

    /// <summary>The key of a name with its octave, like "F#5".</summary>
    public static int Key(string name)
    {
        var octave = name.TrimStart([.. Letters, '#', 'b']);
        var note = name[..^octave.Length];
        if (note.Length == 0) throw new FormatException($"\"{name}\" is not a note");
        return 12 * (ScoreFile.WholeNumber(octave) + 1) + Naturals[Letter(note[0])] + Accidentals(note[1..]);
    }

    private static int Accidentals(string signs) =>
        signs.Sum(sign => sign switch { '#' => 1, 'b' => -1, _ => throw new FormatException($"\"{sign}\" is neither # nor b") });
}
