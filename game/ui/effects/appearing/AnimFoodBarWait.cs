namespace Talmoria;

/// <summary>Lets a small bar pop in.</summary>
public sealed class AnimFoodBarWait : StepAnim
{
    /// <summary>The scale at which it rests.</summary>
    public const float Size = 0.6f;

    private const float StepTime = 0.075f;

    private static readonly AnimStep[] Pop = [new(0.1f) { Scale = 0 }, .. new[] { 0.15f, 0.3f, 0.45f, Size, 0.45f, 0.5f, Size }.Select(static size => new AnimStep(StepTime) { Scale = size })];

    public AnimFoodBarWait() => (Steps, Rest) = (Pop, AnimRest.Keep);
}
