/*
 * Swells a star to 1.1 and back to 1, in 0.2 seconds each.
 */
namespace Talmoria;

/// <summary>Lets a star pop once.</summary>
public sealed class ZoomStar : StepAnim
{
    private static readonly AnimStep[] Pop = [new(0.2f) { Scale = 1.1f }, new(0.2f) { Scale = 1 }];

    public ZoomStar() => (Steps, Trigger) = (Pop, AnimTrigger.Start);
}
