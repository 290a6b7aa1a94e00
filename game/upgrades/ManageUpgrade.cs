namespace Talmoria;

/// <summary>Puts upgrades into kitchens.</summary>
public static class ManageUpgrade
{
    /// <summary>Raises a thing of a restaurant by one level; that kitchen has its new times and prices at once.</summary>
    public static void UpgradeRes(int id, int idRes)
    {
        var data = DataManager.GetInstance();
        var level = data.GetItemUpgradeData(idRes, id) + 1;
        data.SetItemUpgradeData(idRes, id, level);
        if (ConnectDB.GetUpgradeRes(idRes).TryGetValue(id, out var rows))
        {
            data.GetDataAchievement().AddScoreAchiment(rows[0].Type == 1 ? AchievementId.Machines : AchievementId.Foods, 1);
        }
        if (idRes == 1) ConnectDB.LoadPriceFood();
        else Common.LoadFoodPrice(idRes);
        ByteBrewTracking.TrackUpgradeItemComplete(id, level);
    }
}
