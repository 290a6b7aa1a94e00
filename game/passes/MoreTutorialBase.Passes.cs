namespace Talmoria;

// The lessons about the passes. Each pass begins with its own.
public sealed partial class MoreTutorialBase
{
    private const string Shown = "OK";

    private static DataSeasonPass LearnedSeason => DataManager.GetInstance().GetCurrentSeasonPass();

    private static DataBonusPass LearnedBonusPass => DataManager.GetInstance().GetCurrentBonusPass();

    public static FeatureLesson[] OfPasses() =>
    [
        new(TypeMoreTutorial.TutorialSSP, "SSP_TUTORIAL", static lesson => lesson.TakeFirst(PosTarget.freeSSP))
        {
            IsLearned = static () => LearnedSeason.SSP_TUTORIAL == Shown || LearnedSeason.IsTaken(0, false), Learn = static () => LearnedSeason.SSP_TUTORIAL = Shown,
        },
        new(TypeMoreTutorial.TutorialBNP, "BONUSPASS_TUTORIAL", static lesson => lesson.TakeFirst(PosTarget.freeBNP))
        {
            IsLearned = static () => LearnedBonusPass.TUTORIAL.Length > 0 || LearnedBonusPass.BONUSPASS_CLAIM_FREE(0), Learn = static () => LearnedBonusPass.TUTORIAL = Shown,
        },
        new(TypeMoreTutorial.TutorialBuyBNP, "BONUSPASS_TUTORIAL_BUY", static lesson => lesson.TakeFirst(PosTarget.buyBNP))
        {
            IsLearned = static () => LearnedBonusPass.TUTORIAL_BUY.Length > 0 || LearnedBonusPass.BONUSPASS_CLAIM_BUY(0), Learn = static () => LearnedBonusPass.TUTORIAL_BUY = Shown,
        },
    ];

    // One sentence, and the first reward is there to be taken. Whoever takes it alone needs no lesson.
    private IEnumerator<Wait> TakeFirst(PosTarget reward)
    {
        yield return Press(0, reward, canLeave: true);
        Learned();
    }
}
