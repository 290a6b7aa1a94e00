namespace Talmoria.ContentTool.Sound;

/// <summary>A song as its score tells it.</summary>
internal sealed class Song(ScoreFile file)
{
    public ScoreFile File { get; } = file;

    public string Name => File.Name;

    public Timing Timing { get; } = new();

    public KeySignature Key { get; set; } = new("C");

    public List<SongPart> Parts { get; } = [];

    /// <summary>The sections in the order in which they sound.</summary>
    public List<Section> Form { get; } = [];
}
