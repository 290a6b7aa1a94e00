/*
 * Works in two passes: the constructor lays the chords of all sections end to end in one shared
 * harmony, then Perform takes each part through the sections and collects its notes. Arrange is
 * the only way in and keeps that order.
 */
namespace Talmoria.ContentTool.Sound;

/// <summary>Lets every part play through the whole song.</summary>
internal sealed class Arranger
{
    private readonly Song song;
    private readonly Harmony harmony = new();
    private readonly List<(double Start, int Bars)> places = [];

    private Arranger(Song song)
    {
        this.song = song;

        // The chords of the whole song come first, as basses look ahead.
        foreach (var section in song.Form)
        {
            // Must be read before Append lengthens the harmony, as it is where this section
            // starts, counted in eighths.
            var start = harmony.Length;
            song.File.At(section.Chords.Number, () => places.Add((start, harmony.Append(section.Chords.Text, song.Timing.BarLength))));
        }
    }

    public static Arrangement Arrange(Song song)
    {
        var arranger = new Arranger(song);
        var seconds = arranger.harmony.Length * song.Timing.Eighth;
        return new Arrangement(song.Name, seconds, [.. song.Parts.Select(arranger.Perform)]);
    }

    private Performance Perform(SongPart part)
    {
        var performance = new Performance(song, harmony, part);
        // Both players are made once per part, so what they remember carries over from section to
        // section.
        var melodyPlayer = new MelodyPlayer(performance);
        var patternPlayer = PatternPlayer.For(performance);
        // Pairs by position, so places needs exactly one entry per section, in the order of Form.
        foreach (var (section, (start, bars)) in song.Form.Zip(places))
        {
            // A part without a line rests in this section.
            if (!section.Lines.TryGetValue(part.Name, out var line)) continue;
            var level = Units.FromDecibels(section.Level);
            song.File.At(line.Number, () =>
            {
                if (line.IsMelody) melodyPlayer.Play(MelodyReader.Read(line.Text, song.Key, song.Timing.BarLength, bars), start, level);
                else PlayPattern(patternPlayer, PatternReader.Read(line.Text, start, bars, song.Timing.BarLength), level);
            });
        }
        performance.Notes.Sort((one, other) => one.Start.CompareTo(other.Start));
        return performance;
    }

    private static void PlayPattern(PatternPlayer player, List<PatternStep> steps, double level)
    {
        player.BeginSection();
        foreach (var step in steps) player.Play(step, level);
    }
}
