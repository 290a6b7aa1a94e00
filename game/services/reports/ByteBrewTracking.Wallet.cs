namespace Talmoria;

// How coins, gems and boosters come and go, and what they buy in the kitchen.
public static partial class ByteBrewTracking
{
    /// <summary>Where the player has chosen a booster last; boosters from the shop are noted with it.</summary>
    public static string DefintionBoost { get; set; } = null!;

    private static (string, string)[] Progress => [.. Place, ("MaxLevelUnlock", Text(DataManager.GetInstance().GetWorldmapLevels(GameSetting.IDWorldMap)))];

    /// <summary>What a change tells: the value before and after it.</summary>
    public static Dictionary<string, string> Change(int before, int change) =>
        new() { ["ValueBefor"] = Text(before), ["ValueChange"] = Text(change), ["ValueAfter"] = Text(before + change) };

    public static void TrackCoinChange(string changeType, string type, string detail, Dictionary<string, string>? param) =>
        Send("CoinChange", param, [("ChangeType", changeType), ("Type", type), ("Definition", detail), .. Progress]);

    public static void TrackGemChange(string changeType, string type, string detail, Dictionary<string, string>? param) =>
        Send("GemChange", param, [("ChangeType", changeType), ("Type", type), ("Definition", detail), .. Progress]);

    public static void TrackBoostChange(string changeType, string type, Dictionary<string, string>? param) =>
        Send("BoostChange", param, [("ChangeType", changeType), ("Type", type), .. Progress]);

    // The names of the next two are the other way round, and stay so for the sake of earlier figures.

    /// <summary>The player wants the next level of a thing.</summary>
    public static void TrackClickUpgradeItem(int item, int level) => SendUpgrade("ComUpgradeRes", item, level);

    /// <summary>A thing has reached a level.</summary>
    public static void TrackUpgradeItemComplete(int item, int level) => SendUpgrade("ClickUpgradeRes", item, level);

    private static void SendUpgrade(string name, int item, int level) =>
        Send(
            $"{name}{GameSetting.IDRestaurant}", new() { ["IDItem"] = Text(item), ["LevelUpgrade"] = Text(level) },
            [.. Place, ("CurrentCoins", Text(GameConstan.GetCoin())), ("CurrentGems", Text(GameConstan.GetGem()))]);

    [OnGameStart]
    private static void ResetWallet() => DefintionBoost = "";
}
