namespace Talmoria;

// What a level asks for and who orders what, from the tables of its restaurant and tier.
public static partial class ConnectDB
{
    private const float UsualWalkTime = 0.25f;

    /// <summary>Loads what a level of the current restaurant asks for; false when no table tells.</summary>
    public static bool LoadInfoGameplay(int idLevels, int tier)
    {
        var name = $"GamePlay{GameSetting.IDRestaurant}{tier}";
        var known = Json.Read<Dictionary<int, TableGameplay>>(LoadFileJson(name), name).TryGetValue(idLevels, out var row);
        if (known) SetDataGameplay(row!);
        else Log.Error($"{name} doesn't know level {idLevels}");
        GameSetting.calExtraTime = GameSetting.extraTime;
        return known;
    }

    /// <summary>Loads the orders of a level; false when no table tells.</summary>
    public static bool LoadCusNum(string table, int idLevel)
    {
        var orders = Json.Read<Dictionary<int, List<TableCusOrder>>>(LoadFileJson(table), table).GetValueOrDefault(idLevel, []);
        GameSetting.Max_Cus = orders.Count;
        GameSetting._infoCusLevel = [];
        for (var i = 0; i < orders.Count; i++) GameSetting._infoCusLevel[i] = new InfoCustomer { IDFood1 = orders[i].IdFood1, IDFood2 = orders[i].IdFood2, IDFood3 = orders[i].IdFood3 };
        if (orders.Count == 0) Log.Error($"{table} has no orders for level {idLevel}");
        return orders.Count > 0;
    }

    private static void SetDataGameplay(TableGameplay row)
    {
        GameSetting.Mode_Level = row.Mode;
        GameSetting.Type_Level = row.Type;
        GameSetting.Condition_Level = row.Codition;
        GameSetting.CUS_NUM = GameSetting.CacheTarget = row.CusNum;
        GameSetting.GOAL = row.Goal;
        GameSetting.TIME_CUS = row.TimeWait;
        GameSetting.Bonus3Star = row.RewardGem;
        GameSetting.Recommend_Boost = row.Boost;
        GameSetting.Time_Combo = row.TimeCombo;
        GameSetting.extraTime = row.ExtraTime;
        GameSetting.TimeCreateCustomer = row.TimeInit;
        GameSetting.RewardHardLevel = row.GemRewardHard;
        GameSetting.isSuperHard = row.GemRewardHard == 2;
        GameSetting.isHardLevel = row.FlagHard != 0 && !GameSetting.isSuperHard;
        Common.TimeWalkCus = row.speedCus == 0 ? UsualWalkTime : row.speedCus;
    }
}
