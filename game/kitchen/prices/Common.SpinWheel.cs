namespace Talmoria;

// The spin wheel of the current player group, from the table "SpinWheel".
public static partial class Common
{
    // Chances in percent: gems, more gems, coins, four boosters, hearts.
    public static int SpinPack1 { get; set; }
    public static int SpinPack2 { get; set; }
    public static int SpinPack3 { get; set; }
    public static int SpinPack4 { get; set; }
    public static int SpinPack5 { get; set; }
    public static int SpinPack6 { get; set; }
    public static int SpinPack7 { get; set; }
    public static int SpinPack8 { get; set; }

    // How much of each is won.
    public static int SpinRewardPack1 { get; set; }
    public static int SpinRewardPack2 { get; set; }
    public static int SpinRewardPack3 { get; set; }
    public static int SpinRewardPack4 { get; set; }
    public static int SpinRewardPack5 { get; set; }
    public static int SpinRewardPack6 { get; set; }
    public static int SpinRewardPack7 { get; set; }
    public static int SpinRewardPack8 { get; set; }

    /// <summary>Coins for a spin.</summary>
    public static int SpinWheelCoins { get; set; }

    /// <summary>Gems for a spin.</summary>
    public static int SpinWheelGems { get; set; }

    /// <summary>Minutes between two spins for a video.</summary>
    public static int SpinWheelTime { get; set; }

    public static int maxFreeSpin { get; set; }

    /// <summary>Spins for videos in a day.</summary>
    public static int adsSpin { get; set; }

    /// <summary>Spins for one video.</summary>
    public static int QuantitySpinAfterWatchAds { get; set; }

    [OnGameStart]
    private static void ResetSpinWheel()
    {
        SpinPack1 = SpinPack2 = SpinPack3 = SpinPack4 = SpinPack5 = SpinPack6 = SpinPack7 = SpinPack8 = 0;
        SpinRewardPack1 = SpinRewardPack2 = SpinRewardPack3 = SpinRewardPack4 = SpinRewardPack5 = SpinRewardPack6 = SpinRewardPack7 = SpinRewardPack8 = 0;
        SpinWheelCoins = SpinWheelGems = SpinWheelTime = maxFreeSpin = adsSpin = QuantitySpinAfterWatchAds = 0;
    }
}
