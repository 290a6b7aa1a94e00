namespace Talmoria;

/// <summary>The main catalogue of what is noted about the game: one line for each event, one file for each family. Names and orders stay as they are, since earlier figures are kept under them.</summary>
public static partial class MyFirebaseTracking
{
    private const string StartVersion = "START_VERSION";

    /// <summary>Where an event of a level belongs.</summary>
    private static (string, object?)[] LevelBlock =>
        [("level", GameSetting.Num_Levels), ("res_id", GameSetting.IDRestaurant), ("res_level_id", "0"), ("sceneName", Scenes.Current.Name)];

    /// <summary>The present level as restaurant, star and number.</summary>
    private static string LevelText => LevelTextOf(GameSetting.Num_Levels);

    /// <summary>The star for which the present level is played.</summary>
    public static int GetCurrentLevelStage() => DataManager.GetInstance().NextStar(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    public static void SetUserProperties(string key, string value) => MyFirebase.SetUserProperty(key, value);

    public static void SetUserID() => SetUserProperties("SERVER_USER_ID", $"{DataLoginUtils.SyncUserId}");

    /// <summary>1 for a tester, 0 for everybody else. The blank belongs to the name.</summary>
    public static void SetUserType(int type) => SetUserProperties("IS_TESTER ", type == 1 ? "tester" : "user");

    /// <summary>Notes the version with which a player begins, and each new one.</summary>
    public static void SetStartVersion()
    {
        var version = Services.Device.AppVersion;
        if (StoredSettings.GetText(StartVersion) == version) return;
        SetUserProperties(StartVersion, version);
        StoredSettings.SetText(StartVersion, version);
    }

    public static void SetLastLevelWin() => SetUserProperties("LAST_LEVEL_WIN", LevelText);

    public static void SetLastLevelLose() => SetUserProperties("LAST_LEVEL_LOSE", LevelText);

    public static void SetCurrentMap(int idMap) => SetUserProperties("CURRENT_MAP", $"{idMap}");

    /// <summary>The restaurant to which the next events belong.</summary>
    public static void SetCurrentRes(int idRes) => SetUserProperties("CURRENT_RES", $"{idRes}");

    private static string LevelTextOf(int level) => $"{GameSetting.IDRestaurant}_{GetCurrentLevelStage()}_{GameSetting.GetLevelTrackingFormat(level)}";

    private static string Joined(string name) => name.Replace(' ', '_');
}
