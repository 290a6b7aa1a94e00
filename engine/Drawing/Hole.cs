namespace Talmoria.Engine;

/// <summary>A hole in a cover, in the space of the cover's object: an ellipse, or a rectangle when the corners are rounded less than its half size.</summary>
public readonly record struct Hole(Vector2 Center, Vector2 HalfSize, float Corner = float.MaxValue)
{
    internal const int PointCount = 68;
    private const int PointsOfCorner = PointCount / 4;

    /// <summary>The rectangle in which it lies.</summary>
    public Rect Area => new(Center.X - HalfSize.X, Center.Y - HalfSize.Y, 2 * HalfSize.X, 2 * HalfSize.Y);

    /// <summary>Whether a point lies in the hole.</summary>
    public bool Contains(Vector2 point)
    {
        var corner = Corners;
        var beyond = Vector2.Abs(point - Center) - (HalfSize - corner);
        if (beyond.X <= 0 || beyond.Y <= 0) return beyond.X <= corner.X && beyond.Y <= corner.Y;
        return (beyond / corner).LengthSquared() <= 1;
    }

    /// <summary>The hole on its way to another one: 0 is here, 1 there.</summary>
    public Hole Toward(Hole other, float part)
    {
        if (part >= 1 || Vector2.Distance(Center, other.Center) + Vector2.Distance(HalfSize, other.HalfSize) < 1) return other;
        var corners = Vector2.Lerp(Corners, other.Corners, part);
        return new Hole(Vector2.Lerp(Center, other.Center, part), Vector2.Lerp(HalfSize, other.HalfSize, part), Math.Max(corners.X, corners.Y));
    }

    /// <summary>The n-th point of the edge, counterclockwise.</summary>
    internal Vector2 Edge(int index)
    {
        var quarter = index / PointsOfCorner;
        var (sine, cosine) = MathF.SinCos((quarter + index % PointsOfCorner / (PointsOfCorner - 1f)) * MathF.PI / 2);
        var side = new Vector2(quarter is 0 or 3 ? 1 : -1, quarter < 2 ? 1 : -1);
        return Center + side * (HalfSize - Corners) + Corners * new Vector2(cosine, sine);
    }

    private Vector2 Corners => Vector2.Min(HalfSize, new Vector2(Corner));
}
