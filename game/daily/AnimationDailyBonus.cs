namespace Talmoria;

/// <summary>Lets what a video would add swell now and then.</summary>
public sealed class AnimationDailyBonus : StepAnim
{
    private static readonly AnimStep[] Swell = [new(2), new(0.3f) { Scale = 1.1f, Ease = Ease.OutQuad }, new(0.3f) { Scale = 1 }];

    public AnimationDailyBonus() => (Steps, Loops, RealTime) = (Swell, true, true);
}
