namespace Talmoria;

// What the tables tell about boosters and combos.
public static partial class GameSetting
{
    /// <summary>For each booster the level from which it can be used; it is counted through all worlds.</summary>
    public static int[] LevelUnlockBoost { get; private set; } = null!;

    /// <summary>For each booster the gems that one of it costs.</summary>
    public static int[] PriceBoost { get; private set; } = null!;

    /// <summary>For each booster how many the shop sells at once, and the gems that this saves.</summary>
    public static int[] QuantityBoost { get; private set; } = null!;

    public static int[] BonusX3Boost { get; private set; } = null!;

    public static int lvUnlockBoost_1 => LevelUnlockBoost[1];
    public static int lvUnlockBoost_2 => LevelUnlockBoost[2];
    public static int lvUnlockBoost_3 => LevelUnlockBoost[3];
    public static int lvUnlockBoost_4 => LevelUnlockBoost[4];
    public static int lvUnlockBoost_5 => LevelUnlockBoost[5];
    public static int lvUnlockBoost_6 => LevelUnlockBoost[6];
    public static int lvUnlockBoost_7 => LevelUnlockBoost[7];
    public static int lvUnlockBoost_8 => LevelUnlockBoost[8];
    public static int lvUnlockBoost_9 => LevelUnlockBoost[9];
    public static int lvUnlockBoost_10 => LevelUnlockBoost[10];
    public static int lvUnlockBoost_11 => LevelUnlockBoost[11];
    public static int lvUnlockBoost_12 => LevelUnlockBoost[12];
    public static int lvUnlockBoost_26 => LevelUnlockBoost[26];

    public static int PriceBoost_1 => PriceBoost[1];
    public static int PriceBoost_2 => PriceBoost[2];
    public static int PriceBoost_3 => PriceBoost[3];
    public static int PriceBoost_4 => PriceBoost[4];
    public static int PriceBoost_5 => PriceBoost[5];
    public static int PriceBoost_6 => PriceBoost[6];
    public static int PriceBoost_7 => PriceBoost[7];
    public static int PriceBoost_8 => PriceBoost[8];
    public static int PriceBoost_9 => PriceBoost[9];
    public static int PriceBoost_10 => PriceBoost[10];
    public static int PriceBoost_11 => PriceBoost[11];
    public static int PriceBoost_12 => PriceBoost[12];
    public static int PriceBoost_26 => PriceBoost[26];

    /// <summary>Seconds that guests are patient after the patience booster.</summary>
    public static float valueBoost_5 { get; set; }

    /// <summary>Seconds that fast cooking takes.</summary>
    public static float valueBoost_6 { get; set; }

    /// <summary>How much longer a combo stays open with easy combo.</summary>
    public static float valueBoost_11 { get; set; }

    /// <summary>The coins that combos of 3 to 8 dishes bring.</summary>
    public static int CoinCombo3 { get; set; }

    public static int CoinCombo4 { get; set; }

    public static int CoinCombo5 { get; set; }

    public static int CoinCombo6 { get; set; }

    public static int CoinCombo7 { get; set; }

    public static int CoinCombo8 { get; set; }

    /// <summary>The shop was opened from the level screen, which comes back afterwards.</summary>
    public static bool isBuyBosster { get; set; }

    /// <summary>The booster whose panel has sent the player to the shop; 0 for none.</summary>
    public static int isShowPopupBoost { get; set; }

    [OnGameStart]
    private static void ResetBoosterTable()
    {
        (LevelUnlockBoost, PriceBoost, QuantityBoost, BonusX3Boost) = (new int[27], new int[27], new int[27], new int[27]);
        CoinCombo3 = CoinCombo4 = CoinCombo5 = CoinCombo6 = CoinCombo7 = CoinCombo8 = isShowPopupBoost = 0;
        (valueBoost_5, valueBoost_6, valueBoost_11) = (0, 0, 1);
        isBuyBosster = false;
    }
}
