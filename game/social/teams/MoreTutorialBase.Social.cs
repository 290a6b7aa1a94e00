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

    // Whoever would rather cook alone isn't invited again.
    private IEnumerator<Wait> TutorialSocial()
    {
        yield return Press(0, PosTarget.ButtonSocial, canLeave: true, isNeeded: false);
        if (isTapped || isLeft) Learned();
        if (isTapped && UISocialHandle.instance is { teamJoined: false } hub) hub.UpdateUI(SocialTab.Join);
    }

    // The team can only be asked every few hours: whoever has hearts enough hears about it and asks later.
    private IEnumerator<Wait> TutorialAskHeartSocial()
    {
        yield return HeartRoom.Free > 0 ? Press(0, PosTarget.btnAskHeartSocial) : Ask(0, PosTarget.btnAskHeartSocial, false);
        Learned();
    }
}
