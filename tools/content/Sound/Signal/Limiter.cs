/*
 * Finds every sample where either channel rises above the ceiling, gathers the reductions in one
 * gain curve, and only then multiplies both channels by it. Peaks are thus judged on untouched
 * samples, and equal gains keep the stereo balance. Where dips overlap, the lowest gain wins
 * instead of their product.
 */
namespace Talmoria.ContentTool.Sound;

/// <summary>Keeps peaks under a ceiling: each one lays a smooth dip over its surroundings, which begins before it.</summary>
internal static class Limiter
{
    private const int Attack = 130;
    private const int Release = 2830;

    private static readonly double[] Dip = [.. Enumerable.Range(-Attack, Attack + Release).Select(i => .5 + .5 * Math.Cos(Math.PI * i / (i < 0 ? Attack : Release)))];

    public static void Run(StereoSound sound, double ceiling, bool loop)
    {
        using var memory = new SampleMemory(sound.Length);
        var gains = memory.Span;
        gains.Fill(1);
        var left = sound.Left;
        var right = sound.Right;
        for (var i = 0; i < gains.Length; i++)
        {
            double peak = Math.Max(Math.Abs(left[i]), Math.Abs(right[i]));
            if (peak > ceiling) LayDip(gains, i, 1 - ceiling / peak, loop);
        }
        for (var i = 0; i < gains.Length; i++)
        {
            left[i] *= gains[i];
            right[i] *= gains[i];
        }
    }

    private static void LayDip(Span<float> gains, int peak, double depth, bool loop)
    {
        for (var i = 0; i < Dip.Length; i++)
        {
            var place = peak - Attack + i;
            if (loop) place = (place % gains.Length + gains.Length) % gains.Length;
            else if (place < 0 || place >= gains.Length) continue;
            // Dip is 1 at index Attack, so the peak itself gets 1 - depth = ceiling / peak: 2
            // under a ceiling of 0.8 gives depth 0.6 and gain 0.4.
            gains[place] = Math.Min(gains[place], (float)(1 - depth * Dip[i]));
        }
    }
}
