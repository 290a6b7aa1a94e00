namespace Talmoria;

// How a building site becomes a restaurant: the site shrinks away, the building springs up behind a ribbon, and the ribbon is cut.
public sealed partial class ResMap
{
    private const float FadeTime = 0.3f;
    private const float ShrinkTime = 0.35f;
    private const float TimeToCut = 0.3f;

    private static readonly (float Scale, float Time)[] Spring = [(1.15f, 0.3f), (0.95f, 0.15f), (1.05f, 0.15f), (1, 0.3f)];

    private bool isOpening;

    public override bool IsOpening => isOpening;

    /// <summary>Opens this restaurant when the event names it and its keys are there.</summary>
    public void AnimNewRes(EventName eventName, object? payload)
    {
        if (payload is not int restaurant || restaurant != id || isOpening || !dicRestaurant.TryGetValue(id, out var row) || !KeyLock.CanOpen(row)) return;
        isOpening = true;
        StartRoutine(Rise());
        Hurry.For(this, FadeTime + ShrinkTime + Spring.Sum(static step => step.Time) + TimeToCut);
    }

    public override void Foresee()
    {
        if (KeyLock.IsOpen(id)) return;
        progress.Root.SetActive(false);
        Dream($"map/res{id}");
    }

    private IEnumerator<Wait> Rise()
    {
        var size = GameObject.LocalScale;
        progress.Root.Get<CanvasGroup>()!.TweenAlpha(0, FadeTime).Ease(Ease.Linear);
        yield return Wait.Seconds(FadeTime);
        GameObject.TweenScale(0, ShrinkTime);
        yield return Wait.Seconds(ShrinkTime);
        AudioManage.instance.PlayFireSound();
        AudioManage.instance.PlayCalpCut();
        var ribbon = Khaitruong.Create(GameObject.Parent!, look, GameObject.LocalPosition);
        progress.Root.SetActive(false);
        ShowFigure(look.open);
        foreach (var (scale, time) in Spring)
        {
            GameObject.TweenScale(size * scale, time);
            yield return Wait.Seconds(time);
            if (scale > 1.1f) ribbon.Playeffect();
        }
        yield return Wait.Seconds(TimeToCut);
        // Whoever has opened something meanwhile sees the prize afterwards, not below it.
        yield return Wait.Until(static () => !UIMapHandle.IsPopupOpen);
        ribbon.ClickbtnKhaitruong();
        // Until the ribbon is cut, another tap would open it once more.
        yield return Wait.Until(() => KeyLock.IsOpen(id));
        isOpening = false;
    }
}
