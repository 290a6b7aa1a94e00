/*
 * Interpolates between two numbers and reports to the whole-number callback if there is one,
 * otherwise to the other. Begin clears the last reported number, and Apply stays silent while the
 * number has not changed.
 */
namespace Talmoria.Engine;

/// <summary>Counts and hands each new number to a callback; without callbacks it only takes its time.</summary>
internal sealed class CountRun : ValueRun
{
    private double from;
    private double to;
    private double last;
    private Action<float>? step;
    private Action<int>? wholeStep;

    protected override float Distance => (float)Math.Abs(to - from);

    public void Set(double start, double end, Action<float>? newStep, Action<int>? newWholeStep) => (from, to, step, wholeStep) = (start, end, newStep, newWholeStep);

    public override void Forget()
    {
        base.Forget();
        step = null;
        wholeStep = null;
    }

    /// <summary>
    /// NaN equals nothing, so the first Apply reports even a 0.
    /// </summary>
    protected override void Begin() => last = double.NaN;

    protected override void Apply(float part)
    {
        var number = part == 1 ? to : from + (to - from) * part;
        // Rounding comes before the comparison: from 0 to 10, parts 0.26 and 0.31 both give 3,
        // reported once.
        if (wholeStep != null) number = Math.Round(number);
        if (number == last) return;
        last = number;
        if (wholeStep != null) Call(wholeStep, (int)number);
        else Call(step, (float)number);
    }
}
