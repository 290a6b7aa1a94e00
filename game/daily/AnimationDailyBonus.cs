namespace Talmoria;

/// <summary>Lets a bubble slide out from behind its button, wait a moment, and slide back.</summary>
public sealed class AnimationDailyBonus : StepAnim
{
    private static readonly Vector2 Behind = new(-90, 0);

    private static readonly AnimStep[] Peep =
    [
        new(0) { Offset = Behind }, new(1), new(0.3f) { Offset = Vector2.Zero, Ease = Ease.OutBack }, new(2.4f), new(0.3f) { Offset = Behind }, new(2),
    ];

    public AnimationDailyBonus() => (Steps, Loops, RealTime) = (Peep, true, true);
}
