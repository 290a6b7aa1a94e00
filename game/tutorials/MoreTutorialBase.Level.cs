using System.Globalization;

namespace Talmoria;

// The lessons in a level.
public sealed partial class MoreTutorialBase
{
    /// <summary>Set when the longest combo was explained.</summary>
    public const string MaxCombo = PlayerPrefKey.TUTORIAL_MAX_COMBO;

    private const float CoinFall = 0.7f;
    private const float LookAtNew = 0.8f;

    /// <summary>The keys of all lessons that begin by themselves in a level.</summary>
    public static IEnumerable<string> KeysInLevels =>
    [
        PlayerPrefKey.TUTORIAL_BURN, PlayerPrefKey.TUTORIAL_TIPS, MaxCombo,
        PlayerPrefKey.TUTORIAL_NEED_TIME, PlayerPrefKey.TUTORIAL_NEED_CUS, PlayerPrefKey.TUTORIAL_NEED_SC,
        PlayerPrefKey.TUT_NOTRASH, PlayerPrefKey.TUT_NOBURN, PlayerPrefKey.TUT_NOCUSLEAVE,
        BaseTutorial.Key, .. BaseTutorial.KeysInHurry,
    ];

    private static ItemClickBase? BurntStation => GameManage.Instance?.LstItemClick.Find(static item => Alive(item) && item._clock is { Burn: true });

    private static string? RuleKey => GameSetting.Condition_Level switch
    {
        LevelRule.NoTrash => PlayerPrefKey.TUT_NOTRASH,
        LevelRule.NoBurning => PlayerPrefKey.TUT_NOBURN,
        LevelRule.NobodyLeaves => PlayerPrefKey.TUT_NOCUSLEAVE,
        _ => null,
    };

    /// <summary>The level has a rule of which the player hasn't heard yet.</summary>
    public static bool TeachesRule => RuleKey is { } key && !GameSetting.HasTutorial(key);

    public static FeatureLesson[] OfLevels() =>
    [
        new(TypeMoreTutorial.TutorialCondition, RuleKey ?? "", static lesson => lesson.TutorialCondition())
        {
            Moment = LessonMoment.Level, LetsWork = true,
            IsPossible = static () => RuleKey != null && GoalLine.IsRuleAtRisk,
        },
        new(TypeMoreTutorial.TutorialBurn, PlayerPrefKey.TUTORIAL_BURN, static lesson => lesson.TutorialBurn())
        {
            LetsWork = true, TimeToNotice = 1,
            IsPossible = static () =>
                BurntStation != null && IsAnybodyToServe && GameManage.Instance is not { IsWinCertain: true }
                && GameSetting.Condition_Level is not (LevelRule.NoTrash or LevelRule.NoBurning),
        },
        new(TypeMoreTutorial.TutorialTips, PlayerPrefKey.TUTORIAL_TIPS, static lesson => lesson.TutorialTips())
        {
            LetsWork = true,
            IsPossible = static () => CanLookAt(PosTarget.coinTips) && !IsAnybodyWaiting,
        },
        new(TypeMoreTutorial.TutorialMaxCombo, MaxCombo, static lesson => lesson.TutorialMaxCombo())
        {
            LetsWork = true,
            IsPossible = static () => CanLookAt(PosTarget.comboMax) && !IsAnybodyWaiting,
        },
        new(TypeMoreTutorial.TutorialNeedMoreTime, PlayerPrefKey.TUTORIAL_NEED_TIME, static lesson => lesson.TutorialNeedMore(PosTarget.modeTopBar)),
        new(TypeMoreTutorial.TutorialNeedMoreCus, PlayerPrefKey.TUTORIAL_NEED_CUS, static lesson => lesson.TutorialNeedMore(PosTarget.TxtCoinTopBar)),
        new(TypeMoreTutorial.TutorialNSC, PlayerPrefKey.TUTORIAL_NEED_SC, static lesson => lesson.TutorialNSC())
        {
            IsPossible = static () => PositionTarget.Find(PosTarget.ButtonNSC) != null,
        },
    ];

    // Whoever is in a hurry has no ear for what can be told with the next tip as well.
    internal static bool IsAnybodyWaiting =>
        GameManage.Instance is { } level && level.lstBar.Exists(static seat => seat.ObjCustomerCurrent is { isServe: false, ProductID.Count: > 0 } guest && Alive(guest));

    internal static bool IsAnybodyToServe => IsAnybodyWaiting || GameManage.Instance is { CusNum_Level: > 0 };

    private static bool CanLookAt(PosTarget place) =>
        GameSetting.LevelState == LevelState.Playing && !GameSetting.isOnPause && TopBar.instance is not { Goal.IsCelebrating: true } && PositionTarget.Find(place) != null;

    // The cook tells it all again after the first tap, which may have been meant for ready food. Whoever does something else is shown both taps at the
    // burnt food itself, and hears about them again when the next one burns.
    private IEnumerator<Wait> TutorialBurn()
    {
        TutorialManage.Instance!.TutorialBurn = true;
        if (BurntStation is not { } station) yield break;
        var howTo = Localization.Translate(steps[0].Text);
        yield return AskToThrowAway(howTo);
        if (isTapped && station._clock!.Burn) yield return AskToThrowAway($"{howTo} {Localization.Translate("Gameplay/Tap_again")}");
        if (station._clock!.Burn) ManageRestarant.RemindOfThrowing(station.GameObject);
        else Learned();

        // Two quick taps throw it away before the second one could be asked for.
        Wait AskToThrowAway(string text) => Do(Show(
            0, () => station._clock!.Burn ? station.GameObject : null, true, text, isNeeded: false, longestWait: 2 * TimeToAppear,
            tapped: _ => station.RestaurantAction()));
    }

    // The effect stands still until the player taps, and so does the guest on whom it lies.
    private IEnumerator<Wait> TutorialMaxCombo()
    {
        TutorialManage.Instance!.DontMoveCus = true;
        Freeze(TopBar.instance?.animMaxCombo);
        return Explain(PosTarget.comboMax);
    }

    // The coins have fallen before the cook tells about them.
    private IEnumerator<Wait> TutorialTips()
    {
        yield return Wait.Seconds(CoinFall);
        Freeze(PositionTarget.coinTips?.GetInChildren<Rig>());
        yield return Ask(0, PosTarget.coinTips, false);
        Learned();
    }

    private void Freeze(Rig? effect)
    {
        if (effect == null) return;
        var speed = effect.TimeScale;
        effect.TimeScale = 0;
        tidiesUp = () => effect.TimeScale = speed;
    }

    // What has just opened in the kitchen is in the light until the player has seen it.
    private IEnumerator<Wait> TutorialCondition()
    {
        if (ManageRestarant.Instance is { soundOpenFood: true }) yield return Wait.Seconds(LookAtNew);
        yield return Ask(0, PosTarget.coditionTopbar, false, GoalLine.HowToKeepRule);
        Learned();
    }

    // Tells why the level isn't won yet, then lets the player use the first offer that can save it. The offer comes in any case, since the level waits for it.
    private IEnumerator<Wait> TutorialNeedMore(PosTarget place)
    {
        GameSetting.StopAllAudio();
        var term = GameSetting.Type_Level switch { LevelGoal.Coins => "Levscreen5", LevelGoal.Dishes => "Levscreen6", LevelGoal.Combos => "Levscreen10", _ => "Levscreen3" };
        var goal = place == PosTarget.modeTopBar ? "" : string.Format(CultureInfo.InvariantCulture, Localization.Translate(term), GameSetting.GOAL) + " ";
        yield return Do(Show(0, () => PositionTarget.Find(place), false, goal + Localization.Translate(steps[0].Text), isNeeded: false));
        Learned();
        TutorialManage.Instance!.LightUp();
        if (place == PosTarget.modeTopBar) GameManage.Instance!.InitNeedBuyTimer();
        else UIGameplayManager.Instance!.onShowNMC();
        if (PositionTarget.Find(PosTarget.ButtonNeedMore) == null) yield break;
        yield return Do(PointAtOffer(1, PosTarget.ButtonNeedMore));
    }

    private IEnumerator<Wait> TutorialNSC()
    {
        yield return Do(PointAtOffer(0, PosTarget.ButtonNSC));
        Learned();
    }

    // What the window says has to be read with it, and nobody has to spend anything: its other buttons work, too. A tap in a hurry was for the kitchen.
    private IEnumerator<Wait> PointAtOffer(int step, PosTarget button)
    {
        yield return Wait.Real(UIGameplayManager.TimeToNotice);
        yield return Press(step, button, canLeave: true);
    }
}
