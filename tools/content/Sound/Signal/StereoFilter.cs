using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Talmoria.ContentTool.Sound;

/// <summary>A filter at work on both channels at once, each in its half of a vector.</summary>
internal struct StereoFilter(FilterShape shape)
{
    private Vector128<double> memory1;
    private Vector128<double> memory2;

    /// <summary>Filters a sound. Before a loop its last second warms the filter up, so that the end runs into the start without a step.</summary>
    public static void Run(StereoSound sound, FilterShape shape, bool loop)
    {
        var left = sound.Left;
        var right = sound.Right;
        var filter = new StereoFilter(shape);
        for (var i = loop ? Math.Max(0, left.Length - Units.SampleRate) : left.Length; i < left.Length; i++)
        {
            filter.Next(Vector128.Create(left[i], (double)right[i]));
        }
        for (var i = 0; i < left.Length; i++)
        {
            var result = filter.Next(Vector128.Create(left[i], (double)right[i]));
            left[i] = (float)result[0];
            right[i] = (float)result[1];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector128<double> Next(Vector128<double> sample)
    {
        var result = shape.In0 * sample + memory1;
        memory1 = shape.In1 * sample - shape.Out1 * result + memory2;
        memory2 = shape.In2 * sample - shape.Out2 * result;
        return result;
    }
}
