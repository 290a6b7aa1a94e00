namespace Talmoria;

/// <summary>Lets a button breathe until it is hidden for the first time.</summary>
public sealed class UIEffectButton : Component
{
    private Tween tween;

    /// <summary>Ends the breathing where it is.</summary>
    public void OnDestroyEffect() => tween.Kill();

    protected override void OnStart() => tween = GameObject.TweenScale(1.1f, 1).Ease(Ease.InOutQuad).Forever(true);

    protected override void OnDisable() => OnDestroyEffect();
}
