/*
 * Loops a wobble of two steps that waits for RunDotween, because the trigger is manual.
 */
namespace Talmoria;

/// <summary>Lets a button wobble softly.</summary>
public sealed class AnimationButtonScale : StepAnim
{
    private static readonly AnimStep[] Soft = [new(0.6f) { ScaleX = 0.98f, ScaleY = 1.03f }, new(0.6f) { ScaleX = 1.02f, ScaleY = 0.98f }];
    /// <summary>
    /// Both steps stay near 1.2, so a gift remains enlarged while it wobbles.
    /// </summary>
    private static readonly AnimStep[] Large = [new(0.6f) { ScaleX = 1.17f, ScaleY = 1.23f }, new(0.6f) { ScaleX = 1.2f, ScaleY = 1.17f }];

    /// <summary>Holds a gift and is larger.</summary>
    public bool Gift;

    public AnimationButtonScale() => (Trigger, Loops) = (AnimTrigger.Manual, true);

    public void RunDotween()
    {
        // Chosen at each call, so a changed Gift counts from the next RunDotween on.
        Steps = Gift ? Large : Soft;
        Play();
    }
}
