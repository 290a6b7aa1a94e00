namespace Talmoria.ContentTool.Sound;

/// <summary>Plays written notes as a person would: louder on the beat and upwards, with breaths at the ends of phrases.</summary>
internal sealed class MelodyPlayer(Performance performance)
{
    private const double Tolerance = .01;

    public void Play(List<MelodyNote> notes, double start, double level)
    {
        if (notes.Count == 0) return;
        var (timing, chance) = (performance.Timing, performance.Chance);
        var middle = notes.Average(note => note.Keys[^1]);
        var (lastFrequency, lastEnd) = (0.0, -1.0);
        for (var i = 0; i < notes.Count; i++)
        {
            var note = notes[i];
            var place = start + note.Start;
            var endsPhrase = i + 1 == notes.Count || notes[i + 1].Start > note.End + Tolerance;
            var velocity = .7 + timing.Accent(place) + (note.Keys[^1] - middle) / 12 * .09 + chance.Normal() * .03;
            if (note.IsAccented) velocity += .16;
            if (endsPhrase && note.Length < 2) velocity -= .05;
            var held = note.IsShort ? .42 : endsPhrase ? .9 : .95;
            var duration = (timing.Swung(place + note.Length) - timing.Swung(place)) * held * timing.Eighth;
            var canSlur = performance.Part.Instrument.CanSlur && note.Keys.Length == 1 && !note.IsShort
                && lastEnd >= place - Tolerance && place % timing.BeatLength != 0;
            for (var k = 0; k < note.Keys.Length; k++)
            {
                var key = note.Keys[k] + 12 * performance.Part.Octave;
                if (note.HasGrace) AddGrace(key, place, velocity * .6 * level);
                var frequency = Units.Hertz(key);
                performance.Notes.Add(new PlayedNote(
                    performance.Start(place) + chance.Normal() * .0055 + k * .011,
                    duration,
                    frequency,
                    Math.Clamp(velocity * level * timing.Swell(place), .1, 1),
                    canSlur && lastFrequency != frequency ? lastFrequency : 0));
                lastFrequency = frequency;
            }
            lastEnd = place + note.Length;
        }
    }

    private void AddGrace(int key, double place, double velocity)
    {
        var timing = performance.Timing;
        var upper = key + (performance.Key.Contains(key + 2) ? 2 : 1);
        performance.Notes.Add(new PlayedNote(
            timing.Swung(place) * timing.Eighth - .055 + performance.Chance.Normal() * .003, .06, Units.Hertz(upper), velocity));
    }
}
