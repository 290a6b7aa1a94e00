namespace Talmoria.ContentTool.Sound;

/// <summary>Finds the keys of each chord so that every voice moves as little as possible and nothing sounds muddy.</summary>
internal sealed class VoiceLeading(SongPart part)
{
    private int[] last = [];

    public int[] Place(Chord chord)
    {
        var notes = Important(chord);
        var least = double.MaxValue;
        int[]? best = null;
        foreach (var keys in Placings(notes))
        {
            var cost = Cost(keys);
            if (cost >= least) continue;
            least = cost;
            best = keys;
        }
        return last = best ?? throw new FormatException($"\"{part.Name}\" has no room for a chord between its \"lo\" and \"hi\"");
    }

    // The bass plays the root, so the root is the first to be left out.
    private int[] Important(Chord chord)
    {
        if (chord.Notes.Length <= part.Voices) return chord.Notes;
        return [.. chord.Notes.Skip(chord.Notes.Length == 5 || part.Voices == 3 ? 1 : 0).Take(part.Voices)];
    }

    private IEnumerable<int[]> Placings(int[] notes)
    {
        for (var lowest = part.Lowest; lowest <= part.Highest; lowest++)
        {
            if (!notes.Contains(lowest % 12)) continue;
            var keys = new List<int>();
            for (var key = lowest; keys.Count < part.Voices; key++)
            {
                if (notes.Contains(key % 12)) keys.Add(key);
            }
            yield return [.. keys];

            // Four voices also sound well with the second one from above an octave lower.
            if (part.Voices == 4 && keys[2] - 12 >= part.Lowest) yield return [keys[2] - 12, keys[0], keys[1], keys[3]];
        }
    }

    private double Cost(int[] keys)
    {
        var middle = (part.Lowest + part.Highest) / 2.0;
        var cost = Math.Abs(keys.Average() - middle) * .35 + Math.Max(0, keys[^1] - part.Highest) * 3;
        if (last.Length == keys.Length)
        {
            for (var i = 0; i < keys.Length; i++) cost += Math.Abs(keys[i] - last[i]) * (i == keys.Length - 1 ? 1.3 : 1);
        }
        if (keys.Length == 1) return cost;
        if (keys[1] - keys[0] == 1) cost += 2;
        if (keys[^1] - keys[^2] == 1) cost += 5;
        if (keys[0] < 52 && keys[1] - keys[0] < 5) cost += 6;
        return cost;
    }
}
