/*
 * Plays one hop of seven steps, 0.7 seconds in all, whose last factors 1 and 0 lead back to the
 * starting size and height.
 */
namespace Talmoria;

public sealed partial class GameController
{
    private const float WiggleStep = 0.1f;

    private static readonly float[] WiggleHeights = [1.1f, 0.9f, 1.05f, 0.95f, 1.02f, 0.99f, 1];
    private static readonly float[] WiggleJumps = [12, -3, 9, 0, 5, 1, 0];

    private Sequence wiggling;

    /// <summary>Lets a thing hop and wobble once, so that it is noticed.</summary>
    public void AnimNotice(GameObject target)
    {
        // A hop still under way ends before place and size are read, since the new hop takes these
        // as its rest.
        wiggling.Kill(true);
        var (place, size) = (target.LocalPosition, target.LocalScale);
        wiggling = target.TweenSequence();
        for (var i = 0; i < WiggleHeights.Length; i++)
        {
            wiggling.Then(target.TweenScaleY(size.Y * WiggleHeights[i], WiggleStep).Ease(Ease.Linear))
                .With(target.TweenLocalY(place.Y + WiggleJumps[i], WiggleStep).Ease(Ease.Linear));
            if (i < 2) wiggling.With(target.TweenRotation(i == 0 ? -3.08f : 0, WiggleStep));
        }
    }
}
