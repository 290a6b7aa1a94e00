namespace Talmoria.Engine;

/// <summary>
/// A round opening in the middle of its object, through which one sees what lies behind it and all below it. It has to be the object's first
/// graphic, and costs nothing while it is closed.
/// </summary>
public sealed class Iris : Graphic
{
    private const int BandCount = 3;
    private const float SoftEdge = 2;

    private static readonly ushort[] FanOrder = [.. Enumerable.Range(1, Hole.PointCount - 2).SelectMany(static i => new[] { (ushort)0, (ushort)i, (ushort)(i + 1) })];

    private static readonly ushort[] RimOrder =
    [
        .. Enumerable.Range(0, Hole.PointCount * BandCount).SelectMany(static i =>
        {
            var (here, next) = (i / BandCount * (BandCount + 1) + i % BandCount, (i / BandCount + 1) % Hole.PointCount * (BandCount + 1) + i % BandCount);
            return new[] { (ushort)here, (ushort)(here + 1), (ushort)(next + 1), (ushort)here, (ushort)(next + 1), (ushort)next };
        }),
    ];

    private float radius;
    private Rim? rim;

    public Iris() => TakesTaps = false;

    /// <summary>How wide the rim is, in this graphic's colour.</summary>
    public float RimWidth { get; set; } = 12;

    /// <summary>The radius of the opening; 0 closes it.</summary>
    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            if (rim == null && value > 0) rim = new GameObject("Rim", GameObject).Add<Rim>(edge => edge.Iris = this);
        }
    }

    /// <summary>The radius at which nothing of the screen is covered any more.</summary>
    public float Widest => Screen.Size.Length() / 2 + SoftEdge;

    protected internal override void Draw(Painter painter)
    {
        if (radius <= 0) return;
        painter.BeginMask();
        Span<Vertex> corners = stackalloc Vertex[Hole.PointCount];
        for (var i = 0; i < corners.Length; i++) corners[i] = At(i, radius, uint.MaxValue);
        painter.Draw(Painter.White.Page, corners, FanOrder);
        painter.DrawOutsideMask();
    }

    private Vertex At(int point, float distance, uint color) => new(GameObject.ToCanvas(new Hole(GameObject.Rect.Center, new Vector2(distance)).Edge(point)), default, color);

    // The last thing that is drawn below the object: it ends the opening, and hides its hard edge.
    private sealed class Rim : Graphic
    {
        public Iris Iris = null!;

        public Rim() => TakesTaps = false;

        protected internal override void Draw(Painter painter)
        {
            if (Iris.radius <= 0) return;
            painter.EndMask();
            var color = painter.Pack(Iris.Color);
            Span<Vertex> corners = stackalloc Vertex[Hole.PointCount * (BandCount + 1)];
            for (var i = 0; i < Hole.PointCount; i++)
            {
                var bands = corners.Slice(i * (BandCount + 1), BandCount + 1);
                bands[0] = Iris.At(i, Math.Max(0, Iris.radius - SoftEdge), 0);
                bands[1] = Iris.At(i, Iris.radius, color);
                bands[2] = Iris.At(i, Iris.radius + Iris.RimWidth, color);
                bands[3] = Iris.At(i, Iris.radius + Iris.RimWidth + SoftEdge, 0);
            }
            painter.Draw(Painter.White.Page, corners, RimOrder);
        }
    }
}
