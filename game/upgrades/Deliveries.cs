namespace Talmoria;

/// <summary>Upgrades that are on their way to a kitchen.</summary>
public static class Deliveries
{
    private const int UsualSecondsPerGem = 60;

    private static Dictionary<string, DataTimeUpgrade> Orders => GameSetting.dictTimeWaitUpgrade;

    /// <summary>Orders the next level of a thing.</summary>
    public static void Order(int restaurant, int item, ItemUpgrade next)
    {
        Orders[KeyOf(restaurant, item)] = new DataTimeUpgrade
        {
            IDRes = restaurant,
            IDItem = item,
            TimeWait = next.TimeWait,
            TimeClick = Moments.Now,
            valueUp1 = next.Time > 0 ? next.Time : next.CostCoin,
            valueUp2 = next.Slot,
            valueUp3 = next.TimeBurn,
        };
        Save();
    }

    /// <summary>The seconds until a thing arrives; null when it isn't on its way.</summary>
    public static int? TimeLeft(int restaurant, int item) => Orders.TryGetValue(KeyOf(restaurant, item), out var order) ? TimeLeft(order) : null;

    /// <summary>The gems that bring a thing at once.</summary>
    public static int GemsToFinish(int restaurant, int secondsLeft)
    {
        var secondsPerGem = ConnectDB._tblRevertUpgrade.GetValueOrDefault(restaurant)?.Revert_Time_Gem ?? UsualSecondsPerGem;
        return (secondsLeft + secondsPerGem - 1) / secondsPerGem;
    }

    /// <summary>Whether a video brings a thing at once instead of only halving the time.</summary>
    public static bool IsNear(int restaurant, int secondsLeft) => secondsLeft <= (ConnectDB._tblRevertUpgrade.GetValueOrDefault(restaurant)?.Revet_Time_Ads ?? 0);

    /// <summary>Puts a thing that was ordered into its kitchen at once; false when it isn't on its way any more.</summary>
    public static bool Finish(int restaurant, int item) => Take(KeyOf(restaurant, item)) != null;

    /// <summary>What a video does for a thing on its way. True when it has arrived.</summary>
    public static bool Hurry(int restaurant, int item)
    {
        if (TimeLeft(restaurant, item) is not { } left) return false;
        if (IsNear(restaurant, left)) return Finish(restaurant, item);
        var order = Orders[KeyOf(restaurant, item)];
        if (Moments.Read(order.TimeClick) is { } ordered) order.TimeClick = GameSetting.ConvertTimeToString(ordered.AddSeconds(-left / 2));
        Save();
        return false;
    }

    /// <summary>Puts all that has arrived for a restaurant into its kitchen.</summary>
    public static void Unpack(int restaurant)
    {
        foreach (var (key, _) in Orders.Where(order => order.Value.IDRes == restaurant && TimeLeft(order.Value) == 0).ToArray()) Take(key);
    }

    /// <summary>Puts the first thing that has arrived into its kitchen; null when there is none.</summary>
    public static DataTimeUpgrade? TakeArrived()
    {
        if (Orders.FirstOrDefault(static order => TimeLeft(order.Value) == 0) is not { Key: { } key }) return null;
        // The player's other devices know the order, too, and get what it brings.
        return DataSyncUtils.ByItself(() => Take(key), isGift: false);
    }

    private static DataTimeUpgrade? Take(string key)
    {
        if (!Orders.Remove(key, out var order)) return null;
        Save();
        ManageUpgrade.UpgradeRes(order.IDItem, order.IDRes);
        return order;
    }

    private static string KeyOf(int restaurant, int item) => $"{restaurant}_{item}";

    // What was ordered at an unreadable time has arrived, so nothing that was paid for is lost.
    private static int TimeLeft(DataTimeUpgrade order) => (int)Math.Ceiling(Moments.Left(order.TimeClick, TimeSpan.FromSeconds(order.TimeWait)).TotalSeconds);

    private static void Save() => DataManager.GetInstance().m_DataCurrency.DataTimeUpgrade = Orders.Count == 0 ? "" : Json.Write(Orders);
}
