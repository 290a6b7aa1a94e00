/*
 * Writes the header first, which works because the data length follows from the sample count, then
 * rounds the samples one by one, left before right. The noise comes from a stream with a fixed
 * seed, so the same sound always gives the same bytes.
 */
namespace Talmoria.ContentTool.Sound;

/// <summary>Writes sounds as 16-bit WAV files; what is the same for both ears gets one channel.</summary>
internal static class WaveFile
{
    private const int HeaderLength = 44;
    private const int BufferLength = 1 << 18;
    private const int Loudest = 32767;

    public static void Write(string path, StereoSound sound)
    {
        var left = sound.Left;
        var right = sound.Right;
        var channels = left.SequenceEqual(right) ? 1 : 2;
        using var file = new BinaryWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, BufferLength));
        WriteHeader(file, channels, sound.Length * 2 * channels);
        var chance = new RandomStream(7);
        for (var i = 0; i < left.Length; i++)
        {
            file.Write(Round(left[i], chance));
            if (channels == 2) file.Write(Round(right[i], chance));
        }
    }

    // A little noise keeps quiet ends from crackling; silence stays silent.
    private static short Round(float sample, RandomStream chance)
    {
        double value = sample * Loudest;
        // The difference of two draws lies between -0.5 and 0.5 steps, small values being
        // likelier.
        if (sample != 0) value += (chance.Unit() - chance.Unit()) * .5;
        // Without the clamp, samples beyond full scale would wrap to the opposite sign.
        return (short)Math.Clamp(Math.Round(value), short.MinValue, short.MaxValue);
    }

    private static void WriteHeader(BinaryWriter file, int channels, int dataLength)
    {
        file.Write("RIFF"u8);
        // Counts everything after the first 8 bytes: one stereo second has 192000 data bytes and
        // gives 192036.
        file.Write(HeaderLength - 8 + dataLength);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(Units.SampleRate);
        file.Write(Units.SampleRate * 2 * channels);
        file.Write((short)(2 * channels));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(dataLength);
    }
}
