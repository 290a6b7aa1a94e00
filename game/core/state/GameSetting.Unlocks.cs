namespace Talmoria;

// The levels of the first world from which features are open.
public static partial class GameSetting
{
    public const int LEVEL_UNLOCK_WATCH_ADS = 1;
    public const int LEVEL_UNLOCK_MAIL = 1;
    public const int LEVEL_UNLOCK_WORLD_MAP = 1;
    public const int LEVEL_UNLOCK_UPGRADES = 5;
    public const int LEVEL_UNLOCK_STARTER_KITS = 5;
    public const int LEVEL_UNLOCK_EDIT = 5;
    public const int LEVEL_UNLOCK_DECORATE = 6;
    public const int LEVEL_UNLOCK_ACHI = 6;
    public const int LEVEL_UNLOCK_RATE = 7;
    public const int LEVEL_AUTOSHOW_UPGRADE = 11;
    public const int LEVEL_UNLOCK_PIGGY_BANK = 12;
    public const int LEVEL_UNLOCK_DAILYBONUS = 14;
    public const int LEVEL_UNLOCK_SSP = 15;
    public const int LEVEL_UNLOCK_BONUSPASS = 16;
    public const int LevelUnlockDailyTask = 18;
    public const int LevelTutShop = 19;
    public const int LEVEL_UNLOCK_SOCIAL = 22;
    public const int LevelOpenEvent = 32;
    public const int LEVEL_UNLOCK_SPINPACK = 36;

    /// <summary>Whether there is something to buy for coins.</summary>
    public static bool AreUpgradesOpen => GameData.OnGetLevel(1) >= LEVEL_UNLOCK_UPGRADES;
}
