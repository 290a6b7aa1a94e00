using Concentus;
using Concentus.Enums;

namespace Talmoria.ContentTool.Sound;

/// <summary>Writes sounds as Opus packets behind a short header; what is the same for both ears gets one channel.</summary>
internal static class SoundFile
{
    public const string Extension = ".sound";

    // The first number of every sound file; changes with the format.
    private const int Signature = 0x31_53_4C_54;

    private const int PacketLength = Units.SampleRate / 50;
    private const int LongestPacket = 1275;
    private const int BitsPerSecond = 48_000;

    // A decoder has to hear this much before it is exact. A loop begins with its own end, so that nobody hears the seam.
    private const int WarmUp = 10 * PacketLength;

    public static void Write(string path, StereoSound sound, bool loops)
    {
        var channels = sound.Left.SequenceEqual(sound.Right) ? 1 : 2;
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        var encoder = OpusCodecFactory.CreateEncoder(Units.SampleRate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        (encoder.Bitrate, encoder.SignalType) = (BitsPerSecond * channels, OpusSignal.OPUS_SIGNAL_MUSIC);
        var lead = loops ? WarmUp : 0;
        var skipped = lead + encoder.Lookahead;

        using var file = new BinaryWriter(File.Create(path));
        foreach (var number in (ReadOnlySpan<int>)[Signature, channels, skipped, sound.Length]) file.Write(number);
        var samples = new float[PacketLength * channels];
        var packet = new byte[LongestPacket];
        for (var start = -lead; start < sound.Length + encoder.Lookahead; start += PacketLength)
        {
            for (var i = 0; i < samples.Length; i++) samples[i] = SampleAt(start + i / channels, i % channels);
            var length = encoder.Encode(samples, PacketLength, packet, packet.Length);
            file.Write((ushort)length);
            file.Write(packet, 0, length);
        }

        float SampleAt(int place, int channel)
        {
            if (loops) place = (place + sound.Length) % sound.Length;
            else if (place >= sound.Length) return 0;
            return channel == 0 ? sound.Left[place] : sound.Right[place];
        }
    }
}
