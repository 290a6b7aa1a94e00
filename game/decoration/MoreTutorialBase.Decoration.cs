namespace Talmoria;

// The lesson about the decoration. It begins on the map and goes on in the first area.
public sealed partial class MoreTutorialBase
{
    private const float LookAtBuilt = 0.5f;

    public static FeatureLesson[] OfDecoration() =>
    [
        new(TypeMoreTutorial.TutorialDecorate, PlayerPrefKey.TUTORIAL_DECORATE, static lesson => DecorateController.Instance == null ? lesson.GoToDecoration() : lesson.BuildFirst())
        {
            Moment = LessonMoment.Map,
            Order = 14,
            CanWait = true,
            IsDue = static () => IsSoonAfter(GameSetting.LEVEL_UNLOCK_DECORATE),
            IsPossible = static () => DecorateController.Instance == null || CanBuildFirst,
            IsLearned = static () => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE) || GameSetting.HasTutorial(DecorateController.Instance == null ? PlayerPrefKey.TUTORIAL_DECORATE_MAP : PlayerPrefKey.TUTORIAL_DECORATE_BUILD),
        },
    ];

    // Without the cards for it the lesson would get stuck.
    private static bool CanBuildFirst => DecorateController.Instance is { IDDecorate: 1 } && MissionController.Next.FirstOrDefault() is { ID: 1 } && MissionController.CanBuild;

    // Whoever would rather cook isn't invited again.
    private IEnumerator<Wait> GoToDecoration()
    {
        yield return Do(Show(0, static () => PositionTarget.Find(PosTarget.ButtonDecorate), true, canLeave: true, isNeeded: false));
        if (isLeft) GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE_MAP, 1);
        if (isTapped) ButtonMap.ClickBtnResort();
    }

    private IEnumerator<Wait> BuildFirst()
    {
        yield return Wait.Until(static () => LoadingNew.Instance == null);
        // The garden is in view until the player has seen enough of it. Whoever taps the fountain, of which she speaks, means the same as its button.
        var fountain = TakeTapsOn(DecorateController.Instance!.ObjectOf(1));
        yield return Do(Show(1, static () => PositionTarget.Find(PosTarget.btnMissionDecorate), true, isBright: true));
        fountain.SetActive(false);
        ButtonMap.ClickbtnMission();
        yield return Press(2, PosTarget.btnDoItMission, canLeave: true);
        TutorialManage.Instance!.LightUp();
        // Whoever has closed them at once sees them another time.
        var giveUp = Clock.UnscaledTime + LongestWait;
        yield return Wait.Until(() => SelectOptionController.Instance != null || Clock.UnscaledTime > giveUp);
        yield return Do(LetTry(3));
        yield return Do(LetChoose(4));
        // Whoever has closed the looks builds it another time.
        if (CanBuildFirst) yield break;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE_BUILD, 1);
        Learned();
        TutorialManage.Instance!.LightUp();
        yield return Wait.Until(static () => DecorateController.Instance is not { } garden || !garden.ObjectOf(1).IsLanding);
        yield return Wait.Seconds(LookAtBuilt);
        // She speaks of the whole garden, so it comes into view first.
        PichZoom.Instance?.LookAround();
        yield return Wait.Seconds(PichZoom.GlideTime);
        yield return Do(LeaveOpen(5));
    }

    private GameObject TakeTapsOn(itemDecorate thing)
    {
        var (table, seen) = (TutorialManage.Instance!.Table, thing.SeenOnCanvas);
        var middle = table.ToLocal(seen.Center);
        var place = table.Area("Meant", middle.X, middle.Y, seen.Width, seen.Height);
        place.Add<PressArea>(press => press.Click = () => isTapped = true);
        tidiesUp = place.Destroy;
        return place;
    }

    // The player builds on, goes back or looks around; another look of the fountain costs nothing then.
    private IEnumerator<Wait> LeaveOpen(int step)
    {
        var isHeard = false;
        Speak(step, false);
        TutorialManage.Instance!.LetThrough(() => isHeard = true);
        yield return Wait.Until(() => isHeard || SelectOptionController.Instance != null);
        TutorialManage.Instance.Clear();
        yield return Wait.Frame;
        yield return Wait.Until(static () => SelectOptionController.Instance == null);
    }

    // The player is free to try the looks; the first one that is tried leads on.
    private IEnumerator<Wait> LetTry(int step)
    {
        TutorialManage.Instance!.Clear();
        // What she speaks of glides into view first.
        yield return Wait.Seconds(PichZoom.GlideTime);
        if (SelectOptionController.Instance is { IsTried: false }) Speak(step, false);
        yield return Wait.Until(static () => SelectOptionController.Instance is not { IsTried: false });
        TutorialManage.Instance!.Clear();
    }

    // Until then all looks can still be compared.
    private IEnumerator<Wait> LetChoose(int step)
    {
        if (SelectOptionController.Instance is not { } looks) yield break;
        TutorialManage.Instance!.SetTarget(looks.btnChoose.GameObject, null, true);
        Speak(step, false);
        yield return Wait.Until(static () => SelectOptionController.Instance == null);
        TutorialManage.Instance.Clear();
    }
}
