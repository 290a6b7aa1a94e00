namespace Talmoria;

/// <summary>Lets the dial of a station jump when it starts, when its food is ready, and on and on before the food burns.</summary>
public sealed class ClockEffect : Component
{
    public void OnPlayEffect1()
    {
        StopEffect();
        GameObject.LocalScale = Vector2.Zero;
        GameObject.TweenSequence().Then(Grow(0.85f, 0.1f)).Then(Grow(0.8f, 0.1f));
    }

    public void OnPlayEffect2()
    {
        StopEffect();
        GameObject.TweenSequence().Then(Grow(0.1f, 0.08f)).Then(Grow(0.85f, 0.15f)).Then(Grow(0.8f, 0.15f));
    }

    public void OnPlayEffect3()
    {
        StopEffect();
        GameObject.TweenSequence().Then(Grow(0.85f, 0.1f)).Then(Grow(0.75f, 0.1f)).Forever();
    }

    public void StopEffect() => Tweens.KillAll(GameObject);

    protected override void OnDisable() => StopEffect();

    private Tween Grow(float scale, float seconds) => GameObject.TweenScale(scale, seconds);
}
