/*
 * Loops two steps of a second each, up to 1.2 and back to 1, through StepAnim.
 */
namespace Talmoria;

/// <summary>Lets a booster swell slowly.</summary>
public sealed class AnimBoostGP : StepAnim
{
    private static readonly AnimStep[] Swell = [new(1) { Scale = 1.2f, Ease = Ease.Linear }, new(1) { Scale = 1, Ease = Ease.Linear }];

    public AnimBoostGP() => (Steps, Loops) = (Swell, true);

    public void AnimationBoost() => Play();
}
