namespace Talmoria;

// The row of tickets needs no words: a hand shows where the first one is taken, and whoever wants something else does that.
public sealed partial class MoreTutorialBase
{
    public static FeatureLesson[] OfVideos() =>
    [
        new(TypeMoreTutorial.TutorialPopupAds, PlayerPrefKey.TUTORIAL_POPUP_ADS, static lesson => lesson.TutorialPopupAds())
        {
            IsPossible = static () => PopupWatchAds.Instance != null,
        },
    ];

    private IEnumerator<Wait> TutorialPopupAds()
    {
        yield return Press(0, PosTarget.RewardAds, canLeave: true);
        Learned();
    }
}
