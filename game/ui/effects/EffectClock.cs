/*
 * Repeats a tween sequence that starts itself again from its own end callback, until disabling
 * kills it and resets the scale and turn it stopped at.
 */
namespace Talmoria;

/// <summary>Shakes a clock again and again while it is switched on.</summary>
public sealed class EffectClock : Component
{
    private Tween shaking;

    protected override void OnEnable() => Shake();

    protected override void OnDisable()
    {
        shaking.Kill();
        GameObject.LocalScale = Vector2.One;
        GameObject.LocalRotation = 0;
    }

    /// <summary>
    /// The inner sequence lasts 0.3 + 0.15 + 0.15 + 0.1 = 0.7 seconds, like the growing.
    /// </summary>
    private void Shake() => shaking = GameObject.TweenSequence()
        .Then(GameObject.TweenScale(1.15f, 0.7f))
        .With(GameObject.TweenSequence()
            .Wait(0.3f)
            .Then(GameObject.TweenRotation(10, 0.15f))
            .Then(GameObject.TweenRotation(-10, 0.15f))
            .Then(GameObject.TweenRotation(10, 0.1f)))
        .Then(GameObject.TweenRotation(0, 0.3f))
        .With(GameObject.TweenScale(1, 0.3f))
        .OnDone(Shake);
}
