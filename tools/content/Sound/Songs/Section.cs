namespace Talmoria.ContentTool.Sound;

/// <summary>A stretch of a song, such as a verse.</summary>
internal sealed class Section
{
    /// <summary>How much louder the section is than others, in decibels.</summary>
    public double Level { get; set; }

    public ScoreLine Chords { get; set; }

    /// <summary>What is played, by the names of the parts.</summary>
    public Dictionary<string, SectionLine> Lines { get; private init; } = [];

    public Section Copy() => new() { Level = Level, Chords = Chords, Lines = new(Lines) };
}
