namespace Talmoria;

// The lessons about the passes. Each pass begins with its own.
public sealed partial class MoreTutorialBase
{
    private const string Shown = "OK";

    private static DataSeasonPass LearnedSeason => DataManager.GetInstance().GetCurrentSeasonPass();

    // Many close the season's pass before its lesson begins, and have seen what a pass is all the same.
    private static bool KnowsPasses => LearnedSeason.SSP_TUTORIAL == Shown || GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_SEASON_SEEN);

    private static DataBonusPass LearnedBonusPass => DataManager.GetInstance().GetCurrentBonusPass();

    public static FeatureLesson[] OfPasses() =>
    [
        new(TypeMoreTutorial.TutorialSSP, "SSP_TUTORIAL", static lesson => lesson.TutorialSSP())
        {
            IsLearned = static () => LearnedSeason.SSP_TUTORIAL == Shown, Learn = static () => LearnedSeason.SSP_TUTORIAL = Shown,
        },
        new(TypeMoreTutorial.TutorialBNP, "BONUSPASS_TUTORIAL", static lesson => lesson.TutBonusPass())
        {
            IsLearned = static () => LearnedBonusPass.TUTORIAL.Length > 0, Learn = static () => LearnedBonusPass.TUTORIAL = Shown,
        },
        new(TypeMoreTutorial.TutorialBuyBNP, "BONUSPASS_TUTORIAL_BUY", static lesson => lesson.Explain(PosTarget.buyBNP))
        {
            IsLearned = static () => LearnedBonusPass.TUTORIAL_BUY.Length > 0, Learn = static () => LearnedBonusPass.TUTORIAL_BUY = Shown,
        },
    ];

    // Nothing is pointed at yet.
    private Wait Greet()
    {
        var heard = Do(Say(0));
        TutorialManage.Instance!.ShowFocus(null);
        return heard;
    }

    private IEnumerator<Wait> TutorialSSP()
    {
        yield return Greet();
        yield return Press(1, PosTarget.freeSSP, canLeave: true, isNeeded: false);
        Learned();
        if (!isTapped) yield break;
        yield return Ask(2, PosTarget.lockSSP, false);
        yield return Press(3, PosTarget.QuestionSSP, canLeave: true);
    }

    private IEnumerator<Wait> TutBonusPass()
    {
        if (KnowsPasses)
        {
            Learned();
            yield return Ask(0, static () => BonusPassController.instance?.Strip.Last.Free.GameObject, false, canLeave: true);
            yield break;
        }
        yield return Greet();
        Learned();
        yield return Ask(1, PosTarget.freeBNP, false);
        yield return Ask(2, PosTarget.buyBNP, false);
        yield return Ask(3, PosTarget.btnQSBNP, true, canLeave: true);
        BonusPassController.InitPopupHowGetPoints();
    }
}
