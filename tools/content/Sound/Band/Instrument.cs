namespace Talmoria.ContentTool.Sound;

/// <summary>A voice and how it stands in the band.</summary>
internal sealed record Instrument(string Name, Voice Play)
{
    public InstrumentKind Kind { get; init; } = InstrumentKind.Tone;

    /// <summary>How far high notes lie right of low ones, for each octave.</summary>
    public double Spread { get; init; }

    /// <summary>How much of the sound goes into the room.</summary>
    public double Room { get; init; } = .16;

    /// <summary>Whether the player can go from note to note without a new start.</summary>
    public bool CanSlur { get; init; }

    /// <summary>What lies below is not this instrument's business.</summary>
    public double LowestFrequency { get; init; } = 90;

    /// <summary>The resonances of the body; they run once over everything that the instrument plays.</summary>
    public FilterShape[] Body { get; init; } = [];
}
