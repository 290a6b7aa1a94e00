namespace Talmoria.ContentTool.Sound;

/// <summary>All chords of a song in the order in which they sound.</summary>
internal sealed class Harmony
{
    private readonly List<Chord> chords = [];

    /// <summary>Eighths from the beginning to the end.</summary>
    public double Length { get; private set; }

    /// <summary>Adds bars of chords, divided by "|"; a "-" holds the chord before it.</summary>
    public int Append(string text, int barLength)
    {
        var bars = text.Split('|');
        foreach (var bar in bars)
        {
            var names = ScoreFile.Words(bar);
            if (names.Length == 0) throw new FormatException("a bar has no chord");
            foreach (var name in names)
            {
                if (name != "-") chords.Add(new Chord(name, Length));
                else if (chords.Count == 0) throw new FormatException("there is no chord to hold");
                Length += barLength / (double)names.Length;
            }
        }
        return bars.Length;
    }

    public Chord At(double time)
    {
        var sounding = chords[0];
        foreach (var chord in chords)
        {
            if (chord.Start > time + 1e-6) break;
            sounding = chord;
        }
        return sounding;
    }

    /// <summary>The chord after another one; the last is followed by the first.</summary>
    public Chord After(Chord chord) => chords[(chords.IndexOf(chord) + 1) % chords.Count];
}
