namespace Talmoria;

// How coins, gems and boosters come and go.
public static partial class ByteBrewTracking
{
    /// <summary>What a change tells: the value before and after it.</summary>
    public static Dictionary<string, string> Change(int before, int change) =>
        new() { ["ValueAfter"] = $"{before + change}", ["ValueChange"] = $"{change}", ["ValueBefor"] = $"{before}" };

    public static void TrackCoinChange(string changeType, string type, string detail, Dictionary<string, string>? param) => SendChange("CoinChange", changeType, type, detail, param);

    public static void TrackGemChange(string changeType, string type, string detail, Dictionary<string, string>? param) => SendChange("GemChange", changeType, type, detail, param);

    public static void TrackBoostChange(string changeType, string type, Dictionary<string, string>? param) => SendChange("BoostChange", changeType, type, null, param);

    private static void SendChange(string name, string changeType, string type, string? detail, Dictionary<string, string>? param)
    {
        var told = new List<(string, object)>
        {
            ("ChangeType", changeType),
            ("Type", type),
            ("Level", GameSetting.Num_Levels > 0 ? GameSetting.Num_Levels : GameData.OnGetLevel(0)),
            ("Restaurant", GameSetting.IDRestaurant),
            ("WorldMap", GameSetting.IDWorldMap),
            ("MaxLevelUnlock", DataManager.GetInstance().GetWorldmapLevels(GameSetting.IDWorldMap)),
        };
        if (detail != null) told.Add(("Definition", detail));
        foreach (var (key, value) in param ?? []) told.Add((key, value));
        Services.Analytics.Send(name, told);
    }
}
