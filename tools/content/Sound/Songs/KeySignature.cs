namespace Talmoria.ContentTool.Sound;

/// <summary>The key of a song: which letters are sharp or flat without being marked.</summary>
internal sealed class KeySignature
{
    private const string MajorByFifths = "Db Ab Eb Bb F C G D A E B F#";
    private const string MinorByFifths = "Bbm Fm Cm Gm Dm Am Em Bm F#m C#m G#m D#m";

    private const int PlaceOfC = 5;

    private static readonly int[] SharpOrder = [3, 0, 4, 1, 5, 2, 6];

    private readonly int[] accidentals = new int[7];

    public KeySignature(string name)
    {
        var fifths = Array.IndexOf((name.EndsWith('m') ? MinorByFifths : MajorByFifths).Split(' '), name);
        if (fifths < 0) throw new FormatException($"there is no key \"{name}\"");
        fifths -= PlaceOfC;
        for (var i = 0; i < Math.Abs(fifths); i++) accidentals[SharpOrder[fifths > 0 ? i : 6 - i]] = Math.Sign(fifths);
    }

    /// <summary>1 when the letter is sharp, -1 when it is flat.</summary>
    public int Accidental(int letter) => accidentals[letter];

    public bool Contains(int key)
    {
        for (var letter = 0; letter < accidentals.Length; letter++)
        {
            if ((Scale.Naturals[letter] + accidentals[letter] + 12) % 12 == key % 12) return true;
        }
        return false;
    }
}
