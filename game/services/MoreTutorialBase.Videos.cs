namespace Talmoria;

// The lesson about the row of tickets, which is left at any time.
public sealed partial class MoreTutorialBase
{
    public static FeatureLesson[] OfVideos() =>
    [
        new(TypeMoreTutorial.TutorialPopupAds, PlayerPrefKey.TUTORIAL_POPUP_ADS, static lesson => lesson.TutorialPopupAds()) { IsPossible = static () => PopupWatchAds.Instance != null },
    ];

    private IEnumerator<Wait> TutorialPopupAds()
    {
        Learned();
        yield return Press(0, PosTarget.RewardAds, canLeave: true);
    }
}
