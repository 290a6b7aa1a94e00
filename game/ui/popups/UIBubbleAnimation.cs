namespace Talmoria;

/// <summary>Lets a bubble pop in and fade away.</summary>
public sealed class UIBubbleAnimation : StepAnim
{
    private static readonly AnimStep[] PopAndFade =
        [new(0.2f) { Scale = 1.1f, Ease = Ease.OutBack }, new(0.2f) { Scale = 0.9f, Ease = Ease.OutBack }, new(0.2f) { Scale = 1, Ease = Ease.OutBack }, new(1) { Alpha = 0, Ease = Ease.OutBack, WithLast = true }];

    public UIBubbleAnimation() => (Steps, Rest) = (PopAndFade, AnimRest.Keep);
}
