namespace Talmoria.ContentTool.Sound;

/// <summary>R is the bass note of the chord, 3 5 6 7 its degrees, 8 the bass note high up; a and A lead to the next chord from below and above.</summary>
internal sealed class BassPlayer(Performance performance) : PatternPlayer(performance)
{
    private int lastKey = performance.Part.Lowest + 7;

    public override void Play(PatternStep step, double level)
    {
        var velocity = Performance.Velocity(step.Start, level);
        lastKey = Nearest(Note(step), step.Sign);
        var start = Performance.Start(step.Start) + Performance.Chance.Normal() * .004;
        Add(start, Performance.Duration(step) * .93, Units.Hertz(lastKey), Math.Clamp(velocity, .1, 1));
    }

    private int Note(PatternStep step)
    {
        var harmony = Performance.Harmony;
        var chord = harmony.At(step.Start);
        switch (step.Sign)
        {
            case 'R' or '8': return chord.Bass;
            case '3': return chord.Degree(4, 3, 4, 5, 2);
            case '5': return chord.Degree(7, 6, 7, 8);
            case '6': return (chord.Root + 9) % 12;
            case '7': return chord.Degree(10, 10, 11);
            case 'a' or 'A':
                var next = harmony.At((step.Start + step.Length) % harmony.Length);
                if (next == chord) next = harmony.After(chord);
                return Beside(next.Bass, chord, step.Sign == 'a' ? -1 : 1);
            default: throw new FormatException($"a bass can't play '{step.Sign}'");
        }
    }

    // A step from the next bass note: a note of the sounding chord if there is one, else of the key.
    private int Beside(int next, Chord chord, int direction)
    {
        var half = (next + direction + 12) % 12;
        var whole = (next + 2 * direction + 12) % 12;
        if (chord.Notes.Contains(half)) return half;
        if (chord.Notes.Contains(whole)) return whole;
        return Performance.Key.Contains(half) ? half : whole;
    }

    // Small steps from the last note, and not too far from home.
    private int Nearest(int note, char sign)
    {
        var (lowest, highest) = (Performance.Part.Lowest, Performance.Part.Highest);
        var nearest = lastKey;
        var least = double.MaxValue;
        for (var key = lowest; key <= highest; key++)
        {
            if (key % 12 != note) continue;
            var farFromHome = sign switch
            {
                'R' => Math.Abs(key - lowest - 5) * .45,
                '8' => (highest - key) * 1.5,
                _ => Math.Abs(key - lowest - 7) * .2,
            };
            var cost = Math.Abs(key - lastKey) + farFromHome;
            if (cost >= least) continue;
            least = cost;
            nearest = key;
        }
        return nearest;
    }
}
