namespace Talmoria;

/// <summary>Leads from a task of the day to the place where it is done.</summary>
internal static class DailyTaskWay
{
    public static void Go(int task)
    {
        DailyTaskController.intance?.Hide();
        switch (task)
        {
            case DailyTaskId.CoinsForUpgrades or DailyTaskId.Upgrades: OpenKitchen(); break;
            case DailyTaskId.WheelSpins or DailyTaskId.BoostersWon: UIController.Instance?.InitPopupSpinWheel(); break;
            case DailyTaskId.Decorations or DailyTaskId.MoreDecorations: ButtonMap.Decoration().Click(); break;
            case DailyTaskId.Videos or DailyTaskId.MoreVideos: OpenVideos(); break;
            case DailyTaskId.GemsSpent: UIController.Instance?.InitPopupShop(TAB_IAP.BOOST); break;
            // The next gate is opened on the way to the next level.
            default: ButtonMap.Instance?.ClickPlayButton(); break;
        }
    }

    private static void OpenVideos()
    {
        if (PopupWatchAds.IsOpen || GameSetting.LeftWatchAds == 0) ButtonMap.MovieTime().Click();
        else UIController.Instance?.InitWatchAd();
    }

    // The newest kitchen that is open. A new world has none before its first restaurant opens.
    private static void OpenKitchen()
    {
        if (MapData.RestaurantsOf(GameSetting.IDWorldMap).LastOrDefault(static restaurant => KeyLock.IsOpen(restaurant.id)) is { } newest) UIMapHandle.Instance?.OnShowUpgradeRes(newest.id);
        else ButtonMap.Instance?.ClickPlayButton();
    }
}
