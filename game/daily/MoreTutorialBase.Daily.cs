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
        yield return Do(Show(1, static () => PositionTarget.Find(PosTarget.btnGoDailyTask), true, canLeave: true, tapped: FollowTask));
    }

    // Where the task leads nothing more is said, so no window there keeps room for the cook.
    private static void FollowTask(GameObject way)
    {
        TutorialManage.Instance!.EndLesson();
        way.Get<Button>()?.Click?.Invoke();
    }

    private IEnumerator<Wait> TutorialDailyTask()
    {
        yield return Press(0, PosTarget.GiftDaily1);
        Learned();
    }
}
