namespace Talmoria;

/// <summary>Lets a living thing move: to and fro around its place, or on and on along a stretch of the map.</summary>
public sealed class Roaming : Component
{
    private const float FadeWay = 60;

    private Vector2 home;
    private Graphic? figure;
    private float way;
    private float facing;
    private float phase;

    /// <summary>Canvas units in a second.</summary>
    public float Speed { get; set; }

    /// <summary>How far it goes from its place before it turns round.</summary>
    public float Reach { get; set; }

    /// <summary>The ends of the stretch along which it goes on and on; it begins again at the first one.</summary>
    public (float From, float To)? Stretch { get; set; }

    /// <summary>How high it rises and falls on its way.</summary>
    public float Wave { get; set; }

    protected override void OnStart()
    {
        home = GameObject.LocalPosition;
        figure = Get<Graphic>();
        facing = Math.Sign(GameObject.LocalScale.X);
        phase = Chance.Range(0f, 60f);
        way = Stretch == null ? Chance.Range(0, 4 * Reach) : 0;
    }

    protected override void OnFrame()
    {
        // Nothing may grow on and on: after days a small step would no longer count beside it.
        way = (way + Speed * Clock.Delta) % (Stretch is { } all ? all.To - all.From : 4 * Reach);
        var place = home + new Vector2(0, Wave * (float)Math.Sin((Clock.Time + phase) * 0.7));
        if (Stretch is { } stretch) place.X = Along(stretch);
        else place.X += ToAndFro();
        GameObject.LocalPosition = place;
    }

    private float Along((float From, float To) stretch)
    {
        var length = stretch.To - stretch.From;
        var start = facing > 0 ? home.X - stretch.From : stretch.To - home.X;
        var at = (start + way) % length;
        if (figure != null) figure.Alpha = Math.Clamp(Math.Min(at, length - at) / FadeWay, 0, 1);
        return facing > 0 ? stretch.From + at : stretch.To - at;
    }

    private float ToAndFro()
    {
        var isBack = way > Reach && way <= 3 * Reach;
        var side = isBack ? -facing : facing;
        var scale = GameObject.LocalScale;
        if (Math.Sign(scale.X) != (int)side) GameObject.LocalScale = scale with { X = side * Math.Abs(scale.X) };
        return facing * (way <= Reach ? way : isBack ? 2 * Reach - way : way - 4 * Reach);
    }
}
