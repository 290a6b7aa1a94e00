/*
 * Bounces a plate from nothing to size 1 each time it is enabled.
 */
namespace Talmoria;

/// <summary>Lets a plate pop in.</summary>
public sealed class CheckAnim : StepAnim
{
    private static readonly AnimStep[] Bounce = [new(0.2f), new(0.1f) { Scale = 1.06f }, new(0.1f) { Scale = 0.99f }, new(0.1f) { Scale = 1.025f }, new(0.05f), new(0.2f) { Scale = 1 }];

    public CheckAnim() => Steps = Bounce;

    public void AnimDiskFood() => Play();

    protected override void OnEnable()
    {
        // Comes before the base call, so the bounce starts from nothing.
        GameObject.LocalScale = Vector2.Zero;
        base.OnEnable();
    }
}
