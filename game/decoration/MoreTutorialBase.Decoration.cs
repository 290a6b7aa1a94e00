namespace Talmoria;

// The lesson about the decoration. It begins on the map and goes on in the first area.
public sealed partial class MoreTutorialBase
{
    private const float LookAround = 0.5f;
    private const float GlanceTime = 2.2f;

    public static FeatureLesson[] OfDecoration() =>
    [
        new(TypeMoreTutorial.TutorialDecorate, PlayerPrefKey.TUTORIAL_DECORATE, static lesson => DecorateController.Instance == null ? lesson.GoToDecoration() : lesson.BuildFirst())
        {
            Moment = LessonMoment.Map,
            Order = 14,
            IsDue = static () => IsAt(GameSetting.LEVEL_UNLOCK_DECORATE),
            IsPossible = static () => DecorateController.Instance == null || CanBuildFirst,
            IsLearned = static () => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE) || GameSetting.HasTutorial(DecorateController.Instance == null ? PlayerPrefKey.TUTORIAL_DECORATE_MAP : PlayerPrefKey.TUTORIAL_DECORATE_BUILD),
        },
    ];

    // Without the cards for it the lesson would get stuck.
    private static bool CanBuildFirst => DecorateController.Instance is { IDDecorate: 1 } && MissionController.Next.FirstOrDefault() is { ID: 1 } && MissionController.CanBuild;

    private IEnumerator<Wait> GoToDecoration()
    {
        yield return Ask(0, PosTarget.ButtonDecorate, true);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE_MAP, 1);
        ButtonMap.ClickBtnResort();
    }

    private IEnumerator<Wait> BuildFirst()
    {
        yield return Wait.Seconds(LookAround);
        yield return Do(Say(1, GlanceTime));
        yield return Press(3, PosTarget.btnMissionDecorate, Both(2));
        yield return Press(4, PosTarget.btnDoItMission);
        yield return Wait.Until(static () => SelectOptionController.Instance != null);
        yield return Do(LetTry(5));
        yield return Do(LetChoose(6));
        // Whoever has closed the looks builds it another time.
        if (CanBuildFirst) yield break;
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE_BUILD, 1);
        Learned();
        TutorialManage.Instance!.LightUp();
        yield return Wait.Until(static () => DecorateController.Instance is not { } garden || !garden.ObjectOf(1).IsLanding);
        yield return Wait.Seconds(CelebrationTime);
        var isHeard = false;
        Speak(7, false, Both(7));
        TutorialManage.Instance!.LetThrough(() => isHeard = true);
        yield return Wait.Until(() => isHeard || SelectOptionController.Instance != null);
        TutorialManage.Instance.Clear();
        yield return Wait.Seconds(LookAround);
        // Only who has tapped the fountain wants another look.
        if (SelectOptionController.Instance == null) yield break;
        yield return Do(LetTry(9));
        yield return Do(LetChoose(10));
    }

    // The cook speaks about the whole picture for a moment; a tap anywhere leads on sooner.
    private IEnumerator<Wait> Say(int step, float lasts = float.PositiveInfinity)
    {
        var (isHeard, end) = (false, Clock.Time + lasts);
        Speak(step, true);
        TutorialManage.Instance!.Block(true, () => isHeard = true);
        yield return Wait.Until(() => isHeard || Clock.Time > end);
        if (isHeard) AudioManage.instance.PlayButtonNormalClick();
        TutorialManage.Instance!.Clear();
        TutorialManage.Instance.Block(true, null);
    }

    // The player is free to try the looks; the first one that is tried leads on.
    private IEnumerator<Wait> LetTry(int step)
    {
        yield return Wait.Seconds(LookAround);
        TutorialManage.Instance!.Clear();
        Speak(step, false);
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

    private void Speak(int step, bool canTap, string text = "")
    {
        if (text.Length == 0) text = Localization.Translate(steps[step].Text);
        TutorialManage.Instance!.LightUp();
        TutorialManage.Instance.SetConversation(new Vector2((float)steps[step].converPosx, steps[step].converPosy), text, canTap, about: PositionTarget.FirstMission);
    }
}
