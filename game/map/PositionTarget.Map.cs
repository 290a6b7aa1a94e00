/*
 * Finds the objects on the map, in its bars and on the level screen that others want to point at.
 * Each property searches anew when it is read, so it follows the scene, and gives null while the
 * screen it needs isn't there. Levels go through ManageLevel.NodeOf, and boosters through the list
 * of the open level screen.
 */
namespace Talmoria;

// The places on the map and on the screen before a level.
public static partial class PositionTarget
{
    public static GameObject? Level2 => Level(2);

    public static GameObject? Level3 => Level(3);

    public static GameObject? Level4 => Level(4);

    /// <summary>
    /// The unlock level is used as the node's number without any offset, unlike for boosters 4 and
    /// 12.
    /// </summary>
    public static GameObject? LevelNofire => Level(GameSetting.lvUnlockBoost_1);

    public static GameObject? LevelBootDouble => Level(GameSetting.lvUnlockBoost_2);

    public static GameObject? LevelX2 => Level(GameSetting.lvUnlockBoost_3);

    public static GameObject? LevelPatience => Level(GameSetting.lvUnlockBoost_5);

    public static GameObject? LevelFastDozadud => Level(GameSetting.lvUnlockBoost_6);

    public static GameObject? LevelCupcake => Level(GameSetting.lvUnlockBoost_10);

    public static GameObject? LevelBoost11 => Level(GameSetting.lvUnlockBoost_11);

    public static GameObject? LevelBoost26 => Level(GameSetting.lvUnlockBoost_26);

    /// <summary>
    /// Turns a level counted through all worlds into one of the second world: with 90 levels before
    /// it, level 95 is node 5.
    /// </summary>
    public static GameObject? LevelBoost4 => Level(GameSetting.lvUnlockBoost_4 - LevelsBefore);

    public static GameObject? LevelBoost12 => Level(GameSetting.lvUnlockBoost_12 - LevelsBefore);

    /// <summary>The level to play again for its key.</summary>
    public static GameObject? LevelReplay => Level(GameSetting.LevelFindKey);

    public static GameObject? imgCoinTopbar => TopBarMap.Instance?.imgCoins.GameObject;

    public static GameObject? TextHeart => TopBarMap.Instance?.Hearts;

    /// <summary>
    /// Reading this isn't a mere lookup: it calls BringForward on the map's buttons.
    /// </summary>
    public static GameObject? btnExchangeCoin => ButtonMap.Instance?.BringForward("exchange");

    public static GameObject? ButtonPlay => Before?.btnPlay.GameObject;

    public static GameObject? ButtonUpgradeLS => Before?.btnUpgrade.GameObject;

    public static GameObject? BoostNofire => BoosterBefore(0);

    public static GameObject? BoostDouble => BoosterBefore(1);

    public static GameObject? BoostX2 => BoosterBefore(2);

    public static GameObject? Boost11 => BoosterBefore(3);

    public static GameObject? Boost26 => BoosterBefore(4);

    // Boosters of the second world count on from the first.
    private static int LevelsBefore => MapData.LevelsBefore(2);

    private static LevelScreen? Before => GameLoop.Find<LevelScreen>();

    private static GameObject? Level(int level) => ManageLevel.Instance?.NodeOf(level);

    /// <summary>
    /// Counts from zero; a number past the end of the list gives null instead of throwing.
    /// </summary>
    private static GameObject? BoosterBefore(int number) => Before?.LstBoost.ElementAtOrDefault(number);
}
