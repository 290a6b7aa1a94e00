namespace Talmoria;

// What is new every day opens before all else.
public sealed partial class UIMapHandle
{
    private bool hasOfferedBonus;

    [MapPopup(MapMoment.First, 10)]
    private static bool CheckDailyBonus()
    {
        if (!DailyBonusController.IsDue || Instance is not { hasOfferedBonus: false } map) return false;
        map.hasOfferedBonus = true;
        UIController.Instance?.InitDailyBonus();
        return true;
    }
}
