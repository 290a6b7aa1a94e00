namespace Talmoria.ContentTool.Sound;

/// <summary>Everything that one part plays, and what its player must know for it.</summary>
internal sealed class Performance(Song song, Harmony harmony, SongPart part)
{
    public Harmony Harmony { get; } = harmony;

    public SongPart Part { get; } = part;

    public Timing Timing { get; } = song.Timing;

    public KeySignature Key { get; } = song.Key;

    /// <summary>No player is a machine.</summary>
    public RandomStream Chance { get; } = new(RandomStream.Seed(song.Name + part.Name));

    public List<PlayedNote> Notes { get; } = [];

    /// <summary>When the player plays what is written at a place.</summary>
    public double Start(double place) => Timing.Seconds(place) + Part.Lag;

    public double Duration(PatternStep step) => (Timing.Swung(step.Start + step.Length) - Timing.Swung(step.Start)) * Timing.Eighth;

    /// <summary>How strongly the player plays at a place where nothing special is asked for.</summary>
    public double Velocity(double place, double level) =>
        (.72 + Timing.Accent(place) * .8 + Chance.Normal() * .035) * level * Timing.Swell(place);
}
