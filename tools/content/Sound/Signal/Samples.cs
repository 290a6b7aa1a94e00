/*
 * Scales, mixes and fades spans in place. Multiply and Add take as many whole hardware vectors as
 * fit, then finish the rest one by one: with vectors of 8, 19 samples leave the last three to the
 * second loop.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Talmoria.ContentTool.Sound;

/// <summary>Arithmetic on whole stretches of samples.</summary>
internal static class Samples
{
    public static void Multiply(Span<float> samples, float gain)
    {
        var vectors = MemoryMarshal.Cast<float, Vector<float>>(samples);
        for (var i = 0; i < vectors.Length; i++) vectors[i] *= gain;
        for (var i = vectors.Length * Vector<float>.Count; i < samples.Length; i++) samples[i] *= gain;
    }

    /// <summary>Adds a sound to another that is at least as long.</summary>
    public static void Add(Span<float> target, ReadOnlySpan<float> sound, float gain)
    {
        var targets = MemoryMarshal.Cast<float, Vector<float>>(target[..sound.Length]);
        var sounds = MemoryMarshal.Cast<float, Vector<float>>(sound);
        for (var i = 0; i < sounds.Length; i++) targets[i] += sounds[i] * gain;
        for (var i = sounds.Length * Vector<float>.Count; i < sound.Length; i++) target[i] += sound[i] * gain;
    }

    /// <summary>
    /// A length of 4 gives factors 0, .25, .5 and .75, so the first sample is silent. Fewer samples
    /// than length break the ramp off early.
    /// </summary>
    public static void FadeIn(Span<float> samples, int length)
    {
        for (var i = 0; i < Math.Min(length, samples.Length); i++) samples[i] *= i / (float)length;
    }

    public static void FadeOut(Span<float> samples, int length)
    {
        for (var i = 0; i < Math.Min(length, samples.Length); i++) samples[^(i + 1)] *= i / (float)length;
    }
}
