namespace Talmoria;

// The lessons about the tasks of the day.
public sealed partial class MoreTutorialBase
{
    public static FeatureLesson[] OfDailyTasks() =>
    [
        new(TypeMoreTutorial.TutorialDailyTaskMap, PlayerPrefKey.TUTORIAL_DAILY_TASK, static lesson => lesson.TutorialsDailyTaskMap())
        {
            Moment = LessonMoment.Map, Order = 13, CanWait = true, IsDue = static () => IsSoonAfter(GameSetting.LevelUnlockDailyTask),
        },
        new(TypeMoreTutorial.TutorialDailyTask, PlayerPrefKey.TUTORIAL_DAILYTASK, static lesson => lesson.TutorialDailyTask())
        {
            IsPossible = static () => DailyTaskController.intance != null,
        },
    ];

    private IEnumerator<Wait> TutorialsDailyTaskMap()
    {
        yield return Press(0, PosTarget.ButtonDailyTask);
        Learned();
        yield return Press(1, PosTarget.btnGoDailyTask, canLeave: true);
    }

    private IEnumerator<Wait> TutorialDailyTask()
    {
        yield return Press(0, PosTarget.GiftDaily1);
        Learned();
    }
}
