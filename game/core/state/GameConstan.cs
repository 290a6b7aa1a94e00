namespace Talmoria;

/// <summary>Values that never change, the wallet, and versions.</summary>
public static partial class GameConstan
{
    /// <summary>The highest upgrade of a thing in a kitchen.</summary>
    public const int MaxUpgrade = 3;

    /// <summary>How many stars a level has, one for each win.</summary>
    public const int MostStars = 3;

    /// <summary>Seconds until a used heart is back.</summary>
    public const int timeCoutHeart = 1800;

    public const string NameGame = "Talmoria";

    /// <summary>The archive with the tables on the content server, and the beginning of the setting that keeps where it lies.</summary>
    public const string dataName = "Database.zip";
    public const string PATH_DATABASE = "PATH_DATABASE";

    /// <summary>The numbers of the scenes.</summary>
    public const int id_map1 = 1;
    public const int id_map2 = 2;
    public const int id_MainScene = 6;

    /// <summary>All parts of the save that exist more than once.</summary>
    public static readonly IReadOnlyList<int> lstIdRestaurant = [.. Enumerable.Range(1, 14)];
    public static readonly IReadOnlyList<int> lstIdWorldMap = [1, 2, 3];
    public static readonly IReadOnlyList<int> lstIdSeasonPass = [.. Enumerable.Range(1, 8)];
    public static readonly IReadOnlyList<int> lstIdBonusPass = [.. Enumerable.Range(1, 8)];

    /// <summary>A scene as the analytics name it.</summary>
    public static string getSceneName(int idScene) => idScene switch
    {
        0 => "DownloadData",
        1 => "Map1",
        2 => "Map2",
        3 => "Map3",
        4 => "Map4",
        5 => "MainScene",
        6 => "SyncData",
        _ => "unknown",
    };

    /// <summary>Whether the second version is later than the first; without one, the newest version that is known counts.</summary>
    public static bool compareString(string oldVersion, string? newVersion)
    {
        if (string.IsNullOrEmpty(newVersion))
        {
            ConnectDB.LoadInfoVersion();
            newVersion = GameSetting.strVersion;
        }
        var (before, after) = (Parts(oldVersion), Parts(newVersion));
        foreach (var (old, now) in before.Zip(after))
        {
            if (old != now) return now > old;
        }
        return after.Length > before.Length;
    }

    // What is no number counts as 0.
    private static int[] Parts(string version) => [.. version.Split('.').Select(static part => int.TryParse(part, out var number) ? number : 0)];
}
