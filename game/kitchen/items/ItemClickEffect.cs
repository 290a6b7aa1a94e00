namespace Talmoria;

/// <summary>Lets a thing or a plate swell for a moment, to answer a tap.</summary>
public sealed class ItemClickEffect : Component
{
    private Vector2 _localScale = Vector2.One;
    private Tween tween1;
    private Tween tween2;

    /// <summary>While set, no tap shows: the helping hand taps in every frame.</summary>
    public static bool IsHeld { get; set; }

    private bool CanSwell => !IsHeld && GameObject.ActiveInHierarchy;

    public void OnClick()
    {
        if (CanSwell) tween1 = Swell(0.1f, 0.6f, null);
    }

    public void OnClickScale(Action? callback)
    {
        if (CanSwell) tween2 = Swell(0.2f, 0.6f, callback);
    }

    public void OnClickScaleStorage(Action? callback)
    {
        if (GameObject.ActiveInHierarchy) tween2 = Swell(0.2f, 0.5f, callback);
    }

    protected override void OnEnable() => _localScale = GameObject.LocalScale;

    protected override void OnDisable()
    {
        GameObject.LocalScale = _localScale;
        tween1.Kill();
        tween2.Kill();
    }

    [OnGameStart]
    private static void Reset() => IsHeld = false;

    private Tween Swell(float part, float seconds, Action? callback)
    {
        ManageRestarant.StopShaking();
        Tweens.KillAll(GameObject);
        GameObject.LocalScale = _localScale;
        return GameObject.TweenScale(_localScale + new Vector2(_localScale.X * part), seconds).Ease(Ease.Punch).OnDone(() =>
        {
            GameObject.LocalScale = _localScale;
            callback?.Invoke();
        });
    }
}
