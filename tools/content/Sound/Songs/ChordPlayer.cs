namespace Talmoria.ContentTool.Sound;

/// <summary>
/// D and U strum down and up, x is muted, C a block, S a short one, T one without its lowest note; small letters are softer.
/// 1 to 5 are single voices, counted from below.
/// </summary>
internal sealed class ChordPlayer(Performance performance) : PatternPlayer(performance)
{
    private const double Tolerance = .01;

    private readonly VoiceLeading voiceLeading = new(performance.Part);

    // Where the notes of the last held block are among all that were played.
    private readonly Dictionary<int, int> held = [];

    private Chord? chord;
    private int[] keys = [];
    private double heldUntil;

    public override void BeginSection()
    {
        chord = null;
        held.Clear();
    }

    public override void Play(PatternStep step, double level)
    {
        var chance = Performance.Chance;
        var start = Performance.Start(step.Start);
        var duration = Performance.Duration(step);
        var velocity = Performance.Velocity(step.Start, level);
        TakeChord(Performance.Harmony.At(PlaceOfChord(step)));
        if (char.IsAsciiDigit(step.Sign))
        {
            PlayKey(SingleVoice(step.Sign - '1'), start, duration * 1.6, velocity * .92);
            return;
        }
        var strength = char.IsLower(step.Sign) ? velocity * .68 : velocity;
        var strum = .0115 + chance.Unit() * .004;
        var top = keys.Length - 1;
        switch (char.ToUpperInvariant(step.Sign))
        {
            case 'D':
                for (var i = 0; i <= top; i++) PlayKey(keys[i], start + (i * strum - .008), duration - i * strum, strength * (1 - .05 * i));
                break;
            case 'U':
                for (var i = 0; i <= Math.Min(top, 2); i++) PlayKey(keys[top - i], start + i * strum * .8, duration, strength * .82 * (1 - .08 * i));
                break;
            case 'X':
                for (var i = 0; i <= top; i++) PlayKey(keys[i], start + i * .004, .012, velocity * .62);
                break;
            case 'C' when Performance.Part.Instrument.CanSlur:
                HoldBlock(step, start, duration, strength);
                break;
            case 'C':
                for (var i = 0; i <= top; i++) PlayKey(keys[i], start + chance.Between(0, .006), duration * .96, strength * (i == top ? 1.05 : .92));
                break;
            case 'S':
                for (var i = 0; i <= top; i++) PlayKey(keys[i], start + chance.Between(0, .005), Math.Min(duration, .11), velocity * .9);
                break;
            case 'T':
                for (var i = 1; i <= top; i++) PlayKey(keys[i], start + chance.Between(0, .005), duration * .8, strength);
                break;
            default: throw new FormatException($"chords can't be played as '{step.Sign}'");
        }
    }

    // Bows and bellows don't begin anew what the next chord shares with the last one.
    private void HoldBlock(PatternStep step, double start, double duration, double strength)
    {
        var shared = step.Start == heldUntil ? held.Where(note => keys.Contains(note.Key)).ToList() : [];
        held.Clear();
        foreach (var (key, place) in shared)
        {
            held[key] = place;
            Performance.Notes[place] = Performance.Notes[place] with { Duration = start + duration - Performance.Notes[place].Start };
        }
        foreach (var key in keys)
        {
            if (!held.TryAdd(key, Performance.Notes.Count)) continue;
            PlayKey(key, start + Performance.Chance.Between(0, .012), duration, strength);
        }
        heldUntil = step.Start + step.Length;
    }

    // What is held over the bar line is the next bar's chord, played early.
    private double PlaceOfChord(PatternStep step)
    {
        var barLength = Performance.Timing.BarLength;
        var nextBar = (Math.Floor(step.Start / barLength) + 1) * barLength;
        return step.Start + step.Length > nextBar + Tolerance ? nextBar : step.Start;
    }

    private void TakeChord(Chord next)
    {
        if (next == chord) return;
        chord = next;
        keys = voiceLeading.Place(next);
    }

    // Above the highest voice the chord begins again an octave higher.
    private int SingleVoice(int voice)
    {
        if (voice < 0 || voice >= 2 * keys.Length) throw new FormatException($"the chord has no voice {voice + 1}");
        return voice < keys.Length ? keys[voice] : keys[voice - keys.Length] + 12;
    }

    private void PlayKey(int key, double start, double duration, double velocity) =>
        Add(start + Performance.Chance.Normal() * .0035, duration, Units.Hertz(key + 12 * Performance.Part.Octave), Math.Clamp(velocity, .07, 1));
}
