namespace Talmoria.ContentTool.Sound;

/// <summary>The stretch of time that the layers of an effect fill.</summary>
internal sealed class EffectCanvas(Effect effect, int take)
{
    private const double LongestEffect = 8;

    public Effect Effect { get; } = effect;

    public int Take { get; } = take;

    public StereoSound Sound { get; } = new((int)Math.Round((effect.IsLoop ? effect.LoopSeconds : Math.Max(LongestEffect, effect.Length + .5)) * Units.SampleRate));

    public Workspace Workspace { get; } = new();

    /// <summary>Adds a sound; in a loop, what goes beyond the end sounds at the beginning.</summary>
    public void Add(ReadOnlySpan<float> sound, double start, double gain, double pan)
    {
        var leftGain = Math.Min(1, 1 - pan);
        var rightGain = Math.Min(1, 1 + pan);
        var left = Sound.Left;
        var right = Sound.Right;
        var place = (long)(start * Units.SampleRate);
        for (var i = 0; i < sound.Length; i++, place++)
        {
            if (place < 0) continue;
            if (place >= left.Length && !Effect.IsLoop) return;
            var at = (int)(place % left.Length);
            left[at] += (float)(sound[i] * gain * leftGain);
            right[at] += (float)(sound[i] * gain * rightGain);
        }
    }
}
