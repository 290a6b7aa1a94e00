namespace Talmoria.Engine;

/// <summary>A factor over a particle's life: points of age (0 to 1) and value with straight lines between them.</summary>
internal sealed class AgeCurve(Vector2[] points)
{
    public float At(float age)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (age <= to.X) return age <= from.X ? from.Y : from.Y + (to.Y - from.Y) * (age - from.X) / Math.Max(1e-5f, to.X - from.X);
        }
        return points[^1].Y;
    }
}
