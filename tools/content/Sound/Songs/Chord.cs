namespace Talmoria.ContentTool.Sound;

/// <summary>A chord at its place in the song. All notes are semitones above C, octaves left aside.</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["dim"] = [0, 3, 6],
        ["aug"] = [0, 4, 8],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["7sus4"] = [0, 5, 7, 10],
        ["add9"] = [0, 4, 7, 14],
        ["69"] = [0, 4, 9, 14, 7],
        ["9"] = [0, 4, 10, 14, 7],
        ["m9"] = [0, 3, 10, 14, 7],
        ["maj9"] = [0, 4, 11, 14, 7],
        ["9sus4"] = [0, 5, 10, 14, 7],
        ["7b9"] = [0, 4, 10, 13, 7],
        ["13"] = [0, 4, 10, 21, 14],
    };

    public Chord(string name, double start)
    {
        Start = start;
        var slash = name.IndexOf('/');
        var upper = slash < 0 ? name : name[..slash];
        var rootLength = upper.Length > 1 && upper[1] is '#' or 'b' ? 2 : 1;
        if (upper.Length == 0 || !Kinds.TryGetValue(upper[rootLength..], out var kind)) throw new FormatException($"there is no chord \"{name}\"");
        Root = Scale.Semitone(upper[..rootLength]);
        Bass = slash < 0 ? Root : Scale.Semitone(name[(slash + 1)..]);
        Notes = [.. kind.Select(step => (Root + step) % 12)];
    }

    /// <summary>Eighths since the beginning of the song.</summary>
    public double Start { get; }

    public int Root { get; }

    public int Bass { get; }

    /// <summary>Sorted by importance, the root first.</summary>
    public int[] Notes { get; }

    /// <summary>The first note that lies one of these intervals above the root, or else the other interval itself.</summary>
    public int Degree(int otherwise, params ReadOnlySpan<int> intervals)
    {
        foreach (var note in Notes)
        {
            if (intervals.Contains((note - Root + 12) % 12)) return note;
        }
        return (Root + otherwise) % 12;
    }
}
