/*
 * Slides along the straight line from the place found in Begin to the goal and adds an arc for
 * each jump; Distance leaves the arcs out.
 */
namespace Talmoria.Engine;

/// <summary>Moves an object in one or more jumps.</summary>
internal sealed class JumpRun : ValueRun
{
    private TweenProperty place = null!;
    private Vector2 from;
    private Vector2 to;
    private float height;
    private int jumps;

    protected override float Distance => Vector2.Distance(from, to);

    public void Set(TweenProperty newPlace, Vector2 end, float newHeight, int count) => (place, to, height, jumps) = (newPlace, end, newHeight, Math.Max(1, count));

    protected override void Begin() => from = TweenProperty.Plane(place.Read(Owner));

    protected override void Apply(float part)
    {
        // With 2 jumps, part 0.75 gives 1.5, and the fraction 0.5 is the top of the second arc,
        // where 4 * 0.5 * 0.5 yields the full height.
        var jump = part * jumps;
        jump -= MathF.Floor(jump);
        place.Write(Owner, TweenProperty.Pack(part == 1 ? to : from + (to - from) * part + new Vector2(0, 4 * height * jump * (1 - jump))));
    }
}
