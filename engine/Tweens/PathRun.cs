/*
 * Keeps the points from Set until Begin, because the path can only be measured once the starting
 * place is known.
 */
namespace Talmoria.Engine;

/// <summary>Moves an object from where it stands through a list of points.</summary>
internal sealed class PathRun : ValueRun
{
    private readonly MotionPath path = new();
    private readonly List<Vector2> points = [];
    private TweenProperty place = null!;
    private bool isSmooth;

    protected override float Distance => path.Length;

    public void Set(TweenProperty newPlace, ReadOnlySpan<Vector2> newPoints, bool smooth)
    {
        (place, isSmooth) = (newPlace, smooth);
        points.Clear();
        // A span cannot be kept in a field, so the points are copied.
        points.AddRange(newPoints);
    }

    /// <summary>
    /// The present place becomes the first point; with an empty list the object stays there.
    /// </summary>
    protected override void Begin() => path.Set(TweenProperty.Plane(place.Read(Owner)), points, isSmooth);

    protected override void Apply(float part) => place.Write(Owner, TweenProperty.Pack(path.At(part)));
}
