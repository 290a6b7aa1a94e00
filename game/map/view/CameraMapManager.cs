namespace Talmoria;

/// <summary>
/// The camera of the map: it moves and scales the object that carries it. It glides on after a drag, slows down towards the ends of the land
/// and never shows anything beyond them.
/// </summary>
public sealed partial class CameraMapManager : MonoSingleton<CameraMapManager>
{
    /// <summary>Half the height that is seen at most, where the whole land fits in, and at least.</summary>
    public const float Widest = 16;

    public const float Closest = 5;

    private const float Softness = 46;
    private const float Friction = 3.2f;
    private const float SpringSpeed = 11;
    private const float ZoomSpeed = 12;
    private const float Slowest = 6;
    private const float Fastest = 6000;
    private const float Follow = 22;

    private readonly List<(GameObject Layer, float Factor)> layers = [];
    private Vector2 pulled;
    private Vector2 pulledBefore;
    private Vector2 velocity;
    private Vector2 focus;
    private float goalSize = Widest;
    private bool isHeld;
    private Tween ride;
    private Func<Vector2>? shown;

    /// <summary>The land in the object's own space.</summary>
    public Rect Land { get; set; } = new(-640, -360, 1280, 720);

    /// <summary>Half the height that is seen.</summary>
    public float Size { get; private set; } = Widest;

    /// <summary>How large the land is drawn.</summary>
    public float Zoom => Widest / Size;

    /// <summary>The point of the land in the middle of the screen.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>The part of the land that is seen.</summary>
    public Rect View => new(Place.X - Seen.X / 2, Place.Y - Seen.Y / 2, Seen.X, Seen.Y);

    /// <summary>Whether the view stands still.</summary>
    public bool IsResting => !isHeld && !ride.IsPlaying && velocity == Vector2.Zero && goalSize == Size && pulled == Rest(pulled);

    private Vector2 Seen => Screen.Size / Zoom;

    /// <summary>Lets a part of the land move at its own speed when the view goes sideways.</summary>
    public void AddLayer(GameObject layer, float factor) => layers.Add((layer, factor));

    /// <summary>The player has taken hold of the land; what still moves stops.</summary>
    public void Hold()
    {
        ride.Kill();
        shown = null;
        velocity = Vector2.Zero;
        goalSize = Size;
        pulled = pulledBefore = Pull(Place);
    }

    /// <summary>Moves the view by a way on the screen.</summary>
    public void MoveByTouch(Vector2 offset)
    {
        isHeld = true;
        pulled += offset / Zoom;
        Apply();
    }

    /// <summary>The player lets go; the land glides on.</summary>
    public void LetGo() => isHeld = false;

    /// <summary>Makes the picture larger, or smaller with a value below 0, around the middle of the screen.</summary>
    public void ZoomByTouch(float increment) => ZoomByTouch(increment, Vector2.Zero);

    /// <summary>Makes the picture larger, or smaller with a value below 0, around a point of the screen.</summary>
    public void ZoomByTouch(float increment, Vector2 around)
    {
        ride.Kill();
        shown = null;
        focus = around;
        goalSize = Math.Clamp(goalSize - increment, Closest, Widest);
    }

    /// <summary>Brings a point of the land into the middle, or as near to it as the ends allow; at once or in some seconds.</summary>
    public void Show(Vector2 place, float seconds = 0) => Show(() => place, seconds);

    /// <summary>The same for a point that depends on the window; it stays in view when that changes.</summary>
    public void Show(Func<Vector2> place, float seconds = 0)
    {
        Hold();
        shown = place;
        var (from, to) = (Place, Rest(place()));
        if (seconds <= 0) Stand(to);
        else ride = GameObject.TweenFloat(0, 1, seconds, part => Stand(Vector2.Lerp(from, to, part))).Ease(Ease.InOutQuad);
    }

    protected override void OnEnable()
    {
        Screen.Resized += Fit;
        Size = goalSize = Widest;
        Stand(Rest(pulled));
    }

    protected override void OnDisable()
    {
        Screen.Resized -= Fit;
        isHeld = false;
        Hold();
    }

    protected override void OnLateFrame()
    {
        var seconds = Clock.UnscaledDelta;
        if (seconds <= 0 || IsResting) return;
        if (Size != goalSize) MoveZoom(seconds);
        if (isHeld)
        {
            velocity = Vector2.Lerp(velocity, (pulled - pulledBefore) / seconds, 1 - MathF.Exp(-Follow * seconds));
            if (velocity.Length() > Fastest) velocity = Vector2.Normalize(velocity) * Fastest;
            pulledBefore = pulled;
            return;
        }
        if (ride.IsPlaying) return;
        var rest = Rest(pulled);
        pulled = new Vector2(Glide(pulled.X, rest.X, ref velocity.X, seconds), Glide(pulled.Y, rest.Y, ref velocity.Y, seconds));
        Apply();
    }

    private static float Glide(float place, float rest, ref float speed, float seconds)
    {
        var isInside = place == rest;
        place += speed * seconds;
        speed *= MathF.Exp(-(isInside ? Friction : Friction + SpringSpeed * 2) * seconds);
        if (Math.Abs(speed) < Slowest) speed = 0;
        if (isInside) return place;
        place = rest + (place - rest) * MathF.Exp(-SpringSpeed * seconds);
        return Math.Abs(place - rest) < 0.2f ? rest : place;
    }

    // The point under the pointer stays where it is.
    private void MoveZoom(float seconds)
    {
        var under = Place + focus / Zoom;
        Size = goalSize + (Size - goalSize) * MathF.Exp(-ZoomSpeed * seconds);
        if (Math.Abs(Size - goalSize) < 0.01f) Size = goalSize;
        pulled = pulledBefore = Rest(under - focus / Zoom);
        Apply();
    }

    private void Fit()
    {
        ride.Kill();
        Stand(Rest(shown?.Invoke() ?? Place));
    }

    private void Stand(Vector2 place)
    {
        pulled = pulledBefore = place;
        Apply();
    }

    private void Apply()
    {
        var rest = Rest(pulled);
        var margin = Margin;
        Place = rest + new Vector2(GiveWay(pulled.X - rest.X, margin.X), GiveWay(pulled.Y - rest.Y, margin.Y));
        GameObject.LocalScale = new Vector2(Zoom);
        GameObject.LocalPosition = -Place * Zoom;
        var way = View.X - Land.X;
        foreach (var (layer, factor) in layers) layer.LocalPosition = new Vector2(way * (1 - factor), 0);
    }

    // A strip along each border of the land is only seen while the player pulls; so the ends give way and yet nothing lies beyond them.
    private Vector2 Margin => Vector2.Min(new Vector2(Softness), Vector2.Max(Vector2.Zero, Land.Size - Seen) / 4);

    private Vector2 Rest(Vector2 place)
    {
        var room = Vector2.Max(Vector2.Zero, (Land.Size - Seen) / 2 - Margin);
        return Vector2.Clamp(place, Land.Center - room, Land.Center + room);
    }

    // What the player has pulled to make the land stand where it stands.
    private Vector2 Pull(Vector2 place)
    {
        var rest = Rest(place);
        var margin = Margin;
        return rest + new Vector2(Unbend(place.X - rest.X, margin.X), Unbend(place.Y - rest.Y, margin.Y));
    }

    private static float GiveWay(float distance, float margin) => margin <= 0 ? 0 : distance * margin / (Math.Abs(distance) + margin);

    private static float Unbend(float distance, float margin) => Math.Abs(distance) >= margin * 0.99f ? 0 : distance * margin / (margin - Math.Abs(distance));
}
