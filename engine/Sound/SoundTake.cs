using System.Buffers.Binary;

namespace Talmoria.Engine;

/// <summary>One recording in a file: 16-bit samples behind a short header.</summary>
internal sealed class SoundTake
{
    private const int ShortestHeader = 44;
    private const int FormatPlace = 20;
    private const double SongSeconds = 30;

    private SoundTake(string path, int channels, int sampleRate, int dataStart, int dataLength)
    {
        Path = path;
        Channels = channels;
        SampleRate = sampleRate;
        DataStart = dataStart;
        DataLength = dataLength;
        Length = dataLength / 2f / channels / sampleRate;
    }

    public string Path { get; }

    public int Channels { get; }

    public int SampleRate { get; }

    public int DataStart { get; }

    public int DataLength { get; }

    /// <summary>Seconds from beginning to end.</summary>
    public float Length { get; }

    /// <summary>Too large to be kept in memory or to be read within a frame.</summary>
    public bool IsSong => Length > SongSeconds;

    /// <summary>Reads the header of a WAV file as the content build writes it.</summary>
    public static SoundTake Open(string path)
    {
        Span<byte> header = stackalloc byte[ShortestHeader];
        using var file = File.OpenRead(path);
        file.ReadExactly(header);
        if (!header.StartsWith("RIFF"u8) || !header[8..].StartsWith("WAVEfmt "u8) || !header[36..].StartsWith("data"u8))
        {
            throw new InvalidDataException("not a plain WAV file");
        }
        var format = header[FormatPlace..];
        int channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        var sampleRate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        int bits = BinaryPrimitives.ReadInt16LittleEndian(format[14..]);
        if (channels is not (1 or 2) || bits != 16 || sampleRate <= 0) throw new InvalidDataException("not 16-bit mono or stereo");
        var length = Math.Min(BinaryPrimitives.ReadInt32LittleEndian(header[40..]), file.Length - ShortestHeader);
        return new SoundTake(path, channels, sampleRate, ShortestHeader, (int)length);
    }
}
