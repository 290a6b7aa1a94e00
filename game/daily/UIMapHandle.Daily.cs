namespace Talmoria;

// What is new every day opens before all else, once; then its button waits.
public sealed partial class UIMapHandle
{
    private static DateTime bonusOffered;

    [MapPopup(MapMoment.First, 10)]
    private static bool CheckDailyBonus()
    {
        var today = TimeUtils.StableServerTime.Date;
        if (!DailyBonusController.IsDue || bonusOffered == today) return false;
        bonusOffered = today;
        UIController.Instance?.InitDailyBonus();
        return true;
    }

    [OnGameStart]
    private static void ResetDaily() => bonusOffered = default;
}
