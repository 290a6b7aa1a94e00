namespace Talmoria;

// The lesson about the row of tickets.
public sealed partial class MoreTutorialBase
{
    public static FeatureLesson[] OfVideos() =>
    [
        new(TypeMoreTutorial.TutorialPopupAds, PlayerPrefKey.TUTORIAL_POPUP_ADS, static lesson => lesson.TutorialPopupAds()) { IsPossible = static () => PopupWatchAds.Instance != null },
    ];

    private IEnumerator<Wait> TutorialPopupAds()
    {
        Learned();
        yield return Ask(0, PosTarget.RewardAds, false);
        yield return Ask(1, PosTarget.DiamondAvailable, false);
        PopupWatchAds.Instance?.ScrollMax();
        yield return Wait.Seconds(LookAround);
        yield return Ask(2, PosTarget.LastGiftPopupAds, false);
        PopupWatchAds.Instance?.ShowSteps();
    }
}
