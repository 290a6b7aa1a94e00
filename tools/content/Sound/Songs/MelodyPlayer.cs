namespace Talmoria.ContentTool.Sound;

/// <summary>Plays written notes as a person would: louder on the beat and upwards, with breaths at the ends of phrases.</summary>
internal sealed class MelodyPlayer(Performance performance)
{
    private const double Tolerance = .01;
    private const double RollStep = .078;
    private const double LowerVoice = .72;

    private Timing Timing => performance.Timing;

    private RandomStream Chance => performance.Chance;

    public void Play(List<MelodyNote> notes, double start, double level)
    {
        if (notes.Count == 0) return;
        var middle = notes.Average(note => note.Keys[^1]);
        var (lastFrequency, lastEnd) = (0.0, -1.0);
        for (var i = 0; i < notes.Count; i++)
        {
            var note = notes[i];
            var place = start + note.Start;
            var endsPhrase = i + 1 == notes.Count || notes[i + 1].Start > note.End + Tolerance;
            var velocity = .7 + Timing.Accent(place) + (note.Keys[^1] - middle) / 12 * .09 + Chance.Normal() * .03;
            if (note.IsAccented) velocity += .16;
            if (endsPhrase && note.Length < 2) velocity -= .05;
            var held = note.IsShort ? .42 : endsPhrase ? .9 : .95;
            var duration = (Timing.Swung(place + note.Length) - Timing.Swung(place)) * held * Timing.Eighth;
            var isSlurred = performance.Part.Instrument.CanSlur && note.Keys.Length == 1 && !note.IsShort
                && lastEnd >= place - Tolerance && place % Timing.BeatLength != 0;
            PlayKeys(note, place, duration, velocity * level, isSlurred ? lastFrequency : 0);
            lastFrequency = Frequency(note.Keys[^1]);
            lastEnd = place + note.Length;
        }
    }

    private double Frequency(int key) => Units.Hertz(key + 12 * performance.Part.Octave);

    private void PlayKeys(MelodyNote note, double place, double duration, double velocity, double slurredFrom)
    {
        for (var i = 0; i < note.Keys.Length; i++)
        {
            if (note.HasGrace) AddGrace(note.Keys[i], place, velocity * .6);
            var frequency = Frequency(note.Keys[i]);
            var strength = velocity * Timing.Swell(place) * (i + 1 < note.Keys.Length ? LowerVoice : 1);
            var played = new PlayedNote(
                performance.Start(place) + Chance.Normal() * .0055 + i * .011,
                duration,
                frequency,
                Math.Clamp(strength, .1, 1),
                slurredFrom == frequency ? 0 : slurredFrom);
            if (note.IsRolled) AddRoll(played);
            else performance.Notes.Add(played);
        }
    }

    // What fades at once can only be held by many soft strokes, which swell and fall as one note.
    private void AddRoll(PlayedNote note)
    {
        var strokes = Math.Max(2, (int)Math.Round(note.Duration / RollStep));
        var step = note.Duration / strokes;
        for (var i = 0; i < strokes; i++)
        {
            var strength = i == 0 ? .9 : .5 + .22 * Math.Sin(Math.PI * i / strokes) + Chance.Normal() * .03;
            performance.Notes.Add(note with
            {
                Start = note.Start + i * step + Chance.Normal() * .003,
                Duration = step,
                Velocity = Math.Clamp(note.Velocity * strength, .1, 1),
            });
        }
    }

    private void AddGrace(int key, double place, double velocity)
    {
        var upper = key + (performance.Key.Contains(key + 2) ? 2 : 1);
        performance.Notes.Add(new PlayedNote(Timing.Seconds(place) - .055 + Chance.Normal() * .003, .06, Frequency(upper), velocity));
    }
}
