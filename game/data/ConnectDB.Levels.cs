namespace Talmoria;

// What a level asks for and who orders what, from the tables of its restaurant and tier.
public static partial class ConnectDB
{
    private const float UsualWalkTime = 0.25f;

    /// <summary>What the levels of the last chosen restaurant and tier ask for.</summary>
    public static Dictionary<int, TableGameplay> _tableGameplay { get; private set; } = null!;

    /// <summary>The restaurants with extra jobs.</summary>
    public static Dictionary<int, ExtraLevelDB> _dictExtra { get; private set; } = null!;

    /// <summary>Loads what a level asks for, from the table of its restaurant; false when no table tells.</summary>
    public static bool LoadInfoGameplay(int restaurant, int idLevels, int tier)
    {
        var name = $"GamePlay{restaurant}{tier}";
        _tableGameplay = ReadWith<TableGameplay>(idLevels, name);
        var isKnown = _tableGameplay.ContainsKey(idLevels);
        if (!isKnown) Log.Error($"{name} doesn't know level {idLevels}");
        SetDataGameplay(_tableGameplay, idLevels);
        return isKnown;
    }

    /// <summary>Takes over what a level asks for.</summary>
    public static void SetDataGameplay(Dictionary<int, TableGameplay> table, int idLevels)
    {
        if (table.TryGetValue(idLevels, out var row))
        {
            GameSetting.Mode_Level = row.Mode;
            GameSetting.Type_Level = row.Type;
            GameSetting.Condition_Level = row.Codition;
            GameSetting.CUS_NUM = GameSetting.CacheTarget = row.Mode == 1 ? LossesInRow.Lengthen(row.CusNum) : row.CusNum;
            GameSetting.GOAL = row.Goal;
            GameSetting.TIME_CUS = row.TimeWait;
            GameSetting.Bonus3Star = row.RewardGem;
            GameSetting.Recommend_Boost = row.Boost;
            GameSetting.Time_Combo = row.TimeCombo * LossesInRow.Time;
            GameSetting.extraTime = row.ExtraTime;
            GameSetting.TimeCreateCustomer = row.TimeInit;
            GameSetting.RewardHardLevel = row.GemRewardHard;
            GameSetting.isSuperHard = row.GemRewardHard == 2;
            GameSetting.isHardLevel = row.FlagHard != 0 && !GameSetting.isSuperHard;
            Common.TimeWalkCus = row.speedCus == 0 ? UsualWalkTime : row.speedCus;
        }
        CalcExtraTime();
    }

    public static void CalcExtraTime() => GameSetting.calExtraTime = GameSetting.extraTime;

    /// <summary>Loads the orders of a level; false when no table tells.</summary>
    public static bool LoadCusNum(string table, int idLevel)
    {
        var orders = ReadWith<List<TableCusOrder>>(idLevel, table).GetValueOrDefault(idLevel, []);
        SetOrders(orders);
        if (orders.Count == 0) Log.Error($"{table} has no orders for level {idLevel}");
        return orders.Count > 0;
    }

    /// <summary>Takes over what the guests of a level order.</summary>
    public static void SetOrders(List<TableCusOrder> orders)
    {
        GameSetting.Max_Cus = orders.Count;
        GameSetting._infoCusLevel = [];
        for (var i = 0; i < orders.Count; i++)
        {
            GameSetting._infoCusLevel[i] = new InfoCustomer { IDFood1 = orders[i].IdFood1, IDFood2 = orders[i].IdFood2, IDFood3 = orders[i].IdFood3 };
        }
    }

    public static void LoadControMoveCus() => GameSetting._modeMoveCus = (ModeMove)Read<TableStateMoveCus>("ControllModeCus").StateMoveCus;

    public static void LoadExtraDB() => _dictExtra = Read<Dictionary<int, ExtraLevelDB>>("ExtraLevel");

    /// <summary>What a level asks for one of its stars; null when no table tells.</summary>
    public static TableGameplay? RoundOf(int restaurant, int level, int star) => Read<Dictionary<int, TableGameplay>>($"GamePlay{restaurant}{star}").GetValueOrDefault(level);

    /// <summary>Whether a level needs an upgrade that the player doesn't have yet.</summary>
    public static bool CheckShowItTimeToUp(int idRes, int idLevel, int rank)
    {
        return RoundOf(idRes, idLevel, Math.Min(rank, GameConstan.MostStars)) is { } round && round.NeedToUpgrade.Split(',').Any(need =>
            need.Split('_') is [var item, var level] && int.TryParse(item, out var id) && int.TryParse(level, out var needed)
            && DataManager.GetInstance().GetItemUpgradeData(idRes, id) < needed);
    }

    [OnGameStart]
    private static void ResetLevels() => (_tableGameplay, _dictExtra) = ([], []);
}
