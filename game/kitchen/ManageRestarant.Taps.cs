namespace Talmoria;

// What a tap in the kitchen does. One that comes a moment too early is remembered and carried out as soon as it can be.
public partial class ManageRestarant
{
    /// <summary>Who taps a station so long before its food is ready has only come a little too early.</summary>
    internal const float ShortWait = 1;

    /// <summary>For so long an early tap is remembered: that wait, and what comes between a station and the tap.</summary>
    private const float TapMemory = ShortWait + 0.1f;

    /// <summary>Whoever taps again so soon after an early tap was carried out can't have seen that yet.</summary>
    private const float ReactionTime = 0.15f;

    /// <summary>The remembered taps, at most one for each thing, in the order in which they came.</summary>
    private static readonly List<EarlyTap> early = [];

    /// <summary>The answer to the running tap.</summary>
    private static bool? isDone;

    /// <summary>What the running tap wants is still being made.</summary>
    private static bool isNotYet;

    /// <summary>What the running tap came too early for.</summary>
    private static Func<bool>? awaited;

    /// <summary>The running tap was remembered.</summary>
    private static bool isLate;

    private static GameObject? lastLate;
    private static double lastLateSeen;

    /// <summary>The player's tap is being carried out. The helping hand only takes what is there.</summary>
    internal static bool IsTapped { get; private set; }

    /// <summary>A tap in the kitchen counts; while it still opens, as soon as it works.</summary>
    internal static bool TakesTaps => GameSetting.IsLevelPlayed && !GameSetting.isOnPause && !GameSetting.isNeedTimer && TutorialManage.Instance is not { HoldsTaps: true };

    /// <summary>Does what a tap on a thing does, and answers with a spark; or with a "no" when nothing came of it.</summary>
    public static void Tap(GameObject thing, Action action)
    {
        StopShaking();
        HideThrowingHand();
        early.RemoveAll(tap => tap.Thing == thing);
        CarryOutEarlyTaps();
        if (IsRepeated(thing)) return;
        var isAnythingComing = early.Count > 0 || ClockBase.Active.Any(static station => station is { FillsPlates: true, IsAlmostReady: true });
        Do(action, Clock.Time);
        var isRefused = isDone == false && !(awaited != null && isAnythingComing);
        if (awaited != null && !isRefused) early.Add(new EarlyTap(thing, action, awaited, Clock.Time, isDone == false));
        if (isRefused) Refuse(thing);
        else ShowEffect("tap", Pointer.Position);
    }

    /// <summary>Tells whether something that a tap tries could be done; one success is enough.</summary>
    public static void Answer(bool done) => isDone = done || isDone == true;

    /// <summary>There is nothing to take; it may still be being made.</summary>
    public static void AnswerNotYet(bool isMade)
    {
        Answer(false);
        isNotYet = isMade;
    }

    /// <summary>The running tap came too early: it is carried out when this holds, if that is soon.</summary>
    public static void Await(Func<bool> isReady) => awaited = isReady;

    /// <summary>Whether the running tap is the second of two quick ones, which throw food away. Remembered taps don't count.</summary>
    public static bool IsSecondTap(ref bool onClick, ref double timeClick, float delay)
    {
        if (isLate) return false;
        var isSecond = onClick && Clock.Time - timeClick <= delay;
        (onClick, timeClick) = isSecond ? (false, 0) : (true, Clock.Time);
        return isSecond;
    }

    protected override void OnFrame()
    {
        HoldDish();
        if (early.Count > 0) CarryOutEarlyTaps();
    }

    private static bool IsRepeated(GameObject thing) => thing == lastLate && Clock.Time < lastLateSeen;

    private static void CarryOutEarlyTaps()
    {
        if (!TakesTaps) early.Clear();
        foreach (var tap in early.FindAll(static tap => Clock.Time > tap.Time + TapMemory))
        {
            early.Remove(tap);
            // What was hoped for hasn't come.
            if (tap.IsHope) Refuse(tap.Thing);
        }
        while (early.Find(static tap => tap.IsReady()) is { } tap)
        {
            early.Remove(tap);
            isLate = true;
            Do(tap.Action, tap.Time);
            isLate = false;
            (lastLate, lastLateSeen) = (tap.Thing, Clock.Time + ReactionTime);
            if (isDone == false) Refuse(tap.Thing);
            else ShowEffect("tap", tap.Thing.Position);
        }
    }

    // What becomes possible only by a later tap wasn't meant by an earlier one.
    private static void Do(Action action, double time)
    {
        (isDone, awaited, isNotYet) = (null, null, false);
        IsTapped = true;
        action();
        IsTapped = false;
        early.RemoveAll(tap => tap.Time < time && tap.IsReady());
    }

    [OnGameStart]
    private static void ForgetTaps()
    {
        (isDone, awaited, isNotYet, isLate, lastLate, lastLateSeen, IsTapped) = (null, null, false, false, null, 0, false);
        early.Clear();
    }

    private sealed record EarlyTap(GameObject Thing, Action Action, Func<bool> IsReady, double Time, bool IsHope);
}
