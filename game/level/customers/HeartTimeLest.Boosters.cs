namespace Talmoria;

// The boosters that make a guest patient again.
public sealed partial class HeartTimeLest
{
    private const float BarHeight = 140;
    private const float Whole = 100;

    /// <summary>The guest looks at a sweet for so long before it is eaten.</summary>
    public const float TimeInHands = 0.35f;

    private const float FillTime = 0.6f;
    private const float BarPulse = 1.2f;

    /// <summary>A sweet is on its way or at work; the guest's time stands still.</summary>
    public bool isCupcakeAnimationRunning;

    /// <summary>What pops up over the bar.</summary>
    public Image creamImg = null!;

    public Image patinceImg = null!;

    /// <summary>Makes the guest patient again, after the patience booster.</summary>
    public void AddTimesBoostPatience() => StartRoutine(Refill(patinceImg));

    /// <summary>Makes the guest patient again, after a cupcake.</summary>
    public void AddTimesBoost10() => StartRoutine(Refill(creamImg));

    /// <summary>A sweet has set out for the guest. Whoever is served before it is eaten up gives the like all the same.</summary>
    public void AwaitSweet()
    {
        isCupcakeAnimationRunning = true;
        MaxLike = 1;
    }

    // Eaten up, the sweet is seen on the face and rises with the bar.
    private IEnumerator<Wait> Refill(Image sign)
    {
        ResetFullLike();
        yield return Wait.Seconds(TimeInHands);
        _CusScript.EnjoySweet();
        StartRoutine(Pop(sign));
        var done = false;
        isAddTime = true;
        Feel(Mood.Calm);
        TimeBar.Color = Refreshed;
        GameObject.TweenScale(BarPulse, FillTime).Ease(Ease.Punch);
        TimeBar.TweenFill(1, FillTime).OnDone(() => done = true);
        yield return Wait.Until(() => done);
        isCupcakeAnimationRunning = false;
        TimeBar.Color = Color.White;
        AddTimesBoost(Whole);
        ResetTime();
    }

    private IEnumerator<Wait> Pop(Image sign)
    {
        var shown = sign.GameObject;
        shown.SetActive(true);
        shown.LocalPosition = new Vector2(0, (_fillAmount - 0.5f) * BarHeight);
        shown.LocalScale = Vector2.Zero;
        shown.TweenScale(1, 0.2f).Ease(Ease.OutBack);
        shown.TweenLocalY(BarHeight / 2, FillTime);
        yield return Wait.Seconds(FillTime);
        Effects.Play("dish_served", shown.Position, GameObject);
        yield return Wait.Seconds(0.2f);
        shown.SetActive(false);
        _CusScript.Feeling = Mood.Calm;
        ResetFullLike();
    }
}
