namespace Talmoria;

// Versions and switches from outside: the version file, the server and the tables.
public static partial class GameSetting
{
    /// <summary>The address of the game server that the player has named; empty when the one on this machine serves.</summary>
    public static string NamedServer
    {
        get => StoredSettings.GetText("SERVER_API_BASE_URL").TrimEnd('/');
        set => StoredSettings.SetText("SERVER_API_BASE_URL", value);
    }

    /// <summary>The address of the game server; empty when there is none.</summary>
    public static string ServerAddress => NamedServer is { Length: > 0 } named ? named : HomeServer.Address;

    /// <summary>What all questions to the game server begin with; empty when there is none.</summary>
    public static string SERVER_API_BASE_URL => ServerAddress is { Length: > 0 } address ? $"{address}/apix/" : "";

    public static int Polycy_remote
    {
        get => StoredSettings.GetInt("Polycy_remote");
        set => StoredSettings.SetInt("Polycy_remote", value);
    }

    /// <summary>0 switches the tournament off.</summary>
    public static int OpenFoodTournament
    {
        get => StoredSettings.GetInt("OpenFoodTournament", 1);
        set => StoredSettings.SetInt("OpenFoodTournament", value);
    }

    /// <summary>With 0 no new piggy bank comes.</summary>
    public static int OpenPiggy
    {
        get => StoredSettings.GetInt("OpenPiggy");
        set => StoredSettings.SetInt("OpenPiggy", value);
    }

    /// <summary>The player's country.</summary>
    public static string COUNTRY_NAME { get; set; } = null!;

    /// <summary>The server has told of a newer version of the game.</summary>
    public static bool isUpdateAvailable { get; set; }

    /// <summary>The newest version of the game, and its notice.</summary>
    public static string strVersion { get; set; } = null!;

    public static string strContent { get; set; } = null!;

    public static string strForce { get; set; } = null!;

    public static string strState { get; set; } = null!;

    /// <summary>The gems of the thanks for an update, for each level.</summary>
    public static int ratioGemUpdate { get; set; }

    /// <summary>The version of the second decoration area.</summary>
    public static string versionBundleDeco2 { get; set; } = null!;

    /// <summary>Whether players can sign in to the social network: 0 hides all ways to it.</summary>
    public static int OpenLoginFb { get; set; }

    /// <summary>Whether the seasons' decorations are on.</summary>
    public static int OpenHallowen { get; set; }

    public static int OpenNoel { get; set; }

    /// <summary>The number of the week's food fest; 0 without one.</summary>
    public static int OpenFoodFest
    {
        get => StoredSettings.GetInt(PlayerPrefKey.OPEN_FOODFEST);
        set => StoredSettings.SetInt(PlayerPrefKey.OPEN_FOODFEST, value);
    }

    /// <summary>The device belongs to a tester; then its button has a state and a level to which it leads.</summary>
    public static bool isUserTest { get; set; }

    public static int StateTestButton { get; set; }

    public static int levelUlockTestbutton { get; set; }

    /// <summary>A tester has opened all levels.</summary>
    public static bool isUnlockAll { get; set; }

    [OnGameStart]
    private static void ResetServer()
    {
        COUNTRY_NAME = strVersion = strContent = strForce = strState = versionBundleDeco2 = "";
        ratioGemUpdate = OpenLoginFb = OpenHallowen = OpenNoel = StateTestButton = levelUlockTestbutton = 0;
        isUserTest = isUnlockAll = false;
        isUpdateAvailable = false;
    }
}
