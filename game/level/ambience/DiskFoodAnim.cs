/*
 * Each enabling starts a routine that bounces the dish at random intervals while it has exactly
 * three children. With another number the routine ends and stays ended until the next enabling.
 */
namespace Talmoria;

/// <summary>Lets a dish of three parts give a small bounce now and then.</summary>
public sealed class DiskFoodAnim : Component
{
    private const int Parts = 3;
    private const float StepTime = 0.09f;

    /// <summary>
    /// Factors of the resting scale; the last must be 1, or the dish would change size with every
    /// bounce.
    /// </summary>
    private static readonly float[] Bounce = [1.06f, 0.99f, 1.025f, 1];

    public float RandomTimeWait() => Chance.Range(1, 2.8f);

    protected override void OnEnable() => StartRoutine(AnimDiskFood());

    private IEnumerator<Wait> AnimDiskFood()
    {
        while (GameObject.Children.Count == Parts)
        {
            yield return Wait.Seconds(RandomTimeWait());
            // A part may have gone during the wait; then it stops without a last bounce.
            if (GameObject.Children.Count == Parts - 1) yield break;
            var scaleDefaul = GameObject.LocalScale;
            foreach (var size in Bounce)
            {
                GameObject.TweenScale(scaleDefaul * size, StepTime);
                yield return Wait.Seconds(StepTime);
            }
        }
    }
}
