namespace Talmoria.Engine;

/// <summary>A sheet of one colour with holes, which shows and lets touch only what lies in them.</summary>
public sealed class Cover : Graphic
{
    private const float SoftEdge = 12;

    private static readonly ushort[] FanOrder = [.. Enumerable.Range(1, Hole.PointCount - 2).SelectMany(static i => new[] { (ushort)0, (ushort)i, (ushort)(i + 1) })];

    private static readonly ushort[] RimOrder =
    [
        .. Enumerable.Range(0, Hole.PointCount).SelectMany(static i =>
        {
            var (here, next) = (2 * i, 2 * ((i + 1) % Hole.PointCount));
            return new[] { (ushort)here, (ushort)(here + 1), (ushort)(next + 1), (ushort)here, (ushort)(next + 1), (ushort)next };
        }),
    ];

    /// <summary>The holes, in the object's own space.</summary>
    public List<Hole> Holes { get; } = [];

    // Taps in the holes reach what lies below.
    public override bool Contains(Vector2 localPoint) => base.Contains(localPoint) && !IsInHole(localPoint, -1);

    protected internal override void Draw(Painter painter)
    {
        if (Holes.Count == 0)
        {
            painter.Draw(Painter.White, GameObject.World, GameObject.Rect, Color);
            return;
        }
        painter.BeginMask();
        foreach (var hole in Holes) DrawHole(painter, hole);
        painter.DrawOutsideMask();
        painter.Draw(Painter.White, GameObject.World, GameObject.Rect, Color);
        painter.EndMask();
        for (var i = 0; i < Holes.Count; i++) DrawRim(painter, i);
    }

    private void DrawHole(Painter painter, Hole hole)
    {
        Span<Vertex> corners = stackalloc Vertex[Hole.PointCount];
        for (var i = 0; i < corners.Length; i++) corners[i] = new(GameObject.ToCanvas(hole.Edge(i)), default, uint.MaxValue);
        painter.Draw(Painter.White.Page, corners, FanOrder);
    }

    // A mask has hard edges; a rim that fades out softens them, but for where two holes meet.
    private void DrawRim(Painter painter, int index)
    {
        var outer = Holes[index];
        var inner = outer with { HalfSize = outer.HalfSize - new Vector2(SoftEdge), Corner = outer.Corner - SoftEdge };
        if (inner.HalfSize.X <= 0 || inner.HalfSize.Y <= 0 || inner.Corner < 0) return;
        var color = painter.Pack(Color);
        Span<Vertex> corners = stackalloc Vertex[2 * Hole.PointCount];
        for (var i = 0; i < Hole.PointCount; i++)
        {
            var edge = outer.Edge(i);
            corners[2 * i] = new(GameObject.ToCanvas(edge), default, IsInHole(edge, index) ? 0 : color);
            corners[2 * i + 1] = new(GameObject.ToCanvas(inner.Edge(i)), default, 0);
        }
        painter.Draw(Painter.White.Page, corners, RimOrder);
    }

    private bool IsInHole(Vector2 point, int except)
    {
        for (var i = 0; i < Holes.Count; i++)
        {
            if (i != except && Holes[i].Contains(point)) return true;
        }
        return false;
    }
}
