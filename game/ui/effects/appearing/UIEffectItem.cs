namespace Talmoria;

/// <summary>Lets a thing squash, hop and settle.</summary>
public sealed class UIEffectItem : Component
{
    private const float StepTime = 0.1f;
    private const float HopHeight = 5;

    private Vector2 _localScale = Vector2.One;
    private float _localY;
    private Sequence hop;

    /// <summary>Plays around the size and place that the thing was shown with.</summary>
    public void OnPlayEffectUpgrade() => Play(_localScale, _localY);

    /// <summary>Plays around size 1 and the present place.</summary>
    public void PlayEffect() => Play(Vector2.One, GameObject.LocalPosition.Y);

    protected override void OnEnable() => (_localScale, _localY) = (GameObject.LocalScale, GameObject.LocalPosition.Y);

    protected override void OnDisable()
    {
        hop.Kill();
        (GameObject.LocalScale, GameObject.LocalPosition) = (_localScale, GameObject.LocalPosition with { Y = _localY });
    }

    private void Play(Vector2 size, float y) => hop = GameObject.TweenSequence()
        .Then(GameObject.TweenScale(size * new Vector2(1.1f, 0.95f), StepTime))
        .Then(GameObject.TweenScale(size * new Vector2(1, 1.2f), StepTime)).With(GameObject.TweenLocalY(y + HopHeight, StepTime))
        .Then(GameObject.TweenScale(size * new Vector2(1.1f, 0.95f), StepTime)).With(GameObject.TweenLocalY(y, StepTime))
        .Then(GameObject.TweenScale(size, StepTime));
}
