namespace Talmoria;

public static partial class GameSetting
{
    /// <summary>The newest version of the game that the server knows.</summary>
    public static string strVersion { get; set; } = null!;

    /// <summary>The device belongs to a tester.</summary>
    public static bool isUserTest { get; set; }

    [OnGameStart]
    private static void ResetApp() => (strVersion, isUserTest) = ("", false);
}
