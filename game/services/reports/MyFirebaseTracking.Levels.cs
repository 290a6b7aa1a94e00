namespace Talmoria;

// How levels go.
public static partial class MyFirebaseTracking
{
    /// <summary>Notes with which level a run of the game begins.</summary>
    public static void LevelStart()
    {
        SetUserProperties("LAST_LEVEL_PLAY", LevelText);
        MyFirebase.TrackEvent("LevelStart_" + LevelText, LevelBlock);
    }

    public static void LevelStartShowTarget() => MyFirebase.TrackEvent($"LevelStartShowTarget_{GameSetting.IDRestaurant}_0", LevelBlock);

    public static void EndLevel() => MyFirebase.TrackEvent("EndLevel_" + LevelText, LevelBlock);

    public static void LevelQuit() => MyFirebase.TrackEvent("LevelQuit_" + LevelText, LevelBlock);

    public static void TrackingGamewin() => MyFirebase.TrackEvent("Gamewin_" + LevelText, Result);

    public static void TrackingGamewinExtra() => MyFirebase.TrackEvent("Gamewin_Extra_" + ExtraLevel, Result);

    /// <summary>Notes a lost level and why: 1 the goal, 2 burnt food, 3 food in the bin, 4 a hungry guest, 0 anything else.</summary>
    public static void TrackingGamelose(int typelose) => MyFirebase.TrackEvent("Gamelose_" + LevelText, [.. Result, ("Gamelost", typelose)]);

    public static void TrackingGameloseExtra(int typelose) => MyFirebase.TrackEvent("Gamelose_Extra_" + ExtraLevel, [.. Result, ("Gamelost", typelose)]);

    /// <summary>Notes a won level and where its coins came from.</summary>
    public static void TrackLevelGamewin(int _coinFood, int _cointCombo, int _coinTip) =>
        MyFirebase.TrackEvent("LevelWin", [.. Target, ("coin_by_food", _coinFood), ("coin_by_combo", _cointCombo), ("coin_by_tip", _coinTip), .. Boosters]);

    public static void TrackLevelGameLost(string _loseby) => MyFirebase.TrackEvent("LevelLose", [.. Target, ("lose_by", _loseby), .. Boosters]);

    /// <summary>Notes a guest who has got everything.</summary>
    public static void TrackServerCus(int level, int orderIndex, string cus_order) =>
        MyFirebase.TrackEvent("ServerCus", ("level", LevelTextOf(level)), ("orderIndex", orderIndex), ("cus_order", cus_order));

    /// <summary>Notes what has become of a lesson.</summary>
    public static void CompleteTutorial(string tutorialName) =>
        MyFirebase.TrackEvent("CompleteTutorial_" + Joined(tutorialName), [.. LevelBlock, ("tutorialName", Joined(tutorialName))]);

    public static string TargetType() => $"{GameSetting.Mode_Level}_{GameSetting.Type_Level}_{GameSetting.Condition_Level}";

    /// <summary>How far the player has come towards the goal.</summary>
    public static int PointLevel() =>
        GameSetting.Type_Level switch { LevelGoal.Coins => GameSetting.Current_Coins, LevelGoal.Dishes => GameSetting.Current_Dishes, _ => GameSetting.Current_Likes };

    private static string ExtraLevel => $"{GameSetting.IDRestaurant}_{GameSetting.GetLevelTrackingFormat(GameSetting.Num_Levels)}";

    private static (string, object?)[] Result =>
    [
        ("level", GameSetting.Num_Levels),
        ("res_id", GameSetting.IDRestaurant),
        ("Dishes", $"{GameSetting.Current_Dishes}"),
        ("Likes", $"{GameSetting.Current_Likes}"),
        ("Coins", $"{GameSetting.Current_Coins}"),
        ("Type_Level", $"{GameSetting.Type_Level}"),
        ("GOAL", $"{GameSetting.GOAL}"),
    ];

    private static (string, object?)[] Target => [("current_lvl", LevelText), ("point", PointLevel()), ("target_type", TargetType()), ("target_value", $"{GameSetting.GOAL}")];

    // There is no booster for time any more; its place in the event stays.
    private static (string, object?)[] Boosters =>
    [
        ("bstNofire", GameSetting.isNofire ? 1 : 0),
        ("bstTimer", 0),
        ("bstPrice", GameSetting.isDoubleCoin ? 1 : 0),
        ("bstFastcook", GameSetting.isUsingFaskcook ? 1 : 0),
        ("res_id", GameSetting.IDRestaurant),
        ("sceneName", Scenes.Current.Name),
    ];
}
