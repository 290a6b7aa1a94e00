namespace Talmoria;

/// <summary>Lets a picture breathe as long as it is shown.</summary>
public sealed class Breathing : StepAnim
{
    private static readonly AnimStep[] Breath = [new(1.6f) { Scale = 1.03f, Ease = Ease.InOutQuad }, new(1.6f) { Scale = 1, Ease = Ease.InOutQuad }];

    public Breathing() => (Steps, Loops, RealTime) = (Breath, true, true);
}
