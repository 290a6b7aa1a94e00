namespace Talmoria;

/// <summary>Leads from a task of the day to the place where it is done.</summary>
internal static class DailyTaskWay
{
    public static void Go(int task)
    {
        DailyTaskController.intance?.Hide();
        switch (task)
        {
            case 5 or 6: OpenKitchen(); break;
            case 11 or 12: UIController.Instance?.InitPopupSpinWheel(); break;
            case 29 or 30: ButtonMap.ClickBtnResort(); break;
            case 7 or 9 or 10 or 20 or 31 or 32: break;
            default: ButtonMap.Instance?.ClickPlayButton(); break;
        }
    }

    // The newest kitchen that is open.
    private static void OpenKitchen()
    {
        var level = GameData.OnGetLevel(0);
        var open = MapData.RestaurantsOf(GameSetting.IDWorldMap).Where(restaurant => restaurant.LevelStart == 1 || restaurant.LevelStart <= level && DataManager.GetInstance().GetDataRes(restaurant.id).UnlockRes.Length > 0);
        if (open.LastOrDefault() is not { } newest) return;
        GameSetting.IDRestaurant = newest.id;
        UIMapHandle.Instance?.OnShowUpgradeRes();
    }
}
