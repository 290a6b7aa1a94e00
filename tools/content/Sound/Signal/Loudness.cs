/*
 * Runs a sound through two filters in a row, squares the result into energy and turns average
 * power into a loudness figure. Whole sums the energy in steps of 100 ms and averages overlapping
 * blocks of 400 ms, while Loudest keeps it per sample and slides one window across. Both add the
 * energies of the two channels without halving, so the same signal in both ears measures about 3
 * dB more than in one.
 */
using System.Runtime.Intrinsics;

namespace Talmoria.ContentTool.Sound;

/// <summary>How loud a sound is to the ear, in LUFS, measured as ITU-R BS.1770 describes it.</summary>
internal static class Loudness
{
    /// <summary>The result for sounds that are as good as silent.</summary>
    public const double Nothing = -99;

    private const int Hop = Units.SampleRate / 10;
    private const int HopsInBlock = 4;
    private const double AbsoluteGate = -70;
    private const double RelativeGate = -10;

    // The first filter stands for the head, the second takes away what is too low to be heard.
    private static readonly FilterShape Head = HeadShape();
    private static readonly FilterShape Ear = EarShape();

    /// <summary>The loudness of a whole piece, without its pauses.</summary>
    public static double Whole(StereoSound sound)
    {
        var energy = HopEnergy(sound);
        var blocks = new List<double>();
        // Blocks start 100 ms apart, so neighbours share three of their four hops. The unfilled
        // last hop is left out, and a sound under 400 ms has no block and yields Nothing.
        for (var i = 0; i + HopsInBlock <= sound.Length / Hop; i++)
        {
            blocks.Add((energy[i] + energy[i + 1] + energy[i + 2] + energy[i + 3]) / (Hop * HopsInBlock));
        }
        var audible = blocks.Where(block => OfPower(block) > AbsoluteGate).ToList();
        if (audible.Count == 0) return Nothing;
        // The second gate depends on what passed the first: an average of -14 puts it at -24. The
        // loudest block is at least average, so one or more blocks always remain for the last
        // Average.
        var gate = OfPower(audible.Average()) + RelativeGate;
        return OfPower(audible.Where(block => OfPower(block) > gate).Average());
    }

    /// <summary>The loudest 400 ms; a shorter sound is measured over its own sounding length, but at least 100 ms.</summary>
    public static double Loudest(StereoSound sound)
    {
        var energy = SampleEnergy(sound);
        var total = energy.Sum();
        var sum = 0.0;
        var (start, end) = (0, energy.Length - 1);
        for (var i = 0; i < energy.Length; i++)
        {
            sum += energy[i];
            // The sounding length runs from about 1% to 97% of the running energy, so a long faint
            // tail does not widen the window.
            if (sum < total * .01) start = i;
            if (sum < total * .97) end = i;
        }
        // From 4800 to 19200 samples. A sound shorter than that is still divided by the window, so
        // a 50 ms click is averaged over 100 ms.
        var window = Math.Clamp(end - start, Units.SampleRate / 10, Units.SampleRate * 2 / 5);
        var (inWindow, most) = (0.0, 0.0);
        for (var i = 0; i < energy.Length + window; i++)
        {
            if (i < energy.Length) inWindow += energy[i];
            if (i >= window) inWindow -= energy[i - window];
            most = Math.Max(most, inWindow);
        }
        return OfPower(most / window);
    }

    /// <summary>
    /// The floor of 1e-14 keeps the logarithm finite: silence gives about -140.7 instead of minus
    /// infinity.
    /// </summary>
    private static double OfPower(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-14));

    private static double[] HopEnergy(StereoSound sound)
    {
        var left = sound.Left;
        var right = sound.Right;
        var energy = new double[left.Length / Hop + 1];
        // One pair of filters runs through all hops, as a fresh start at each hop would put a
        // false onset into its energy.
        var (head, ear) = (new StereoFilter(Head), new StereoFilter(Ear));
        for (var hop = 0; hop < energy.Length; hop++)
        {
            var sum = Vector128<double>.Zero;
            var end = Math.Min(left.Length, (hop + 1) * Hop);
            for (var i = hop * Hop; i < end; i++)
            {
                var heard = ear.Next(head.Next(Vector128.Create(left[i], (double)right[i])));
                sum += heard * heard;
            }
            energy[hop] = sum[0] + sum[1];
        }
        return energy;
    }

    private static double[] SampleEnergy(StereoSound sound)
    {
        var energy = new double[sound.Length];
        AddEnergy(sound.Left, energy);
        AddEnergy(sound.Right, energy);
        return energy;
    }

    private static void AddEnergy(ReadOnlySpan<float> channel, double[] energy)
    {
        var (head, ear) = (new Filter(Head), new Filter(Ear));
        for (var i = 0; i < channel.Length; i++)
        {
            double heard = ear.Next(head.Next(channel[i]));
            energy[i] += heard * heard;
        }
    }

    private static FilterShape HeadShape()
    {
        const double q = 0.7071752369554196;
        var angle = Math.Tan(Math.PI * 1681.974450955533 / Units.SampleRate);
        var high = Math.Pow(10, 3.999843853973347 / 20);
        var band = Math.Pow(high, 0.4996667741545416);
        // Dividing by scale makes the leading feedback factor 1, which the filter step takes for
        // granted. The lowest tones pass unchanged, the highest are multiplied by high, about
        // 1.585 or 4 dB.
        var scale = 1 + angle / q + angle * angle;
        return new(
            (high + band * angle / q + angle * angle) / scale,
            2 * (angle * angle - high) / scale,
            (high - band * angle / q + angle * angle) / scale,
            2 * (angle * angle - 1) / scale,
            (1 - angle / q + angle * angle) / scale);
    }

    private static FilterShape EarShape()
    {
        const double q = 0.5003270373238773;
        var angle = Math.Tan(Math.PI * 38.13547087602444 / Units.SampleRate);
        var scale = 1 + angle / q + angle * angle;
        // 1 - 2 + 1 is 0, so a constant offset adds no loudness once the filter has settled.
        return new(1, -2, 1, 2 * (angle * angle - 1) / scale, (1 - angle / q + angle * angle) / scale);
    }
}
