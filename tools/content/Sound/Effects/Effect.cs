namespace Talmoria.ContentTool.Sound;

/// <summary>A sound effect as its score tells it.</summary>
internal sealed class Effect(ScoreFile file)
{
    public ScoreFile File { get; } = file;

    public string Name => File.Name;

    /// <summary>Loudness in LUFS: of the loudest moment, or of the whole if it is a loop.</summary>
    public double Level { get; set; } = -16;

    public double Room { get; set; } = .1;

    public double RoomSeconds { get; set; } = .5;

    /// <summary>Frequency above which the sound is dull; 0 for no limit.</summary>
    public double Top { get; set; }

    /// <summary>Seconds to which the sound is cut; 0 leaves it as long as it is.</summary>
    public double Length { get; set; }

    /// <summary>Seconds of a loop without a seam; 0 for a sound that ends.</summary>
    public double LoopSeconds { get; set; }

    public bool IsLoop => LoopSeconds > 0;

    /// <summary>How many variants there are, so that a frequent sound doesn't tire.</summary>
    public int Takes { get; set; } = 1;

    public List<Layer> Layers { get; } = [];
}
