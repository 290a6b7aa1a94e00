namespace Talmoria;

/// <summary>Keeps the view of the decoration within its area. All sizes are in world units.</summary>
public sealed class Camera2D : Component
{
    private const float UnitsPerWorldUnit = 72;
    private static readonly Vector2 SizeOfFirstArea = new(76.8f, 43.2f);
    private static readonly Vector2 SizeOfSecondArea = new(139.5f, 41.3f);

    /// <summary>The area that is looked at; it is moved instead of a camera.</summary>
    public GameObject? Area { get; set; }

    public Vector2 Size { get; private set; } = SizeOfFirstArea;

    /// <summary>So far below its lower edge the area may be seen.</summary>
    public float Beyond { get; set; }

    /// <summary>The places between which the middle of the view can be.</summary>
    public float Left { get; private set; }

    public float Right { get; private set; }

    public float Top { get; private set; }

    public float Bottom { get; private set; }

    public void CalculateSize()
    {
        if (DecorateController.Instance is { } decoration) Size = decoration.IDDecorate == 2 ? SizeOfSecondArea : SizeOfFirstArea;
    }

    /// <summary>Computes the places again, unless the view is held.</summary>
    public void Refresh()
    {
        if (PichZoom.Instance is not { blockMove: true }) RefreshBounds();
    }

    public void RefreshBounds()
    {
        var room = RoomAt(Area?.LocalScale ?? Vector2.One);
        (Left, Right, Bottom, Top) = (-room.X, room.X, -room.Y - Beyond, room.Y);
    }

    /// <summary>Looks at the middle of the area.</summary>
    public void Center()
    {
        if (Area != null) Area.LocalPosition = Vector2.Zero;
    }

    /// <summary>The middle of the view that comes nearest to a point while the area has a scale.</summary>
    public Vector2 Nearest(Vector2 place, Vector2 scale)
    {
        var room = RoomAt(scale);
        return new(Within(place.X, -room.X, room.X), Within(place.Y, -room.Y - Beyond, room.Y));
    }

    protected override void OnStart()
    {
        CalculateSize();
        Refresh();
        Center();
    }

    protected override void OnFrame() => Refresh();

    protected override void OnLateFrame()
    {
        if (!Alive(Area)) return;
        var unit = UnitsPerWorldUnit * Area.LocalScale;
        var middle = -Area.LocalPosition / unit;
        var kept = new Vector2(Within(middle.X, Left, Right), Within(middle.Y, Bottom, Top));
        if (kept != middle) Area.LocalPosition = -kept * unit;
    }

    private Vector2 RoomAt(Vector2 scale) => (Size - Screen.Size / UnitsPerWorldUnit / scale) / 2;

    // A view larger than the area stays in its middle.
    private static float Within(float value, float low, float high) => low > high ? 0 : Math.Clamp(value, low, high);
}
