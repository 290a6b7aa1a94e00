/*
 * Interpolates the local rotation from the angle found in Begin, which also settles the direction
 * and number of rounds.
 */
namespace Talmoria.Engine;

/// <summary>Turns an object, the shortest way or with full rounds.</summary>
internal sealed class TurnRun : ValueRun
{
    private float from;
    private float to;
    private float end;
    private bool isShortest;

    protected override float Distance => Math.Abs(to - from);

    public void Set(float angle, bool shortest) => (end, isShortest) = (angle, shortest);

    protected override void Begin()
    {
        from = Owner.LocalRotation;
        to = end;
        // From 350 to 10 the remainder is 20, so it turns up to 370; Apply then writes 10 at the
        // end.
        if (isShortest) to = from + MathF.IEEERemainder(end - from, 360);
        else from -= MathF.Floor(from / 360) * 360;
    }

    protected override void Apply(float part) => Owner.LocalRotation = part == 1 ? end : from + (to - from) * part;
}
