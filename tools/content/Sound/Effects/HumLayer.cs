namespace Talmoria.ContentTool.Sound;

/// <summary>A machine at work, without a seam: "hum f=98 h=1,.5 wob=.2@.8", h being the strength of its partials. It needs a loop.</summary>
internal static class HumLayer
{
    public static void Play(LayerPlay play)
    {
        var effect = play.Canvas.Effect;
        if (!effect.IsLoop) throw new FormatException("\"hum\" needs a loop");
        var left = play.Canvas.Sound.Left;
        var right = play.Canvas.Sound.Right;
        var turns = Math.Round(play.Number("f", 100) * effect.LoopSeconds);
        var partials = play.Layer.Text("h", "1,.5,.25").Split(',').Select(ScoreFile.Number).ToArray();
        var (depth, speed) = play.Layer.Wobble();
        var wobbleTurns = Math.Round(speed * effect.LoopSeconds);
        for (var i = 0; i < left.Length; i++)
        {
            var angle = Units.FullCircle * i / left.Length;
            var wave = 0.0;
            for (var k = 0; k < partials.Length; k++) wave += partials[k] * Math.Sin(angle * turns * (k + 1) + k * k);
            var sample = (float)(wave * play.Gain * .3 * (1 - depth * (.5 + .5 * Math.Sin(angle * wobbleTurns))));
            left[i] += sample;
            right[i] += sample;
        }
    }
}
