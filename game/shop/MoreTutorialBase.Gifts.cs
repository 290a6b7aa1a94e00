namespace Talmoria;

// The lesson about the free gifts of the shop.
public sealed partial class MoreTutorialBase
{
    public static FeatureLesson[] OfGifts() =>
    [
        new(TypeMoreTutorial.TutorialDailyWeeklyGift, PlayerPrefKey.TUTORIAL_DAILY_GIFT, static lesson => lesson.TutorialDailyWeeklyGift())
        {
            IsPossible = static () => PositionTarget.Find(PosTarget.dailyGift) != null,
        },
    ];

    private IEnumerator<Wait> TutorialDailyWeeklyGift()
    {
        yield return Ask(0, PosTarget.dailyGift, false);
        Learned();
        yield return Press(1, PosTarget.btnDaily, canLeave: true);
    }
}
