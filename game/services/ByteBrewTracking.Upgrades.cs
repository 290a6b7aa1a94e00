namespace Talmoria;

// What players upgrade. The names of the two events are the other way round, and stay so for the sake of earlier figures.
public static partial class ByteBrewTracking
{
    /// <summary>The player wants the next level of a thing.</summary>
    public static void TrackClickUpgradeItem(int item, int level) => SendUpgrade("ComUpgradeRes", item, level);

    /// <summary>A thing has reached a level.</summary>
    public static void TrackUpgradeItemComplete(int item, int level) => SendUpgrade("ClickUpgradeRes", item, level);

    private static void SendUpgrade(string name, int item, int level) => Services.Analytics.Send($"{name}{GameSetting.IDRestaurant}",
        ("IDItem", $"{item}"),
        ("LevelUpgrade", $"{level}"),
        ("Level", GameSetting.Num_Levels > 0 ? GameSetting.Num_Levels : GameData.OnGetLevel(0)),
        ("Restaurant", GameSetting.IDRestaurant),
        ("WorldMap", GameSetting.IDWorldMap),
        ("CurrentCoins", GameConstan.GetCoin()),
        ("CurrentGems", GameConstan.GetGem()));
}
