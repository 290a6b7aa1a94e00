namespace Talmoria;

// The boosters that make a guest patient again.
public sealed partial class HeartTimeLest
{
    private const float BarHeight = 140;
    private const float Whole = 100;

    /// <summary>A sweet is on its way or at work; the guest's time stands still.</summary>
    public bool isCupcakeAnimationRunning;

    /// <summary>What pops up over the bar.</summary>
    public Image creamImg = null!;

    public Image patinceImg = null!;

    /// <summary>Makes the guest patient again, after the patience booster.</summary>
    public void AddTimesBoostPatience() => StartRoutine(Refill(patinceImg, 0.25f));

    /// <summary>Makes the guest patient again, after a cupcake.</summary>
    public void AddTimesBoost10() => StartRoutine(Refill(creamImg, 0.5f));

    /// <summary>A sweet has set out for the guest. Whoever is served before it is eaten up gives the like all the same.</summary>
    public void AwaitSweet()
    {
        isCupcakeAnimationRunning = true;
        MaxLike = 1;
    }

    private IEnumerator<Wait> Refill(Image sign, float seconds)
    {
        ResetFullLike();
        yield return Wait.Seconds(0.1f);
        StartRoutine(Pop(sign));
        yield return Wait.Seconds(0.3f);
        var done = false;
        TimeBar.TweenFill(1, seconds).OnDone(() => done = true);
        yield return Wait.Until(() => done);
        isCupcakeAnimationRunning = false;
        AddTimesBoost(Whole);
        ResetTime();
    }

    private IEnumerator<Wait> Pop(Image sign)
    {
        var shown = sign.GameObject;
        shown.SetActive(true);
        shown.LocalPosition = new Vector2(0, (_fillAmount - 0.5f) * BarHeight);
        shown.LocalScale = Vector2.Zero;
        shown.TweenSequence().Then(shown.TweenScale(1, 0.1f)).Then(shown.TweenScale(0.7f, 0.1f)).Then(shown.TweenScale(1, 0.1f));
        yield return Wait.Seconds(0.4f);
        shown.TweenLocalY(BarHeight / 2, 0.4f);
        yield return Wait.Seconds(0.4f);
        shown.SetActive(false);
        _CusScript.Feeling = Mood.Calm;
        ResetFullLike();
    }
}
