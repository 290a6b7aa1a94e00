namespace Talmoria;

/// <summary>
/// The screen of a pass: its tiers in a strip, the points on the way to the next one, and what premium would add.
/// It stays in the scene when it is closed. What was reached and opened is booked before it is shown, so that it can be left at any time.
/// </summary>
public abstract class PassScreen : PopupOnMap
{
    private const float CountTime = 0.5f;
    private const float LightFlight = 0.3f;
    private const float HintTime = 5;

    private GameObject hints = null!;
    private AnimLock? Unlockpp;
    private PassBook? book;

    /// <summary>What the player has reached and taken.</summary>
    public PassBook Book => book ??= OpenBook();

    /// <summary>A chest or popup with rewards of this pass is open.</summary>
    public virtual bool IsShowingRewards => BoxReward2020.Instance is { HoldsUp: true } || RewardIAP2020.Instance is { HoldsUp: true };

    internal PassStrip Strip { get; private protected set; } = null!;

    protected ProgressView Bar { get; set; } = null!;

    /// <summary>The number of the next tier.</summary>
    protected Label txtLevel { get; set; } = null!;

    /// <summary>Something new is being shown.</summary>
    protected bool IsMoving { get; private set; }

    /// <summary>What each step costs: to each tier, and to the last gift.</summary>
    protected abstract IReadOnlyList<int> Steps { get; }

    /// <summary>How many steps lead to the last gift; the player sees them as one.</summary>
    protected virtual int StepsToGift => 1;

    protected abstract int Points { get; }

    /// <summary>The book of the pass that runs when the screen is made.</summary>
    protected abstract PassBook OpenBook();

    /// <summary>Celebrates several rewards that were given together.</summary>
    public abstract void Present(int tier, bool isPremium, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> given);

    /// <summary>Somebody wants a premium reward without having premium.</summary>
    public abstract void MissPremium(PassSlot slot, bool isReached);

    /// <summary>Lets a small bubble rise from something on the screen. It hangs outside of the strip, which would cut it.</summary>
    internal void Say(GameObject from, string term, Vector2 above)
    {
        hints.DestroyChildren();
        hints.Position = from.Position;
        UIController.Instance?.InitPopupWarning(3, hints, Localization.Translate(term), above, HintTime);
    }

    /// <summary>Shows the points that lead from one step to the next.</summary>
    protected void ShowProgress(int step)
    {
        var (points, _, cost, name) = ProgressAt(step);
        txtLevel.Text = name;
        Bar.Text.Text = $"{points}/{cost}";
        Bar.Bar.Value = points / (float)Math.Max(1, cost);
    }

    /// <summary>Opens what was reached since the player has looked last.</summary>
    protected IEnumerator<Wait> ShowReached(int from, int to)
    {
        Move();
        yield return Wait.Seconds(1);
        var (points, gate, cost, _) = ProgressAt(from);
        Bar.Bar.MoveTo(gate / (float)Math.Max(1, cost), CountTime);
        GameObject.TweenInt(points, gate, CountTime, count => Bar.Text.Text = $"{count}/{cost}").Ease(Ease.Linear);
        yield return Wait.Seconds(CountTime * 2);
        ShowProgress(to);
        var light = GameObject.Picture("ui/star", 0, 0, 54).GameObject;
        light.Position = txtLevel.GameObject.Position;
        light.Area("Trail", 0, 0, 1, 1).Add<Effect>(static effect => effect.DataName = "trail_gold");
        light.TweenPosition(Strip.Gate.Position, LightFlight).Ease(Ease.Linear).OnDone(light.Destroy);
        yield return Wait.Seconds(LightFlight);
        AudioManage.instance.PlayRunGem();
        yield return Wait.For(StartRoutine(Strip.OpenGate()));
        Unlockpp ??= Templates.Create<AnimLock>(GameObject);
        yield return Wait.For(StartRoutine(Unlockpp.Play()));
        yield return Wait.For(StartRoutine(Strip.MoveOn(to)));
        IsMoving = false;
    }

    /// <summary>Opens the locks of all premium rewards.</summary>
    protected IEnumerator<Wait> ShowPremium(int open)
    {
        Move();
        yield return Wait.For(StartRoutine(Strip.OpenLocks(open)));
        IsMoving = false;
    }

    protected override void OnEnable()
    {
        IsMoving = false;
        Unlockpp?.GameObject.SetActive(false);
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        RewardFlight.RefreshCounters();
    }

    /// <summary>Where hints hang; to be called when all else stands.</summary>
    protected void AddHints() => hints = GameObject.Area("Hints", 0, 0, 1, 1);

    private void Move()
    {
        IsMoving = true;
        Hurry.While(this, () => IsMoving);
    }

    // The points on the way to the next gate and all that the player sees of that way. A step that is paid but not yet shown lacks its last point.
    private (int Points, int Gate, int Cost, string Next) ProgressAt(int step)
    {
        var steps = Steps;
        var (next, gift) = (step + 1, steps.Count - StepsToGift);
        if (next < gift) return (Math.Clamp(Points - steps.Take(next).Sum(), 0, steps[next] - 1), steps[next], steps[next], $"{next}");
        var (gathered, gate, cost) = (Points - steps.Take(gift).Sum(), steps.Take(next + 1).Skip(gift).Sum(), steps.Skip(gift).Sum());
        return (next < steps.Count ? Math.Clamp(gathered, 0, next < steps.Count - 1 ? gate - 1 : gate) : cost, gate, cost, Localization.Translate("Upgrade/Max"));
    }
}
