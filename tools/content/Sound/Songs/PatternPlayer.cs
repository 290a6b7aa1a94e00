namespace Talmoria.ContentTool.Sound;

/// <summary>Turns the signs of patterns into notes.</summary>
internal abstract class PatternPlayer(Performance performance)
{
    protected Performance Performance { get; } = performance;

    public static PatternPlayer For(Performance performance) => performance.Part.Instrument.Kind switch
    {
        InstrumentKind.Drum => new DrumPlayer(performance),
        InstrumentKind.Bass => new BassPlayer(performance),
        _ => new ChordPlayer(performance),
    };

    public virtual void BeginSection() { }

    public abstract void Play(PatternStep step, double level);

    protected void Add(double start, double duration, double frequency, double velocity) =>
        Performance.Notes.Add(new PlayedNote(start, duration, frequency, velocity));
}
