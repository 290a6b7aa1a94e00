namespace Talmoria;

// How often the player has won and lost lately; prompts and ads between levels depend on it.
public static partial class GameSetting
{
    /// <summary>The level of the first world from which the coins of a win can be doubled.</summary>
    public static int LEVEL_UNLOCK_X2COIN_GAMEWIN => StoredSettings.GetInt("Lv_UnlockAdsGamewin", 7);

    /// <summary>Wins and losses since the last interstitial.</summary>
    public static int CountWin { get; set; }

    public static int CountLose { get; set; }

    /// <summary>Wins since the player was last asked for a rating.</summary>
    public static int _showRate { get; set; }

    /// <summary>After how many wins the player is asked again.</summary>
    public static int Rate_Num { get; set; }

    public static int _NumberWinAds { get; set; }

    [OnGameStart]
    private static void ResetCounts()
    {
        CountWin = CountLose = _showRate = _NumberWinAds = 0;
        Rate_Num = 5;
    }
}
