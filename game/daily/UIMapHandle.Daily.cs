namespace Talmoria;

// What is new every day opens before all else.
public sealed partial class UIMapHandle
{
    [MapPopup(MapMoment.First, 10)]
    private static bool CheckDailyBonus()
    {
        if (!DailyBonusController.IsDue || DailyBonusController.Instance != null) return false;
        UIController.Instance?.InitDailyBonus();
        return true;
    }
}
