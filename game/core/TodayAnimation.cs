namespace Talmoria;

/// <summary>Lets its object swell softly for as long as it is shown.</summary>
public sealed class TodayAnimation : Component
{
    private Tween tween;

    /// <summary>Stretches the object once.</summary>
    public void callAnimations() => tween = GameObject.TweenScale(new Vector2(1, 1.4f), 1).RealTime();

    protected override void OnEnable() => tween = GameObject.TweenScale(1.05f, 1).Forever(true).RealTime();

    protected override void OnDisable() => tween.Kill();
}
