namespace Talmoria;

/// <summary>Upgrades that are on their way to a kitchen.</summary>
public static class Deliveries
{
    private static Dictionary<string, DataTimeUpgrade> Orders => GameSetting.dictTimeWaitUpgrade;

    /// <summary>Orders the next level of a thing.</summary>
    public static void Order(int restaurant, int item, int seconds)
    {
        Orders[KeyOf(restaurant, item)] = new DataTimeUpgrade { IDRes = restaurant, IDItem = item, TimeWait = seconds, TimeClick = GameSetting.ConvertTimeToString(Clock.UtcNow) };
        Save();
    }

    /// <summary>The seconds until a thing arrives; null when it isn't on its way.</summary>
    public static int? TimeLeft(int restaurant, int item) => Orders.TryGetValue(KeyOf(restaurant, item), out var order) ? TimeLeft(order) : null;

    /// <summary>Puts a thing that was ordered into its kitchen at once.</summary>
    public static void Finish(int restaurant, int item)
    {
        if (!Orders.Remove(KeyOf(restaurant, item))) return;
        var data = DataManager.GetInstance();
        data.SetItemUpgradeData(restaurant, item, data.GetItemUpgradeData(restaurant, item) + 1);
        Save();
    }

    /// <summary>Puts the first thing that has arrived into its kitchen; null when there is none.</summary>
    public static DataTimeUpgrade? TakeArrived()
    {
        if (Orders.Values.FirstOrDefault(static order => TimeLeft(order) == 0) is not { } order) return null;
        Finish(order.IDRes, order.IDItem);
        return order;
    }

    private static string KeyOf(int restaurant, int item) => $"{restaurant}_{item}";

    // What was ordered at an unreadable time has arrived, so nothing that was paid for is lost.
    private static int TimeLeft(DataTimeUpgrade order) =>
        GameSetting.TryParseExactFormat(order.TimeClick, out var ordered) ? Math.Clamp((int)Math.Ceiling(order.TimeWait - (Clock.UtcNow - ordered).TotalSeconds), 0, order.TimeWait) : 0;

    private static void Save() => DataManager.GetInstance().m_DataCurrency.DataTimeUpgrade = Orders.Count == 0 ? "" : Json.Write(Orders);
}
