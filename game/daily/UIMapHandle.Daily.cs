namespace Talmoria;

// What is new every day opens before all else, once; then its button waits.
public sealed partial class UIMapHandle
{
    private static DateTime bonusOffered;

    // A new world has enough to show before its first round.
    private static bool IsNewInWorld => GameSetting.IDWorldMap > 1 && GameData.OnGetLevel(0) == 1;

    // It greets who has just come, or rewards a won round, and never comes on top of a lesson.
    [MapPopup(MapMoment.First, -10)]
    private static bool CheckDailyBonus()
    {
        var today = TimeUtils.StableServerTime.Date;
        if (!DailyBonusController.IsDue || bonusOffered == today || IsWayFull || HasNewsFollowed || IsNewInWorld) return false;
        bonusOffered = today;
        UIController.Instance?.InitDailyBonus();
        return true;
    }

    // Its cards come with it and not after it.
    private static void LoadDailyBonus()
    {
        if (DailyBonusController.IsDue) Pictures.Load("feature");
    }

    [OnGameStart]
    private static void ResetDaily() => bonusOffered = default;
}
