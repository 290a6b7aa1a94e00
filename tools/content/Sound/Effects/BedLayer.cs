namespace Talmoria.ContentTool.Sound;

/// <summary>Steady noise without a seam: "bed lp f=520 wob=.2@.6". It needs a loop.</summary>
internal static class BedLayer
{
    public static void Play(LayerPlay play)
    {
        var effect = play.Canvas.Effect;
        if (!effect.IsLoop) throw new FormatException("\"bed\" needs a loop");
        var left = play.Canvas.Sound.Left;
        var right = play.Canvas.Sound.Right;
        var (depth, speed) = play.Layer.Wobble();
        var turns = Math.Max(1, Math.Round(speed * effect.LoopSeconds));
        var otherTurns = Math.Round(turns * 1.7) + 1;
        var shape = NoiseLayer.Shape(play.Layer.Type, play.Number("f", 2000), play.Number("q", .7));
        using var noise = new StereoSound(left.Length);
        foreach (ref var sample in noise.Left) sample = play.Chance.Noise();
        foreach (ref var sample in noise.Right) sample = play.Chance.Noise();
        StereoFilter.Run(noise, shape, true);
        for (var i = 0; i < noise.Length; i++)
        {
            var angle = Units.FullCircle * i / noise.Length;
            var wobble = 1 - depth * (.5 + .3 * Math.Sin(angle * turns) + .2 * Math.Sin(angle * otherTurns + 1));
            left[i] += (float)(noise.Left[i] * play.Gain * wobble);
            right[i] += (float)(noise.Right[i] * play.Gain * wobble);
        }
    }
}
