/*
 * Measures the tone of a sound: AveragePower takes windows at regular distances, transforms each
 * and averages the power per frequency bin, and Octaves sums the bins around nine centres. Only
 * the differences between octaves survive, as the strongest is set to 0, so the overall volume has
 * no influence. Mastering compares the result with its wanted tone.
 */
namespace Talmoria.ContentTool.Sound;

/// <summary>How strong the octaves of a sound are.</summary>
internal static class Spectrum
{
    public const int OctaveCount = 9;

    public const double LowestOctave = 62.5;

    private const int Window = 4096;
    /// <summary>
    /// Five half windows, or 10240 samples: a long sound is sampled, with 4096 of every 10240
    /// looked at, which saves time.
    /// </summary>
    private const int Stride = Window / 2 * 5;
    private const double HalfOctave = 1.414;

    /// <summary>The octaves from 62.5 Hz to 16 kHz in decibels against pink noise, the strongest being 0.</summary>
    public static double[] Octaves(StereoSound sound)
    {
        var power = AveragePower(sound);
        var octaves = new double[OctaveCount];
        for (var octave = 0; octave < OctaveCount; octave++)
        {
            var center = LowestOctave * Math.Pow(2, octave);
            // Turns hertz into bins of about 11.7 Hz: the octave at 62.5 Hz covers bins 3 to 7.
            // Bins are summed, not averaged, so pink noise, with equal power in every octave,
            // comes out nearly flat.
            var first = (int)(center / HalfOctave / (Units.SampleRate / 2.0) * power.Length);
            var last = (int)Math.Min(power.Length - 1, center * HalfOctave / (Units.SampleRate / 2.0) * power.Length);
            for (var i = first; i <= last; i++) octaves[octave] += power[i];
            octaves[octave] = 10 * Math.Log10(octaves[octave] + 1e-14);
        }
        // In silence every octave has the same floor, so all results are 0.
        var strongest = octaves.Max();
        return [.. octaves.Select(octave => octave - strongest)];
    }

    private static double[] AveragePower(StereoSound sound)
    {
        var sum = new double[Window / 2];
        var (real, imaginary) = (new double[Window], new double[Window]);
        var count = 0;
        // The bound is at least 1, so even an empty sound gives one window and count is never 0.
        // 20000 samples give windows at 0 and 10240.
        for (var start = 0; start < Math.Max(1, sound.Length - Window / 2); start += Stride)
        {
            // Both arrays still hold the last transform, and Take leaves the places past the
            // sound's end untouched, so they must be emptied first.
            Array.Clear(real);
            Array.Clear(imaginary);
            Take(sound, start, real);
            Transform(real, imaginary);
            for (var i = 0; i < sum.Length; i++)
            {
                // Makes up for the fading in Take: a sine of amplitude 1 in the middle of a bin
                // spreads over three bins that add up to 0.5, its mean power.
                sum[i] += (real[i] * real[i] + imaginary[i] * imaginary[i]) * 16 / 3 / Window / (double)Window;
            }
            count++;
        }
        for (var i = 0; i < sum.Length; i++) sum[i] /= count;
        return sum;
    }

    // A stretch of both channels, faded in and out.
    private static void Take(StereoSound sound, int start, double[] stretch)
    {
        var left = sound.Left;
        var right = sound.Right;
        for (var i = 0; i < Window && start + i < sound.Length; i++)
        {
            stretch[i] = (left[start + i] + right[start + i]) * .5 * (.5 - .5 * Math.Cos(Units.FullCircle * i / Window));
        }
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    private static void Transform(double[] real, double[] imaginary)
    {
        // The butterflies below expect bit-reversed order and join pairs into ever larger blocks,
        // so the length must be a power of two.
        Reorder(real, imaginary);
        for (var size = 2; size <= real.Length; size *= 2)
        {
            var angle = -Units.FullCircle / size;
            var (stepReal, stepImaginary) = (Math.Cos(angle), Math.Sin(angle));
            for (var block = 0; block < real.Length; block += size)
            {
                var (turnReal, turnImaginary) = (1.0, 0.0);
                for (var low = block; low < block + size / 2; low++)
                {
                    var high = low + size / 2;
                    var turnedReal = real[high] * turnReal - imaginary[high] * turnImaginary;
                    var turnedImaginary = real[high] * turnImaginary + imaginary[high] * turnReal;
                    real[high] = real[low] - turnedReal;
                    imaginary[high] = imaginary[low] - turnedImaginary;
                    real[low] += turnedReal;
                    imaginary[low] += turnedImaginary;
                    (turnReal, turnImaginary) = (turnReal * stepReal - turnImaginary * stepImaginary, turnReal * stepImaginary + turnImaginary * stepReal);
                }
            }
        }
    }

    private static void Reorder(double[] real, double[] imaginary)
    {
        // Mirrored counts along with i, but carries from the top bit down: for a length of 8 it
        // runs 4, 2, 6, 1. Swapping only while i is the smaller keeps a pair from being swapped
        // back.
        for (int i = 1, mirrored = 0; i < real.Length; i++)
        {
            var bit = real.Length / 2;
            for (; (mirrored & bit) != 0; bit /= 2) mirrored ^= bit;
            mirrored ^= bit;
            if (i >= mirrored) continue;
            (real[i], real[mirrored]) = (real[mirrored], real[i]);
            (imaginary[i], imaginary[mirrored]) = (imaginary[mirrored], imaginary[i]);
        }
    }
}
