/*
 * Interpolates all four components of a packed value between what Begin reads from the target and
 * the end given to Set.
 */
namespace Talmoria.Engine;

/// <summary>Leads a property straight to its end value.</summary>
internal sealed class PropertyRun : ValueRun
{
    private TweenProperty property = null!;
    private object target = null!;
    private Vector4 from;
    private Vector4 to;

    protected override float Distance => Vector4.Distance(from, to);

    public void Set(TweenProperty newProperty, object newTarget, Vector4 end) => (property, target, to) = (newProperty, newTarget, end);

    public override void Forget()
    {
        base.Forget();
        // Lets go of the target so that a forgotten run does not keep it alive.
        target = null!;
    }

    protected override void Begin() => from = property.Read(target);

    /// <summary>
    /// Writes the end value itself at part 1, free of rounding errors.
    /// </summary>
    protected override void Apply(float part) => property.Write(target, part == 1 ? to : from + (to - from) * part);
}
