namespace Talmoria.Engine;

/// <summary>One recording in a file: Opus packets behind a short header.</summary>
internal sealed record SoundTake(string Path, int Channels, int Skipped, int Samples)
{
    public const int SampleRate = 48000;
    public const int HeaderLength = 16;

    // The first number of every sound file; changes with the format.
    private const int Signature = 0x31_53_4C_54;

    private const float SongSeconds = 30;

    /// <summary>Seconds from beginning to end.</summary>
    public float Length { get; } = Samples / (float)SampleRate;

    /// <summary>Too long to be decoded as a whole.</summary>
    public bool IsSong => Length > SongSeconds;

    /// <summary>Reads the header of a sound file.</summary>
    public static SoundTake Open(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        if (file.ReadInt32() != Signature) throw new InvalidDataException("no sound of this version");
        var take = new SoundTake(path, Channels: file.ReadInt32(), Skipped: file.ReadInt32(), Samples: file.ReadInt32());
        return take is { Channels: 1 or 2, Skipped: >= 0, Samples: > 0 } ? take : throw new InvalidDataException("its header is damaged");
    }
}
