using System.Buffers.Binary;
using Concentus;

namespace Talmoria.Engine;

/// <summary>Decodes a recording from its beginning to its end, or round and round without a seam.</summary>
internal sealed class SoundReader
{
    private const int LongestPacket = SoundTake.SampleRate * 3 / 25;

    private readonly SoundTake take;
    private readonly bool loops;
    private readonly byte[] packets;
    private readonly IOpusDecoder decoder;
    private readonly short[] decoded;
    private int place;
    private int toSkip;
    private int toRead;
    private int next;
    private int end;

    public SoundReader(SoundTake take, bool loops)
    {
        (this.take, this.loops) = (take, loops);
        packets = File.ReadAllBytes(take.Path);
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        decoder = OpusCodecFactory.CreateDecoder(SoundTake.SampleRate, take.Channels);
        decoded = new short[LongestPacket * take.Channels];
        Begin();
    }

    /// <summary>Fills the span with the next samples, the channels by turns; returns how many there were.</summary>
    public int Read(Span<short> samples)
    {
        var read = 0;
        while (read < samples.Length)
        {
            if (toRead == 0 && !loops) break;
            if (toRead == 0) Begin();
            if (next == end) Decode();
            var count = Math.Min(Math.Min(end - next, toRead), samples.Length - read);
            decoded.AsSpan(next, count).CopyTo(samples[read..]);
            (next, toRead, read) = (next + count, toRead - count, read + count);
        }
        return read;
    }

    private void Begin()
    {
        decoder.ResetState();
        (place, next, end) = (SoundTake.HeaderLength, 0, 0);
        (toSkip, toRead) = (take.Skipped * take.Channels, take.Samples * take.Channels);
    }

    private void Decode()
    {
        if (place + sizeof(ushort) > packets.Length) throw new InvalidDataException($"{take.Path} is cut off");
        var length = BinaryPrimitives.ReadUInt16LittleEndian(packets.AsSpan(place));
        place += sizeof(ushort);
        if (place + length > packets.Length) throw new InvalidDataException($"{take.Path} is cut off");
        end = decoder.Decode(packets.AsSpan(place, length), decoded, LongestPacket) * take.Channels;
        place += length;
        next = Math.Min(toSkip, end);
        toSkip -= next;
    }
}
