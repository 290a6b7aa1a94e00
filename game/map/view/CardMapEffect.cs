namespace Talmoria;

/// <summary>Lets what waits on a level rise and fall.</summary>
public sealed class CardMapEffect : Component
{
    private const float Height = 5;

    private Vector2 rest;
    private Tween tween;

    protected override void OnEnable()
    {
        rest = GameObject.LocalPosition;
        tween = GameObject.TweenLocalY(rest.Y + Height, 0.8f).Ease(Ease.Linear).Forever(true);
    }

    protected override void OnDisable()
    {
        tween.Kill();
        GameObject.LocalPosition = rest;
    }
}
