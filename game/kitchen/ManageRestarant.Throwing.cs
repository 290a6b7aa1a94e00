namespace Talmoria;

// Two taps throw food away, on a plate two quick ones. Whoever taps only once, or taps the bin, is shown that.
public partial class ManageRestarant
{
    /// <summary>So long after the first tap nobody brings the second one any more.</summary>
    private const float QuickTaps = 0.5f;
    private const float HandTime = 1.8f;
    private const float HandPause = 4;

    /// <summary>Whoever leaves burnt food lying is shown the taps again after this time.</summary>
    private const float ReminderPause = 8;

    /// <summary>So long the two taps are shown as soon as something has burnt.</summary>
    private const int LastLevelWithReminder = 10;

    private static GameObject? throwingHand;
    private static double nextHand;

    private static GameObject? Burnt => Items.Find(static item => item._clock is { Burn: true })?.GameObject;

    private static bool MayThrowAway => GameSetting.Condition_Level != LevelRule.NoTrash;

    /// <summary>The running tap was the first of two that throw something away. If it stays alone, a hand shows the second one.</summary>
    public static void ExplainThrowing(GameObject thing, Func<bool> isThere)
    {
        Answer(false);
        TapSoonOver(thing, isThere, 2);
    }

    /// <summary>
    /// The running tap was the first of two on burnt food. Where throwing it away loses the level, the second one has to be quick, so that nobody does it
    /// by chance.
    /// </summary>
    public static void PrepareThrowing(ItemClickBase burnt)
    {
        if (MayThrowAway) OneMoreTap.AskFor(burnt);
        else Answer(false);
        TapSoonOver(burnt.GameObject, () => burnt._clock is { Burn: true }, 1);
    }

    /// <summary>The running tap finds no free one of these pans. If burnt food lies in one, a hand shows at once how that is thrown away.</summary>
    public static void PointOutBurnt(IEnumerable<ItemClickBase> pans)
    {
        if (!IsTapped || pans.FirstOrDefault(static pan => pan._clock is { Burn: true }) is not { } burnt) return;
        nextHand = 0;
        TapOver(burnt.GameObject, burnt.Get<OneMoreTap>() == null ? 2 : 1);
        // Whoever taps only once all the same is shown the second tap.
        nextHand = 0;
    }

    /// <summary>Something has burnt: beginners see both taps before they try it with one, and again as long as it lies there.</summary>
    public static void RemindOfThrowing(GameObject? burnt)
    {
        if (burnt == null || GameSetting.IDWorldMap != 1 || GameSetting.Num_Levels > LastLevelWithReminder) return;
        TapOver(burnt, 2);
        nextHand = 0;
        if (Instance is { } kitchen && !kitchen.IsPending(RemindAgain)) kitchen.Delay(RemindAgain, ReminderPause);
    }

    private static void RemindAgain() => RemindOfThrowing(Burnt);

    // What is of no use to anybody answers in place of the bin. Whoever has never thrown anything away hears how.
    private static void ExplainBin()
    {
        var thing = Burnt ?? Plates.Find(static plate => plate.IsSurplus)?.GameObject;
        if (thing == null) return;
        Refuse(thing);
        if (thing == Burnt)
        {
            if (MoreTutorialBase.Begin(TypeMoreTutorial.TutorialBurn)) return;
            nextHand = 0;
        }
        TapOver(thing, 2);
    }

    private static void TapSoonOver(GameObject thing, Func<bool> isThere, int taps) => Instance?.Delay(() =>
    {
        if (isThere()) TapOver(thing, taps);
    }, QuickTaps);

    private static void TapOver(GameObject thing, int taps)
    {
        if (!MayThrowAway || !TakesTaps || Clock.Time < nextHand) return;
        nextHand = Clock.Time + HandPause;
        HideThrowingHand();
        throwingHand = AutoTutorial.Point(thing, default);
        var hand = throwingHand.Get<TapHand>()!;
        hand.Taps = taps;
        hand.Delay(throwingHand.Destroy, HandTime);
    }

    private static void HideThrowingHand()
    {
        throwingHand?.Destroy();
        throwingHand = null;
    }

    [OnGameStart]
    private static void ForgetThrowing() => (throwingHand, nextHand) = (null, 0);
}
