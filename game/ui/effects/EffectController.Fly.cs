namespace Talmoria;

// Things that fly in an arc, most of them rewards on the way to their counters.
public sealed partial class EffectController
{
    // The first part of the way is slower.
    private const float SlowPart = 0.4f;
    private const float Slowness = 1.5f;

    /// <summary>Lets a thing fly in an arc.</summary>
    public void MoveFood(GameObject FoodTrans, Vector2 start, Vector2 end, float radius, float duration, Action? action, bool isDestroy) =>
        StartRoutine(MoveParabolDuration(FoodTrans, start, end, radius, duration, action, isDestroy));

    /// <summary>The flight in an arc itself. It ends silently when the thing is destroyed. The arc is always as wide as its way is long, whatever the radius.</summary>
    public IEnumerator<Wait> MoveParabolDuration(GameObject FoodTrans, Vector2 start, Vector2 end, float radius, float duration, Action? action, bool isDestroy)
    {
        for (var part = 0f; part < 1;)
        {
            FoodTrans.Position = FlyPath.Arc(start, end, part);
            part = duration > 0 ? part + Clock.Delta / (part < SlowPart ? duration * Slowness : duration) : 1;
            yield return Wait.Frame;
            if (!Alive(FoodTrans)) yield break;
        }
        FoodTrans.Position = end;
        action?.Invoke();
        if (isDestroy) FoodTrans.Destroy();
    }

    /// <summary>Lets a thing fly in an arc and stay for a while where it has arrived.</summary>
    public void MoveReward(GameObject FoodTrans, Vector2 start, Vector2 end, float radius, float duration, Action? action, bool isDestroy, float timeDelayDestroy) =>
        MoveFood(FoodTrans, start, end, radius, duration, () =>
        {
            action?.Invoke();
            if (isDestroy) FoodTrans.TweenWait(timeDelayDestroy).OnDone(FoodTrans.Destroy);
        }, false);

    /// <summary>Brings a dish to its guest.</summary>
    public void MoveFoodEfect(GameObject FoodTrans, Vector2 start, Vector2 end, float radius, float duration, Action? action, bool isDestroy) =>
        FoodTrans.TweenPosition(end, duration).OnDone(() => action?.Invoke());

    /// <summary>Lets a coin, gem or heart fly in an arc; it shrinks and fades on its way.</summary>
    public void MoveEffectDuration(string name, Vector2 posBegin, Vector2 posEnd, float radius, float duration, Action action, bool isCoin, bool isGem, bool isHeart)
    {
        if (Show(name, posBegin) is not { } flier) return;
        if ((isCoin ? "trail_gold" : isGem ? "trail_gem" : isHeart ? "trail_red" : null) is { } trail) flier.GetInChildren<Effect>()!.DataName = trail;
        flier.Get<CanvasGroup>()?.TweenAlpha(0.5f, duration).Ease(Ease.Linear);
        flier.TweenScale(0.5f, duration).Ease(Ease.Linear);
        MoveFood(flier, posBegin, posEnd, radius, duration, () =>
        {
            StartRoutine(DesTroyEffect(0, flier));
            action();
        }, false);
    }
}
