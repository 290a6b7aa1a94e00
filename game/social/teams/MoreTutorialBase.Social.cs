namespace Talmoria;

// The lessons about other players.
public sealed partial class MoreTutorialBase
{
    public static FeatureLesson[] OfPlayers() =>
    [
        new(TypeMoreTutorial.TutorialSocial, PlayerPrefKey.TUTORIAL_SOCIAL, static lesson => lesson.TutorialSocial())
        {
            Moment = LessonMoment.Map, Order = 12, CanWait = true, IsDue = static () => IsSoonAfter(GameSetting.LEVEL_UNLOCK_SOCIAL), IsPossible = static () => GameSocketManager.Instance is { IsOpen: true },
        },
        new(TypeMoreTutorial.TutorialAskHeartSocial, PlayerPrefKey.TUTORIAL_ASKHEART, static lesson => lesson.TutorialAskHeartSocial()),
    ];

    private IEnumerator<Wait> TutorialSocial()
    {
        yield return Press(0, PosTarget.ButtonSocial);
        Learned();
    }

    // The tap only ends the lesson; the next one asks.
    private IEnumerator<Wait> TutorialAskHeartSocial()
    {
        yield return Ask(0, PosTarget.btnAskHeartSocial, true);
        Learned();
    }
}
