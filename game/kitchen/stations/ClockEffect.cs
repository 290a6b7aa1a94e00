namespace Talmoria;

/// <summary>Lets the dial of a station jump when it starts, when its food is ready, and on and on before the food burns.</summary>
public sealed class ClockEffect : Component
{
    /// <summary>The dial of ready food is much larger than that of food which still cooks.</summary>
    private const float ReadySize = 1.05f;

    public void OnPlayEffect1()
    {
        StopEffect();
        GameObject.LocalScale = Vector2.Zero;
        GameObject.TweenSequence().Then(Grow(0.85f, 0.1f)).Then(Grow(0.8f, 0.1f));
    }

    public void OnPlayEffect2()
    {
        StopEffect();
        GameObject.TweenSequence().Then(Grow(0.1f, 0.08f)).Then(Grow(ReadySize * 1.2f, 0.15f)).Then(Grow(ReadySize, 0.15f));
        Grow(ReadySize * 1.12f, 0.35f).Delay(0.4f).Loops(-1, true);
    }

    public void OnPlayEffect3()
    {
        StopEffect();
        GameObject.TweenSequence().Then(Grow(ReadySize * 1.05f, 0.1f)).Then(Grow(ReadySize * 0.93f, 0.1f)).Forever();
    }

    public void StopEffect() => Tweens.KillAll(GameObject);

    protected override void OnDisable() => StopEffect();

    private Tween Grow(float scale, float seconds) => GameObject.TweenScale(scale, seconds);
}
