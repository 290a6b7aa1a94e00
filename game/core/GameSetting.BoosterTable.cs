namespace Talmoria;

// What the tables tell about boosters and combos.
public static partial class GameSetting
{
    /// <summary>For each booster the level from which it can be used.</summary>
    public static int[] LevelUnlockBoost { get; set; } = null!;

    public static int lvUnlockBoost_4 { get; set; }

    public static int lvUnlockBoost_5 { get; set; }

    public static int lvUnlockBoost_10 { get; set; }

    /// <summary>The gems that one booster costs.</summary>
    public static int PriceBoost_1 { get; set; }

    public static int PriceBoost_3 { get; set; }

    public static int PriceBoost_4 { get; set; }

    public static int PriceBoost_5 { get; set; }

    public static int PriceBoost_6 { get; set; }

    public static int PriceBoost_7 { get; set; }

    public static int PriceBoost_8 { get; set; }

    public static int PriceBoost_9 { get; set; }

    public static int PriceBoost_10 { get; set; }

    public static int PriceBoost_11 { get; set; }

    public static int PriceBoost_26 { get; set; }

    /// <summary>How much longer a combo stays open with easy combo.</summary>
    public static float valueBoost_11 { get; set; }

    /// <summary>The coins that combos of 3 to 8 dishes bring.</summary>
    public static int CoinCombo3 { get; set; }

    public static int CoinCombo4 { get; set; }

    public static int CoinCombo5 { get; set; }

    public static int CoinCombo6 { get; set; }

    public static int CoinCombo7 { get; set; }

    public static int CoinCombo8 { get; set; }

    /// <summary>The booster whose panel has sent the player to the shop; 0 for none.</summary>
    public static int isShowPopupBoost { get; set; }

    [OnGameStart]
    private static void ResetBoosterTable()
    {
        LevelUnlockBoost = new int[27];
        lvUnlockBoost_4 = lvUnlockBoost_5 = lvUnlockBoost_10 = 0;
        PriceBoost_1 = PriceBoost_3 = PriceBoost_4 = PriceBoost_5 = PriceBoost_6 = PriceBoost_7 = PriceBoost_8 = PriceBoost_9 = PriceBoost_10 = PriceBoost_11 = PriceBoost_26 = 0;
        CoinCombo3 = CoinCombo4 = CoinCombo5 = CoinCombo6 = CoinCombo7 = CoinCombo8 = 0;
        valueBoost_11 = 1;
        isShowPopupBoost = 0;
    }
}
