namespace Talmoria;

// Where the player is, and the state of the running level.
public static partial class GameSetting
{
    public static int IDWorldMap { get; set; }

    public static int IDRestaurant { get; set; }

    /// <summary>The chosen level, counted within its world.</summary>
    public static int Num_Levels { get; set; }

    /// <summary>The level has begun: the kitchen works.</summary>
    public static bool isStartGame { get; set; }

    public static bool isOnPause { get; set; }

    public static bool isGamewin { get; set; }

    public static bool isGameLose { get; set; }

    /// <summary>The time has run out and more of it is offered.</summary>
    public static bool isNeedTimer { get; set; }

    /// <summary>No guests are left and more of them are offered.</summary>
    public static bool isNeedCus { get; set; }

    /// <summary>Food has burnt in this level.</summary>
    public static bool isItemFire { get; set; }

    /// <summary>Food was thrown away in this level.</summary>
    public static bool isItemRecebin { get; set; }

    /// <summary>Prepares the flags of a new level.</summary>
    public static void ResetGP()
    {
        isGamewin = isGameLose = isNeedTimer = isNeedCus = false;
        ResetAddScoreBoost();
    }

    [OnGameStart]
    private static void ResetLevel()
    {
        IDWorldMap = IDRestaurant = Num_Levels = 0;
        isStartGame = isOnPause = isGamewin = isGameLose = isNeedTimer = isNeedCus = isItemFire = isItemRecebin = false;
    }
}
