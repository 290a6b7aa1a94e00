namespace Talmoria;

/// <summary>Squeezes a small bar until it is gone.</summary>
public sealed class AnimFoodBarWait1 : StepAnim
{
    private static readonly AnimStep[] Squeeze = [new(0.1f) { Scale = 0.6f }, new(0.2f) { Scale = 0.4f }, new(0.1f) { Scale = 0.6f }, new(0) { Scale = 0 }];

    public AnimFoodBarWait1() => (Steps, Rest) = (Squeeze, AnimRest.Keep);
}
