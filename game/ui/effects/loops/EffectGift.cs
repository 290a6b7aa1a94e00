/*
 * Loops a shake: half a second of rest, growth to 1.3, three tilts of 10 degrees, then back to the
 * plain pose.
 */
namespace Talmoria;

/// <summary>Shakes a gift that can be taken.</summary>
public sealed class EffectGift : StepAnim
{
    private static readonly AnimStep[] Shake =
    [
        new(0.5f), new(0.5f) { Scale = 1.3f }, new(0.15f) { Rotation = 10 }, new(0.15f) { Rotation = -10 }, new(0.15f) { Rotation = 10 }, new(0.5f) { Rotation = 0, Scale = 1 },
    ];

    public EffectGift() => (Steps, Loops) = (Shake, true);
}
