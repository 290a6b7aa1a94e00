namespace Talmoria;

/// <summary>Lets a button of the map pulse, also while the game is paused.</summary>
public sealed class AnimationsMapButon : Component
{
    private Tween tween;

    /// <summary>Ends the pulse with a last, larger swell.</summary>
    public void callAnimations()
    {
        tween.Kill();
        tween = GameObject.TweenScale(1.15f, 1).RealTime();
    }

    protected override void OnEnable() => tween = GameObject.TweenScale(1.06f, 1).Forever(true).RealTime();

    protected override void OnDisable() => tween.Kill(true);
}
