namespace Talmoria.Engine;

/// <summary>A light band that sweeps over the image of the same object again and again, only where the picture is.</summary>
public sealed class Shine : Graphic
{
    private static readonly PictureShape Near = new();
    private static readonly PictureShape Far = new();

    private double start;

    public Shine() => TakesTaps = false;

    /// <summary>Seconds from one sweep to the next.</summary>
    public float Every { get; set; } = 3;

    /// <summary>Seconds of one sweep.</summary>
    public float Duration { get; set; } = 0.7f;

    /// <summary>Width of the band in canvas units.</summary>
    public float Width { get; set; } = 60;

    /// <summary>How far the band leans to the right, in degrees.</summary>
    public float Lean { get; set; } = 20;

    /// <summary>Begins a sweep now.</summary>
    public void Restart() => start = Clock.UnscaledTime;

    protected override void OnEnable() => Restart();

    protected internal override void Draw(Painter painter)
    {
        var part = (float)((Clock.UnscaledTime - start) % Every) / Duration;
        if (part >= 1 || Get<Image>() is not { IsRunning: true } image) return;
        var page = image.Build(Near);
        var (sine, cosine) = MathF.SinCos(Lean * MathF.PI / 180);
        var direction = new Vector2(cosine, -sine);
        var half = Width / 2;
        var rect = GameObject.Rect;
        var first = Vector2.Dot(new Vector2(rect.X, rect.Top), direction) - half;
        var last = Vector2.Dot(new Vector2(rect.Right, rect.Y), direction) + half;
        var middle = first + (last - first) * part;
        Near.Keep(direction, middle - half);
        Near.Keep(-direction, -middle - half);
        // Cut along the middle, so that the light falls off evenly to both sides.
        Far.Clear();
        Far.AddAll(Near);
        Near.Keep(direction, middle);
        Far.Keep(-direction, -middle);
        Near.AddAll(Far);
        Near.Fade(direction, middle, half);
        Near.Draw(painter, page, GameObject.World, Color, Blend.Additive);
    }
}
