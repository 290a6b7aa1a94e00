namespace Talmoria;

// The upgrade tables of the restaurants.
public static partial class ConnectDB
{
    private static readonly float[] _dozadudTime = new float[2];

    private static Dictionary<int, Dictionary<int, List<ItemUpgrade>>> _dicUpgrade = null!;
    private static int _price;
    private static int _slot;

    /// <summary>What it costs to have the upgrades of a restaurant at once.</summary>
    public static Dictionary<int, RevertUpgrade> _tblRevertUpgrade { get; private set; } = null!;

    public static Dictionary<int, TableConvertGem> LstGemMapConvert { get; private set; } = null!;

    /// <summary>All upgrade levels of each thing of a restaurant.</summary>
    public static Dictionary<int, List<ItemUpgrade>> GetUpgradeRes(int idRest)
    {
        if (!_dicUpgrade.TryGetValue(idRest, out var things)) _dicUpgrade[idRest] = things = Read<Dictionary<int, List<ItemUpgrade>>>($"Upgrade{idRest}");
        return things;
    }

    /// <summary>Cooking and burning time; the next call overwrites them.</summary>
    public static float[] GetDozadudTime(int restaurant, int id, int rank)
    {
        if (FindRow(restaurant, id, rank) is { } row) (_dozadudTime[0], _dozadudTime[1]) = (row.Time, row.TimeBurn);
        return _dozadudTime;
    }

    public static int GetPriceFood(int restaurant, int id, int rank) => _price = FindRow(restaurant, id, rank)?.CostCoin ?? _price;

    public static int GetSlotMachine(int restaurant, int id, int rank) => _slot = FindRow(restaurant, id, rank)?.Slot ?? _slot;

    /// <summary>Stores the times and prices of restaurant 1 for a new player.</summary>
    public static void LoadPriceFood()
    {
        Common.LoadDataRes1();
        Common.Res1_JuiceMachineSlot = GetSlotMachine(1, 1, GameSetting.DonutMachine_Juice_Up);
        StoredSettings.SetInt(nameof(Common.Res1_JuiceMachineSlot), Common.Res1_JuiceMachineSlot);
    }

    public static void LoadRevertUpgrade() => _tblRevertUpgrade = Read<Dictionary<int, RevertUpgrade>>("Revert_Upgrade");

    public static void LoadGemMapConvert() => LstGemMapConvert = Read<Dictionary<int, TableConvertGem>>("GemRestConvert");

    /// <summary>The coins of a restaurant that one gem is worth.</summary>
    public static int GetGemRestConvert(int idRest) => LstGemMapConvert.GetValueOrDefault(idRest)?.Value ?? 1;

    private static ItemUpgrade? FindRow(int restaurant, int id, int rank) =>
        GetUpgradeRes(restaurant).TryGetValue(id, out var rows) && rows.Count > 0 ? rows[Math.Clamp(rank - 1, 0, rows.Count - 1)] : null;

    [OnGameStart]
    private static void ResetUpgrades()
    {
        _dicUpgrade = [];
        _price = _slot = 0;
        Array.Clear(_dozadudTime);
        (_tblRevertUpgrade, LstGemMapConvert) = ([], []);
    }
}
